import { flag, list, record, text, whole } from '../../../core/records';

/** A reason for which a practice can be visited. */
export class BookingReason extends record({
  id: text,
  name: text,
  /** Minutes. */
  duration: whole,
  requiresAvailability: flag,
  requiresAvailabilityFor: list(text),
}) {}
