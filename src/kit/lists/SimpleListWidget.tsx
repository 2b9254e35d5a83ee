import { isValidElement, type ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useOverflow } from '../Page';
import { type SimpleListStyle, SlotRow, type Slots } from './SlotRow';

interface Props {
  itemCount: number;
  /** Stands above the rows and scrolls along: where letters are large, there is no room for both. */
  header?: ReactElement;
  /** Stands in the place of the rows while there are none. */
  nothing?: ReactElement;
  /** How the slots of a row stand together. */
  style?: SimpleListStyle;
  /** Opens the rows that are made of slots. */
  onPress?: (index: number) => void;
  /** One view is the whole row, such as a `ListRow`; several fill the slots of the style; none leave the row out. */
  rowBuilder: (index: number) => ReactElement | Slots | null;
}

/** A list that scrolls by itself. Only visible rows are built. */
export function SimpleListWidget({ itemCount, header, nothing, style = 'style1', onPress, rowBuilder }: Props) {
  const renderRow = (index: number): ReactElement | null => {
    const content = rowBuilder(index);
    if (content === null || isValidElement(content)) return content;
    const slots = content as Slots;
    if (slots.length === 0) return null;
    return <SlotRow style={style} slots={slots} onPress={onPress && (() => onPress(index))} />;
  };
  return (
    <FlatList
      data={Array.from({ length: itemCount }, (_, index) => index)}
      keyExtractor={String}
      renderItem={({ item }) => renderRow(item)}
      // In screens: two above the visible one, and two below.
      windowSize={5}
      ListHeaderComponent={header}
      ListEmptyComponent={nothing}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      {...useOverflow()}
    />
  );
}

// As on a page that scrolls itself.
const styles = StyleSheet.create({ content: { flexGrow: 1, paddingVertical: 20 } });
