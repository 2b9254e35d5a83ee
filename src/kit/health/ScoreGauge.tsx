import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { boldText, getColor, largeText, textStyleColor } from '../../core/style';
import { Text } from '../Text';
import { faded } from '../theme/colour';
import { scoreOf, wholePart } from './numbers';
import { useAnimatedNumber } from './useAnimatedNumber';

const KEY = 'HealthscoreCardWidget';
const DOTS = Array.from({ length: 48 }, (_, index) => index);

interface Props {
  healthScore: number;
  size: number;
  /** Shows the large number of the home page. */
  large?: boolean;
  /** Shown below the number, inside the ring. */
  children?: ReactNode;
}

/** A ring of dots that fills up to the score while the number in it counts. */
export function ScoreGauge({ healthScore, size, large, children }: Props) {
  const score = scoreOf(healthScore);
  const shown = useAnimatedNumber(0, score, { duration: 750, delay: 0 });
  return (
    <View style={[styles.gauge, { width: size, height: size }]}>
      <Ring lit={Math.round((shown / 100) * DOTS.length)} />
      <View accessible role="img" aria-label={`Health score ${score} of 100`}>
        <Text
          maxFontSizeMultiplier={1.3}
          style={[styles.number, textStyleColor(KEY, 'color5'), large ? styles.huge : [largeText, boldText]]}
        >
          {wholePart(shown)}
        </Text>
      </View>
      {children}
    </View>
  );
}

function Ring({ lit }: { lit: number }) {
  const white = faded(getColor(KEY, 'color5'), 0.2);
  return (
    <Svg viewBox="-50 -50 100 100" aria-hidden style={StyleSheet.absoluteFill}>
      {DOTS.map((index) => {
        const angle = (index / DOTS.length) * 2 * Math.PI;
        return (
          <Circle
            key={index}
            r={2.2}
            cx={47 * Math.sin(angle)}
            cy={-47 * Math.cos(angle)}
            fill={index < lit ? getColor(KEY, 'color3') : white}
          />
        );
      })}
    </Svg>
  );
}

const styles = StyleSheet.create({
  gauge: { alignItems: 'center', justifyContent: 'center', gap: 10 },
  number: { textAlign: 'center', fontVariant: ['tabular-nums'] },
  huge: { fontSize: 62, fontWeight: 700 },
});
