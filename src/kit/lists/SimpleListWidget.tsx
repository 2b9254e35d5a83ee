import { isValidElement, type ReactElement } from 'react';
import { RowList } from './RowList';
import { type SimpleListStyle, SlotRow, type Slots } from './SlotRow';

interface Props {
  itemCount: number;
  /** How the slots of a row are arranged. */
  style?: SimpleListStyle;
  /** Receives the index of a tapped row, if it is made of slots. */
  onPress?: (index: number) => void;
  /** Returns a whole row, or the slots for one. Null or an empty list leaves the row out. */
  rowBuilder: (index: number) => ReactElement | Slots | null;
}

/** A list whose rows are made of slots. For other rows use `RowList`. */
export function SimpleListWidget({ itemCount, style = 'style1', onPress, rowBuilder }: Props) {
  const row = (index: number): ReactElement | null => {
    const content = rowBuilder(index);
    if (content === null || isValidElement(content)) return content;
    if (content.length === 0) return null;
    return <SlotRow style={style} slots={content} onPress={onPress && (() => onPress(index))} />;
  };
  return <RowList items={Array.from({ length: itemCount }, (_, index) => index)} keyOf={(index) => index} row={row} />;
}
