import { parseNumber } from '../../../core/HealthValue';
import { type Kind, named, or, record, refuse } from '../../../core/records';
import { text, withoutZero } from '../kinds';

/** "NaN" means that it couldn't be measured. Any other text that isn't a number makes all indications unreadable. */
const result: Kind<string | null> = {
  ...text,
  read: (value, where) => {
    const point = text.read(value, where);
    const parts = point?.split('/') ?? [];
    if (point === null || parts.includes('NaN')) return null;
    return parts.some((part) => parseNumber(part) === null)
      ? refuse(where, 'number', value)
      : withoutZero({ point }).point;
  },
};

/** The latest measurement of a clinical value, such as the blood pressure. */
export class SummaryIndication extends record({
  name: or(text, ''),
  point: named('result', result),
  unit: text,
  source: text,
  /** The back end's own rating of the value. */
  severity: text,
}) {}
