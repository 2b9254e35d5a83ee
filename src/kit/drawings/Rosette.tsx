import Svg, { Path } from 'react-native-svg';
import { dot, eightTimes, petal } from './flower';

const DOTS = dot(2.6, 0, {}) + eightTimes((turn) => dot(1.7, 21, { turn: turn + 22.5 }));
const MARKED = 45;
const MARKED_PETAL = petal({ turn: MARKED });
const OTHER_PETALS = eightTimes((turn) => (turn === MARKED ? '' : petal({ turn })));

interface Props {
  size: number;
  color: string;
  /** Colour of the one petal that may differ. */
  petalColor?: string;
}

/** The flower from which everything drawn comes. */
export function Rosette({ size, color, petalColor = color }: Props) {
  return (
    <Svg width={size} height={size} viewBox="-24 -24 48 48" aria-hidden>
      <Path d={DOTS + OTHER_PETALS} fill={color} />
      <Path d={MARKED_PETAL} fill={petalColor} />
    </Svg>
  );
}
