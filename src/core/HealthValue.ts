/** A value of a member's health, shown as the back end wrote it. Whatever draws, judges or tells one takes all of it. */
export interface HealthValue {
  /** "24.3"; a blood pressure is "128/82". Null has never been measured, "0" is a 0. */
  point: string | null;
  unit?: string | null;
  /** Under which it stands in a graph, such as "Mar". */
  date?: string | null;
  /** The day itself, where it is known. */
  lastUpdated?: string | null;
  source?: string | null;
}

/** The number that a text is from end to end. "" is none, and neither is "7,5", which is easily taken for a 7. */
export const numberIn = (text: string): number | null =>
  /^\s*-?(\d+(\.\d*)?|\.\d+)\s*$/.test(text) ? Number(text) : null;

/** As the health back ends take a measure: "82.0", "172.5". */
export const spellDecimal = (value: number): string => (Number.isInteger(value) ? value.toFixed(1) : String(value));

/** What a value is drawn and judged by: of a blood pressure the upper number. */
export const leadingNumber = ({ point }: HealthValue): number | null => numberIn(point?.split('/')[0] ?? '');

/** "128/82 mmHg". What is missing has no unit either. */
export const spellValue = ({ point, unit }: HealthValue): string =>
  point === null ? 'Not Captured' : [point, unit].filter(Boolean).join(' ');

/** How each unit may be written. Other units of the same are others: "mg/dL" is no "mmol/L". */
const units = { kg: /^k/i, cm: /^c/i, mmHg: /^mm/i, mmol: /^mmol/i, kcal: /cal/i, hours: /^h/i };

export type Unit = keyof typeof units;

/** Whether a value is in this unit. One that comes without any is. */
export const isIn = (unit: Unit, given?: string | null): boolean => !given || units[unit].test(given.trim());
