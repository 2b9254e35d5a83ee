import { list, record, recordsFromJson, required, text } from '../../core/records';

/** A document that a wizard asks for. */
export class WizardDocument extends record({
  /** The date that goes with the document; both are null if it needs none. */
  dateLabel: text,
  dateKey: text,
  documentName: text,
  documentDescription: text,
  /** The key under which the file is kept. */
  documentKey: text,
  /** The cases in which the document applies, and those in which it is required. */
  tags: required(list(text)),
  requiredTags: required(list(text)),
}) {}

export const wizardDocumentFromMap = (json: string): WizardDocument[] => recordsFromJson(WizardDocument, json);
