import type { ReactElement } from 'react';
import { RowList } from './RowList';

interface Props<T> {
  items: readonly T[];
  itemBuilder: (item: T) => ReactElement;
}

/** A list of anything, by its place. */
export const ListWidgetFromMap = <T,>({ items, itemBuilder }: Props<T>) => (
  <RowList items={items} keyOf={() => null} row={itemBuilder} />
);
