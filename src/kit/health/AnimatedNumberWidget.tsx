import { type ReactElement, useState } from 'react';
import { useAnimatedNumber } from './useAnimatedNumber';

interface Props {
  from: number;
  to: number;
  /** Draws the number as it stands. */
  builder: (value: number) => ReactElement;
  onComplete?: () => void;
}

/** A number that runs once from one value to another, such as a balance. Later values are not taken up. */
export function AnimatedNumberWidget({ from, to, builder, onComplete }: Props) {
  const [run] = useState({ from, to });
  return builder(useAnimatedNumber(run.from, run.to, { onEnd: onComplete }));
}
