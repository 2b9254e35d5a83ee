import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsLargeText } from '../../../kit/useIsLargeText';
import { CircleProgressionBar } from '../graphs/CircleProgressionBar';
import { type Judgement, severityColors } from './DataSeverityRanges';

interface Props extends Pick<Judgement, 'severity' | 'percentage'> {
  size: number;
  lineWidth: number;
  children: ReactNode;
}

/** A value in a ring coloured by severity. Large text does not fit inside, so it stands below. */
export function RingedValue({ percentage, severity, size, lineWidth, children }: Props) {
  const isLarge = useIsLargeText();
  const value = <View style={styles.value}>{children}</View>;
  return (
    <View style={styles.ringed}>
      <CircleProgressionBar
        percentage={percentage}
        width={size}
        height={size}
        lineWidth={lineWidth}
        color={severityColors[severity]}
      >
        {!isLarge && value}
      </CircleProgressionBar>
      {isLarge && value}
    </View>
  );
}

const styles = StyleSheet.create({
  ringed: { alignItems: 'center', gap: 10 },
  value: { alignItems: 'center' },
});
