import { flag, list, nested, record, required, text, whole } from '../../core/records';

/** A document made from the answers. */
class Result extends record({
  resultName: text,
  /** "PDF" or "HTML", in capitals. */
  dataType: text,
  /** In base64. */
  data: text,
}) {}

/** The service's evaluation of a member's answers. */
export class SubmitAnswersResponse extends record({
  patientId: text,
  assessmentId: text,
  code: whole,
  message: text,
  success: flag,
  results: required(list(nested(Result))),
}) {}
