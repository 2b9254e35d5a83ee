import { type Kind, named, or, record } from '../../../core/records';
import { text, withoutZero } from '../kinds';

/** "NaN" means that it couldn't be measured. Any other text is kept, even if it isn't a number, such as "<3.0". */
const result: Kind<string | null> = {
  ...text,
  read: (value, where) => {
    const point = text.read(value, where);
    return point?.includes('NaN') ? null : withoutZero({ point }).point;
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
