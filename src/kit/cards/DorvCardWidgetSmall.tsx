import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Contact from 'lucide-react-native/icons/contact';
import { StyleSheet, View } from 'react-native';
import { boldText, largeText } from '../../core/style';
import { Cloth } from '../drawings/Cloth';
import { Text } from '../Text';
import { useIsLarge } from '../useIsLarge';
import { DorvCard, dorvColor } from './DorvCard';

interface Props {
  label: string;
  description?: string;
  onPress?: () => void;
}

/** A way to reach somebody. */
export function DorvCardWidgetSmall({ label, description, onPress }: Props) {
  const color = dorvColor('color5');
  return (
    <DorvCard label={null} onPress={onPress} style={styles.card}>
      <Cloth />
      {!useIsLarge() && <Contact color={color} size={28} />}
      <View style={styles.texts}>
        <Text style={[largeText, boldText, { color }]}>{label}</Text>
        {description && (
          // A number must not break.
          <Text maxFontSizeMultiplier={1.6} style={{ color }}>
            {description}
          </Text>
        )}
      </View>
      <ChevronRight color={color} />
    </DorvCard>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 100, margin: 20, marginBottom: 0, overflow: 'hidden' },
  texts: { flex: 1 },
});
