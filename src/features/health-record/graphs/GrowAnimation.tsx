import type { ReactNode } from 'react';
import { G } from 'react-native-svg';
import { useAnimatedNumber } from '../../../kit/health/useAnimatedNumber';

interface Props {
  /** The height of the drawing, which grows from the bottom. */
  height: number;
  children: ReactNode;
}

/** A drawing that grows when it is first shown. Only the outer element changes, so it is fast for many values too. */
export function GrowAnimation({ height, children }: Props) {
  const grown = useAnimatedNumber(0, 1, { duration: 1200, delay: 0 });
  return <G transform={`translate(0 ${height * (1 - grown)}) scale(1 ${grown})`}>{children}</G>;
}
