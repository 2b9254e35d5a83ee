import Info from 'lucide-react-native/icons/info';
import { StyleSheet, View } from 'react-native';
import type { GraphRange } from '../../../clients/health-record/GraphRange';
import type { WearableDataModel } from '../../../clients/health-record/summary/WearableModel';
import { boldText, colour, largeText } from '../../../core/style';
import { LinkButton } from '../../../kit/buttons/LinkButton';
import { Card } from '../../../kit/cards/Card';
import { Text } from '../../../kit/Text';
import { useIsLargeText } from '../../../kit/useIsLargeText';
import { AppIcon } from '../AppIcon';
import { showBottomModal } from '../BottomModal';
import { SimpleBarGraph } from '../graphs/SimpleBarGraph';
import { SectionTitle } from '../SectionTitle';
import { judge } from './DataSeverityRanges';
import { getTrackerDescription } from './getTrackerDescription';
import { Judged } from './Judged';
import { MeasuredValue } from './MeasuredValue';
import { firstOf, type Metric, metricNames, metrics } from './metrics';
import { NothingYet } from './NothingYet';
import { PageDots } from './PageDots';
import { ranges } from './ranges';

interface Props {
  metric: Metric;
  range: GraphRange;
  data?: WearableDataModel;
  /** Whether a device has sent anything, of any metric. */
  isConnected: boolean;
  lastUpdated: string;
}

export function MetricSection({ metric, range, data, ...device }: Props) {
  const { title, icon, about, nothingYet } = metrics[metric];
  const measured = firstOf(data) ? data : undefined;
  return (
    <View style={styles.section}>
      <Device {...device} />
      <Card style={styles.main}>
        {measured ? (
          <Values metric={metric} range={range} data={measured} />
        ) : (
          <NothingYet asset="assets/images/no_data_images/qve_fitness_device_no_data_unlocked.png" {...nothingYet} />
        )}
        <PageDots all={metricNames} active={metric} />
      </Card>
      <SectionTitle title={title} about={{ icon, title, text: about }} />
      <Text>{getTrackerDescription(metric, range, measured)}</Text>
      <View style={styles.start}>
        <LinkButton label={NOT_LATEST} icon={Info} onPress={explainDelay} />
      </View>
    </View>
  );
}

const NOT_LATEST = "Can't see latest results?";

const explainDelay = () =>
  showBottomModal({
    icon: 'watch',
    iconSize: 75,
    title: '',
    label: NOT_LATEST,
    text: 'Still waiting to see your latest data? Note that synchronisation of device data can take up to 2 hours.',
  });

function Device({ isConnected, lastUpdated }: Pick<Props, 'isConnected' | 'lastUpdated'>) {
  const isLarge = useIsLargeText();
  return (
    <View style={styles.connected}>
      <AppIcon name="watch" color={colour('main')} size={28} />
      <Text style={[boldText, styles.grows]}>{isConnected && 'Connected'}</Text>
      <Text style={!isLarge && styles.right}>{`Last updated:\n${lastUpdated}`}</Text>
    </View>
  );
}

function Values({ metric, range, data }: Pick<Props, 'metric' | 'range'> & { data: WearableDataModel }) {
  const { points, unit } = data;
  const value = firstOf(data);
  if (range !== 'today' || !value)
    return <SimpleBarGraph label={`${metrics[metric].title} ${ranges[range].phrase}`} points={points} unit={unit} />;
  const isShare = metric === 'stress';
  return (
    <Judged {...judge(metric, value)} size={125}>
      <MeasuredValue
        numbers={[`${value.point}${isShare ? '%' : ''}`]}
        unit={isShare && unit === '%' ? null : unit}
        style={largeText}
      />
    </Judged>
  );
}

const styles = StyleSheet.create({
  section: { gap: 15 },
  connected: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  grows: { flexGrow: 1 },
  right: { textAlign: 'right' },
  main: { gap: 15 },
  start: { alignItems: 'flex-start' },
});
