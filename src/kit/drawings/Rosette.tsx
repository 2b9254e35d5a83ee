import Svg, { Circle, G, Path } from 'react-native-svg';

export const PETAL = 'M0 -5.2C4.6 -9.2 4.6 -16.6 0 -21.4C-4.6 -16.6 -4.6 -9.2 0 -5.2Z';
export const EIGHTHS = [0, 45, 90, 135, 180, 225, 270, 315];

interface Props {
  size: number;
  color: string;
  /** Colour of the one petal that may differ. */
  petal?: string;
}

/** The flower from which everything drawn comes. */
export function Rosette({ size, color, petal }: Props) {
  return (
    <Svg width={size} height={size} viewBox="-24 -24 48 48" fill={color} aria-hidden>
      <Circle r={2.6} />
      {EIGHTHS.map((turn) => (
        <G key={turn} rotation={turn}>
          <Path d={PETAL} fill={turn === 45 ? petal : undefined} />
          <Circle r={1.7} cy={-21} rotation={22.5} />
        </G>
      ))}
    </Svg>
  );
}
