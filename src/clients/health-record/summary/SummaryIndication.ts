import { numberIn } from '../../../core/HealthValue';
import { type Kind, named, record, refuse, required, text } from '../../../core/records';
import { withoutZero } from '../kinds';

/** "NaN" is what could not be measured. Whatever else is no number spoils the reply. */
const result: Kind<string | null> = {
  ...text,
  read: (value, where) => {
    const point = required(text).read(value, where);
    const parts = point.split('/');
    if (parts.includes('NaN')) return null;
    return parts.some((part) => numberIn(part) === null)
      ? refuse(where, 'number', value)
      : withoutZero({ point }).point;
  },
};

/** A clinical value, such as the blood pressure, as it was last measured. */
export class SummaryIndication extends record({
  name: required(text),
  point: named('result', result),
  unit: text,
  source: text,
  /** The back end's own words for how good the value is. */
  severity: text,
}) {}
