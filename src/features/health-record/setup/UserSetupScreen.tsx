import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { usePage } from '../../../core/Nav';
import { useObserver } from '../../../core/Observer';
import { boldText, largeText, textStyleColor, xlargeText } from '../../../core/style';
import { FieldError } from '../../../forms/FieldError';
import { TextBox } from '../../../forms/TextBox';
import { StepTitleWidget } from '../../../forms/wizard/StepTitleWidget';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { LinkButton } from '../../../kit/buttons/LinkButton';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { RunningIcon } from '../../../kit/icons/RunningIcon';
import { Page } from '../../../kit/Page';
import { Text } from '../../../kit/Text';
import { useIsLarge } from '../../../kit/useIsLarge';
import { PHRModule } from '../PHRModule';
import { UserSetupService } from '../UserSetupService';
import { updateInputs } from './updateInputs';

const steps = [
  {
    title: "Let's start unlocking your Personal Health Record",
    heading: 'Capture your BMI',
    body: 'Enter your body measurements below',
  },
  {
    title: 'Get the best out of your Personal Health Record',
    heading: 'Take a Wellness Questionnaire',
    body: 'Take the first step towards a healthier you by filling out our Lifestyle Questionnaire',
  },
  {
    title: "You're almost done just one more step!",
    heading: 'Connect your Fitness Device',
    body: 'Connect your fitness device such as a wearable (Apple Watch, FitBit, Garmin, Polar, Suunto, Striiv, TomTom) or fitness app (Google Fit, Strava)',
  },
] as const;

/** Asks in three steps for what the record rests on. It is closed with true once the member has been through all of them. */
export function UserSetupScreen() {
  const { close } = usePage();
  const [index, setIndex] = useState<0 | 1 | 2>(0);
  const { doneQuestionnaireStatus, linkedWearableStatus } = useObserver(UserSetupService.userSetup);
  const measures = useMeasures(() => setIndex(1));
  const { title, heading, body } = steps[index];

  const goOn = () => (index === 2 ? close(true) : setIndex(index === 0 ? 1 : 2));
  const next = { label: 'Next', onPress: goOn };
  const main =
    [
      { label: 'Next', onPress: () => void measures.send() },
      doneQuestionnaireStatus ? next : { label: 'Take questionnaire', onPress: PHRModule.completeQuestionnaire },
      linkedWearableStatus ? next : { label: 'Connect Now', onPress: PHRModule.connectWearableDeviceFunction },
    ][index] ?? next;

  return (
    <Page
      isForm
      appBar={<AppBarWidget title={`Step ${index + 1}`} />}
      pinned={
        <>
          <WideButtonPrimarySolid
            {...main}
            icon={measures.isSending ? RunningIcon : undefined}
            enabled={!measures.isSending}
          />
          <View style={styles.skip}>
            <LinkButton label="Skip" onPress={measures.isSending ? undefined : goOn} />
          </View>
        </>
      }
    >
      <StepTitleWidget step={index + 1} totalSteps={3} title={title} />
      <View style={styles.content}>
        <Text heading={2} style={[largeText, boldText, textStyleColor('App', 'color1')]}>
          {heading}
        </Text>
        <Text style={xlargeText}>{body}</Text>
        {index === 0 && <Measures {...measures} />}
      </View>
    </Page>
  );
}

function useMeasures(onStored: () => void) {
  const [weight, setWeight] = useState('');
  const [height, setHeight] = useState('');
  const [error, setError] = useState<string | null>(null);
  const [isSending, setSending] = useState(false);
  const send = async () => {
    Keyboard.dismiss();
    setSending(true);
    const problem = await updateInputs({ weight, height });
    setSending(false);
    setError(problem);
    if (problem === null) onStored();
  };
  return { weight, setWeight, height, setHeight, error, isSending, send };
}

function Measures({ weight, setWeight, height, setHeight, error }: ReturnType<typeof useMeasures>) {
  const isLarge = useIsLarge();
  const box = { frame: null, control: null, error: null, inputMode: 'decimal', autoComplete: 'off' } as const;
  return (
    <View>
      <View style={[styles.fields, isLarge && styles.stacked]}>
        <View style={!isLarge && styles.half}>
          <TextBox {...box} label="Weight" hint="kg" text={weight} onChangeText={setWeight} />
        </View>
        <View style={!isLarge && styles.half}>
          <TextBox {...box} label="Height" hint="cm" text={height} onChangeText={setHeight} />
        </View>
      </View>
      {error && <FieldError id="measures" text={error} />}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 10 },
  skip: { alignItems: 'center' },
  fields: { flexDirection: 'row', gap: 15, marginTop: 10 },
  stacked: { flexDirection: 'column' },
  half: { flex: 1 },
});
