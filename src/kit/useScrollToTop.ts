import { useContext } from 'react';
import { Observer, useOnChange } from '../core/Observer';
import { IsVisibleContext } from './ViewSwitcher';

const taps = new Observer(0);

/** Scrolls the visible view to the top, as a second tap on its tab does. */
export const scrollToTop = (): void => taps.setValue(taps.latest + 1);

/** For scroll views: `scroll` is called when the view should go back to the top. */
export function useScrollToTop(scroll: () => void): void {
  const isShown = useContext(IsVisibleContext);
  useOnChange(taps, () => {
    if (isShown) scroll();
  });
}
