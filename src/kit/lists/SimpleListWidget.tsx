import { isValidElement, type ReactElement } from 'react';
import { RowList } from './RowList';
import { type SimpleListStyle, SlotRow, type Slots } from './SlotRow';

interface Props {
  itemCount: number;
  /** How the slots of a row stand together. */
  style?: SimpleListStyle;
  /** Opens the rows that are made of slots. */
  onPress?: (index: number) => void;
  /** One view is the whole row; several fill the slots of the style; none leave the row out. */
  rowBuilder: (index: number) => ReactElement | Slots | null;
}

/** A list of rows that are made of slots. All others are a `RowList`. */
export function SimpleListWidget({ itemCount, style = 'style1', onPress, rowBuilder }: Props) {
  const row = (index: number): ReactElement | null => {
    const content = rowBuilder(index);
    if (content === null || isValidElement(content)) return content;
    if (content.length === 0) return null;
    return <SlotRow style={style} slots={content} onPress={onPress && (() => onPress(index))} />;
  };
  return <RowList items={Array.from({ length: itemCount }, (_, index) => index)} keyOf={(index) => index} row={row} />;
}
