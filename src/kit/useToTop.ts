import { useContext } from 'react';
import { Observer, useNews } from '../core/Observer';
import { IsVisibleContext } from './ViewSwitcher';

const taps = new Observer(0);

/** Scrolls the visible view to the top, as a second tap on its tab does. */
export const goToTop = (): void => taps.setValue(taps.latest + 1);

/** For scroll views: `scroll` is called when the view should go back to the top. */
export function useToTop(scroll: () => void): void {
  const isShown = useContext(IsVisibleContext);
  useNews(taps, () => {
    if (isShown) scroll();
  });
}
