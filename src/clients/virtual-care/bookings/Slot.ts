import type { Day } from '../../../core/days';
import { or, record, required, text } from '../../../core/records';
import { clockThere, momentThere, partnerTime } from '../partnerTime';
import { asText } from './asText';

/** A free time in a practitioner's diary. To reserve it, send it back. */
export class Slot extends record({
  diaryId: text,
  startDate: required(partnerTime),
  endDate: required(partnerTime),
  /** If the partner sends none, it expects the text "null" back. */
  minutes: or(asText, 'null'),
  bookingReasonId: text,
}) {
  /** When it begins, in milliseconds since 1970. */
  get start(): number {
    return momentThere(this.startDate);
  }

  /** The day and the time ("09:30") are local to the practice, whatever time zone the partner sends. */
  get day(): Day {
    return clockThere(this.start).slice(0, 10) as Day;
  }

  get time(): string {
    return clockThere(this.start).slice(11);
  }

  isSame({ diaryId, startDate }: Slot): boolean {
    return this.diaryId === diaryId && this.startDate === startDate;
  }
}
