import { flag, list, record, text, whole } from '../../../core/records';

/** What a practice can be visited for. */
export class BookingReason extends record({
  id: text,
  name: text,
  /** Minutes. */
  duration: whole,
  requiresAvailability: flag,
  requiresAvailabilityFor: list(text),
}) {}
