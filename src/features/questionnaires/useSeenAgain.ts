import { type RefObject, useContext, useEffect, useEffectEvent } from 'react';
import { Dimensions, type HostInstance } from 'react-native';
import { navigation, PageId, type Screens } from '../../core/Nav';
import { repeat } from '../../core/platform/lifecycle';

const LOOK_EVERY = 500;

/** How much of a view can be seen. One that is taller than the window is in full view when it fills that. */
function visibleShare(top: number, height: number): number {
  const { height: window } = Dimensions.get('window');
  const visible = Math.min(top + height, window) - Math.max(top, 0);
  return height > 0 ? Math.max(visible, 0) / Math.min(height, window) : 0;
}

/**
 * Calls back once a view that had gone out of sight is in full view again. It may have been scrolled away, or lie
 * beneath another page. No event tells of either on all phones, so it looks now and then, as long as `isAwaited`.
 */
export function useSeenAgain(view: RefObject<HostInstance | null>, isAwaited: boolean, onSeenAgain: () => void): void {
  const id = useContext(PageId);
  const callBack = useEffectEvent(onSeenAgain);
  useEffect(() => {
    if (!isAwaited) return;
    let wasHidden = false;
    const judge = (top: number, height: number) => {
      const topPage = navigation.getRootState()?.routes.at(-1)?.params as Screens['page'] | undefined;
      const share = topPage?.id === id ? visibleShare(top, height) : 0;
      if (share === 0) wasHidden = true;
      // Heights are fractions of a point on some screens.
      else if (share > 0.99 && wasHidden) callBack();
    };
    return repeat(() => view.current?.measureInWindow((_left, top, _width, height) => judge(top, height)), LOOK_EVERY);
  }, [id, isAwaited, view]);
}
