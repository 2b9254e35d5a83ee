import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsLargeText } from '../useIsLargeText';

/** Buttons side by side. With large letters each has its own row. */
export function ButtonRow({ children }: { children: ReactNode }) {
  const isLarge = useIsLargeText();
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
  // In a browser a long word makes its button wider instead of breaking.
  share: { flex: 1, minWidth: 'auto' },
});
