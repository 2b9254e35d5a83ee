import { StyleSheet, View } from 'react-native';
import { colour } from '../../../core/style';

interface Props<V> {
  all: readonly V[];
  active: V;
}

/** Marks the open one of several views to swipe through. Hidden from screen readers, which have the tabs. */
export function PageDots<V extends string>({ all, active }: Props<V>) {
  const color = colour('main');
  return (
    <View aria-hidden style={styles.dots}>
      {all.map((each) => (
        <View
          key={each}
          style={each === active ? [styles.active, { backgroundColor: color }] : [styles.dot, { borderColor: color }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', alignSelf: 'flex-end', gap: 4 },
  active: { width: 25, height: 6, borderRadius: 5 },
  dot: { width: 8, height: 6, borderRadius: 4, borderWidth: 0.5 },
});
