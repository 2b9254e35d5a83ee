import { Observer, useNews } from './Observer';

/** Counts what the member has changed. */
const changes = new Observer(0);

export const tellOfChange = (): void => changes.setValue(changes.latest + 1);

/** For an open page that may tell of a change: it asks anew, wherever it lies. */
export const useChanges = (askAnew: () => void): void => useNews(changes, askAnew);
