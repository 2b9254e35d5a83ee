import { Constants } from '../../core/Constants';
import { type Day, localDay, localTime } from '../../core/dates';
import { day, type Kind, record, text } from '../../core/records';
import type { Rhythm } from './rhythm';

/** Kept as 1 and 0. */
const numberFlag: Kind<boolean> = {
  read: (value) => value === 1 || value === '1',
  write: (value) => (value ? 1 : 0),
};

/** Kept as a number by some versions, and left out by others. */
const anyText: Kind<string> = { read: (value) => String(value ?? null), write: (value) => value };

/** A course of medicine with its reminders. Moments are milliseconds since 1970, as text. */
export class MedicationSchedule extends record({
  id: text,
  /** The full name of the medicine. */
  name: text,
  dosage: text,
  schedule: text,
  format: text,
  notificationId: anyText,
  nappiCode: text,
  /** From one reminder day to the next, in milliseconds. */
  frequency: text,
  /** "08:00,20:00" */
  times: text,
  startDate: text,
  endDate: text,
  /** Whom it is for. */
  userId: text,
  dateCreated: text,
  isCompleted: numberFlag,
  isCancelled: numberFlag,
  /** The first and the last day, and when it was set up, on the calendar and the clock there: no journey moves them. */
  firstDay: day,
  lastDay: day,
  setUpAt: text,
  /** The first name of whom it is for. */
  userName: text,
}) {
  /** The days on which it is due, with the times. Without a start or a frequency that is every day. */
  get rhythm(): Rhythm {
    return {
      // Two that were set to the same time are one dose.
      times: [...new Set(this.times?.split(','))].sort(),
      everyDays: Number(this.frequency ?? Constants.day) / Constants.day,
      from: this.firstDay ?? this.dayOf(this.startDate),
      to: this.lastDay ?? this.dayOf(this.endDate),
      setUpAt: this.setUpAt ?? localTime(new Date(Number(this.dateCreated))),
    };
  }

  /** What tells one person's medicine from all others. */
  get subject(): string {
    return JSON.stringify([this.userId, this.nappiCode ?? this.name]);
  }

  /** Whether both are for the same person and medicine. One that was typed has another code each time. */
  isSameMedicine({ subject, userId, name }: MedicationSchedule): boolean {
    return subject === this.subject || (userId === this.userId && name?.toLowerCase() === this.name?.toLowerCase());
  }

  /** Earlier versions kept moments alone: the midnights of days that were chosen, else when the course was set up. */
  private get hasChosenDays(): boolean {
    return this.startDate !== this.dateCreated && Number(this.startDate) % QUARTER === 0;
  }

  private dayOf(moment: string | null): Day {
    if (moment === null) return localDay(new Date());
    // After a flight the midnight is another time of day. The day that lies nearest is still the chosen one.
    return localDay(new Date(Number(moment) + (this.hasChosenDays ? Constants.day / 2 : 0)));
  }
}

/** No zone is off by less than that. */
const QUARTER = 15 * Constants.minute;
