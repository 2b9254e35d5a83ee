import { useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollViewInstance, ScrollViewProps } from 'react-native';
import { useReducedMotion } from '../../../kit/useReducedMotion';

/** Marks the tab of the section on the screen, and scrolls to the section of a tapped tab. */
export function useSectionScroll() {
  const [active, setActive] = useState(0);
  const view = useRef<ScrollViewInstance>(null);
  /** Offsets are summed up from these: a browser reports a changed height, but not a changed position. */
  const heights = useRef<number[]>([]);
  /** The offset that a tapped tab scrolls to, and the distance left. It is -1 once the member scrolls by herself. */
  const goal = useRef({ top: 0, distance: -1 });
  const isAnimated = !useReducedMotion();

  const choose = (index: number) => {
    setActive(index);
    const top = heights.current.slice(0, index).reduce((sum, height) => sum + height, 0);
    goal.current = { top, distance: Number.POSITIVE_INFINITY };
    view.current?.scrollTo({ y: top, animated: isAnimated });
  };
  const scrolling: ScrollViewProps = {
    scrollEventThrottle: 32,
    onScroll: ({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
      // While another page covers this one, the height is 0 and the offset means nothing.
      if (layoutMeasurement.height === 0) return;
      // The last section may be too short to reach the top.
      const end = Math.min(goal.current.top, contentSize.height - layoutMeasurement.height);
      const distance = Math.round(Math.abs(end - contentOffset.y));
      const isLed = distance <= goal.current.distance;
      // If the distance grows, the member is scrolling by herself.
      goal.current.distance = isLed ? distance : -1;
      if (isLed) return;
      let bottom = 0;
      const inSight = heights.current.findIndex((height) => {
        bottom += height;
        return bottom > contentOffset.y + 1;
      });
      if (inSight >= 0) setActive(inSight);
    },
  };
  /** The props of a section's view. */
  const placed = (index: number) => ({
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      heights.current[index] = nativeEvent.layout.height;
    },
  });
  return { active, choose, placed, scrolling: { ...scrolling, ref: view } };
}
