import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import type { ItemModel } from '../../core/models/ItemModel';
import { boldText, getColor, italicText, mediumText, textStyleColor, xlargeText } from '../../core/style';
import { KeloIcon } from '../icons/KeloIcon';
import { followed, spoken } from '../spoken';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { faded } from '../theme/colour';

const KEY = 'CustomPlainListWidget';

interface Props {
  /** An item without a description is a heading; an empty one leaves out the second line. */
  items: readonly ItemModel[];
  onPress?: (index: number) => void;
  /** Look of a row, such as `greyBottomBorder()`. */
  decoration?: StyleProp<ViewStyle>;
}

/** A menu: section headings and rows to tap. */
export function CustomPlainListWidget({ items, onPress, decoration }: Props) {
  return (
    <View>
      {items.map((item, index) => {
        const Entry = item.description === undefined ? Heading : Row;
        // biome-ignore lint/suspicious/noArrayIndexKey: two documents may bear the same title
        return <Entry key={index} item={item} decoration={decoration} onPress={onPress && (() => onPress(index))} />;
      })}
    </View>
  );
}

interface RowProps {
  item: ItemModel;
  onPress?: () => void;
  decoration: StyleProp<ViewStyle>;
}

const Heading = ({ item }: RowProps) => (
  <Text heading={2} style={[mediumText, boldText, textStyleColor(KEY, 'color7'), styles.heading]}>
    {item.title}
  </Text>
);

function Row({ item: { title, description, icon }, onPress, decoration }: RowProps) {
  const color = getColor(KEY, 'color1');
  // Large letters need the whole width, else long words break.
  const isLarge = useWindowDimensions().fontScale >= 1.5;
  return (
    <Touchable
      label={spoken(title, description)}
      onPress={onPress}
      style={[styles.entry, !isLarge && styles.row, decoration]}
    >
      {icon !== undefined && (
        <View style={[styles.tile, { backgroundColor: faded(color, 0.07) }]}>
          <KeloIcon code={icon} color={color} />
        </View>
      )}
      <View style={!isLarge && styles.texts}>
        <Text style={[xlargeText, boldText]}>{followed(title)}</Text>
        {description !== '' && (
          <Text style={[mediumText, italicText, textStyleColor(KEY, 'color8')]}>{description}</Text>
        )}
      </View>
      {onPress && !isLarge && <ChevronRight color={getColor(KEY, 'color8')} size={20} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  heading: { margin: 20, marginLeft: 30, marginTop: 40, marginBottom: 30 },
  entry: { gap: 15, minHeight: 64, marginHorizontal: 20, paddingVertical: 14 },
  row: { flexDirection: 'row', alignItems: 'center' },
  tile: { width: 46, height: 46, borderRadius: 13, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
});
