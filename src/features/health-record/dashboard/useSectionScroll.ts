import { type RefObject, useRef } from 'react';
import type { LayoutChangeEvent, ScrollViewInstance, ScrollViewProps } from 'react-native';
import { useReducedMotion } from '../../../kit/useReducedMotion';

interface Options {
  /** How many sections there are. */
  count: number;
  setActive: (index: number) => void;
  /** How far the member has scrolled. Sections that come anew begin there. */
  place: RefObject<number>;
}

/** Marks the section that the member reads, and leads to the one that she chooses. */
export function useSectionScroll({ count, setActive, place }: Options) {
  const view = useRef<ScrollViewInstance>(null);
  /** Where a section begins follows from these. A browser tells of another size, but not of another place. */
  const heights = useRef<number[]>([]);
  /** Where the chosen section begins, and how far it still is. */
  const goal = useRef({ top: 0, distance: -1 });
  const isAnimated = !useReducedMotion();

  const lead = (top: number, animated: boolean) => {
    goal.current = { top, distance: Number.POSITIVE_INFINITY };
    view.current?.scrollTo({ y: top, animated });
  };
  const choose = (index: number) => {
    setActive(index);
    const above = heights.current.slice(0, index);
    lead(
      above.reduce((sum, height) => sum + height, 0),
      isAnimated,
    );
  };
  const scrolling: ScrollViewProps = {
    scrollEventThrottle: 32,
    onScroll: ({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
      // Under another page it is no place.
      if (layoutMeasurement.height === 0) return;
      place.current = contentOffset.y;
      // The last section may be too short to come to the top.
      const end = Math.min(goal.current.top, contentSize.height - layoutMeasurement.height);
      const distance = Math.round(Math.abs(end - contentOffset.y));
      const isLed = distance <= goal.current.distance;
      // Once the goal comes no closer, the member scrolls by herself.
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
  /** For each section. */
  const placed = (index: number) => ({
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      // Under another page none has a height.
      const isNew = !heights.current[index];
      heights.current[index] = nativeEvent.layout.height;
      const areAllKnown = heights.current.filter(Boolean).length === count;
      if (isNew && areAllKnown && place.current > 0) lead(place.current, false);
    },
  });
  return { choose, placed, scrolling: { ...scrolling, ref: view } };
}
