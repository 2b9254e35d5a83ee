import { named, or, record } from '../../../core/records';
import { clinicalValue, phrText } from '../kinds';

/** The latest measurement of a clinical value, such as the blood pressure. */
export class SummaryIndication extends record({
  name: or(phrText, ''),
  point: named('result', clinicalValue),
  unit: phrText,
  source: phrText,
  /** The back end's own rating of the value. */
  severity: phrText,
}) {}
