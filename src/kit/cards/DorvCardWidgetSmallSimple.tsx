import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet } from 'react-native';
import { Text } from '../Text';
import { DorvCard, dorvColor } from './DorvCard';

interface Props {
  label: string;
  onPress?: () => void;
}

export const DorvCardWidgetSmallSimple = ({ label, onPress }: Props) => (
  <DorvCard label={label} onPress={onPress} style={styles.card}>
    <Text style={[styles.label, { color: dorvColor('color5') }]}>{label}</Text>
    <ChevronRight color={dorvColor('color8')} />
  </DorvCard>
);

const styles = StyleSheet.create({
  card: { margin: 10 },
  label: { flex: 1, textAlign: 'center' },
});
