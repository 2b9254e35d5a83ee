import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { getSummaryData } from '../../../clients/health-record/summary';
import { Nav } from '../../../core/Nav';
import { SPINNER_DELAY } from '../../../core/spinnerDelay';
import { boldText, colour, largeText, xlargeText } from '../../../core/style';
import { waitAtMost } from '../../../core/utils';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { Banner } from '../../../kit/drawings/Banner';
import { preload } from '../../../kit/Load';
import { Page } from '../../../kit/Page';
import { Text } from '../../../kit/Text';
import { MarkedText } from '../MarkedText';
import { remember } from '../WrapperScreenState';
import { UserSetupScreen } from './UserSetupScreen';

const steps = [
  'Enter your weight and height to calculate your *BMI*',
  'Complete a *wellness questionnaire*',
  'Connect your *fitness device*',
];

interface Props {
  appBar: ReactElement;
  onDone: () => void;
}

export function GetStartedScreen({ appBar, onDone }: Props) {
  const blue = [boldText, { color: colour('main') }];
  /** The dashboard takes the place of this page. The setup covers it until it has loaded, or shows a skeleton. */
  const finish = async () => {
    await remember('initialSetupSeen');
    const summary = preload(getSummaryData).catch(() => {});
    onDone();
    await waitAtMost(SPINNER_DELAY, summary);
  };
  // The questionnaire goes back to the page with this name.
  const begin = () => void Nav.push('/HealthScoreBreakdown', <UserSetupScreen onDone={finish} />);
  return (
    <Page appBar={appBar} pinned={<WideButtonPrimarySolid label="Let's begin" onPress={begin} />}>
      <View style={styles.content}>
        <Banner asset="get_started_header_image" />
        <Text heading={2} style={[largeText, blue]}>
          Let's get you started
        </Text>
        <MarkedText marked={blue} text="In order to *unlock your Personal Health Record* you can do the following:" />
        {steps.map((step, index) => (
          <StepIndicator key={step} number={index + 1} text={step} />
        ))}
      </View>
    </Page>
  );
}

const StepIndicator = ({ number, text }: { number: number; text: string }) => (
  <View style={styles.step}>
    <View style={[styles.disc, { backgroundColor: colour('second') }]}>
      <Text maxFontSizeMultiplier={1.3} style={[boldText, { color: colour('onDark') }]}>
        {number}
      </Text>
    </View>
    <View style={styles.words}>
      <MarkedText style={xlargeText} marked={[boldText, { color: colour('main') }]} text={text} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  content: { gap: 20 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  disc: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 18 },
  words: { flex: 1 },
});
