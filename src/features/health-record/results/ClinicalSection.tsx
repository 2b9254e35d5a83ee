import Plus from 'lucide-react-native/icons/plus';
import { StyleSheet, View } from 'react-native';
import type { GraphRange } from '../../../clients/health-record/GraphRange';
import { getIndications, type IndicationModel } from '../../../clients/health-record/indications';
import { leadingNumber } from '../../../core/HealthValue';
import { boldText, getColor, hugeText, largeText, textStyleColor } from '../../../core/style';
import { LinkButton } from '../../../kit/buttons/LinkButton';
import { Card } from '../../../kit/cards/Card';
import { SimpleBarGraph } from '../../../kit/graphs/SimpleBarGraph';
import { judge } from '../../../kit/health/DataSeverityRanges';
import { AppIcon } from '../../../kit/icons/AppIcon';
import { useLoaded } from '../../../kit/Load';
import { Text } from '../../../kit/Text';
import { spellDate } from '../spellDate';
import { captureValue } from './captureValue';
import { type IndicationType, indicationTypes, indicators } from './indicators';
import { Judged } from './Judged';
import { known } from './known';
import { MeasuredValue } from './MeasuredValue';
import { NothingYet } from './NothingYet';
import { PageDots } from './PageDots';
import { ResultState } from './ResultState';
import { ranges } from './ranges';

interface Props {
  type: IndicationType;
  range: GraphRange;
  /** What the member has captured here a moment ago. */
  captured: string | null;
  onCaptured: (value: string | null) => void;
}

/** One clinical indicator over a time, or as it is today. */
export function ClinicalSection({ type, range, captured, onCaptured }: Props) {
  const [loaded, tryAgain] = useLoaded(getIndications, { graph: type, dateType: range });
  if (typeof loaded === 'string')
    return (
      <ResultState state={loaded} failure={`Could not retrieve ${indicators[type].name} data`} onRetry={tryAgain} />
    );
  const points = loaded.dataPoints.map(known);
  const latest = points[0]?.point ?? null;
  return (
    <View style={styles.section}>
      <Card style={styles.head}>
        {captured === null ? (
          <Standing isCaptured={latest !== null} onAdd={() => void captureValue(type, onCaptured)} />
        ) : (
          <NewResult type={type} value={type === 'bmi' ? latest : captured} unit={loaded.unit} />
        )}
      </Card>
      <Card style={styles.main}>
        {range === 'today' ? (
          <OfToday {...loaded} type={type} value={latest} />
        ) : (
          <OverTime type={type} range={range} {...loaded} dataPoints={points} />
        )}
        <PageDots all={indicationTypes} active={type} />
      </Card>
    </View>
  );
}

const Standing = ({ isCaptured, onAdd }: { isCaptured: boolean; onAdd: () => void }) => (
  <>
    <AppIcon code={0xe82d} color={getColor('App', 'color1')} />
    <Text style={styles.grows}>{isCaptured ? 'Captured' : 'Not Captured'}</Text>
    <LinkButton label="Add result" icon={Plus} onPress={onAdd} />
  </>
);

interface ValueProps {
  type: IndicationType;
  value: string | null;
  unit: string | null;
}

const NewResult = ({ type, value, unit }: ValueProps) => (
  <Text aria-live="polite" style={styles.grows}>
    {`New result added${type === 'bloodpressure' ? '' : ':'} `}
    <Text style={[boldText, textStyleColor('App', 'color1')]}>{`${value} ${unit ?? indicators[type].unit}`}</Text>
  </Text>
);

function OfToday({ type, value, unit, ...from }: ValueProps & Origin) {
  const { nothingYet, unitInRing, normal, ...indicator } = indicators[type];
  if (value === null)
    return (
      <NothingYet asset="assets/images/no_data_images/qve_clinical_results_no_data_unlocked.png" {...nothingYet} />
    );
  return (
    <>
      <Judged {...judge(type, leadingNumber({ point: value }))} size={150}>
        <MeasuredValue numbers={value.split('/')} unit={unit ?? unitInRing ?? indicator.unit} style={hugeText} />
      </Judged>
      <View style={styles.centred}>
        <OriginLine {...from} />
        <Text>{normal}</Text>
      </View>
    </>
  );
}

type Origin = Pick<IndicationModel, 'source' | 'lastUpdated'>;

/** Who measured the latest value, and when. */
const OriginLine = ({ source, lastUpdated }: Origin) => (
  <Text style={textStyleColor('App', 'color8')}>{[source, spellDate(lastUpdated)].filter(Boolean).join(', ')}</Text>
);

/** The bars of a period, and its latest value to be read at a glance. */
function OverTime({
  type,
  range,
  dataPoints,
  unit,
  source,
  lastUpdated,
}: Omit<Props, 'captured' | 'onCaptured'> & IndicationModel) {
  const { title, normal, ...indicator } = indicators[type];
  const [latest] = dataPoints;
  return (
    <>
      <SimpleBarGraph label={`${title} ${ranges[range].phrase}`} points={[...dataPoints].reverse()} unit={unit} />
      {latest?.point && (
        <View>
          <Text style={textStyleColor('App', 'color8')}>{`Latest: ${latest.date}`}</Text>
          <Text style={[hugeText, boldText, textStyleColor('App', 'color1')]}>
            {latest.point}
            <Text style={largeText}>{` ${unit ?? indicator.unit}`}</Text>
          </Text>
          <OriginLine source={source} lastUpdated={lastUpdated} />
        </View>
      )}
      <Text>{normal}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: 15 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    paddingVertical: 5,
    minHeight: 60,
  },
  main: { gap: 15 },
  grows: { flexGrow: 1, flexShrink: 1 },
  centred: { alignItems: 'center', gap: 5 },
});
