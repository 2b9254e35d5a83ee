import { parseNumber } from '../../../core/HealthValue';
import { type Kind, named, record, refuse, required, text } from '../../../core/records';
import { withoutZero } from '../kinds';

/** "NaN" means that it couldn't be measured. With any other text that isn't a number, the whole reply is unreadable. */
const result: Kind<string | null> = {
  ...text,
  read: (value, where) => {
    const point = required(text).read(value, where);
    const parts = point.split('/');
    if (parts.includes('NaN')) return null;
    return parts.some((part) => parseNumber(part) === null)
      ? refuse(where, 'number', value)
      : withoutZero({ point }).point;
  },
};

/** The latest measurement of a clinical value, such as the blood pressure. */
export class SummaryIndication extends record({
  name: required(text),
  point: named('result', result),
  unit: text,
  source: text,
  /** The back end's own rating of the value. */
  severity: text,
}) {}
