import { nested, record, text, whole } from '../../../core/records';
import { listOrNone } from '../listOrNone';

class Report extends record({
  id: text,
  reportName: text,
  visitId: text,
  /** A document in base64, or the data for `getHtmlReport`. */
  report: text,
  /** "PDF" or "JSON". */
  mimeType: text,
}) {}

/** The reports of one assessment. */
export class HealthRecordDetails extends record({
  code: whole,
  status: text,
  reports: listOrNone(nested(Report)),
}) {}
