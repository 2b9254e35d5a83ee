import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WearableModel } from '../../../clients/health-record/summary/WearableModel';
import type { HealthValue } from '../../../core/HealthValue';
import { boldText, colour, largeText, xlargeText, xMediumText } from '../../../core/style';
import { Card } from '../../../kit/cards/Card';
import { Text } from '../../../kit/Text';
import { AppIcon } from '../AppIcon';
import { CircleProgressionBar } from '../graphs/CircleProgressionBar';
import { judge, severityColors } from './DataSeverityRanges';
import { formatHours } from './formatHours';
import { firstOf, type Metric, metrics } from './metrics';
import { useHasColumns } from './useHasColumns';

interface Tile {
  metric: Metric;
  value: HealthValue;
}

/** One tile for each metric that has a value. */
export function tilesOf(wearable: WearableModel): Tile[] {
  return (Object.keys(metrics) as Metric[]).flatMap((metric) => {
    const value = firstOf(wearable[metrics[metric].place]);
    return value ? [{ metric, value }] : [];
  });
}

/** The latest values of the fitness device: two tiles side by side, then one across the width, and again. */
export function WearableBlockLayout({ wearable }: { wearable: WearableModel }) {
  const tiles = tilesOf(wearable);
  const hasColumns = useHasColumns();
  return (
    <View style={styles.rows}>
      {[tiles.slice(0, 3), tiles.slice(3)].map(([first, second, third], index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: there are always two
        <Fragment key={index}>
          {first && (
            <View style={hasColumns ? styles.row : styles.rows}>
              <MetricTile {...first} isHalf={hasColumns} />
              {second ? <MetricTile {...second} isHalf={hasColumns} /> : hasColumns && <View style={styles.half} />}
            </View>
          )}
          {third && <MetricTile {...third} isLarge />}
        </Fragment>
      ))}
    </View>
  );
}

function MetricTile({ metric, value, isHalf, isLarge }: Tile & { isHalf?: boolean; isLarge?: boolean }) {
  const { name, icon } = metrics[metric];
  const { severity, percentage, words } = judge(metric, value);
  const size = isLarge ? 64 : 44;
  const blue = { color: colour('main') };
  // Large text needs the space itself.
  const isRoomy = useHasColumns() && isLarge;
  return (
    <Card style={[isHalf && styles.half, styles.tile, isRoomy && styles.roomy]}>
      <CircleProgressionBar
        percentage={percentage}
        width={size}
        height={size}
        lineWidth={isLarge ? 5 : 4}
        color={severityColors[severity]}
      >
        <AppIcon name={icon} color={colour('main')} size={isLarge ? 32 : 20} />
      </CircleProgressionBar>
      <View style={styles.words}>
        <Text style={[boldText, blue, isLarge && xlargeText]}>{name}</Text>
        <Text style={[isLarge ? largeText : xlargeText, boldText, blue]}>
          {(metric === 'sleep' && formatHours(value)) || value.point}
          <Text style={[isLarge ? largeText : xMediumText, blue]}>{` ${value.unit ?? ''}`}</Text>
        </Text>
        {words && <Text style={[xMediumText, { color: colour('hint') }]}>{words}</Text>}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 20 },
  row: { flexDirection: 'row', gap: 20 },
  // Wider than the padding of a tile, so that an empty half is as wide as a filled one.
  half: { flexGrow: 1, flexBasis: '40%' },
  tile: { flexDirection: 'row', alignItems: 'center', padding: 12 },
  roomy: { gap: 25, paddingHorizontal: 25 },
  words: { flex: 1, gap: 3 },
});
