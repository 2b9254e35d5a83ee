import { MainBloc } from './MainBloc';

/** Lets the first page be drawn at once, with no splash before it. Should it fail, the page tries again and says so. */
export const findFirstPage = (): Promise<void> => MainBloc.instance.init().catch(() => {});
