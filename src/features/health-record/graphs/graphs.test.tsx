import { fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../../config/editions/kelo/appconfig.json';
import { Config } from '../../../core/config/Config';
import { Variables } from '../../../core/Variables';
import { axisFor, linesOf, shortNumber } from './axis';
import { axisLabels } from './axisLabels';
import { SimpleBarGraph } from './SimpleBarGraph';
import { SimpleLineChart } from './SimpleLineChart';

jest.mock('../../../kit/health/useAnimatedNumber', () => ({ useAnimatedNumber: (_from: number, to: number) => to }));

beforeEach(() => {
  Variables.config = Config.fromMap(edition);
});

test.each([
  [0, '0 20 40 60 80'],
  [7.8, '0 2.5 5 7.5 10'],
  [50, '0 20 40 60 80'],
  [100, '0 25 50 75 100'],
  [130, '0 50 100 150 200'],
  [12_350, '0 2.5K 5K 7.5K 10K'],
  [600_000, '0 120K 240K 360K 480K'],
])('up to %d the lines are %s', (highest, lines) => {
  expect(linesOf(axisFor(highest)).map(shortNumber).join(' ')).toBe(lines);
});

const dated = (...dates: string[]) => dates.map((date) => ({ date, point: '1' }));
const year = dated('Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'July', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec');

test.each([
  ['months', year, 40, 'Jan Feb Mar Apr May Jun  Aug Sep Oct Nov Dec'],
  ['months of a narrow year', year, 24, 'J F M A M J  A S O N D'],
  ['days of a week', dated('Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'S', ''), 40, 'Mo Tu We Th Fr S '],
  ['others', dated('Week 1', 'Week 2', 'Week 3'), 60, 'Week 1 Week 2 Week 3'],
  ['too many', dated('Week 1', 'Week 2', 'Week 3', 'Week 4'), 40, 'Week 1 Week 3'],
])('the labels below the values are %s', (_, points, room, marks) => {
  expect(
    axisLabels(points, room, 1)
      .map(({ text }) => text)
      .join(' '),
  ).toBe(marks);
});

test('a screen reader reads all values at first, then one after the other', async () => {
  const points = [
    { date: 'Jan', point: '131/84' },
    { date: 'Feb', point: '128/82' },
  ];
  await render(<SimpleBarGraph label="Blood pressure" points={points} unit="mmHg" />);
  const graph = screen.getByLabelText('Blood pressure');
  const hears = (text: string) => expect(graph).toHaveAccessibilityValue({ text });
  hears('Jan 131/84 mmHg, Feb 128/82 mmHg');

  const swipe = (actionName: string) => fireEvent(graph, 'accessibilityAction', { nativeEvent: { actionName } });
  await swipe('increment');
  hears('Feb: 128/82 mmHg');
  await swipe('decrement');
  await swipe('decrement');
  hears('Jan: 131/84 mmHg');
});

test('a screen reader gets a summary of a thousand values, without those that were never measured', async () => {
  const values = Array.from({ length: 1000 }, (_, day) => ({ date: `day ${day}`, point: String((day * 7) % 1000) }));
  await render(<SimpleBarGraph label="Steps" points={[...values, { date: 'today', point: null }]} />);
  expect(screen.getByLabelText('Steps')).toHaveAccessibilityValue({
    text: '1000 values. Lowest: day 0 0. Highest: day 857 999. Latest: day 999 993',
  });
});

test.each([
  [SimpleBarGraph, 'RNSVGRect'],
  [SimpleLineChart, 'RNSVGCircle'],
])('a value that is not a number is read out, but not drawn as a 0', async (AnyGraph, mark) => {
  const points = [
    { date: 'Jan', point: '4.9' },
    { date: null, point: '<3.0' },
  ];
  await render(<AnyGraph label="Cholesterol" points={points} />);
  const graph = screen.getByRole('slider');
  expect(graph).toHaveAccessibilityValue({ text: 'Jan 4.9, <3.0' });
  await fireEvent(graph, 'layout', { nativeEvent: { layout: { width: 300, height: 200 } } });
  expect(graph.queryAll(({ type, props }) => type === mark && props.height !== 0)).toHaveLength(1);
});
