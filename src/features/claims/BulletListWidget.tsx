import { StyleSheet, View } from 'react-native';
import { colour } from '../../core/style';
import { breakAtSlashes } from '../../kit/lineBreaks';
import { Text } from '../../kit/Text';
import { status } from '../../kit/theme/status';

interface Props {
  items: readonly string[];
  /** Padding at the sides, for a nested list. */
  indent?: number;
}

export function BulletListWidget({ items, indent = 0 }: Props) {
  return (
    <View role="list" style={{ paddingHorizontal: indent }}>
      {items.map((item) => (
        <View key={item} role="listitem" style={styles.row}>
          <Text aria-hidden style={{ color: status.control.text }}>
            •
          </Text>
          <Text style={[{ color: colour('hint') }, styles.text]}>{breakAtSlashes(item)}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, paddingVertical: 5 },
  text: { flex: 1, minWidth: 0 },
});
