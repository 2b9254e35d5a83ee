import { StyleSheet, type TextStyle } from 'react-native';
import { Text } from '../Text';
import { DorvCard } from './DorvCard';

interface Props {
  label: string;
  textStyle: TextStyle;
  onPress?: () => void;
}

export const DorvCardWidgetPlain = ({ label, textStyle, onPress }: Props) => (
  <DorvCard label={label} onPress={onPress} style={styles.card}>
    <Text style={[textStyle, styles.label]}>{label}</Text>
  </DorvCard>
);

const styles = StyleSheet.create({
  card: { marginVertical: 20, padding: 25 },
  label: { flex: 1, textAlign: 'center' },
});
