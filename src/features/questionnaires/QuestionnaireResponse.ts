import { flag, nested, record, required, text } from '../../core/records';

/** A plain text or a document. */
class Message extends record({
  data: text,
  mimeType: text,
  /** Name of a PDF, without ".pdf". */
  documentName: text,
}) {}

export class QuestionnaireResponse extends record({
  success: flag,
  title: text,
  subtitle: text,
  message: required(nested(Message)),
  onDone: text,
}) {}
