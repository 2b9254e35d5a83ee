import { numberIn } from '../../../core/HealthValue';
import { type Kind, needed, record, refuse, required, text } from '../../../core/records';

/** "128/82" as two numbers, each with one decimal. "NaN" is what could not be measured, and no number. */
const measured: Kind<number[]> = {
  read: (value, where) => {
    const parts = needed(text.read(value, where), where).split('/');
    if (parts.includes('NaN')) return [];
    return parts.map((part) => Number((numberIn(part) ?? refuse(where, 'number', part)).toFixed(1)));
  },
  write: (value) => value.join('/'),
};

/** A clinical value, such as the blood pressure, as it was last measured. */
export class SummaryIndication extends record({
  name: required(text),
  unit: text,
  source: text,
  result: measured,
  /** The back end's own words for how good the value is. */
  severity: text,
}) {}
