import { StyleSheet, View } from 'react-native';
import { colour } from '../../core/style';
import type { Example } from '../gallery/Example';
import type { HealthScore } from './HealthScore';
import { HealthscoreCardWidget } from './HealthscoreCardWidget';
import { HorizontalBarChart } from './HorizontalBarChart';
import { Loader } from './Loader';

const detail: HealthScore = {
  healthScore: 72,
  benchmark: 'Higher than 6 in 10 members of your age',
  healthScoreHistory: null,
};
const talkative = `${detail.benchmark}, and higher than your own score of last year`;

/** Rings, bars and counters in every state, for the gallery page. */
export const examples = (): Example[] => [
  { name: 'HealthscoreCardWidget, large', example: <HealthscoreCardWidget mode="large" healthScoreDetail={detail} /> },
  {
    name: '… with a long sentence',
    example: <HealthscoreCardWidget mode="large" healthScoreDetail={{ ...detail, benchmark: talkative }} />,
  },
  { name: 'HealthscoreCardWidget, small', example: <HealthscoreCardWidget mode="small" healthScoreDetail={detail} /> },
  { name: 'Loader', example: <Loader /> },
  { name: 'HorizontalBarChart', example: <Benefits /> },
];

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
