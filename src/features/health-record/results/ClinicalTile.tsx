import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SummaryIndication } from '../../../clients/health-record/summary/SummaryIndication';
import { partsOf } from '../../../core/HealthValue';
import { parseNumber } from '../../../core/numbers';
import { boldText, colour, largeText, xlargeText, xMediumText } from '../../../core/style';
import { PrimarySolidButton } from '../../../kit/buttons/PrimarySolidButton';
import { Card } from '../../../kit/cards/Card';
import { Text } from '../../../kit/Text';
import { faded } from '../../../kit/theme/colour';
import { AppIcon } from '../AppIcon';
import { CircleProgressionBar } from '../graphs/CircleProgressionBar';
import { type Judgement, judge, notJudged, severityColors } from './DataSeverityRanges';
import { type IndicationType, indicators } from './indicators';
import { MeasuredValue } from './MeasuredValue';
import { RingedValue } from './RingedValue';

export interface ClinicalReading extends Pick<SummaryIndication, 'name' | 'unit' | 'source' | 'severity'> {
  point: string;
}

interface Props {
  of: IndicationType;
  title: string;
  reading: ClinicalReading;
  isJudged: boolean;
}

/** A captured value. */
export function ClinicalTile({ of, title, reading, isJudged }: Props) {
  const { point } = reading;
  const judged = (value: string) => (isJudged ? judge(of, { ...reading, point: value }) : notJudged);
  const judgement = judged(point);
  const short = point.split('/').map(withOneDecimal).join('/');
  // Close to a limit, the rounded number would contradict its verdict.
  const shown = judged(short).severity === judgement.severity ? short : point;
  const Shown = indicators[of].backgroundIcon ? LargeReading : SmallReading;
  return (
    <Card style={styles.tile}>
      <Shown of={of} title={title} numbers={partsOf(shown)} reading={reading} judgement={judgement} />
    </Card>
  );
}

function withOneDecimal(text: string): string {
  const number = parseNumber(text);
  return number === null ? text : String(Number(number.toFixed(1)));
}

interface ReadingProps {
  of: IndicationType;
  title: string;
  numbers: readonly string[];
  reading: ClinicalReading;
  judgement: Judgement;
}

function SmallReading({ of, title, numbers, reading: { unit, source, severity }, judgement }: ReadingProps) {
  const number = [largeText, boldText, { color: colour('main') }];
  return (
    <>
      <View style={styles.beside}>
        <CircleProgressionBar
          percentage={judgement.percentage}
          width={44}
          height={44}
          lineWidth={4}
          color={severityColors[judgement.severity]}
        >
          <Icon of={of} />
        </CircleProgressionBar>
        <Titled title={title} subtitle={source}>
          <Text style={number}>
            {numbers[0]}
            {unit && <Text style={xMediumText}>{` ${unit}`}</Text>}
          </Text>
        </Titled>
      </View>
      <Verdict judgement={judgement} otherwise={severity} />
    </>
  );
}

function LargeReading({ of, title, numbers, reading: { unit, source, severity }, judgement }: ReadingProps) {
  const { backgroundIcon } = indicators[of];
  return (
    <>
      <View aria-hidden style={styles.background}>
        {backgroundIcon && (
          <AppIcon name={backgroundIcon} color={faded(severityColors[judgement.severity], 0.1)} size={64} />
        )}
      </View>
      <View style={styles.beside}>
        <Icon of={of} />
        <Titled title={title} subtitle={source} />
      </View>
      <RingedValue {...judgement} size={100} lineWidth={7}>
        <MeasuredValue numbers={numbers} unit={unit} style={numbers.length > 1 ? xlargeText : largeText} />
      </RingedValue>
      <View style={styles.end}>
        <Verdict judgement={judgement} otherwise={severity} />
      </View>
    </>
  );
}

/** The back end's own words are only used when the value was not judged: they could contradict the ring. */
const Verdict = ({ judgement: { severity, words }, otherwise }: { judgement: Judgement; otherwise: string | null }) => (
  <View style={styles.severity}>
    {severity === 'bad' && <AppIcon name="alert" color={severityColors.bad} size={16} />}
    <Text style={[xMediumText, { color: colour('main') }, styles.shrinks]}>{words ?? otherwise}</Text>
  </View>
);

/** Stands in for a value that was never captured. */
export function EmptyTile({ of, onCapture }: Pick<Props, 'of'> & { onCapture: () => void }) {
  const { title, backgroundIcon } = indicators[of];
  const words = '- Not Captured -';
  return (
    <Card style={styles.tile}>
      <View style={styles.beside}>
        {backgroundIcon ? (
          <Icon of={of} />
        ) : (
          <CircleProgressionBar percentage={0} width={36} height={36} lineWidth={3} color="#E0E0E0">
            <Icon of={of} />
          </CircleProgressionBar>
        )}
        <Titled title={title}>{!backgroundIcon && <Text style={xMediumText}>{words}</Text>}</Titled>
      </View>
      {backgroundIcon && <Text style={styles.instead}>{words}</Text>}
      <PrimarySolidButton label="Capture Now" spoken={`Capture Now, ${title}`} onPress={onCapture} />
    </Card>
  );
}

const Icon = ({ of }: { of: IndicationType }) => (
  <AppIcon name={indicators[of].icon} color={colour('main')} size={22} />
);

interface TitledProps {
  title: string;
  subtitle?: string | null;
  children?: ReactNode;
}

const Titled = ({ title, subtitle, children }: TitledProps) => (
  <View style={styles.titled}>
    <Text style={[boldText, { color: colour('main') }]}>{title}</Text>
    {subtitle && <Text style={[xMediumText, { color: colour('hint') }]}>{subtitle}</Text>}
    {children}
  </View>
);

const styles = StyleSheet.create({
  tile: { paddingHorizontal: 10, paddingVertical: 12 },
  beside: { flexDirection: 'row', gap: 6 },
  titled: { flex: 1, gap: 2 },
  severity: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flexShrink: 1 },
  end: { alignSelf: 'flex-end' },
  background: { position: 'absolute', left: 6, bottom: 35 },
  instead: { marginVertical: 30, textAlign: 'center' },
});
