import { moment, record, required, text } from '../../../core/records';
import { asText } from './asText';

/** A free time in a practitioner's diary. It is reserved by sending it back as it came. */
export class Slot extends record({
  diaryId: text,
  startDate: required(moment),
  endDate: required(moment),
  minutes: asText,
  bookingReasonId: text,
}) {}
