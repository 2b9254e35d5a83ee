import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, type ViewStyle } from 'react-native';
import { takesTap } from './TapRest';

interface Touch<Held> {
  /** Answers what a finger takes hold of at a point of the view. */
  hold: (x: number, y: number) => Held;
  /** The finger has gone so far with it; after a tap nowhere. */
  follow: (held: Held, right: number, down: number) => void;
  /** A finger that dragged has let go. */
  letGo?: () => void;
  /** Drags in all directions, where no page scrolls. Else only sideways. */
  isFree?: boolean;
  /** A mouse marks the text there. */
  isText?: boolean;
  /** Whether a drag may begin at this distance from the left edge of the screen. Anywhere without it. */
  startsAt?: (pageX: number) => boolean;
}

/** How far a finger goes before it is clear what it wants. */
const UNSTEADY = 8;

/**
 * Tells a tap and a drag from a stroke that scrolls the page, which changes nothing. `drag` belongs to the view, `tap` to an
 * empty one that stands last in it.
 */
export function useTouch<Held>({ hold, follow, letGo, isFree, isText, startsAt = () => true }: Touch<Held>) {
  const start = useRef({ x: 0, y: 0, pageX: 0, pageY: 0 });
  const wants = useRef<'tap' | 'drag' | 'other'>('other');
  const held = useRef<Held | null>(null);

  const note = ({ nativeEvent }: GestureResponderEvent) => {
    const { locationX: x, locationY: y, pageX, pageY } = nativeEvent;
    start.current = { x, y, pageX, pageY };
    const isMouse = (nativeEvent as { type?: string }).type === 'mousedown';
    wants.current = (isText && isMouse) || !startsAt(pageX) ? 'other' : 'tap';
    return false;
  };
  const way = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
    [pageX - start.current.pageX, pageY - start.current.pageY] as const;
  const isDrag = (event: GestureResponderEvent) => {
    const [right, down] = way(event);
    if (wants.current === 'tap' && Math.hypot(right, down) > UNSTEADY)
      wants.current = isFree || Math.abs(right) > Math.abs(down) ? 'drag' : 'other';
    return wants.current === 'drag';
  };
  const take = () => {
    held.current = hold(start.current.x, start.current.y);
    return held.current;
  };

  const drag = {
    onStartShouldSetResponderCapture: note,
    onMoveShouldSetResponder: isDrag,
    onResponderGrant: (event: GestureResponderEvent) => {
      follow(take(), ...way(event));
      // An Android phone would still scroll, and end the drag, once the finger strays.
      return true;
    },
    onResponderMove: (event: GestureResponderEvent) => follow(held.current as Held, ...way(event)),
    onResponderTerminationRequest: () => false,
    onResponderRelease: letGo,
    // The phone has taken the finger, for a call or its own way back: it has dragged nothing.
    onResponderTerminate: () => {
      follow(held.current as Held, 0, 0);
      letGo?.();
    },
  };
  const tap = {
    onStartShouldSetResponder: takesTap,
    onResponderRelease: () => wants.current === 'tap' && follow(take(), 0, 0),
    collapsable: false,
    style: [StyleSheet.absoluteFill, (isFree ? still : upright) as ViewStyle],
  };
  return { drag, tap };
}

/** In which direction a browser still scrolls its page. */
const still = { touchAction: 'none' };
const upright = { touchAction: 'pan-y' };
