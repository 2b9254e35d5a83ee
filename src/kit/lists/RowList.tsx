import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useOverflow } from '../Page';

interface Props<T> {
  items: readonly T[];
  /** What an item is known by, so that its row stays the same while others come and go. */
  keyOf: (item: T) => string | number | null | undefined;
  /** Such as a `ListRow`. Null leaves the row out. */
  row: (item: T) => ReactElement | null;
  /** Stands above the rows and scrolls along: where letters are large, there is no room for both. */
  header?: ReactElement;
  /** Stands in the place of the rows while there are none. */
  nothing?: ReactElement;
}

/** Back ends give a number twice, or none: each item has a row all the same. */
function keysOf<T>(items: readonly T[], keyOf: Props<T>['keyOf']): string[] {
  const met = new Map<string, number>();
  return items.map((item) => {
    const key = String(keyOf(item));
    const times = met.get(key) ?? 0;
    met.set(key, times + 1);
    return `${key}\n${times}`;
  });
}

/** A list that scrolls by itself. Only visible rows are built. */
export function RowList<T>({ items, keyOf, row, header, nothing }: Props<T>) {
  const keys = keysOf(items, keyOf);
  return (
    <FlatList
      data={items}
      keyExtractor={(_, index) => keys[index] ?? ''}
      renderItem={({ item }) => row(item)}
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
