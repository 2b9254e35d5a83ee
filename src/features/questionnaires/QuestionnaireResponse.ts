import { flag, nested, record, required, text } from '../../core/records';

/** What to show: plain words, or a document. */
class Message extends record({
  data: text,
  mimeType: text,
  /** Name of a PDF, without ".pdf". */
  documentName: text,
}) {}

/** The reply to the answers of a questionnaire. */
export class QuestionnaireResponse extends record({
  success: flag,
  title: text,
  subtitle: text,
  message: required(nested(Message)),
  onDone: text,
}) {}
