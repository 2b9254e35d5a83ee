import { render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { Variables } from '../../core/Variables';
import { HorizontalBar } from './HorizontalBar';
import { ScoreGauge } from './ScoreGauge';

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
