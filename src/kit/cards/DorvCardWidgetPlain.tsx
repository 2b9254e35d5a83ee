import { StyleSheet, type TextStyle } from 'react-native';
import { getColor } from '../../core/style';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { dorvCard } from './DorvCardWidget';

interface Props {
  label: string;
  textStyle: TextStyle;
  onPress?: () => void;
}

const KEY = 'DorvCardWidgetPlain';

export function DorvCardWidgetPlain({ label, textStyle, onPress }: Props) {
  return (
    <Touchable
      label={label}
      onPress={onPress}
      disabled={false}
      ripple={getColor(KEY, 'color5')}
      style={[dorvCard, styles.card, { backgroundColor: getColor(KEY, 'accent2') }]}
    >
      <Text style={[textStyle, styles.label]}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { marginVertical: 20, padding: 25 },
  label: { flex: 1, textAlign: 'center' },
});
