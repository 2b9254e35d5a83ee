import type { ReactElement } from 'react';
import { FlatList } from 'react-native';

interface Props<T> {
  items: readonly T[];
  itemBuilder: (item: T) => ReactElement;
}

/** A list of anything; a row is built when it comes into view. */
export function ListWidgetFromMap<T>({ items, itemBuilder }: Props<T>) {
  return (
    <FlatList data={items} keyExtractor={(_, index) => String(index)} renderItem={({ item }) => itemBuilder(item)} />
  );
}
