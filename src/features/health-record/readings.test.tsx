import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type EffectCallback, useEffect as mockUseEffect } from 'react';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { identity, notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { NO_SCORE } from '../../kit/health/HealthScore';
import { Text } from '../../kit/Text';
import { PHRHomeScreen } from './dashboard/PHRHomeScreen';
import { ClinicalResultsDetails } from './results/ClinicalResultsDetails';
import { ClinicalSection } from './results/ClinicalSection';
import { WearableResultsDetails } from './results/WearableResultsDetails';

jest.mock('../../core/platform/environment', () => ({ environment: { baseUrl: 'https://product' } }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: EffectCallback) => mockUseEffect(effect, [effect]),
}));
jest.mock('../../kit/health/useAnimatedNumber', () => ({ useAnimatedNumber: (_from: number, to: number) => to }));

beforeEach(() => {
  notifyMemberChange();
  identity.dependantCode = '01';
  Variables.config = Config.fromMap(edition);
  Variables.primaryUser = new User({
    id: 7,
    memberNumber: '900',
    uniquePersonId: 'U1',
    idNumber: '88',
    keloToken: 'token',
  });
});

/** Stubbed replies by a part of the address, followed by the period where it matters. */
let replies: Record<string, unknown> = {};
const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
  const asked = `${address} ${JSON.parse(String(request?.body)).dateType}`;
  const found = Object.entries(replies).find(([question]) => asked.includes(question));
  return found ? Response.json(found[1]) : new Response('', { status: 500 });
});

const graph = (unit: string, ...values: string[]) => ({
  lastUpdated: '2027-01-02',
  source: 'Self captured',
  data: {
    unit,
    data: { dateType: 'today', dataPoints: values.map((point, ago) => ({ point, date: ['Jan', 'Dec', 'Nov'][ago] })) },
  },
});

const device = (...measurements: [name: string, value: string, unit: string][]) => ({
  name: 'Veld Band',
  date: null,
  measurements: measurements.map(([name, value, unit]) => ({ name, value, unit })),
});

const days = (...points: ReturnType<typeof device>[]) => ({
  data: { data: { dataPoints: points.map((point) => ({ date: 'Today', point })) } },
});

async function openDashboard(summary: object) {
  replies = { '/summary': { status: {}, wearable: {}, ...summary } };
  await render(<PHRHomeScreen appBar={<Text>PHR</Text>} />);
}

async function choose(...names: (string | RegExp)[]) {
  for (const name of names) await fireEvent.press(screen.getByRole('button', { name }));
}

/** The matching texts on the screen. */
const seen = (words: RegExp): unknown[] =>
  screen.queryAllByText(words).map(({ props }) =>
    [props.children]
      .flat()
      .filter((part) => typeof part === 'string')
      .join(''),
  );

test('does not show a timed-out source as missing, or ask the member to link her device again', async () => {
  const sources = ['wearable', 'physicalScreening', 'indications', 'hasLinkedWearables', 'healthscore', 'pathology'];
  await openDashboard({ status: Object.fromEntries(sources.map((source) => [source, 'timedOut'])) });
  expect(seen(/not connected|connect now|no pathology|captured/i)).toEqual([]);
  expect(screen.queryAllByRole('button', { name: /not connected/ })).toHaveLength(0);
});

test("says neither connected nor not connected while the back end can't tell", async () => {
  await openDashboard({ status: { hasLinkedWearables: 'timedOut' } });
  expect(seen(/device is connected|no device connected|Device: Not Connected|connect now/i)).toEqual([]);
  expect(screen.getByRole('button', { name: 'My Device, could not be read' })).toBeOnTheScreen();
  expect(screen.getByLabelText(NO_SCORE)).toBeOnTheScreen();
});

const medications = [{ name: 'PARACETAMOL' }];
test.each<[string, object, RegExp]>([
  ['a stay in hospital without any consultation', { admissions: [{ practitioner: 'DR L VENTER' }] }, /^Dr L Venter$/],
  ['where its medicine comes from', { medications, medicationDisclaimer: 'Claims until May' }, /^Claims until May$/],
])('the dashboard shows %s', async (_, summary, words) => {
  await openDashboard(summary);
  expect(seen(words)).toHaveLength(1);
});

test('leads to the results of the device with its name and its latest update', async () => {
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  await openDashboard({ wearable: { ...device(['Steps', '7200', 'steps']), date: '2027-01-02T06:30:00' } });
  await choose('View all, fitness device');
  expect(push).toHaveBeenCalledWith('/WearableResultDetails?lastUpdated=2+Jan+2027&deviceName=Veld+Band');
  push.mockRestore();
});

type Sent = [name: string, result: string, unit?: string];

/** The verdict on the dashboard's tile, and the one on the details page. */
test.each<[Sent, tile: string | null, page: string | null]>([
  [['Cholesterol', '5.14', 'mmol/L'], 'Out of range', 'Out of range'],
  [['BMI', '29.96', 'kg/m2'], 'A little out of range', 'A little out of range'],
  [['Glucose', '4.74', 'mmol/L'], 'In a good range', 'In a good range'],
  [['Glucose', '4.6', 'mmol/L'], 'A little out of range', 'A little out of range'],
  [['Blood Pressure', '134/118', 'mmHg'], 'Upper number in a good range', 'Upper number in a good range'],
  [['Glucose', '90', 'mg/dL'], 'Fine', null],
])('%j gets the same verdict on both pages', async ([name, result, unit = ''], tile, page) => {
  const verdicts = () => seen(/range$|^Fine$/);
  await openDashboard({ indications: [{ name, result, unit, severity: 'Fine' }] });
  expect(verdicts()).toEqual([tile]);
  await screen.unmount();

  replies = { [`/graph/${name.toLowerCase().replace(' ', '')}`]: graph(unit, result) };
  await render(<ClinicalResultsDetails />);
  await fireEvent.press(screen.getByRole('tab', { name }));
  // Without its own unit a value could be read in another one.
  expect(screen.getByText(`${result} ${unit}`)).toBeOnTheScreen();
  await choose(/^Period/, 'Today');
  expect(screen.getByLabelText(`${result.replace('/', ' over ')} ${unit}`)).toBeOnTheScreen();
  expect(verdicts()).toEqual(page === null ? [] : [page]);
  expect(screen.queryAllByText(/^Good is/)).toHaveLength(page === null ? 0 : 1);
});

test('judges an indicator whatever else stands in its name', async () => {
  await openDashboard({
    indications: [
      { name: 'Body Mass Index (BMI)', result: '41' },
      { name: 'Cholesterol (total)', result: '8.0' },
      { name: 'Blood Pressure (BP)', result: '182/110' },
      { name: 'Fasting Blood Glucose', result: '12.1' },
    ],
  });
  expect(seen(/range$/)).toEqual(['Out of range', 'Out of range', 'Upper number out of range', 'Out of range']);
});

test.each([
  ['4.64', '4.64 mmol/L'],
  ['4.44', '4.4 mmol/L'],
  ['<3.0', '<3.0 mmol/L'],
])('writes a cholesterol of %s as %s, which fits its verdict', async (result, shown) => {
  await openDashboard({ indications: [{ name: 'Cholesterol', result, unit: 'mmol/L' }] });
  expect(screen.getByLabelText(shown)).toBeOnTheScreen();
});

test('shows a word in place of a value as it came', async () => {
  await openDashboard({ indications: [{ name: 'BMI', result: 'N/A' }] });
  expect(screen.getByText('N/A')).toBeOnTheScreen();
  await screen.unmount();

  replies = { '/graph/bmi': graph('kg/m2', 'N/A') };
  await render(<ClinicalResultsDetails />);
  await choose(/^Period/, 'Today');
  expect(screen.getByLabelText('N/A kg/m2')).toBeOnTheScreen();
});

test('shows each measurement under its own name', async () => {
  await openDashboard({
    indications: [
      { name: 'Total Cholesterol', result: '6.2', unit: 'mmol/L' },
      { name: 'LDL Cholesterol', result: '4.1', unit: 'mmol/L' },
      { name: 'HDL Cholesterol', result: '1.2', unit: 'mmol/L' },
      { name: 'Systolic Blood Pressure', result: '146', unit: 'mmHg' },
      { name: 'Diastolic Blood Pressure', result: '92', unit: 'mmHg' },
      { name: 'Blood oxygen', result: '97' },
    ],
  });
  expect(seen(/Cholesterol$|Pressure$|oxygen$|^BMI$|^Glucose$/)).toEqual([
    'BMI',
    'Cholesterol',
    'LDL Cholesterol',
    'HDL Cholesterol',
    'Systolic Blood Pressure',
    'Diastolic Blood Pressure',
    'Blood oxygen',
    'Glucose',
  ]);
  expect(screen.getAllByLabelText(/mmol|mmHg/).map(({ props }) => props['aria-label'])).toEqual([
    '6.2 mmol/L',
    '4.1 mmol/L',
    '1.2 mmol/L',
    '146 mmHg',
    '92 mmHg',
  ]);
  expect(seen(/range$/)).toEqual(['Out of range']);
});

test('offers to capture an indicator of which only a part is known', async () => {
  await openDashboard({
    indications: [
      { name: 'LDL Cholesterol', result: '4.1' },
      { name: 'Blood oxygen', result: '97' },
      { name: 'Fasting Glucose', result: '5.1' },
    ],
  });
  const all = ['BMI', 'Cholesterol', 'Blood Pressure', 'Glucose'];
  const isOffered = (name: string) => screen.queryByRole('button', { name: `Capture Now, ${name}` }) !== null;
  expect(all.filter(isOffered)).toEqual(all.slice(0, 3));
});

test('shows both glucose readings of a day, so that a good one never hides a bad one', async () => {
  await openDashboard({
    indications: [
      { name: 'Fasting Glucose', result: '9.2', unit: 'mmol/L' },
      { name: 'Random Glucose', result: '5.1', unit: 'mmol/L' },
    ],
  });
  expect(seen(/Glucose$|range$/)).toEqual(['Fasting Glucose', 'Out of range', 'Random Glucose', 'In a good range']);
});

test('shows a laboratory result exactly as the laboratory wrote it', async () => {
  await openDashboard({ pathology: [{ name: 'GLUCOSE', result: '5.1 mmol/L', normalRange: '4 - 6 mmol/L' }] });
  await choose(/^Glucose/);
  expect(screen.getByText('5.1 mmol/L')).toBeOnTheScreen();
});

test('dates the latest value by its own date, not by the last update', async () => {
  replies = { '/graph/bmi': graph('kg/m2', '0', '0', '24.5') };
  await render(<ClinicalResultsDetails />);
  expect(screen.getByText('Latest: Nov')).toBeOnTheScreen();
  expect(screen.queryByText(/2 Jan 2027/)).toBeNull();
});

test('shows the latest value if nothing was measured today', async () => {
  replies = { '/graph/bmi today': graph('kg/m2', '0'), '/graph/bmi': graph('kg/m2', '0', '24.5') };
  await render(<ClinicalResultsDetails />);
  await choose(/^Period/, 'Today');
  expect(screen.getByText('Nothing today')).toBeOnTheScreen();
  expect(screen.getByText('24.5 kg/m2')).toBeOnTheScreen();
});

test("skips a device's empty values of today", async () => {
  replies = { '/graph/wearable': days(device(['Steps', '', 'steps']), device(['Steps', '9000', 'steps'])) };
  await render(<WearableResultsDetails />);
  await fireEvent.press(screen.getByRole('tab', { name: 'Steps' }));
  await choose(/^Period/, 'Today');
  expect(screen.getByLabelText('9000 steps')).toBeOnTheScreen();
});

test('does not show minutes of sleep as hours', async () => {
  const band = device(['Sleep', '450', 'minutes']);
  await openDashboard({ wearable: band });
  expect(screen.getByText('450 minutes')).toBeOnTheScreen();
  await screen.unmount();

  replies = { '/graph/wearable': days(band) };
  await render(<WearableResultsDetails />);
  await fireEvent.press(screen.getByRole('tab', { name: 'Sleep' }));
  await choose(/^Period/, 'Today');
  expect(screen.getByText('Your average sleep duration for today is 450 minutes')).toBeOnTheScreen();
  expect(seen(/range$/)).toEqual([]);
});

test('shows each measurement of a device under its own name', async () => {
  const wearable = device(
    ['HeartRate', '68', 'bpm'],
    ['Steps', '6200', 'steps'],
    ['Calories', '2100', 'kcal'],
    ['Stress', '30', '%'],
    ['v02Max', '41', 'ml'],
    ['Sleep', '7.5', 'hours'],
  );
  await openDashboard({ wearable });
  const shown = seen(/^(Heart Rate|Average|Calories|Stress|Vo2 Max|Sleep)$| (bpm|steps|kcal|%|ml|hours)$/).join(' ');
  expect(shown).toBe('Heart Rate 68 Average 6200 Calories 2100 Stress 30 Vo2 Max 41 Sleep 7H30');
});

test('takes a heart rate of 0 as not measured, but accepts 0 steps', async () => {
  replies = { '/graph/wearable': days(device(['HeartRate', '0', 'bpm'], ['Steps', '0', 'steps'])) };
  await render(<WearableResultsDetails />);
  expect(screen.getByText('No heart rate data available')).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('tab', { name: 'Steps' }));
  expect(screen.queryByText('No steps data available')).toBeNull();
});

test('shows a device as connected even if it has sent nothing today', async () => {
  replies = { '/graph/wearable today': days(), '/graph/wearable': days(device(['Steps', '9200', 'steps'])) };
  await render(<WearableResultsDetails />);
  await choose(/^Period/, 'Today');
  expect(screen.getByText('No heart rate data available')).toBeOnTheScreen();
  expect(screen.getByText('Connected')).toBeOnTheScreen();
});

test('confirms an added value even if its graph fails to load', async () => {
  replies = {};
  await render(<ClinicalSection type="glucose" range="today" captured="5.4" onAdd={() => {}} />);
  expect(screen.getByText('Could not retrieve glucose data')).toBeOnTheScreen();
  expect(screen.getByText('5.4 mmol/L')).toBeOnTheScreen();
});

test("an open page does not show yesterday's values as today's after midnight", async () => {
  jest.useFakeTimers({ now: new Date('2027-01-02T23:50'), doNotFake: ['queueMicrotask'] });
  replies = { '/graph/wearable': days(device(['Steps', '9200', 'steps'])) };
  await render(<WearableResultsDetails />);
  await fireEvent.press(screen.getByRole('tab', { name: 'Steps' }));
  await choose(/^Period/, 'Today');
  expect(screen.getByText('Your average step count for today is 9200 steps')).toBeOnTheScreen();
  fetched.mockImplementationOnce(() => new Promise(() => {}));
  await act(() => jest.advanceTimersByTimeAsync(11 * 60_000));
  expect(screen.queryByText(/9200/)).toBeNull();
  jest.useRealTimers();
});
