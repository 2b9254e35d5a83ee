import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { money } from '../../core/money';
import { Nav } from '../../core/Nav';
import { colour, largeText } from '../../core/style';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import type { Example } from '../gallery/controls';
import { Text } from '../Text';
import { AnimatedNumberWidget } from './AnimatedNumberWidget';
import { BasicInfoButton } from './BasicInfoButton';
import { showBottomModal } from './BottomModal';
import type { HealthScore } from './HealthScore';
import { HealthscoreCardWidget } from './HealthscoreCardWidget';
import { HealthscoreHistoryWidget } from './HealthscoreHistoryWidget';
import { HorizontalBarChart } from './HorizontalBarChart';
import { Loader } from './Loader';
import { SectionTabs } from './SectionTabs';

const detail: HealthScore = {
  healthScore: 72,
  benchmark: 'Higher than 6 in 10 members of your age',
  healthScoreHistory: [72, 65, 58, 41, 29, 0, 100].map((healthScore, index) => ({
    dateCalculated: `2026-0${7 - index}-14T08:00:00`,
    healthScore,
  })),
};
const talkative = `${detail.benchmark}, and higher than your own score of last year`;

/** Rings, bars and counters in every state, for the gallery page. */
export const healthExamples = (): Example[] => [
  { name: 'HealthscoreCardWidget, large', example: <HealthscoreCardWidget mode="large" healthScoreDetail={detail} /> },
  {
    name: '… with a long sentence',
    example: <HealthscoreCardWidget mode="large" healthScoreDetail={{ ...detail, benchmark: talkative }} />,
  },
  { name: 'HealthscoreCardWidget, small', example: <HealthscoreCardWidget mode="small" healthScoreDetail={detail} /> },
  { name: 'HealthscoreHistoryWidget', example: <HealthscoreHistoryWidget healthScoreDetail={detail} /> },
  {
    name: '… without scores',
    example: <HealthscoreHistoryWidget healthScoreDetail={{ ...detail, healthScoreHistory: null }} />,
  },
  { name: '… as a page', example: <PageExample detail={detail} /> },
  { name: '… as a page without an answer', example: <PageExample detail={null} /> },
  { name: 'SectionTabs', example: <Tabs />, isFlush: true },
  {
    name: 'BasicInfoButton, showBottomModal',
    example: (
      <BasicInfoButton
        label="About clinical data"
        onTap={() => showBottomModal({ icon: 'clipboard', title: 'Clinical Data', text: 'Your latest readings.' })}
      />
    ),
  },
  { name: 'Loader', example: <Loader /> },
  { name: 'HorizontalBarChart', example: <Benefits /> },
  {
    name: 'AnimatedNumberWidget',
    example: (
      <AnimatedNumberWidget
        from={0}
        to={4800}
        builder={(value) => <Text style={[largeText, { color: colour('main') }]}>{money(Math.round(value))}</Text>}
      />
    ),
  },
];

function PageExample({ detail }: { detail: HealthScore | null }) {
  const page = <HealthscoreHistoryWidget asPage healthScoreDetail={detail} />;
  return <PrimaryOutlineButton label="Open" onPress={() => void Nav.push('/gallery-example', page)} />;
}

function Tabs() {
  const names = ['BMI', 'Blood Pressure', 'Cholesterol', 'Glucose'];
  const [active, setActive] = useState('BMI');
  return <SectionTabs names={names} active={active} onChoose={setActive} />;
}

function Benefits() {
  const color = colour('main');
  return (
    <View style={styles.benefits}>
      <HorizontalBarChart
        data={[
          { max: 1500, fraction: 0.25, color, unit: 'R' },
          { max: 6, fraction: 1, color, unit: 'visits' },
          { max: 900, fraction: -0.1, color, unit: 'R' },
          { max: 100, fraction: 0.6, color },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ benefits: { minHeight: 220 } });
