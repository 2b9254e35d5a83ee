import Svg, { Path } from 'react-native-svg';
import { dot, EIGHTHS, eightTimes, petal } from './flower';

const DOTS = dot(2.6, 0, {}) + eightTimes((turn) => dot(1.7, 21, { turn: turn + 22.5 }));
const PETALS = EIGHTHS.map((turn) => petal({ turn }));

interface Props {
  size: number;
  color: string;
  /** Colour of the petals that may differ. */
  petalColor?: string;
  /** How many they are. */
  marked?: number;
}

/** The flower from which everything drawn comes. */
export function Rosette({ size, color, petalColor = color, marked = 1 }: Props) {
  // The first one to the right of the top is the first to be marked.
  const petals = (areMarked: boolean) =>
    PETALS.filter((_, place) => (place > 0 && place <= marked) === areMarked).join('');
  return (
    <Svg width={size} height={size} viewBox="-24 -24 48 48" aria-hidden>
      <Path d={DOTS + petals(false)} fill={color} />
      <Path d={petals(true)} fill={petalColor} />
    </Svg>
  );
}
