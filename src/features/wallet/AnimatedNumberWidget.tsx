import { type ReactElement, useState } from 'react';
import { useAnimatedNumber } from '../../kit/health/useAnimatedNumber';

interface Props {
  from: number;
  to: number;
  /** Draws the current number. */
  builder: (value: number) => ReactElement;
  onComplete?: () => void;
}

/** Counts once from one number to another, such as a balance. Later changes of the props are ignored. */
export function AnimatedNumberWidget({ from, to, builder, onComplete }: Props) {
  const [run] = useState({ from, to });
  return builder(useAnimatedNumber(run.from, run.to, { onEnd: onComplete }));
}
