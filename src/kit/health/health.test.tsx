import { render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { Variables } from '../../core/Variables';
import { HorizontalBar } from './HorizontalBar';
import { removeDuplicatesByDate } from './removeDuplicatesByDate';
import { ScoreGauge } from './ScoreGauge';
import { fillOf, VerticalBar } from './VerticalBar';

jest.mock('./useAnimatedNumber', () => ({ useAnimatedNumber: (_from: number, to: number) => to }));

beforeEach(() => {
  Variables.config = Config.fromMap(edition);
});

test.each([
  [57, 57],
  [72.5, 72],
  [130, 100],
  [-4, 0],
])('a score of %p shows as %p', async (healthScore, shown) => {
  await render(<ScoreGauge healthScore={healthScore} size={100} />);
  expect(screen.getByLabelText(`Health score ${shown} of 100`)).toHaveTextContent(String(shown));
});

test.each([29, 57, 58])('a bar of %d hundredths shows exactly that number', async (score) => {
  await render(<VerticalBar fraction={score / 100} max={100} color="#FFFFFF" label={'4\nMay\n2026'} />);
  expect(screen.getByLabelText(`4 May 2026: ${score} of 100`)).toHaveTextContent(`4\nMay\n2026${score}`);
});

test.each([
  [0.25, 1500, 'R', 'R\u00A0375left of R\u00A01\u00A0500'],
  [-0.1, 900, 'R', 'R\u00A00left of R\u00A0900'],
  [0 / 0, 0, 'visits', '0 visitsleft of 0 visits'],
  [0.6, 100, '', ''],
])('%d of %d %s is written as "%s"', async (fraction, max, unit, text) => {
  await render(<HorizontalBar fraction={fraction} max={max} unit={unit} color="#003087" />);
  expect(screen.getByRole('img')).toHaveTextContent(text);
});

test('a bar without a unit is read out as a whole percentage', async () => {
  await render(<HorizontalBar fraction={1 / 3} max={3} color="#003087" />);
  expect(screen.getByLabelText('33%')).toBeOnTheScreen();
});

test('the fuller a bar, the lighter its yellow', () => {
  const fills = [0.29, 0.3, 0.59, 0.6, 0.69, 0.7, Number.NaN].map(fillOf);
  expect(fills).toEqual(['#FBC02D', '#FFEB3B', '#FFEB3B', '#FFEE58', '#FFEE58', '#FFF176', '#FFF176']);
});

test('only the last score of each day is shown, the newest day first', () => {
  const history = [
    ['2026-05-03T08:00:00', 61],
    ['2026-05-04T08:00:00', 70],
    ['2026-05-04T19:30:00', 72],
    [null, 99],
    ['2026-05-05T08:00:00', null],
    ['2026-05-04T12:00:00', 71],
  ] as const;
  const scores = removeDuplicatesByDate(
    history.map(([dateCalculated, healthScore]) => ({ dateCalculated, healthScore })),
  );
  expect(scores.map(({ score }) => score)).toEqual([72, 61]);
});
