import { type ComponentType, isValidElement, type ReactElement, type ReactNode } from 'react';
import { FlatList } from 'react-native';
import { Touchable } from '../Touchable';
import {
  ListWidget1,
  ListWidget2,
  ListWidget3,
  ListWidget4,
  ListWidget5,
  ListWidget6,
  type RowProps,
} from './rowLayouts';

const layouts = {
  style1: ListWidget1,
  style2: ListWidget2,
  style3: ListWidget3,
  style4: ListWidget4,
  style5: (row: RowProps) => <ListWidget5 {...row} hasRule />,
  style6: ListWidget6,
} satisfies Record<string, ComponentType<RowProps>>;

export type SimpleListStyle = keyof typeof layouts;

type Taps = { onPress?: undefined } | { onPress: (index: number) => void; labelOf: (index: number) => string };

type Props = Taps & {
  itemCount: number;
  style: SimpleListStyle;
  /** One view is the whole row, without taps; several fill the slots of the style; none leave the row empty. */
  rowBuilder: (index: number) => ReactElement | readonly ReactNode[] | null;
};

/** A list whose rows share one of six layouts. Only visible rows are built. */
export function SimpleListWidget({ itemCount, style, rowBuilder, ...taps }: Props) {
  const Layout = layouts[style];
  const renderRow = (index: number): ReactElement | null => {
    const content = rowBuilder(index);
    if (isValidElement(content)) return content;
    if (!Array.isArray(content) || content.length === 0) return null;
    const row = <Layout slots={content} />;
    if (!taps.onPress) return row;
    return (
      <Touchable label={taps.labelOf(index)} onPress={() => taps.onPress(index)}>
        {row}
      </Touchable>
    );
  };
  return (
    <FlatList
      data={Array.from({ length: itemCount }, (_, index) => index)}
      keyExtractor={String}
      renderItem={({ item }) => renderRow(item)}
    />
  );
}
