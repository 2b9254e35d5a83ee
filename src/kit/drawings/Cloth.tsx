import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Circle, Defs, G, Path, Pattern, Rect } from 'react-native-svg';
import { EIGHTHS, PETAL } from './Rosette';

/** The print repeats after so many points. */
const TILE = 60;

/** The flower print, over the whole of its parent. Never behind long text. */
export function Cloth() {
  const id = useId();
  return (
    <Svg width="100%" height="100%" fill="#FFFFFF" aria-hidden style={styles.cloth}>
      <Defs>
        <Pattern id={id} width={TILE} height={TILE} patternUnits="userSpaceOnUse">
          <Flower x={15} y={15} />
          <Flower x={45} y={45} />
          <Star x={45} y={15} />
          <Star x={15} y={45} />
        </Pattern>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

interface Place {
  x: number;
  y: number;
}

const Flower = ({ x, y }: Place) => (
  <G transform={`translate(${x} ${y})`}>
    {EIGHTHS.map((turn) => (
      <G key={turn} transform={`rotate(${turn})`}>
        <Path d={PETAL} transform="scale(0.41)" />
        <Circle r={0.6} cy={-12.4} />
        <Circle r={0.6} cy={-12.4} transform="rotate(22.5)" />
      </G>
    ))}
    <Circle r={1} />
  </G>
);

const Star = ({ x, y }: Place) => (
  <G transform={`translate(${x} ${y})`}>
    {EIGHTHS.map((turn) => (
      <G key={turn} transform={`rotate(${turn})`}>
        <Circle r={0.6} cy={-6.2} />
        {turn % 90 !== 0 && <Circle r={0.85} cy={-2.6} />}
      </G>
    ))}
  </G>
);

const styles = StyleSheet.create({
  cloth: { ...StyleSheet.absoluteFill, opacity: 0.12, pointerEvents: 'none' },
});
