import { type Kind, moment, record, required, text } from '../../../core/records';
import { asText } from './asText';

const hasZone = (value: string): boolean => /(Z|[+-]\d\d:?\d\d)$/i.test(value);

/** Goes out with its milliseconds: in UTC where it came with a zone, else as the clock there shows it. */
const clockTime: Kind<string | null> = {
  ...moment,
  write: (value) =>
    value && (hasZone(value) ? new Date(value).toISOString() : new Date(`${value}Z`).toISOString().slice(0, -1)),
};

/** A free time in a practitioner's diary. It is reserved by sending it back. */
export class Slot extends record({
  diaryId: text,
  startDate: required(clockTime),
  endDate: required(clockTime),
  minutes: asText,
  bookingReasonId: text,
}) {
  /** "09:30", as the clock of the practice shows it. */
  get time(): string {
    return this.startDate.slice(11, 16);
  }

  isSame({ diaryId, startDate }: Slot): boolean {
    return this.diaryId === diaryId && this.startDate === startDate;
  }
}
