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

/** Null unless the whole text is a number. "7,5" is null too: `parseFloat` would make it 7. */
export const parseNumber = (text: string): number | null =>
  /^\s*-?(\d+(\.\d*)?|\.\d+)\s*$/.test(text) ? Number(text) : null;

/** The format that several back ends expect: "82.0", "172.5". */
export const formatDecimal = (value: number): string => (Number.isInteger(value) ? value.toFixed(1) : String(value));

/** The number for graphs and ratings. Of a blood pressure it is the upper one. */
export const leadingNumber = ({ point }: HealthValue): number | null => parseNumber(point?.split('/')[0] ?? '');

/** "128/82 mmHg". A missing value has no unit either. */
export const formatValue = ({ point, unit }: HealthValue): string =>
  point === null ? 'Not Captured' : [point, unit].filter(Boolean).join(' ');

/** How each unit may be spelled. "mg/dL" and "mmol/L" are different units: their numbers can't be compared. */
const units = { kg: /^k/i, cm: /^c/i, mmHg: /^mm(?!ol)/i, mmol: /^mmol/i, kcal: /cal/i, hours: /^h/i };

export type Unit = keyof typeof units;

/** A value without a unit counts as being in this one. */
export const isIn = (unit: Unit, given?: string | null): boolean => !given || units[unit].test(given.trim());
