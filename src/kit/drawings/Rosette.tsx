import Svg, { Path } from 'react-native-svg';
import { dot, EIGHTHS, eightTimes, petal } from './flower';

const DOTS = dot(2.6, 0, {}) + eightTimes((turn) => dot(1.7, 21, { turn: turn + 22.5 }));
const PETALS = EIGHTHS.map((turn) => petal({ turn }));

interface Props {
  size: number;
  color: string;
  /** The colour of the marked petals. */
  petalColor?: string;
  /** How many petals are marked. */
  marked?: number;
}

/** The flower that the app's design is based on. */
export function Rosette({ size, color, petalColor = color, marked = 1 }: Props) {
  // The petal to the right of the top is marked first.
  const petals = (areMarked: boolean) =>
    PETALS.filter((_, place) => (place > 0 && place <= marked) === areMarked).join('');
  return (
    <Svg width={size} height={size} viewBox="-24 -24 48 48" aria-hidden>
      <Path d={DOTS + petals(false)} fill={color} />
      <Path d={petals(true)} fill={petalColor} />
    </Svg>
  );
}
