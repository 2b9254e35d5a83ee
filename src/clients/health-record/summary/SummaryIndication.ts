import { type Kind, named, or, record } from '../../../core/records';
import { phrText, withoutZero } from '../kinds';

/** "NaN" means that it couldn't be measured. Any other text is kept, even if it isn't a number, such as "<3.0". */
const result: Kind<string | null> = {
  ...phrText,
  read: (value, where) => {
    const point = phrText.read(value, where);
    return point?.includes('NaN') ? null : withoutZero({ point }).point;
  },
};

/** The latest measurement of a clinical value, such as the blood pressure. */
export class SummaryIndication extends record({
  name: or(phrText, ''),
  point: named('result', result),
  unit: phrText,
  source: phrText,
  /** The back end's own rating of the value. */
  severity: phrText,
}) {}
