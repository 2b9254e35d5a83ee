import { record, text, whole } from '../../core/records';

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
