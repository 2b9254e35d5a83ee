import { StyleSheet, View } from 'react-native';
import { HorizontalBar, type HorizontalBarProps } from './HorizontalBar';

interface Props {
  data: readonly HorizontalBarProps[];
}

/** Bars below each other. */
export function HorizontalBarChart({ data }: Props) {
  return (
    <View style={styles.chart}>
      {data.map((bar, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: bars are identified by their index
        <HorizontalBar key={index} {...bar} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ chart: { flexGrow: 1, gap: 10 } });
