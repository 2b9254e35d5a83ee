import { list, nested, oneOf, record, required, whole } from '../../../core/records';
import { graphRanges } from '../GraphRange';
import { orNothing, recordText } from '../kinds';

class EntryPoint extends record({ point: recordText, date: recordText }) {}

/** If nothing was measured, the record sends one point of "0". An empty list isn't an answer. */
class GraphData extends record({
  dateType: required(oneOf(...graphRanges)),
  totalDataPoints: whole,
  dataPoints: required(orNothing(list(nested(EntryPoint)))),
}) {}

class Measurement extends record({ name: recordText, unit: recordText, data: required(nested(GraphData)) }) {}

/** One clinical value over time. */
export class Indication extends record({
  lastUpdated: recordText,
  source: recordText,
  data: required(nested(Measurement)),
}) {}
