import { useRef } from 'react';
import type { LayoutChangeEvent, ScrollViewInstance, ScrollViewProps } from 'react-native';
import { useReducedMotion } from '../../../kit/useReducedMotion';

/** A way to a section goes on as long as its events come closer than this, in milliseconds. */
const PAUSE = 200;

/** Marks the section that the member reads, and leads to the one that she chooses. It begins with the marked one. */
export function useSectionScroll(count: number, active: number, setActive: (index: number) => void) {
  const view = useRef<ScrollViewInstance>(null);
  /** Where a section begins follows from these. A browser tells of another size, but not of another place. */
  const heights = useRef<number[]>([]);
  /** When the last event of a way to a chosen section came. */
  const led = useRef(Number.NEGATIVE_INFINITY);
  const isAnimated = !useReducedMotion();

  const show = (index: number, animated: boolean) => {
    const y = heights.current.slice(0, index).reduce((sum, height) => sum + height, 0);
    led.current = performance.now();
    view.current?.scrollTo({ y, animated });
  };
  const choose = (index: number) => {
    setActive(index);
    show(index, isAnimated);
  };
  const scrolling: ScrollViewProps = {
    scrollEventThrottle: 32,
    onScrollBeginDrag: () => {
      led.current = Number.NEGATIVE_INFINITY;
    },
    onScroll: ({ nativeEvent: { contentOffset } }) => {
      const now = performance.now();
      if (now - led.current < PAUSE) {
        led.current = now;
        return;
      }
      let end = 0;
      const inSight = heights.current.findIndex((height) => {
        end += height;
        return end > contentOffset.y + 1;
      });
      if (inSight >= 0) setActive(inSight);
    },
  };
  /** For each section. */
  const placed = (index: number) => ({
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      const isNew = heights.current[index] === undefined;
      heights.current[index] = nativeEvent.layout.height;
      const areAllKnown = heights.current.flat().length === count;
      if (isNew && areAllKnown && active > 0) show(active, false);
    },
  });
  return { choose, placed, scrolling: { ...scrolling, ref: view } };
}
