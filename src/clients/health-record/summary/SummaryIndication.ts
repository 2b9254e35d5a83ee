import { type Kind, named, or, record } from '../../../core/records';
import { recordText, withoutZero } from '../kinds';

/** "NaN" means that it couldn't be measured. Any other text is kept, even if it isn't a number, such as "<3.0". */
const result: Kind<string | null> = {
  ...recordText,
  read: (value, where) => {
    const point = recordText.read(value, where);
    return point?.includes('NaN') ? null : withoutZero({ point }).point;
  },
};

/** The latest measurement of a clinical value, such as the blood pressure. */
export class SummaryIndication extends record({
  name: or(recordText, ''),
  point: named('result', result),
  unit: recordText,
  source: recordText,
  /** The back end's own rating of the value. */
  severity: recordText,
}) {}
