import { StyleSheet, View } from 'react-native';
import { colour } from '../../../core/style';
import { TextBox } from '../../../forms/TextBox';
import { Text } from '../../../kit/Text';
import { useIsLargeText } from '../../../kit/useIsLargeText';
import type { Keyboard, MeasureField, Typed } from './captures';

interface Props {
  fields: readonly MeasureField[];
  keyboard: Keyboard;
  typed: Typed;
  onType: (typed: Typed) => void;
}

export function ValueBoxes({ fields, keyboard, typed, onType }: Props) {
  const isLarge = useIsLargeText();
  return (
    <View style={[styles.row, isLarge && styles.stacked]}>
      {fields.map((field) => (
        <View key={field.type} style={!isLarge && styles.shares}>
          <ValueBox
            {...field}
            {...keyboard}
            text={typed[field.type] ?? ''}
            onChangeText={(text) => onType({ ...typed, [field.type]: text })}
          />
        </View>
      ))}
    </View>
  );
}

interface BoxProps extends Omit<MeasureField, 'type'>, Keyboard {
  text: string;
  onChangeText: (text: string) => void;
}

/** Keeps the unit visible while the member types. */
const ValueBox = ({ label, unit, ...box }: BoxProps) => (
  <TextBox
    {...box}
    frame={null}
    control={null}
    label={label}
    aria-label={`${label}, ${unit}`}
    hint={unit}
    error={null}
    autoComplete="off"
    autoCorrect={false}
  >
    {box.text !== '' && (
      <Text aria-hidden style={[{ color: colour('hint') }, styles.unit]}>
        {unit}
      </Text>
    )}
  </TextBox>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 15 },
  stacked: { flexDirection: 'column' },
  shares: { flex: 1 },
  unit: { paddingRight: 15 },
});
