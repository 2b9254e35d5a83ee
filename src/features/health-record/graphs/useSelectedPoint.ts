import { useState } from 'react';
import type { AccessibilityActionEvent, KeyDownEvent } from 'react-native';
import { useDrag } from '../../../kit/useDrag';

/** How far a key or a screen reader's swipe moves. */
const steps: Readonly<Record<string, number>> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  decrement: -1,
  ArrowRight: 1,
  ArrowUp: 1,
  increment: 1,
  Home: Number.NEGATIVE_INFINITY,
  End: Number.POSITIVE_INFINITY,
};

/** The value that was picked by touch, by the arrow keys or with a screen reader. Null until then. */
export function useSelectedPoint(count: number, width: number) {
  const [latest, setPicked] = useState<number | null>(null);
  const last = count - 1;
  const pick = (index: number) => setPicked(Math.min(Math.max(index, 0), last));
  const picked = latest === null ? null : Math.min(latest, last);
  // The first step goes to the latest value.
  const step = (by: number) => pick(picked === null ? last : picked + by);
  const { drag, tap } = useDrag({
    hold: (x) => x,
    follow: (from, right) => pick(Math.floor(((from + right) / width) * count)),
  });

  const handlers = {
    ...drag,
    tabIndex: 0,
    onKeyDown: (event: KeyDownEvent) => {
      const by = steps[event.nativeEvent.key];
      if (by === undefined) return;
      event.preventDefault();
      step(by);
    },
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => step(steps[nativeEvent.actionName] ?? 0),
  } as const;
  return { picked, handlers, tap };
}
