import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, View } from 'react-native';
import { icons } from '../../core/icons';
import { boldText, largeText } from '../../core/style';
import { FlowerPattern } from '../drawings/FlowerPattern';
import { IconTile } from '../icons/IconTile';
import { Text } from '../Text';
import { useIsLargeText } from '../useIsLargeText';
import { DorvCard, dorvColor } from './DorvCard';

interface Props {
  label: string;
  description?: string;
  onPress?: () => void;
}

/** A greeting that opens the membership card. */
export function DorvCardWidgetSmall({ label, description, onPress }: Props) {
  const color = dorvColor('color5');
  return (
    <DorvCard label={null} onPress={onPress} style={styles.card}>
      <FlowerPattern />
      {!useIsLargeText() && <IconTile icon={icons.card} onDark />}
      <View style={styles.texts}>
        <Text style={[largeText, boldText, { color }]}>{label}</Text>
        {description && (
          // Limits the size, so that a membership number stays on one line.
          <Text maxFontSizeMultiplier={1.6} style={{ color }}>
            {description}
          </Text>
        )}
      </View>
      <ChevronRight color={color} size={20} />
    </DorvCard>
  );
}

const styles = StyleSheet.create({
  // Aligns its content with that of other cards.
  card: { minHeight: 80, gap: 15, padding: 15, margin: 20, marginBottom: 0, overflow: 'hidden' },
  texts: { flex: 1 },
});
