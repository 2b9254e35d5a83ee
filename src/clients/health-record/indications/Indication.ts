import { list, nested, oneOf, record, required, whole } from '../../../core/records';
import { graphRanges } from '../GraphRange';
import { clinicalValue, orNothing, phrText } from '../kinds';

class EntryPoint extends record({ point: clinicalValue, date: phrText }) {}

/** If nothing was measured, the record sends one point of "0". An empty list isn't an answer. */
class GraphData extends record({
  dateType: required(oneOf(...graphRanges)),
  totalDataPoints: whole,
  dataPoints: required(orNothing(list(nested(EntryPoint)))),
}) {}

class Measurement extends record({ name: phrText, unit: phrText, data: required(nested(GraphData)) }) {}

/** One clinical value over time. */
export class Indication extends record({
  lastUpdated: phrText,
  source: phrText,
  data: required(nested(Measurement)),
}) {}
