import { StyleSheet, View } from 'react-native';
import { boldText, greyBottomBorder, xlargeText } from '../../core/style';
import { Text } from '../../kit/Text';
import { status } from '../../kit/theme/status';

interface Props {
  label: string;
  items: readonly string[];
}

/** A heading and what belongs to it, such as the documents to have at hand. */
export function ListWidget({ label, items }: Props) {
  return (
    <View style={styles.panel}>
      <Text style={[boldText, greyBottomBorder(), styles.label]}>{label}</Text>
      {items.map((item) => (
        <Text key={item} style={[xlargeText, styles.item]}>
          {item}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { padding: 15, borderRadius: 14, backgroundColor: status.control.tint },
  label: { paddingBottom: 10, marginBottom: 5 },
  item: { paddingVertical: 8 },
});
