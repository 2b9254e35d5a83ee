import Trash2 from 'lucide-react-native/icons/trash-2';
import { StyleSheet, View } from 'react-native';
import { boldText, colour, greyBottomBorder, mediumText, xlargeText } from '../../core/style';
import { IconButton } from '../../kit/IconButton';
import { useRowGuard } from '../../kit/TapGuard';
import { Text } from '../../kit/Text';

interface Props {
  label?: string | null;
  /** The owner keeps them. */
  items: readonly string[];
  itemPadding?: number;
  /** Receives the remaining items and the index of the deleted one. Without it nothing can be deleted. */
  onDelete?: (remaining: string[], index: number) => void;
}

/** Texts with a delete button each. Renders nothing while there are none. */
export function DeletableListWidget({ label, items, itemPadding = 5, onDelete }: Props) {
  useRowGuard(items);
  if (items.length === 0) return null;
  return (
    <View style={styles.panel}>
      {label && <Text style={[xlargeText, boldText, styles.label]}>{label}</Text>}
      {items.map((item, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: two items may read the same
          key={index}
          style={[greyBottomBorder(), styles.row, { paddingVertical: itemPadding }]}
        >
          <Text style={[mediumText, { color: colour('hint') }, styles.text]}>{item}</Text>
          {onDelete && (
            <IconButton
              icon={Trash2}
              label={`Delete ${item}`}
              onPress={() =>
                onDelete(
                  items.filter((_, at) => at !== index),
                  index,
                )
              }
            />
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingVertical: 8 },
  label: { marginTop: 10, marginBottom: 5 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  // The name of a file may be one long word.
  text: { flex: 1, minWidth: 0 },
});
