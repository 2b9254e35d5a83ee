import type { ReactElement } from 'react';
import { RowList } from './RowList';

interface Props<T> {
  items: readonly T[];
  itemBuilder: (item: T) => ReactElement;
}

/** A list whose rows are identified by their index. */
export const ListWidgetFromMap = <T,>({ items, itemBuilder }: Props<T>) => (
  <RowList items={items} keyOf={() => null} row={itemBuilder} />
);
