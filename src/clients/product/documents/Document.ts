import { record, text, whole } from '../../../core/records';

/** A document of the scheme's library. */
export class Document extends record({
  title: text,
  year: text,
  document_summary: text,
  tags: text,
  /** Web address of the PDF. */
  pdf: text,
  response_code: whole,
}) {}
