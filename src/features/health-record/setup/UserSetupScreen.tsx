import { use, useEffect, useRef, useState } from 'react';
import { type HostInstance, Keyboard, StyleSheet, View } from 'react-native';
import { Nav, PageId, usePage } from '../../../core/Nav';
import { useObserver } from '../../../core/Observer';
import { boldText, colour, largeText, xlargeText } from '../../../core/style';
import { StepTitleWidget } from '../../../forms/blocks/StepTitleWidget';
import { FieldError } from '../../../forms/FieldError';
import { showRefusal } from '../../../forms/flow/showRefusal';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { LinkButton } from '../../../kit/buttons/LinkButton';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { Page, useScrollIntoView } from '../../../kit/Page';
import { Text } from '../../../kit/Text';
import { useTask } from '../../../kit/useTask';
import { PHRModule } from '../PHRModule';
import { RunningIcon } from '../RunningIcon';
import { captures, missingIn, type Typed } from '../results/captures';
import { storeReading } from '../results/storeReading';
import { ValueBoxes } from '../results/ValueBoxes';
import { UserSetupService } from '../UserSetupService';
import { useSwipeBetween } from '../useSwipeBetween';

interface Step {
  title: string;
  subtitle?: string;
  heading: string;
  body: string;
}

const steps: readonly [Step, Step, Step] = [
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
    title: "You're almost done",
    subtitle: 'just one more step!',
    heading: 'Connect your Fitness Device',
    body: 'Connect your fitness device such as a wearable (Apple Watch, FitBit, Garmin, Polar, Suunto, Striiv, TomTom) or fitness app (Google Fit, Strava)',
  },
];

const places = [0, 1, 2] as const;

/** The three steps of the setup. `onDone` prepares the page beneath, which then shows. */
export function UserSetupScreen({ onDone }: { onDone: () => Promise<void> }) {
  const { close } = usePage();
  const [index, setIndex] = useState<(typeof places)[number]>(0);
  const { doneQuestionnaireStatus, linkedWearableStatus } = useObserver(UserSetupService.userSetup);
  const measures = useMeasures(() => setIndex(1));
  const { heading, body, ...title } = steps[index];
  const fling = useSwipeBetween(places, index, (next) => measures.isSending || setIndex(next), { isRound: false });

  const goOn = () => (index === 2 ? void onDone().then(() => close()) : setIndex(index === 0 ? 1 : 2));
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
      <StepTitleWidget step={index + 1} totalSteps={3} {...title} />
      <View {...fling} style={styles.content}>
        <Text heading={2} style={[largeText, boldText, { color: colour('main') }]}>
          {heading}
        </Text>
        <Text style={xlargeText}>{body}</Text>
        {index === 0 && <Measures {...measures} />}
      </View>
    </Page>
  );
}

/** The page has nothing to look at, and sending the same values again does no harm. */
const NO_ANSWER = 'This may have worked, though no answer has come. You can send it again, or skip this step.';

function useMeasures(onStored: () => void) {
  const id = use(PageId);
  const [typed, setTyped] = useState<Typed>({});
  const [error, setError] = useState<string | null>(null);
  const task = useTask();
  const isSending = useObserver(task.loading) !== null;
  const send = async () => {
    Keyboard.dismiss();
    const missing = missingIn('bmi', typed);
    setError(missing);
    if (missing) return;
    const request = storeReading('bmi', typed, "Weight and Height couldn't be uploaded.");
    const result = await task.commit(() => request.answer);
    const isLeft = !Nav.isOnTop(id);
    if (result.status === 'accepted') onStored();
    else if (result.status === 'signed out' || isLeft) return showRefusal(request, steps[0].heading, isLeft);
    else setError(result.status === 'unknown' ? NO_ANSWER : result.message);
    void request.shown();
  };
  return { typed, setTyped, error, isSending, send };
}

function Measures({ typed, setTyped, error }: ReturnType<typeof useMeasures>) {
  const { rows, keyboard } = captures.bmi;
  const reveal = useScrollIntoView();
  const place = useRef<HostInstance>(null);
  // With large text the error may be below the visible part of the page.
  useEffect(() => {
    if (error) reveal(place.current);
  }, [error, reveal]);
  return (
    <View ref={place} style={styles.measures}>
      <ValueBoxes fields={rows[0] ?? []} keyboard={keyboard} typed={typed} onType={setTyped} />
      {error && <FieldError id="measures" text={error} />}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 10 },
  skip: { alignItems: 'center' },
  measures: { marginTop: 10 },
});
