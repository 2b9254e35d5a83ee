import { type ReactNode, useContext, useEffect, useEffectEvent, useRef } from 'react';
import { Dimensions, type HostInstance, type StyleProp, View, type ViewStyle } from 'react-native';
import { Nav, PageId } from '../../core/Nav';
import { poll } from '../../core/platform/lifecycle';

const POLL_INTERVAL = 500;

/** The visible share of a view, from 0 to 1. A view taller than the window counts as fully visible when it fills it. */
function visibleShare(top: number, height: number): number {
  const { height: window } = Dimensions.get('window');
  const visible = Math.min(top + height, window) - Math.max(top, 0);
  const share = height > 0 ? Math.max(visible, 0) / Math.min(height, window) : 0;
  // Some screens report fractional heights.
  return share > 0.99 ? 1 : share;
}

interface Props {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Called when the visible share changes: 1 is all of it, 0 none. */
  onVisibilityChanged?: (share: number) => void;
}

/**
 * Reports how much of its content is visible. Content may be scrolled away or lie beneath another page. No event
 * reports both on all phones, so this polls while there is a listener.
 */
export function LifeCycleWidget({ children, style, onVisibilityChanged }: Props) {
  const id = useContext(PageId);
  const view = useRef<HostInstance>(null);
  const tell = useEffectEvent((share: number) => onVisibilityChanged?.(share));
  const isAwaited = onVisibilityChanged !== undefined;
  useEffect(() => {
    if (!isAwaited) return;
    let last: number | null = null;
    const judge = (top: number, height: number) => {
      const share = Nav.isOnTop(id) ? visibleShare(top, height) : 0;
      if (share !== last) tell(share);
      last = share;
    };
    return poll(() => view.current?.measureInWindow((_left, top, _width, height) => judge(top, height)), POLL_INTERVAL);
  }, [id, isAwaited]);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
