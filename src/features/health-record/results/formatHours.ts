import { type HealthValue, isIn, leadingNumber } from '../../../core/HealthValue';

/** Writes 7.5 hours as "7H30"; `mark` replaces the "H". Null if the value is not a number of hours. */
export function formatHours(value: HealthValue, mark = 'H'): string | null {
  const hours = leadingNumber(value);
  if (hours === null || !isIn('hours', value.unit)) return null;
  const minutes = Math.round(hours * 60);
  return [Math.floor(minutes / 60), mark, String(minutes % 60).padStart(2, '0')].join('');
}
