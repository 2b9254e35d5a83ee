import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useAnimatedNumber } from '../../../kit/health/useAnimatedNumber';

interface Props {
  /** How much of the ring is filled, from 0 to 1. Higher values count as full. */
  percentage: number;
  width: number;
  height: number;
  lineWidth: number;
  /** Shows how to judge the value. A text beside the ring must say the same. */
  color: string;
  /** The value, or a picture of what was measured. */
  children?: ReactNode;
}

/** A ring around a measured value. It is filled according to the value's place in its range. */
export function CircleProgressionBar({ percentage, width, height, lineWidth, color, children }: Props) {
  const shown = useAnimatedNumber(0, Number.isNaN(percentage) ? 0 : percentage, { duration: 750, delay: 0 });
  const radius = (Math.min(width, height) - lineWidth) / 2;
  const round = 2 * Math.PI * radius;
  const ring = { cx: width / 2, cy: height / 2, r: radius, strokeWidth: lineWidth, fill: 'none' };
  const filled = Math.min(Math.max(shown, 0), 1) * round;
  return (
    <View style={[styles.ring, { width, minHeight: height }]}>
      <Svg width={width} height={height} aria-hidden style={styles.drawing}>
        <Circle {...ring} stroke="#E0E0E0" />
        {filled > 0 && (
          <Circle
            {...ring}
            stroke={color}
            strokeDasharray={[filled, round]}
            transform={`rotate(-90 ${width / 2} ${height / 2})`}
          />
        )}
      </Svg>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  drawing: { position: 'absolute' },
});
