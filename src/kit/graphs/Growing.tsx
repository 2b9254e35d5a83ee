import type { ReactNode } from 'react';
import { G } from 'react-native-svg';
import { useAnimatedNumber } from '../health/useAnimatedNumber';

interface Props {
  /** Of the drawing, which grows from its foot. */
  height: number;
  children: ReactNode;
}

/** A drawing that rises when it is first shown. Only its frame is drawn again meanwhile, however much it holds. */
export function Growing({ height, children }: Props) {
  const grown = useAnimatedNumber(0, 1, { duration: 1200, delay: 0 });
  return <G transform={`translate(0 ${height * (1 - grown)}) scale(1 ${grown})`}>{children}</G>;
}
