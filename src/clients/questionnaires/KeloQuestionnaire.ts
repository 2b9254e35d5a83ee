import { record, text, whole } from '../../core/records';

/** A questionnaire that the questionnaire service offers. */
export class KeloQuestionnaire extends record({
  id: whole,
  title: text,
  description: text,
  imageUrl: text,
  url: text,
  isActive: whole,
  organisationId: whole,
  timestamp: whole,
}) {}
