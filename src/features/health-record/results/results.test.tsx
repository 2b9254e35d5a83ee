import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import edition from '../../../../config/editions/kelo/appconfig.json';
import type { GraphRange } from '../../../clients/health-record/GraphRange';
import {
  compareHealthScores,
  HealthScoreInfluences,
  HealthScoreOfMonth,
} from '../../../clients/health-record/healthScore';
import { createIndication, getIndications } from '../../../clients/health-record/indications';
import { SummaryIndication } from '../../../clients/health-record/summary/SummaryIndication';
import { settle } from '../../../clients/settle';
import { Config } from '../../../core/config/Config';
import { accepted } from '../../../core/models/Result';
import { notifyMemberChange } from '../../../core/session';
import { Variables } from '../../../core/Variables';
import { ClinicalBlockLayout } from './ClinicalBlockLayout';
import { ClinicalResultsDetails } from './ClinicalResultsDetails';
import { ClinicalSection } from './ClinicalSection';
import { ClinicalValues } from './ClinicalValues';
import { formatHours } from './formatHours';
import { getTrackerDescription } from './getTrackerDescription';
import { HealthScoreBreakdown } from './HealthScoreBreakdown';
import { InfluenceCard } from './InfluenceCard';
import type { Metric } from './metrics';
import { firstMonths, secondMonths } from './months';
import { storeReading } from './storeReading';
import { WearableBlockLayout } from './WearableBlockLayout';

jest.mock('../../../clients/health-record/indications', () => ({
  getIndications: jest.fn(),
  createIndication: jest.fn(),
}));
jest.mock('../../../clients/health-record/healthScore', () => ({
  ...jest.requireActual('../../../clients/health-record/healthScore'),
  compareHealthScores: jest.fn(),
}));
jest.mock('../../../clients/health-record/summary', () => ({ getSummaryData: jest.fn(async () => null) }));
jest.mock('../../../kit/health/useAnimatedNumber', () => ({ useAnimatedNumber: (_from: number, to: number) => to }));

beforeEach(() => {
  Variables.config = Config.fromMap(edition);
});

test.each([
  [7.5, '7H30'],
  [6.1, '6H06'],
  [7.999, '8H00'],
  [0, '0H00'],
])('writes %d hours as %s', (hours, formatted) => {
  expect(formatHours({ point: String(hours) })).toBe(formatted);
});

const days = (unit: string, ...values: string[]) => ({ unit, points: values.map((point) => ({ point })) });

test.each<[Metric, GraphRange, ReturnType<typeof days>, string]>([
  ['heartRate', 'week', days('bpm', '60', '71'), 'Your average resting heart rate over the last week is 66 bpm'],
  ['heartRate', 'today', days('bpm', '68'), 'Your average resting heart rate for today is 68'],
  ['steps', 'today', days('steps', '5200', '9000'), 'Your average step count for today is 5200 steps'],
  ['steps', 'year', days('steps', '1000', ''), 'Your average step count over the last year is 1000 steps .'],
  [
    'calories',
    'threeMonths',
    days('kcal', '1000', '1000'),
    'Your average calorie count over the last 3 months is 1000.0 kcal.',
  ],
  ['stress', 'sixMonths', days('%', '30'), 'Your average stress level over the last 6 months is 30%.'],
  ['sleep', 'week', days('hours', '6', '6', '7'), 'Your average sleep duration over the last week is 6h18.'],
  ['sleep', 'today', days('hours', '7.5'), 'Your average sleep duration for today is 7h30'],
])('%s: %s', (metric, range, data, sentence) => {
  expect(getTrackerDescription(metric, range, data)).toBe(sentence);
});

test('offers the last twelve months, and the last twelve full months in the order of the calendar', () => {
  jest.useFakeTimers({ now: new Date('2026-03-31T00:30') });
  const written = (months: ReturnType<typeof firstMonths>) => months.map((month) => month.join(' ')).join();
  expect(written(firstMonths())).toMatch(/^2026-03-01 Mar 2026,2026-02-01 Feb 2026,.*2025-09-01 Sept 2025,.*Apr 2025$/);
  expect(written(secondMonths())).toMatch(/^2026-01-01 Jan 2026,2026-02-01 Feb 2026,2025-03-01 Mar 2025,.*Dec 2025$/);
  jest.useRealTimers();
});

test('shows the latest value of the year even if newer months have none', async () => {
  const unit = 'mmHg';
  const dataPoints = [
    { date: 'Jan', point: null, unit },
    { date: 'Dec', point: '146/92', unit },
    { date: 'Nov', point: '131/84', unit },
  ];
  await render(<ClinicalValues type="bloodpressure" range="year" dataPoints={dataPoints} />);
  expect(screen.getByText('Latest: Dec')).toBeOnTheScreen();
  expect(screen.getByText('146/92 mmHg')).toBeOnTheScreen();
  const text = 'Nov 131/84 mmHg, Dec 146/92 mmHg, Jan Not Captured';
  expect(screen.getByRole('slider')).toHaveAccessibilityValue({ text });
});

test('draws the health scores with the latest one at the right', async () => {
  const dataPoints = [
    { date: 'Dec', point: '72' },
    { date: 'Nov', point: '65' },
  ];
  jest.mocked(getIndications).mockResolvedValue({ dataPoints });
  await render(<HealthScoreBreakdown />);
  expect(screen.getByRole('slider')).toHaveAccessibilityValue({ text: 'Nov 65, Dec 72' });
});

const overYear: typeof getIndications = async ({ graph }) => ({
  dataPoints: [
    { date: 'Jan', point: null },
    { date: 'Dec', point: graph === 'glucose' ? '5.1' : '24.5' },
  ],
});
const never: typeof getIndications = () => new Promise(() => {});

test('opens each tab with preloaded values, and says "Captured" if any month of the year has one', async () => {
  jest.mocked(getIndications).mockImplementation(overYear);
  await render(<ClinicalResultsDetails />);
  jest.mocked(getIndications).mockImplementation(never);
  await fireEvent.press(screen.getByRole('tab', { name: 'Glucose' }));
  expect(screen.getByText('5.1 mmol/L')).toBeOnTheScreen();
  expect(screen.getByText('Captured')).toBeOnTheScreen();
});

test("after midnight yesterday's value is not shown as today's", async () => {
  jest.useFakeTimers({ now: new Date('2026-12-31T23:59'), doNotFake: ['queueMicrotask'] });
  jest.mocked(getIndications).mockImplementation(overYear);
  const today = <ClinicalSection type="glucose" range="today" captured={null} onAdd={() => {}} />;
  const { rerender } = await render(today);
  expect(screen.getByText('Captured')).toBeOnTheScreen();
  jest.mocked(getIndications).mockImplementation(never);
  jest.setSystemTime(new Date('2027-01-01T00:01'));
  await rerender(<View>{today}</View>);
  expect(screen.queryByText('Captured')).toBeNull();
  jest.useRealTimers();
});

test('shows no stale values after a reading was added', async () => {
  jest.mocked(getIndications).mockImplementation(overYear);
  const { unmount } = await render(<ClinicalResultsDetails />);
  expect(screen.getByText('24.5 kg/m2')).toBeOnTheScreen();
  jest.mocked(createIndication).mockImplementation(() => settle('phr_submit_indications', async () => accepted));
  await unmount();
  await storeReading('glucose', { glucose: '5.4' }, '').answer;
  jest.mocked(getIndications).mockImplementation(never);
  await render(<ClinicalResultsDetails />);
  expect(screen.queryByText('24.5 kg/m2')).toBeNull();
});

test.each([
  ['5.4', '5.40', 'unknown'],
  ['5.1', '5.40', 'accepted'],
  ['5.1', '6.2', 'unknown'],
])('the record has %s, then %s: a glucose of 5.4 whose answer was lost is %s', async (before, after, status) => {
  notifyMemberChange();
  const today = (point: string) => ({ dataPoints: [{ date: 'Jan', point }] });
  jest.mocked(getIndications).mockReset().mockResolvedValueOnce(today(before)).mockResolvedValue(today(after));
  jest.mocked(createIndication).mockResolvedValue({ status: 'unknown', message: null });
  expect(await storeReading('glucose', { glucose: '5.4' }, '').answer).toMatchObject({ status });
});

test('shows each influence in the first month, then in the second', async () => {
  const month = (words: Partial<HealthScoreInfluences>) =>
    new HealthScoreOfMonth({ dataPoints: new HealthScoreInfluences(words) });
  jest.mocked(compareHealthScores).mockResolvedValue({
    firstMonth: month({ waistCircumference: 'green', smoker: 'tick', anxiety: 'red', glucose: 'red', steps: 'dash' }),
    secondMonth: month({ waistCircumference: 'red', smoker: 'cross', depression: 'red', glucose: 'green' }),
  });
  await render(<InfluenceCard />);
  await fireEvent.press(screen.getByRole('button'));
  const seen = screen.getAllByRole('img').map(({ props }) => props['aria-label']);
  const unknown = (count: number) => Array(count).fill('not known');
  const mood = ['high', 'not known', 'not known', 'high'];
  expect(seen).toEqual(['low', 'high', 'yes', 'no', ...unknown(4), ...mood, 'high', 'low', ...unknown(6)]);
});

test('shows each clinical value in its own tile, judged by its own range', async () => {
  const indication = (name: string, point: string) => new SummaryIndication({ name, point });
  const indications = [
    indication('Blood glucose', '7.1'),
    indication('Blood Pressure', '128/82'),
    indication('BMI', '24'),
  ];
  await render(<ClinicalBlockLayout indications={indications} />);
  expect(screen.getByLabelText('128 over 82')).toBeOnTheScreen();
  expect(screen.getByText('Capture Now')).toBeOnTheScreen();
  expect(screen.getAllByText(/range$/).map(({ props }) => props.children)).toEqual([
    'In a good range',
    'Upper number in a good range',
    'Out of range',
  ]);
});

test('shows a value that is not a number unchanged, and leaves out what was not measured', async () => {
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
