import { render, screen } from '@testing-library/react-native';
import edition from '../../../../config/appconfig.json';
import { Config } from '../../../core/config/Config';
import { Variables } from '../../../core/Variables';
import { spellHours } from './spellHours';
import { WearableBlockLayout } from './WearableBlockLayout';

jest.mock('../../../kit/health/useAnimatedNumber', () => ({ useAnimatedNumber: (_from: number, to: number) => to }));

beforeEach(() => {
  Variables.config = Config.fromMap(edition);
});

test.each([
  [7.5, '7H30'],
  [6.1, '6H06'],
  [7.999, '8H00'],
  [0, '0H00'],
])('%d hours are %s', (hours, spelt) => {
  expect(spellHours(hours)).toBe(spelt);
});

test('a value that is no number is shown as it came, and what was not measured is left out', async () => {
  const data = (point: string | null, unit: string) => ({ unit, points: [{ point }] });
  const wearable = {
    deviceName: null,
    wearableStepsDataModel: data('many', 'steps'),
    wearableCaloriesDataModel: data(null, 'kcal'),
    wearableSleepDataModel: data('7.5', 'hours'),
  };
  await render(<WearableBlockLayout wearable={wearable} />);
  expect(screen.getByText('many steps')).toBeOnTheScreen();
  expect(screen.getByText('7H30 hours')).toBeOnTheScreen();
  expect(screen.queryByText('Calories')).toBeNull();
});
