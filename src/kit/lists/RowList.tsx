import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useOverflow } from '../Page';
import { useRowGuard } from '../TapGuard';

interface Props<T> {
  items: readonly T[];
  /** Identifies an item, so that its row is kept when others are added or removed. */
  keyOf: (item: T) => string | number | null | undefined;
  /** Returns a `ListRow`, for example. Null leaves the row out. */
  row: (item: T) => ReactElement | null;
  /** Scrolls with the rows, because with large letters there is no room for both. */
  header?: ReactElement;
  footer?: ReactElement;
  /** Shown if there are no items. */
  nothing?: ReactElement;
}

/** Back ends repeat or omit numbers, but every row needs a unique key. */
export function keysOf<T>(items: readonly T[], keyOf: Props<T>['keyOf']): string[] {
  const met = new Map<string, number>();
  return items.map((item) => {
    const key = String(keyOf(item));
    const times = met.get(key) ?? 0;
    met.set(key, times + 1);
    return `${key}\n${times}`;
  });
}

/** A list that scrolls by itself. Only visible rows are built. */
export function RowList<T>({ items, keyOf, row, header, footer, nothing }: Props<T>) {
  const keys = keysOf(items, keyOf);
  useRowGuard(keys);
  return (
    <FlatList
      data={items}
      keyExtractor={(_, index) => keys[index] ?? ''}
      renderItem={({ item }) => row(item)}
      // Measured in screens: two above the visible one, and two below.
      windowSize={5}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      ListEmptyComponent={nothing}
      style={styles.list}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      {...useOverflow()}
    />
  );
}

/** Around a focused card. */
const RING = 4;

const styles = StyleSheet.create({
  // A list cuts off what stands out at its sides.
  list: { marginHorizontal: -RING },
  // The same padding as on a page that scrolls by itself.
  content: { flexGrow: 1, paddingVertical: 20, paddingHorizontal: RING },
});
