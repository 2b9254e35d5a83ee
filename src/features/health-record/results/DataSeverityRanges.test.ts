import { type DataTypeSeverity, judge, type Measurement } from './DataSeverityRanges';

test.each<[Measurement, number, DataTypeSeverity, number]>([
  ['bmi', 18.5, 'bad', 1],
  ['bmi', 20.5, 'neutral', 0.174],
  ['bmi', 24, 'good', 0.478],
  ['bmi', 28, 'neutral', 0.826],
  ['bmi', 30, 'bad', 1],
  ['bloodpressure', 30, 'bad', 1],
  ['bloodpressure', 50, 'neutral', 0.182],
  ['bloodpressure', 120, 'good', 0.818],
  ['bloodpressure', 135, 'neutral', 0.955],
  ['bloodpressure', 140, 'bad', 1],
  ['cholesterol', 4.5, 'good', 1],
  ['cholesterol', 4.6, 'good', 0.143],
  ['cholesterol', 5.1, 'neutral', 0.857],
  ['cholesterol', 5.15, 'bad', 0.929],
  ['glucose', 4.4, 'bad', 1],
  ['glucose', 4.7, 'neutral', 0.13],
  ['glucose', 5, 'good', 0.261],
  ['glucose', 5.5, 'neutral', 0.478],
  ['glucose', 6.7, 'bad', 1],
  ['heartRate', 60, 'bad', 1],
  ['heartRate', 65, 'neutral', 0.125],
  ['heartRate', 100, 'good', 1],
  ['heartRate', 120, 'bad', 1.5],
  ['steps', 3000, 'bad', 1],
  ['steps', 4875, 'bad', 0.25],
  ['steps', 6625, 'neutral', 0.75],
  ['steps', 10_000, 'good', 1.714],
  ['calories', 450, 'bad', 1],
  ['calories', 700, 'bad', 0.2],
  ['calories', 701, 'good', 0.201],
  ['stress', 80, 'bad', 1],
  ['stress', 67, 'bad', 0.32],
  ['stress', 50, 'neutral', 1],
  ['stress', 49.9, 'good', 1.004],
  ['vO2Max', 33, 'bad', 0.1875],
  ['vO2Max', 33.5, 'good', 0.219],
  ['sleep', 4, 'bad', 1],
  ['sleep', 7, 'neutral', 0.6],
  ['sleep', 8, 'good', 0.8],
  ['sleep', 9, 'bad', 1],
])('%s %d is %s, and fills %d of its ring', (measurement, value, severity, share) => {
  const judgement = judge(measurement, { point: String(value) });
  expect(judgement.severity).toBe(severity);
  expect(judgement.percentage).toBeCloseTo(share, 3);
});

test.each([
  [null, 'mmol/L'],
  ['many', 'mmol/L'],
  ['90', 'mg/dL'],
])('does not judge %p %s', (point, unit) => {
  expect(judge('glucose', { point, unit })).toMatchObject({ severity: 'none', percentage: 0, words: null });
});
