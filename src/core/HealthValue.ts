import { parseNumber } from './numbers';

/** A health measurement, shown as the back end wrote it. */
export interface HealthValue {
  /** "24.3", or "128/82" for a blood pressure. Null was never measured; "0" is a real 0. */
  point: string | null;
  unit?: string | null;
  /** The label in a graph, such as "Mar". */
  date?: string | null;
  /** The exact day, if it is known. */
  lastUpdated?: string | null;
  source?: string | null;
}

/** The number for graphs and ratings. Of a blood pressure it is the upper one. */
export const leadingNumber = ({ point }: HealthValue): number | null => parseNumber(point?.split('/')[0] ?? '');

/** The numbers of a blood pressure, the upper one first. Any other text is a single part, also "N/A". */
export const partsOf = (point: string): string[] => (leadingNumber({ point }) === null ? [point] : point.split('/'));

/** "128/82 mmHg". A missing value has no unit either. */
export const formatValue = ({ point, unit }: HealthValue): string =>
  point === null ? 'Not Captured' : [point, unit].filter(Boolean).join(' ');

/** How each unit may be spelled. "mg/dL" and "mmol/L" are different units: their numbers can't be compared. */
const units = { kg: /^k/i, cm: /^c/i, mmHg: /^mm(?!ol)/i, mmol: /^mmol/i, kcal: /cal/i, hours: /^h/i };

export type Unit = keyof typeof units;

/** A value without a unit counts as being in this one. */
export const isIn = (unit: Unit, given?: string | null): boolean => !given || units[unit].test(given.trim());

/** The units that can be converted, with their size in the smallest of the same quantity. */
const sizes = [
  { spelling: /^min/i, quantity: 'time', size: 1 },
  { spelling: units.hours, quantity: 'time', size: 60 },
  { spelling: /^kj/i, quantity: 'energy', size: 1 },
  { spelling: units.kcal, quantity: 'energy', size: 4.184 },
];

/** The number in another unit, or null if it can't be converted. One without a unit counts as being in the right one. */
export function convert(point: string | null, from: string | null, to: string | null): string | null {
  const [given, wanted] = [from, to].map((unit) => unit?.trim().toLowerCase());
  if (!given || !wanted || given === wanted) return point;
  const [own, other] = [given, wanted].map((unit) => sizes.find(({ spelling }) => spelling.test(unit)));
  const number = parseNumber(point ?? '');
  if (number === null || !own || own.quantity !== other?.quantity) return null;
  return String(Number(((number * own.size) / other.size).toFixed(2)));
}
