import { StyleSheet, View } from 'react-native';
import { HorizontalBar, type HorizontalBarProps } from './HorizontalBar';

interface Props {
  data: readonly HorizontalBarProps[];
}

/** Bars one under another, which share the height. */
export function HorizontalBarChart({ data }: Props) {
  return (
    <View style={styles.chart}>
      {data.map((bar, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a bar has no other name than its place
        <HorizontalBar key={index} {...bar} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ chart: { flexGrow: 1, gap: 10 } });
