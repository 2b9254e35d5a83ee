import { StyleSheet, View } from 'react-native';
import type { GraphRange } from '../../../clients/health-record/GraphRange';
import type { IndicationModel } from '../../../clients/health-record/indications';
import { formatDate } from '../../../core/dates';
import { type HealthValue, partsOf } from '../../../core/HealthValue';
import { boldText, colour, hugeText, largeText } from '../../../core/style';
import { Text } from '../../../kit/Text';
import { SimpleBarGraph } from '../graphs/SimpleBarGraph';
import { ResultState } from '../ResultState';
import { judge } from './DataSeverityRanges';
import { type IndicationType, indicators } from './indicators';
import { Judged } from './Judged';
import { MeasuredValue } from './MeasuredValue';
import { NothingYet } from './NothingYet';
import { ranges } from './ranges';
import { useGraph } from './useGraph';

interface Props extends IndicationModel {
  type: IndicationType;
  range: GraphRange;
}

/** Today's value in a ring, or a bar graph of a longer period. */
export const ClinicalValues = (props: Props) =>
  props.range === 'today' ? <OfToday {...props} /> : <OverTime {...props} />;

function OfToday({ type, dataPoints: [latest] }: Props) {
  if (!latest?.point) return <NothingToday type={type} />;
  const { unitInRing, unit } = indicators[type];
  const { normal, ...judgement } = judge(type, latest);
  return (
    <>
      <Judged {...judgement} size={150}>
        <MeasuredValue numbers={partsOf(latest.point)} unit={latest.unit ?? unitInRing ?? unit} style={hugeText} />
      </Judged>
      <View style={styles.centred}>
        <Origin {...latest} />
        {normal && <Text>{normal}</Text>}
      </View>
    </>
  );
}

/** Falls back to the latest value of the year. */
function NothingToday({ type }: Pick<Props, 'type'>) {
  const { name, nothingYet } = indicators[type];
  const [year, tryAgain] = useGraph(type, 'year');
  if (typeof year === 'string')
    return <ResultState state={year} failure={`Could not retrieve ${name} data`} onRetry={tryAgain} />;
  const latest = latestOf(year);
  if (!latest)
    return (
      <NothingYet asset="assets/images/no_data_images/qve_clinical_results_no_data_unlocked.png" {...nothingYet} />
    );
  return (
    <>
      <Text style={[largeText, boldText]}>Nothing today</Text>
      <Latest type={type} value={latest} />
    </>
  );
}

/** Shows the latest value under the graph, with its own date. */
function OverTime({ type, range, dataPoints }: Props) {
  const latest = latestOf({ dataPoints });
  const unit = dataPoints[0]?.unit;
  const { normal } = judge(type, { point: null, unit });
  return (
    <>
      <SimpleBarGraph
        label={`${indicators[type].title} ${ranges[range].phrase}`}
        points={[...dataPoints].reverse()}
        unit={unit}
      />
      {latest && <Latest type={type} value={latest} />}
      {normal && <Text>{normal}</Text>}
    </>
  );
}

const latestOf = ({ dataPoints }: IndicationModel): HealthValue | undefined =>
  dataPoints.find(({ point }) => point !== null);

const Latest = ({ type, value }: Pick<Props, 'type'> & { value: HealthValue }) => (
  <View>
    <Text style={{ color: colour('hint') }}>{['Latest', value.date].filter(Boolean).join(': ')}</Text>
    <Text style={[hugeText, boldText, { color: colour('main') }]}>
      {value.point}
      <Text style={largeText}>{` ${value.unit ?? indicators[type].unit}`}</Text>
    </Text>
    <Origin {...value} />
  </View>
);

function Origin({ source, lastUpdated }: HealthValue) {
  const known = [source, formatDate(lastUpdated ?? null)].filter(Boolean).join(', ');
  return known && <Text style={{ color: colour('hint') }}>{known}</Text>;
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', gap: 5 } });
