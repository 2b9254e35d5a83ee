import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, Path, Pattern, Rect } from 'react-native-svg';
import { useSize } from '../useSize';
import { dot, eightTimes, petal } from './flower';

/** The side of a square with one flower or one star. */
const SQUARE = 30;
/** The size of the repeated pattern. */
const TILE = 2 * SQUARE;

const flower = (x: number, y: number): string =>
  dot(1, 0, { x, y }) +
  eightTimes(
    (turn) =>
      petal({ x, y, turn, scale: 0.41 }) + dot(0.6, 12.4, { x, y, turn }) + dot(0.6, 12.4, { x, y, turn: turn + 22.5 }),
  );

const star = (x: number, y: number): string =>
  eightTimes((turn) => dot(0.6, 6.2, { x, y, turn }) + (turn % 90 === 0 ? '' : dot(0.85, 2.6, { x, y, turn })));

const PRINT = flower(15, 15) + flower(45, 45) + star(45, 15) + star(15, 45);

/** Rounds down to whole squares, so that no flower is cut. */
const whole = (length: number): number => Math.floor(length / SQUARE) * SQUARE;

/** A flower print that fills its parent. Not for long text. */
export function FlowerPattern({ size }: { size?: { width: number; height: number } }) {
  const id = useId();
  const [{ width, height }, sized] = useSize(size);
  return (
    <View {...sized} aria-hidden style={styles.cloth}>
      <Svg width={whole(width)} height={whole(height)}>
        <Defs>
          <Pattern id={id} width={TILE} height={TILE} patternUnits="userSpaceOnUse">
            <Path d={PRINT} fill="#FFFFFF" />
          </Pattern>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  cloth: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0.12,
    pointerEvents: 'none',
  },
});
