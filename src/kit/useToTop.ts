import { useContext } from 'react';
import { Observer, useNews } from '../core/Observer';
import { ShownContext } from './Stage';

const taps = new Observer(0);

/** Leads the view in sight back to its beginning, as a second tap on its tab does. */
export const goToTop = (): void => taps.setValue(taps.latest + 1);

/** For what scrolls: how it gets there. */
export function useToTop(scroll: () => void): void {
  const isShown = useContext(ShownContext);
  useNews(taps, () => {
    if (isShown) scroll();
  });
}
