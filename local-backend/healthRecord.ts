import { dayFromToday } from './dates.ts';
import { type HealthHistory, histories, type Measured, nobody, type Reading } from './healthHistory.ts';
import { scores } from './healthScore.ts';
import { createPdf } from './pdf.ts';
import { below, file, forMembers, json, type MemberCall, type Reply, type Route } from './router.ts';
import { inWorld } from './world.ts';

const lists = ['admissions', 'consultations', 'medications', 'pathology', 'physicalscreenings'] as const;

/** The personal health record. Members can only read and change their own. */
export const healthRecord: Route[] = below('/product/v1/phr', [
  forMembers('POST', '/summary', summary),
  ...lists.map((list) =>
    forMembers('POST', `/data/${list}`, (call) => {
      const { limit, page, dateFrom, dateTo } = JSON.parse(call.body);
      const data = historyOf(call)[list].filter(({ date }) => dateFrom <= date && date <= dateTo);
      const pages = { records: data.length, limit, currentPage: page, totalPages: 1 };
      return json({ info: { page: pages, dateRange: { dateFrom, dateTo } }, data });
    }),
  ),
  forMembers('POST', '/graph/wearable', wearableGraph),
  forMembers('POST', '/graph/:measured', graph),
  forMembers('POST', '/compare/healthscore', compareScores),
  forMembers('GET', '/inputs/indications', () => json(inputs)),
  forMembers('POST', '/submit/indications', submit),
  forMembers('POST', '/report', report),
]);

const historiesIn = inWorld(() => new Map<string, HealthHistory>());

function historyOf({ world, member }: MemberCall): HealthHistory {
  const kept = historiesIn(world);
  const history = kept.get(member.code) ?? (histories.get(member.code) ?? nobody)();
  kept.set(member.code, history);
  return history;
}

const names: Record<Measured, [name: string, unit: string]> = {
  bmi: ['BMI', 'kg/m2'],
  bloodpressure: ['Blood Pressure', 'mmHg'],
  cholesterol: ['Cholesterol', 'mmol/L'],
  glucose: ['Glucose', 'mmol/L'],
};

/** Upper limits of the ranges "low", "good" and "a little raised". */
const limits: Record<Measured, [low: number, good: number, raised: number]> = {
  bmi: [18.5, 28, 30],
  bloodpressure: [50, 135, 140],
  cholesterol: [0, 4.6, 5.1],
  glucose: [4.4, 5.5, 6.7],
};

function severityOf({ of, value }: Reading): string {
  const [low, good, raised] = limits[of];
  const number = Number.parseFloat(value);
  if (number <= low) return 'Too low';
  if (number < good) return 'In a good range';
  return number < raised ? 'A little raised' : 'Too high';
}

const newestOf = <T>(entries: T[]): T[] => entries.slice(0, 3);

function summary(call: MemberCall): Reply {
  const { readings, device, chronicConditions, physicalscreenings, ...history } = historyOf(call);
  const [score] = scores.get(call.member.code) ?? [];
  return json({
    status: {},
    currentHealthScore: score ?? null,
    currentHealthScoreComment: score === undefined ? null : score > 60 ? 'Doing well' : 'Getting there',
    medicationDisclaimer: null,
    hasLinkedWearables: device?.isLinked ?? false,
    wearable: device ? { ...measuredBy(device, 0), date: `${dayFromToday(0)}T06:30:00` } : {},
    indications: Object.entries(names).flatMap(([measured, [name, unit]]) => {
      const reading = readings.find(({ of }) => of === measured);
      return reading
        ? [{ name, unit, source: reading.source, result: reading.value, severity: severityOf(reading) }]
        : [];
    }),
    chronicConditions,
    physicalScreenings: physicalscreenings[0] ?? {},
    admissions: newestOf(history.admissions),
    consultations: newestOf(history.consultations),
    medications: newestOf(history.medications),
    pathology: newestOf(history.pathology),
  });
}

/** A day or a month of a graph. `when` is the start of its dates: "2026-03". */
interface Span {
  label: string;
  when: string;
}

function month(ago: number): Span {
  const now = new Date();
  const first = new Date(now.getFullYear(), now.getMonth() - ago, 1);
  const label = first.toLocaleDateString('en-US', { month: 'short' });
  return { label, when: first.toLocaleDateString('sv-SE').slice(0, 7) };
}

function weekday(ago: number): Span {
  const when = dayFromToday(-ago);
  return { label: new Date(`${when}T12:00`).toLocaleDateString('en-US', { weekday: 'long' }), when };
}

const monthsIn: Record<string, number> = { threeMonths: 3, sixMonths: 6, year: 12 };

/** The days or months of a graph, newest first. */
function spansOf(dateType: string): Span[] {
  if (dateType === 'today') return [{ label: 'Today', when: dayFromToday(0) }];
  if (dateType === 'week') return Array.from({ length: 7 }, (_, ago) => weekday(ago));
  return Array.from({ length: monthsIn[dateType] ?? 0 }, (_, ago) => month(ago));
}

/** Without values the graph has a single point "0". */
function graph(call: MemberCall): Reply {
  const { dateType } = JSON.parse(call.body);
  const measured = call.params.measured ?? '';
  const readings = measured === 'healthscore' ? scoresOf(call) : historyOf(call).readings;
  const own = readings.filter(({ of }) => of === measured);
  const spans = spansOf(dateType);
  const points = spans.flatMap(({ label, when }) => {
    const reading = own.find(({ date }) => date.startsWith(when));
    return reading ? [{ point: reading.value, date: label }] : [];
  });
  const [name, unit] = names[measured as Measured] ?? ['Health score', null];
  const dataPoints = points.length > 0 ? points : [{ point: '0', date: spans[0]?.label }];
  return json({
    lastUpdated: own[0]?.date ?? null,
    source: own[0]?.source ?? null,
    data: { name, unit, data: { dateType, totalDataPoints: dataPoints.length, dataPoints } },
  });
}

const scoresOf = ({ member }: MemberCall) =>
  (scores.get(member.code) ?? []).map((score, ago) => ({
    of: 'healthscore',
    value: String(score),
    date: `${month(ago).when}-01`,
    source: 'Health score',
  }));

/** Unit, usual value and daily variation. */
const measurements: Record<string, [unit: string, usual: number, change: number]> = {
  HeartRate: ['bpm', 68, 6],
  Steps: ['steps', 7200, 1900],
  Distance: ['km', 5, 1],
  Calories: ['kcal', 1150, 240],
  Stress: ['%', 42, 15],
  v02Max: ['ml/kg/min', 38, 2],
  Sleep: ['hours', 7.5, 1],
};

/** The device's measurements, some days or months ago. */
const measuredBy = ({ name, kinds }: NonNullable<HealthHistory['device']>, ago: number) => ({
  name,
  measurements: kinds.map((kind) => {
    const [unit, usual, change] = measurements[kind] ?? ['', 0, 0];
    const value = usual + change * Math.sin(2 * ago);
    return { name: kind, value: String(usual > 10 ? Math.round(value) : Number(value.toFixed(1))), unit };
  }),
});

/** Oldest first. */
function wearableGraph(call: MemberCall): Reply {
  const { dateType } = JSON.parse(call.body);
  const { device } = historyOf(call);
  const dataPoints = device
    ? spansOf(dateType).map(({ label }, ago) => ({ date: label, point: measuredBy(device, ago) }))
    : [];
  return json({
    lastUpdated: dayFromToday(0),
    data: {
      name: 'Fitness device',
      unit: null,
      data: { dateType, totalDataPoints: dataPoints.length, dataPoints: dataPoints.reverse() },
    },
  });
}

const influences = {
  waistCircumference: 'green',
  smoker: 'cross',
  calories: 'dash',
  mentalHealth: 'green',
  anxiety: 'green',
  depression: 'green',
  glucose: 'red',
  stress: 'red',
  age: 'tick',
  steps: 'green',
};

/** A month without a score has no data points either. */
function compareScores(call: MemberCall): Reply {
  const { dateOne, dateTwo } = JSON.parse(call.body);
  const data = [dateOne, dateTwo].map((day: string) => {
    const score = scoresOf(call).find(({ date }) => date === day)?.value ?? null;
    const name = new Date(`${day}T12:00`).toLocaleDateString('en-US', { month: 'short' });
    return { month: name, score, dataPoints: score && influences };
  });
  return json({ data });
}

/** Measurements that members can enter. */
const inputs = [
  { name: 'Weight', code: 'WT', type: 'decimal', unit: 'kg', min: 20, max: 300 },
  { name: 'Height', code: 'HT', type: 'decimal', unit: 'cm', min: 50, max: 250 },
  { name: 'Waist Size', code: 'WS', type: 'decimal', unit: 'cm', min: 30, max: 250 },
  { name: 'Hip Circumferenc', code: 'HC', type: 'decimal', unit: 'cm', min: 30, max: 250 },
  { name: 'Systolic Blood Pressure', code: 'SBP', type: 'number', unit: 'mmHg', min: 50, max: 260 },
  { name: 'Diastolic Blood Pressure', code: 'DBP', type: 'number', unit: 'mmHg', min: 30, max: 180 },
  { name: 'Total Cholesterol', code: 'TC', type: 'decimal', unit: 'mmol/L', min: 1, max: 20 },
  { name: 'Glucose', code: 'GL', type: 'decimal', unit: 'mmol/L', min: 1, max: 40 },
];

interface Submitted {
  indicators: { name: string; value: string }[];
}

/** Saves measurements as the newest values. */
function submit(call: MemberCall): Reply {
  const body: Submitted = JSON.parse(call.body);
  const values = new Map(body.indicators.map(({ name, value }) => [name, Number(value)]));
  const message = inputs.flatMap(({ name, min, max, unit }) => {
    const value = values.get(name);
    const isFine = value === undefined || (value >= min && value <= max);
    return isFine ? [] : `${name} must be between ${min} and ${max} ${unit}`;
  });
  if (message.length > 0) return json({ path: '/v1/phr/submit/indications', status: 400, message }, 400);

  keepMeasured(call, values);
  return json({ status: 'success', message: 'Saved', data: body });
}

/** Adds readings; `values` are by input name. Returns false when they give no reading. */
export function keepMeasured(call: MemberCall, values: Map<string, number>): boolean {
  const added = Object.entries(readingsFrom(values)).flatMap(([of, value]) =>
    value ? [{ of: of as Measured, value, date: dayFromToday(0), source: 'Self captured' }] : [],
  );
  historyOf(call).readings.unshift(...added);
  return added.length > 0;
}

/** From kilograms and centimetres. */
export const bodyMassIndex = (weight: number, height: number): string => (weight / (height / 100) ** 2).toFixed(1);

function readingsFrom(values: Map<string, number>): Partial<Record<Measured, string>> {
  const [weight, height] = [values.get('Weight'), values.get('Height')];
  const [upper, lower] = [values.get('Systolic Blood Pressure'), values.get('Diastolic Blood Pressure')];
  return {
    bmi: weight && height ? bodyMassIndex(weight, height) : undefined,
    bloodpressure: upper && lower ? `${upper}/${lower}` : undefined,
    cholesterol: values.get('Total Cholesterol')?.toString(),
    glucose: values.get('Glucose')?.toString(),
  };
}

function report(call: MemberCall): Reply {
  const { firstName, lastName } = call.member;
  const lines = historyOf(call).readings.map(({ of, value, date }) => `${date}   ${names[of].join(', ')}: ${value}`);
  const texts = lines.slice(0, 40).map((text, row) => ({ text, x: 60, y: 700 - 15 * row, size: 11 }));
  const title = { text: `Health record of ${firstName} ${lastName}`, x: 60, y: 760, size: 20 };
  return file('application/pdf', createPdf({ width: 595, height: 842 }, [title, ...texts]));
}
