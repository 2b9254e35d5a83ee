import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Measures, pushMeasures } from '../../clients/health-score/bodyMass';
import { nullOnError } from '../../core/log/nullOnError';
import { accepted } from '../../core/models/Result';
import { boldText, getColor, textStyleColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { RequestKind } from '../../forms/flow/RequestKind';
import { useSubmit } from '../../forms/flow/useSubmit';
import { NumberPickerWidget } from '../../forms/pickers/NumberPickerWidget';
import { ValueSlider } from '../../forms/pickers/ValueSlider';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Card } from '../../kit/cards/Card';
import { Header } from '../../kit/Header';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { ignoreDoubleTap } from '../../kit/TapGuard';
import { Text } from '../../kit/Text';
import { ViewSwitcher } from '../../kit/ViewSwitcher';
import { BmiResultsPage } from './BmiResultsPage';
import { getVivraConsent } from './Vivra';

const KEY = 'NumberPickerWidget';
const MAX_HEIGHT = 250;
/** Where the controls begin. That is no answer: only what she sets herself is sent. */
const START = { height: 170, weight: 70 };

/**
 * After a refusal of the wellness programme its partner gets no measurements, nor while her answer is unknown. She may still
 * see her BMI.
 */
const bodyMass = new RequestKind('bmi', async (measures: Measures) => {
  const consent = await nullOnError('get_user_consents', getVivraConsent);
  return consent === null || consent === 'refused' ? accepted : pushMeasures(measures);
});

/** Asks for height and weight, then shows the result in the same page. */
export function BmiPage() {
  const [sent, setSent] = useState<Measures | null>(null);
  const question = { key: 'question', content: <BmiForm onSent={setSent} /> };
  const views = sent ? [question, { key: 'result', content: <BmiResultsPage {...sent} /> }] : [question];
  return <ViewSwitcher views={views} chosen={sent ? 'result' : 'question'} onChange={ignoreDoubleTap} />;
}

function BmiForm({ onSent }: { onSent: (measures: Measures) => void }) {
  const [height, setHeight] = useState<number | null>(null);
  const [weight, setWeight] = useState<number | null>(null);
  // An emptied field counts as 0, which is no answer either.
  const measures = height && weight ? { height, weight } : null;
  const { task, send } = useSubmit(bodyMass, {
    refusal: 'Not submitted',
    text: getString().loading,
    accepted: 'Your BMI is ready. To see it, please enter your height and weight again.',
  });
  const submit = async () => {
    if (measures && (await send(measures))) onSent(measures);
  };
  const shown = height ?? START.height;
  const centimetres = shown.toFixed(0);
  return (
    <LoadingPage task={task}>
      <Page
        appBar={<AppBarWidget />}
        pinned={<WideButtonPrimarySolid label="Submit" enabled={measures !== null} onPress={() => void submit()} />}
      >
        <View style={styles.measures}>
          <Measure title="Your height" isSet={Boolean(height)}>
            <Text aria-hidden maxFontSizeMultiplier={1.3} style={[styles.number, textStyleColor(KEY, 'color5')]}>
              {centimetres}
            </Text>
            <Text aria-hidden style={[boldText, styles.unit, textStyleColor(KEY, 'color5')]}>
              cm
            </Text>
            <ValueSlider
              onDark
              label="Your height"
              value={shown}
              max={MAX_HEIGHT}
              text={`${centimetres} cm`}
              onChange={setHeight}
            />
          </Measure>
          <Measure title="Your Weight" isSet={Boolean(weight)}>
            <NumberPickerWidget label="Your Weight" unit="kg" initialValue={START.weight} callback={setWeight} />
          </Measure>
        </View>
      </Page>
    </LoadingPage>
  );
}

const Measure = ({ title, isSet, children }: { title: string; isSet: boolean; children: ReactNode }) => (
  <View style={styles.measure}>
    <View style={styles.title}>
      {Header.get(title)}
      {!isSet && <Text style={textStyleColor(KEY, 'color8')}>Not set yet</Text>}
    </View>
    <Card background={getColor(KEY, 'color1')}>{children}</Card>
  </View>
);

const styles = StyleSheet.create({
  measures: { gap: 30 },
  measure: { gap: 15 },
  number: { fontSize: 60, lineHeight: 70, fontWeight: 700, textAlign: 'center' },
  unit: { textAlign: 'center' },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', justifyContent: 'space-between' },
});
