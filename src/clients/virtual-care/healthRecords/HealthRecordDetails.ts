import { nested, record, text } from '../../../core/records';
import { listOrNone } from '../listOrNone';
import { replyCode } from '../replyCode';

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
  code: replyCode,
  status: text,
  reports: listOrNone(nested(Report)),
}) {}
