import { formatValue, isIn, leadingNumber } from './HealthValue';

test('a blood pressure is rated by its upper value, and every value is shown as it came', () => {
  const pressure = { point: '128/82', unit: 'mmHg' };
  expect([leadingNumber(pressure), formatValue(pressure)]).toEqual([128, '128/82 mmHg']);
  expect(formatValue({ point: '0', unit: 'kg' })).toBe('0 kg');
  expect(formatValue({ point: null, unit: 'kg' })).toBe('Not Captured');
});

test('a blood pressure is never read in the unit of a blood test', () => {
  expect(['mmHg', 'mm Hg', null, 'mmol/L'].map((unit) => isIn('mmHg', unit))).toEqual([true, true, true, false]);
});
