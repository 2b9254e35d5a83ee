import Plus from 'lucide-react-native/icons/plus';
import { StyleSheet, View } from 'react-native';
import type { GraphRange } from '../../../clients/health-record/GraphRange';
import { getIndications } from '../../../clients/health-record/indications';
import { boldText, getColor, textStyleColor } from '../../../core/style';
import { LinkButton } from '../../../kit/buttons/LinkButton';
import { Card } from '../../../kit/cards/Card';
import { AppIcon } from '../../../kit/icons/AppIcon';
import { useLoaded } from '../../../kit/Load';
import { Text } from '../../../kit/Text';
import { ResultState } from '../ResultState';
import { ClinicalValues } from './ClinicalValues';
import { captureValue } from './captureValue';
import { type IndicationType, indicationTypes, indicators } from './indicators';
import { known } from './known';
import { PageDots } from './PageDots';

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
  return (
    <View style={styles.section}>
      <Card style={styles.head}>
        {captured === null ? (
          <Standing
            isCaptured={points.some(({ point }) => point !== null)}
            onAdd={() => void captureValue(type, onCaptured)}
          />
        ) : (
          <NewResult type={type} value={captured} unit={loaded.unit} />
        )}
      </Card>
      <Card style={styles.main}>
        <ClinicalValues type={type} range={range} {...loaded} dataPoints={points} />
        <PageDots all={indicationTypes} active={type} />
      </Card>
    </View>
  );
}

const Standing = ({ isCaptured, onAdd }: { isCaptured: boolean; onAdd: () => void }) => (
  <>
    <AppIcon name="clipboard" color={getColor('App', 'color1')} />
    <Text style={styles.grows}>{isCaptured ? 'Captured' : 'Not Captured'}</Text>
    <LinkButton label="Add result" icon={Plus} onPress={onAdd} />
  </>
);

interface NewResultProps extends Pick<Props, 'type'> {
  value: string;
  unit: string | null;
}

const NewResult = ({ type, value, unit }: NewResultProps) => (
  <Text aria-live="polite" style={styles.grows}>
    {`New result added${type === 'bloodpressure' ? '' : ':'} `}
    <Text style={[boldText, textStyleColor('App', 'color1')]}>{`${value} ${unit ?? indicators[type].unit}`}</Text>
  </Text>
);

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
});
