import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import { boldText, smallText, xlargeText } from '../../core/style';
import { Text } from '../Text';
import { faded } from '../theme/colour';
import { DorvCard, dorvColor } from './DorvCard';

interface Props {
  label: string;
  description?: string;
  margin?: DimensionValue;
  onPress?: () => void;
}

/** A dark card with a title and a second line. */
export function DorvCardWidget({ label, description, margin, onPress }: Props) {
  const color = dorvColor('color5');
  return (
    <DorvCard
      label={null}
      onPress={onPress}
      background="color7"
      style={margin === undefined ? styles.apart : { margin }}
    >
      <View style={styles.texts}>
        <Text style={[xlargeText, boldText, { color }]}>{label}</Text>
        {description && <Text style={[smallText, { color }]}>{description}</Text>}
      </View>
      <ChevronRight color={faded(color, 0.4)} />
    </DorvCard>
  );
}

const styles = StyleSheet.create({
  apart: { marginHorizontal: 20, marginBottom: 10 },
  texts: { flex: 1 },
});
