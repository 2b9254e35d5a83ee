import { record, text } from '../../../core/records';

/** A member's rating of an appointment or consultation. */
export class Rating extends record({
  /** The booking or consultation. */
  ratingReferenceId: text,
  scheme: text,
  /** Milliseconds since 1970. */
  timestamp: text,
  rating: text,
  comment: text,
  ratingType: text,
  /** The member's id. */
  rater: text,
}) {}
