import { StyleSheet, type TextStyle, View } from 'react-native';
import { boldText, colour, xMediumText } from '../../../core/style';
import { Text } from '../../../kit/Text';

interface Props {
  /** One number; two for a blood pressure, the upper one first. */
  numbers: readonly string[];
  unit: string | null;
  /** The style of the numbers, not of the unit. */
  style: TextStyle;
}

export function MeasuredValue({ numbers, unit, style }: Props) {
  const [first, second] = numbers;
  const number = [style, boldText, { color: colour('main') }];
  return (
    <View
      accessible
      role="img"
      aria-label={[numbers.join(' over '), unit].filter(Boolean).join(' ')}
      style={styles.value}
    >
      <Text style={number}>{first}</Text>
      {second !== undefined && (
        <>
          <View style={[styles.bar, { backgroundColor: colour('main') }]} />
          <Text style={number}>{second}</Text>
        </>
      )}
      {unit && <Text style={xMediumText}>{unit}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  value: { alignItems: 'center' },
  bar: { width: 40, height: 2 },
});
