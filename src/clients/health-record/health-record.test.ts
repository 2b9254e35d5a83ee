import type { Config } from '../../core/config/Config';
import { DateRange, type Day, dayOf } from '../../core/days';
import { User } from '../../core/models/User';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { testOperations } from '../__mocks__/operations';
import { unknown } from '../settle';
import { compareHealthScores } from './healthScore';
import { getAdmissions, getConsultations, getMedications, getPathologies, getPhysicalScreenings } from './history';
import { createIndication, getIndications } from './indications';
import { getReportPDF } from './report';
import { getSummaryData } from './summary';
import { getWearables } from './wearables';

jest.mock('../../core/platform/environment', () => ({ environment: { baseUrl: 'https://product' } }));

beforeEach(() => {
  identity.dependantCode = '01';
  Variables.config = { scheme: 'TSY', strings: [{ tryAgainContactSupport: 'Please contact support' }] } as Config;
  Variables.primaryUser = new User({
    id: 7,
    memberNumber: '900',
    uniquePersonId: 'U1',
    idNumber: '88',
    keloToken: 'token',
  });
});

const member = {
  memberNumber: '900',
  dependantCode: '01',
  schemeCode: 'TSY',
  uniquePersonId: 'U1',
  legalReferenceNumber: '88',
};
const address = 'https://product/v1/phr';

const period = DateRange.order(dayOf(2025, 3, 5), dayOf(2026, 3, 5));
const dateRange = { dateFrom: '2025-03-05', dateTo: '2026-03-05' };
const info = { page: {}, dateRange };
const months = { first: '2026-05-01' as Day, second: '2026-04-01' as Day };
const list = { limit: 1000, page: 1, ...dateRange, ...member };

const influences = {
  waistCircumference: 'green',
  smoker: 'red',
  calories: 'amber',
  mentalHealth: 'grey',
  anxiety: 'blue',
  depression: 'white',
  glucose: 'black',
  stress: 'yellow',
  age: 'pink',
  steps: 'brown',
};

const graphOf = (dataPoints: unknown) => ({
  lastUpdated: '2026-03-04',
  source: 'Screening',
  data: { name: 'BMI', unit: 'kg/m2', data: { dateType: 'year', totalDataPoints: 1, dataPoints } },
});

/** A device's measurements, written like "450 min". */
const measuredIn = (values: Record<string, string>) =>
  Object.entries(values).map(([name, measured]) => {
    const [value, unit] = measured.split(' ');
    return { name, value, unit };
  });

/** A measurement that the app doesn't know. */
const newKind = { name: 'Skin Temperature', value: '36.4' };

testOperations({
  'an empty summary': {
    call: getSummaryData,
    sends: `POST ${address}/summary`,
    body: member,
    reply: { status: {}, wearable: {}, admissions: '[]', currentHealthScoreComment: '', physicalScreenings: {} },
    gives: { wearable: 'none', admissions: 'none', currentHealthScoreComment: null, physicalScreenings: 'none' },
  },
  'a summary': {
    call: getSummaryData,
    sends: `POST ${address}/summary`,
    reply: {
      status: { indications: 'ok', admissions: 'ok' },
      currentHealthScore: 72,
      wearable: {
        name: 'Veld Band',
        date: '2026-02-03T10:00:00',
        measurements: [
          { name: 'Heart Rate', value: '68', unit: 'bpm' },
          { name: 'v02Max', value: '', unit: '' },
        ],
      },
      indications: [
        { name: 'Blood Pressure', unit: 'mmHg', result: '128/82', source: 'Screening', severity: 'High' },
        { name: 'BMI', result: '8.45' },
        { name: 'Glucose', result: 'NaN' },
        { name: 'Cholesterol', result: '0' },
      ],
      physicalScreenings: { bloodPressureSystolic: '120', bloodPressureDiastolic: '80' },
      chronicConditions: [{ diagnosis: 'Asthma', medications: [] }],
    },
    gives: {
      currentHealthScore: 72,
      wearable: {
        deviceName: 'Veld Band',
        lastUpdated: '3 Feb 2026',
        wearableHeartRateDataModel: { unit: 'bpm', points: [{ point: '68' }] },
        wearableOxygenSaturationDataModel: { points: [{ point: null }] },
      },
      indications: [
        { unit: 'mmHg', point: '128/82', source: 'Screening', severity: 'High' },
        { point: '8.45' },
        { point: null },
        { point: null },
      ],
      physicalScreenings: { bloodPressureSystolic: '120', waistSize: 'Not Captured', waistSizeUnit: '' },
      chronicConditions: [{ icd10Code: 'Unknown', medications: null }],
    },
  },
  'admissions of a period': {
    call: () => getAdmissions(period),
    sends: `POST ${address}/data/admissions`,
    body: list,
    reply: { info, data: [{ location: '' }] },
    gives: { data: [{ id: 'No ID', practitioner: 'No practitioner found', location: 'No location found' }] },
  },
  'consultations of a period without any': {
    call: () => getConsultations(period),
    sends: `POST ${address}/data/consultations`,
    body: list,
    reply: { info, data: [] },
    gives: { data: [] },
  },
  'test results of a member who was never tested': {
    call: () => getPathologies(period),
    sends: `POST ${address}/data/pathology`,
    body: list,
    reply: { info },
    gives: { data: null },
  },
  'medicine of a period': {
    call: () => getMedications(period),
    sends: `POST ${address}/data/medications`,
    body: list,
    reply: { info, data: [{ name: 'PARACETAMOL', date: '2026-03-04' }] },
    gives: { data: [{ name: 'PARACETAMOL', date: '2026-03-04' }] },
  },
  'screenings of a period': {
    call: () => getPhysicalScreenings(period),
    sends: `POST ${address}/data/physicalscreenings`,
    body: list,
    reply: { info, data: null },
    gives: { data: null },
  },
  'a screening with empty values': {
    call: () => getPhysicalScreenings(period),
    sends: `POST ${address}/data/physicalscreenings`,
    reply: {
      info,
      data: [{ glucose: '', weight: '{}', height: '0', bmi: 'NaN', bloodPressureSystolic: '0', smokingStatus: '' }],
    },
    gives: {
      data: [
        {
          glucose: 'Not Captured',
          weight: 'Not Captured',
          height: 'Not Captured',
          bmi: 'Not Captured',
          bloodPressureSystolic: 'Not Captured',
          smokingStatus: 'Not Captured',
        },
      ],
    },
  },
  'a value over time': {
    call: () => getIndications({ graph: 'bmi', dateType: 'year' }),
    sends: `POST ${address}/graph/bmi`,
    body: { dateType: 'year', ...member },
    reply: graphOf([
      { point: '0', date: 'Apr' },
      { point: '24.3', date: 'Mar' },
      { point: 'NaN', date: 'Feb' },
    ]),
    gives: {
      dataPoints: [
        { point: null, date: 'Apr', unit: 'kg/m2', source: 'Screening', lastUpdated: '2026-03-04' },
        { point: '24.3', date: 'Mar', unit: 'kg/m2' },
        { point: null, date: 'Feb', unit: 'kg/m2' },
      ],
    },
  },
  'the scores of two months': {
    call: () => compareHealthScores(months),
    sends: `POST ${address}/compare/healthscore`,
    body: { dateOne: '2026-05-01', dateTwo: '2026-04-01', ...member },
    reply: { data: [{ month: 'May', score: '72', dataPoints: influences }, { score: '70' }, { score: '68' }] },
    gives: { firstMonth: { month: 'May', score: '72', dataPoints: influences }, secondMonth: { score: '70' } },
  },
  'the measurements of a fitness device': {
    call: () => getWearables({ dateType: 'week' }),
    sends: `POST ${address}/graph/wearable`,
    body: { dateType: 'week', ...member },
    reply: graphOf([
      { date: 'Monday', point: { name: 'Veld Band', measurements: [{ name: 'Steps', value: '6200' }] } },
      { date: 'Tuesday', point: { measurements: [newKind] } },
      { date: 'Wednesday', point: { measurements: [{ name: 'Steps', value: '0', unit: 'steps' }] } },
    ]),
    gives: {
      deviceName: 'Veld Band',
      isEmpty: false,
      wearableStepsDataModel: {
        unit: 'steps',
        points: [
          { date: 'Monday', point: '6200' },
          { date: 'Wednesday', point: '0' },
        ],
      },
    },
  },
  'a year in which a new device replaced one with other units': {
    call: () => getWearables({ dateType: 'year' }),
    sends: `POST ${address}/graph/wearable`,
    reply: graphOf([
      {
        date: 'May',
        point: { measurements: measuredIn({ Sleep: '450 min', Calories: '4184 kJ', Distance: '3 miles' }) },
      },
      { date: 'Jun', point: { measurements: measuredIn({ Sleep: '7.5 h', Calories: '900 Kcal', Distance: '5 km' }) } },
      {
        date: 'Jul',
        point: { measurements: measuredIn({ Sleep: '8 hours', Calories: '950 kcal', Distance: ' steps' }) },
      },
    ]),
    gives: {
      wearableSleepDataModel: { unit: 'hours', points: [{ point: '7.5' }, { point: '7.5' }, { point: '8' }] },
      wearableCaloriesDataModel: { unit: 'kcal', points: [{ point: '1000' }, { point: '900' }, { point: '950' }] },
      wearableDistanceDataModel: { unit: 'km', points: [{ point: null }, { point: '5' }, { point: null }] },
    },
  },
});

const reply = (body: unknown, init?: ResponseInit) =>
  jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValueOnce(typeof body === 'string' ? new Response(body, init) : Response.json(body, init));

const because = { diagnosis: 'Knee pain', icd10Code: 'M17.1' };
const entry = { id: 'E1', name: 'DR L DUBE', date: '2026-03-04' };
const stay = { authNumber: 'A1', procedure: 'Arthroscopy', location: 'Baobab Hospital', discipline: 'Surgeon' };
const measured = {
  bloodPressureSystolic: '120',
  bloodPressureDiastolic: '80',
  bloodPressureUnit: 'mmHg',
  smokingStatus: 'No',
};
const sugar = { glucose: '5.1', glucoseUnit: 'mmol/l', cholesterol: '4.2', cholesterolUnit: 'mmol/L' };
const size = {
  bmi: '24.3',
  bmiUnit: 'kg/m2',
  bodyFat: '22',
  weight: '82',
  weightUnit: 'kg',
  height: '180',
  heightUnit: 'cm',
};
const girth = { hipCircumference: '98', hipCircumferenceUnit: 'cm', waistSize: '84', waistSizeUnit: 'cm' };
test.each<[string, (_: typeof period) => Promise<unknown>, object]>([
  [
    'a stay in hospital',
    getAdmissions,
    { id: 'E1', date: '2026-03-04', practitioner: 'DR L DUBE', ...stay, ...because },
  ],
  [
    'a consultation',
    getConsultations,
    { ...entry, providerType: 'GP', data: [{ date: '2026-03-04', type: 'Visit', ...because }] },
  ],
  ['a medicine', getMedications, { ...entry, ...because }],
  ['a test', getPathologies, { ...entry, source: 'Laboratory', result: '5.1', normalRange: '4 - 6' }],
  [
    'a screening',
    getPhysicalScreenings,
    { consultationId: 'C1', source: 'Pharmacy', date: '2026-03-04', ...measured, ...sugar, ...size, ...girth },
  ],
])('all fields of %s are read', async (_, ask, told) => {
  reply({ info, data: [told] });
  expect(await ask(period)).toMatchObject({ data: [told] });
});

const consultation = { info, data: [{ name: 'DR L DUBE', data: [] }] };
test.each<[name: string, call: () => Promise<unknown>, answer: unknown]>([
  ['a graph without a point', () => getIndications({ graph: 'bmi', dateType: 'year' }), graphOf([])],
  ['a consultation in which nothing was done', () => getConsultations(period), consultation],
  ['a summary without the state of its sources', getSummaryData, { admissions: [] }],
  ['the score of one month only', () => compareHealthScores(months), { data: [{}] }],
  ['a page in place of the report', getReportPDF, '<html>'],
])('%s is not accepted as an answer', async (_, call, answer) => {
  reply(answer);
  await expect(call()).rejects.toMatchObject({ outcome: 'unreadable' });
});

test.each([
  ['wearable', 'wearable'],
  ['hasLinkedWearables', 'hasLinkedWearables'],
  ['admissions', 'admissions'],
  ['consultations', 'consultations'],
  ['pathology', 'pathology'],
  ['medications', 'medications'],
  ['chronicConditions', 'chronicConditions'],
  ['indications', 'indications'],
  ['physicalScreening', 'physicalScreenings'],
])('while the source %s fails, %s is "not read" instead of "none"', async (source, part) => {
  reply({ status: { [source]: 'timedOut' }, wearable: {}, hasLinkedWearables: false });
  const parts = Object.entries(await getSummaryData()).filter(([, told]) => told === 'not read');
  expect(parts).toEqual([[part, 'not read']]);
});

test.each<[part: string, sent: unknown, read: unknown]>([
  ['wearable', { name: 'Veld Band', date: '', measurements: [] }, 'none'],
  ['wearable', { date: 'last week', measurements: [{ name: 'Steps', value: '9' }] }, { lastUpdated: 'last week' }],
  ['wearable', { measurements: [newKind, { name: 'Steps', value: '9' }] }, { wearableStepsDataModel: {} }],
  ['indications', [{ name: 'BMI', result: '7,5' }], [{ point: '7,5' }]],
  ['indications', [{ name: 'Blood Pressure', result: '128/0' }], [{ point: '128' }]],
  ['indications', { name: 'BMI' }, 'not read'],
  ['indications', [{ name: 'BMI', result: '' }], [{ point: null }]],
  ['currentHealthScore', '72', null],
])('%s %j reads as %j and leaves the rest of the summary readable', async (part, sent, read) => {
  reply({ status: {}, medications: [{ name: 'PARACETAMOL' }], [part]: sent });
  expect(await getSummaryData()).toMatchObject({ medications: [{ name: 'PARACETAMOL' }], [part]: read });
});

test('the report is returned unchanged', async () => {
  reply('%PDF', { headers: { 'content-type': 'application/pdf; charset=binary' } });
  expect(await getReportPDF()).toMatchObject({
    name: 'Personal health record.pdf',
    bytes: Uint8Array.from(Buffer.from('%PDF')),
  });
});

const inputs = [
  { name: 'Weight', code: 'WT', type: 'decimal', unit: 'kg', min: null },
  { name: 'Height', code: 'HT', type: 'decimal', unit: 'cm' },
  { name: 'Waist Size', code: 'WS', type: 'decimal', unit: 'cm' },
  { name: 'Hip Circumferenc', code: 'HC', type: 'decimal', unit: 'cm' },
  { name: 'Systolic Blood Pressure', code: 'SBP', type: 'number', unit: 'mmHg' },
  { name: 'Diastolic Blood Pressure', code: 'DBP', type: 'number', unit: 'mmHg' },
];
const weight = { indicationType: 'weight', value: '82' } as const;
const height = { indicationType: 'height', value: '180' } as const;
const waist = { indicationType: 'waistSize', value: '81' } as const;
const hip = { indicationType: 'hipSize', value: '98' } as const;
const upper = { indicationType: 'systolicBP', value: '120.5' } as const;
const lower = { indicationType: 'diastolicBP', value: '80' } as const;

/** The values that are sent, and that come back when they are accepted. */
const sent = (fetched: jest.SpyInstance) => JSON.parse(fetched.mock.lastCall?.[1]?.body);
const echo: typeof fetch = async (_, request) => Response.json({ data: JSON.parse(String(request?.body)) });

test.each([
  [[weight, height, waist, hip], ['WT 82.0 kg', 'HT 180.0 cm', 'WS 81.0 cm', 'HC 98.0 cm'], '25.3'],
  [[upper, lower], ['SBP 121 mmHg', 'DBP 80 mmHg'], '121/80'],
])('%j is sent as %j, and the new value is %s', async (measured, values, data) => {
  const fetched = reply(inputs).mockImplementationOnce(echo);
  expect(await createIndication(measured)).toEqual({ status: 'accepted', message: 'New entry created', data });
  const { date, indicators } = sent(fetched);
  expect(date).toMatch(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}$/);
  expect(indicators.map(({ code, value, unit }: Record<string, string>) => `${code} ${value} ${unit}`)).toEqual(values);
});

test.each(['7,5', '', '120/80'])('"%s" is not a value, and nothing is sent', async (value) => {
  const fetched = reply(inputs).mockClear();
  await expect(createIndication([weight, { ...height, value }])).rejects.toThrow();
  expect(fetched).toHaveBeenCalledTimes(1);
});

test('a value is not sent if the record would read it in another unit', async () => {
  const fetched = reply([{ name: 'Glucose', code: 'GL', unit: 'mg/dL' }]).mockClear();
  await expect(createIndication([{ indicationType: 'glucose', value: '5.2' }])).rejects.toThrow();
  expect(fetched).toHaveBeenCalledTimes(1);
});

test('nothing is sent while the record accepts no values', async () => {
  const fetched = reply([]).mockClear();
  expect(await createIndication([weight])).toMatchObject({
    status: 'refused',
    message: expect.stringMatching(/^Couldn't save/),
  });
  expect(fetched).toHaveBeenCalledTimes(1);
});

const data = { indicators: [{ name: 'Weight', value: '82.0' }] };
test.each([
  ['reasons', { message: ['Too heavy', 'Too high'] }, 400, { status: 'refused', message: 'Too heavy\n\nToo high' }],
  ['no reason', { message: [] }, 400, { status: 'refused', message: null }],
  ['a broken server', {}, 500, unknown],
  ['an empty answer', {}, 200, unknown],
  [
    'a refusal with a good status',
    { status: 'failed', message: 'Too late', data },
    200,
    { status: 'refused', message: 'Too late' },
  ],
  ['an unknown status word', { status: 'queued', data }, 200, unknown],
  ['an expired session', {}, 401, { status: 'signed out', message: 'Please sign in again.' }],
])('a submission that gets %s', async (_, body, status, outcome) => {
  reply(inputs);
  reply(body, { status });
  expect(await createIndication([weight])).toEqual(outcome);
});
