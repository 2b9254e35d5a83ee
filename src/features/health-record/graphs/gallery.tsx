import { StyleSheet, View } from 'react-native';
import { DateUtil } from '../../../core/dates';
import type { HealthValue } from '../../../core/HealthValue';
import { icons } from '../../../core/icons';
import { boldText, colour, largeText, xMediumText } from '../../../core/style';
import { Card } from '../../../kit/cards/Card';
import type { Example } from '../../../kit/gallery/Example';
import { KeloIcon } from '../../../kit/icons/KeloIcon';
import { Text } from '../../../kit/Text';
import { CircleProgressionBar } from './CircleProgressionBar';
import { SimpleBarGraph } from './SimpleBarGraph';
import { SimpleLineChart } from './SimpleLineChart';

const overYear = (...values: (number | string | null)[]): HealthValue[] =>
  values.map((value, index) => ({ date: DateUtil.shortNames[index], point: value === null ? null : `${value}` }));

const bmi = overYear(27.4, 27.1, 26.8, 26.9, 26.2, 25.7, 25.9, 25.2, 24.8, 24.9, 24.6, 24.3);
const pressure = overYear('146/92', '142/90', null, '138/88', '131/84', '128/82');
const scores = overYear(54, 52, 57, 61, 60, 66, 64, 69, 71, 70, 74, 72);
const days = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
const steps = [6200, 8100, 0, 7400, 9900, 12_350, 4100].map((point, day) => ({ point: `${point}`, date: days[day] }));
const thousand = Array.from({ length: 1000 }, (_, day) => ({
  date: `Day ${day + 1}`,
  point: String(Math.round(60 + 25 * Math.sin(day / 90) + 12 * Math.sin(day / 7))),
}));

/** Graphs and rings with few, many and no values. */
export const examples = (): Example[] => [
  { name: 'SimpleBarGraph, a year', example: <Bars label="BMI of the last year" points={bmi} unit="kg/m2" /> },
  { name: '… a week', example: <Bars label="Steps of the last week" points={steps} /> },
  {
    name: '… two numbers each, and one never measured',
    example: <Bars label="Blood pressure" points={pressure} unit="mmHg" />,
  },
  { name: '… one value', example: <Bars label="Glucose" points={[{ date: 'Today', point: '5.4' }]} unit="mmol/L" /> },
  { name: '… 1,000 values', example: <Bars label="Heart rate" points={thousand} unit="bpm" /> },
  { name: '… no values', example: <Bars label="Cholesterol" points={[]} /> },
  { name: 'SimpleLineChart', example: <Line points={scores} /> },
  { name: '… one value', example: <Line points={scores.slice(0, 1)} /> },
  { name: '… 1,000 values', example: <Line points={thousand} /> },
  { name: 'CircleProgressionBar', example: <Rings /> },
];

const Bars = (props: Parameters<typeof SimpleBarGraph>[0]) => (
  <Card>
    <SimpleBarGraph {...props} />
  </Card>
);

const Line = ({ points }: { points: readonly HealthValue[] }) => (
  <Card>
    <SimpleLineChart label="Health score" points={points} />
  </Card>
);

const Rings = () => (
  <View style={styles.rings}>
    <CircleProgressionBar percentage={0.9} width={150} height={150} lineWidth={8} color="#E53F35">
      <Text style={[largeText, boldText, { color: colour('main') }]}>146</Text>
      <View style={styles.bar} />
      <Text style={[largeText, boldText, { color: colour('main') }]}>92</Text>
      <Text style={xMediumText}>mmHg</Text>
    </CircleProgressionBar>
    <CircleProgressionBar percentage={0.57} width={60} height={60} lineWidth={4.5} color="#0FA958">
      <KeloIcon code={icons.pill} color="#003087" />
    </CircleProgressionBar>
    <CircleProgressionBar percentage={0} width={60} height={60} lineWidth={4.5} color="#0FA958" />
  </View>
);

const styles = StyleSheet.create({
  rings: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 20 },
  bar: { width: 60, height: 3, backgroundColor: '#003087' },
});
