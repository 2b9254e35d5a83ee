import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, type ViewStyle } from 'react-native';
import { takesTap } from './TapGuard';

interface Touch<Held> {
  /** Returns what is at a point of the view, such as a corner of a frame. */
  hold: (x: number, y: number) => Held;
  /** Called with the distance since the touch began. After a tap it is 0. */
  follow: (held: Held, right: number, down: number) => void;
  /** Called at the end of a drag. */
  letGo?: () => void;
  /** Allows drags in all directions, for a page that doesn't scroll. Otherwise a drag goes sideways. */
  isFree?: boolean;
  /** Leaves the mouse to select the text. */
  isText?: boolean;
  /** Whether a drag may begin at this distance from the left edge of the screen. By default it may begin anywhere. */
  startsAt?: (pageX: number) => boolean;
}

/** How far a finger must move before a touch is no longer a tap. */
const UNSTEADY = 8;

/**
 * Distinguishes taps and drags from scrolling, which changes nothing. Spread `drag` on the view, and `tap` on an empty
 * view that is its last child.
 */
export function useDrag<Held>({ hold, follow, letGo, isFree, isText, startsAt = () => true }: Touch<Held>) {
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
      // Otherwise an Android phone would scroll, and end the drag, when the finger strays.
      return true;
    },
    onResponderMove: (event: GestureResponderEvent) => follow(held.current as Held, ...way(event)),
    onResponderTerminationRequest: () => false,
    onResponderRelease: letGo,
    // The phone has taken over the touch, for a call or its own back gesture, so the drag is undone.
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

/** The directions in which a browser still scrolls. */
const still = { touchAction: 'none' };
const upright = { touchAction: 'pan-y' };
