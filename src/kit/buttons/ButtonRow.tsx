import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsLarge } from '../useIsLarge';

/** Buttons that share a row. Large letters put each on one of its own. */
export function ButtonRow({ children }: { children: ReactNode }) {
  const isLarge = useIsLarge();
  if (isLarge) return <View style={styles.stack}>{children}</View>;
  return (
    <View style={styles.row}>
      {Children.map(children, (button) => button && <View style={styles.share}>{button}</View>)}
    </View>
  );
}

const styles = StyleSheet.create({
  stack: { gap: 10 },
  row: { flexDirection: 'row', gap: 10 },
  // In a browser a long word gets more than its half rather than break.
  share: { flex: 1, minWidth: 'auto' },
});
