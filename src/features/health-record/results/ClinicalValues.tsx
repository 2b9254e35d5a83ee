import { StyleSheet, View } from 'react-native';
import type { GraphRange } from '../../../clients/health-record/GraphRange';
import type { IndicationModel } from '../../../clients/health-record/indications';
import { leadingNumber } from '../../../core/HealthValue';
import { boldText, hugeText, largeText, textStyleColor } from '../../../core/style';
import { SimpleBarGraph } from '../../../kit/graphs/SimpleBarGraph';
import { Text } from '../../../kit/Text';
import { spellDate } from '../spellDate';
import { judge } from './DataSeverityRanges';
import { type IndicationType, indicators } from './indicators';
import { Judged } from './Judged';
import { MeasuredValue } from './MeasuredValue';
import { NothingYet } from './NothingYet';
import { ranges } from './ranges';

interface Props extends IndicationModel {
  type: IndicationType;
  range: GraphRange;
}

/** The value of today in its ring, or the bars of a longer time. */
export const ClinicalValues = (props: Props) =>
  props.range === 'today' ? <OfToday {...props} /> : <OverTime {...props} />;

function OfToday({ type, dataPoints, unit, ...origin }: Props) {
  const { nothingYet, unitInRing, normal, ...indicator } = indicators[type];
  const [latest] = dataPoints;
  if (!latest?.point)
    return (
      <NothingYet asset="assets/images/no_data_images/qve_clinical_results_no_data_unlocked.png" {...nothingYet} />
    );
  return (
    <>
      <Judged {...judge(type, leadingNumber(latest))} size={150}>
        <MeasuredValue numbers={latest.point.split('/')} unit={unit ?? unitInRing ?? indicator.unit} style={hugeText} />
      </Judged>
      <View style={styles.centred}>
        <Origin {...origin} />
        <Text>{normal}</Text>
      </View>
    </>
  );
}

/** The latest value stands under the bars, to be read at a glance. Nothing may have been measured since. */
function OverTime({ type, range, dataPoints, unit, ...origin }: Props) {
  const { title, normal, ...indicator } = indicators[type];
  const latest = dataPoints.find(({ point }) => point !== null);
  return (
    <>
      <SimpleBarGraph label={`${title} ${ranges[range].phrase}`} points={[...dataPoints].reverse()} unit={unit} />
      {latest && (
        <View>
          <Text style={textStyleColor('App', 'color8')}>{`Latest: ${latest.date}`}</Text>
          <Text style={[hugeText, boldText, textStyleColor('App', 'color1')]}>
            {latest.point}
            <Text style={largeText}>{` ${unit ?? indicator.unit}`}</Text>
          </Text>
          <Origin {...origin} />
        </View>
      )}
      <Text>{normal}</Text>
    </>
  );
}

/** Who measured the latest value, and when. */
const Origin = ({ source, lastUpdated }: Pick<IndicationModel, 'source' | 'lastUpdated'>) => (
  <Text style={textStyleColor('App', 'color8')}>{[source, spellDate(lastUpdated)].filter(Boolean).join(', ')}</Text>
);

const styles = StyleSheet.create({ centred: { alignItems: 'center', gap: 5 } });
