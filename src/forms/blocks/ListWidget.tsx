import { StyleSheet, View } from 'react-native';
import { colour, greyBottomBorder } from '../../core/style';
import { Text } from '../../kit/Text';

interface Props {
  label: string;
  items: readonly string[];
}

/** A list in a softer colour, for what may be needed too, such as further documents. */
export function ListWidget({ label, items }: Props) {
  const soft = { color: colour('hint') };
  return (
    <View>
      <Text style={[soft, greyBottomBorder(), styles.label]}>{label}</Text>
      {items.map((item) => (
        <Text key={item} style={[soft, styles.item]}>
          {item}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ label: { paddingVertical: 10 }, item: { paddingTop: 10 } });
