import { Constants } from '../../core/Constants';
import { localTime } from '../../core/dates';
import { type Day, localDay } from '../../core/days';
import { day, type Kind, record, refuse, text } from '../../core/records';
import type { MedicationReminder } from './MedicationReminder';
import type { Recurrence } from './recurrence';

/** Stored as 1 or 0. */
const numberFlag: Kind<boolean> = {
  read: (value) => value === 1 || value === '1',
  write: (value) => (value ? 1 : 0),
};

/** Some versions stored a number, others nothing. */
const anyText: Kind<string> = { read: (value) => String(value ?? null) };

/** Refuses any other text: it would make a course that never rings. */
const like = (wanted: RegExp): Kind<string | null> => ({
  read: (value, where) => {
    const given = text.read(value, where);
    return given === null || wanted.test(given) ? given : refuse(where, String(wanted), value);
  },
});
const number = like(/^\d+(\.\d+)?$/);

/**
 * A plan: a medicine that somebody takes for some days, at certain times, as the member set it up. This is what is stored.
 * Timestamps are milliseconds since 1970, as text.
 */
export class MedicationSchedule extends record({
  id: text,
  /** The full name of the medicine. */
  name: text,
  dosage: text,
  schedule: text,
  format: text,
  notificationId: anyText,
  nappiCode: text,
  /** The time between two reminder days, in milliseconds. */
  frequency: number,
  /** "08:00,20:00" */
  times: like(/^\d\d:\d\d(,\d\d:\d\d)*$/),
  startDate: number,
  endDate: number,
  /** The person who takes it. */
  userId: text,
  dateCreated: number,
  isCompleted: numberFlag,
  isCancelled: numberFlag,
  /**
   * The first day, the last day and the time of the set-up. Stored as local dates, which don't move in another time zone.
   */
  firstDay: day,
  lastDay: day,
  setUpAt: text,
  /** The first name of that person. */
  userName: text,
}) {
  /** Whether she took each dose. Stored in a list of their own. */
  answers: readonly MedicationReminder[] = [];

  /** A copy with other values. */
  with(changes: Partial<MedicationSchedule>): MedicationSchedule {
    return Object.assign(new MedicationSchedule(), this, changes);
  }

  /** The days and times when it is due. Without a start or a frequency that is every day. */
  get recurrence(): Recurrence {
    return {
      // Two reminders at the same time are one dose.
      times: [...new Set(this.times?.split(','))].sort(),
      everyDays: Number(this.frequency ?? Constants.day) / Constants.day,
      from: this.firstDay ?? this.dayOf(this.startDate),
      to: this.lastDay ?? this.dayOf(this.endDate),
      setUpAt: this.setUpAt ?? localTime(new Date(Number(this.dateCreated))),
      pauses: [],
    };
  }

  /**
   * Whether both are for the same person and medicine. Names count too, because a typed medicine gets a new code each time.
   */
  isSameMedicine({ userId, nappiCode, name }: MedicationSchedule): boolean {
    const isSameName = name !== null && name.toLowerCase() === this.name?.toLowerCase();
    return userId === this.userId && (isSameName || (nappiCode ?? name) === (this.nappiCode ?? this.name));
  }

  /** Earlier versions only stored timestamps: midnights if the member chose the days, otherwise the time of the set-up. */
  private get hasChosenDays(): boolean {
    return this.startDate !== this.dateCreated && Number(this.startDate) % QUARTER === 0;
  }

  private dayOf(moment: string | null): Day {
    if (moment === null) return localDay(new Date());
    // In another time zone the stored midnight is another time of day, but noon is still on the same date.
    return localDay(new Date(Number(moment) + (this.hasChosenDays ? Constants.day / 2 : 0)));
  }
}

/**
 * What is left of a plan beside later plans for the same medicine: see `coursesOf`. Doses, reminders and pages come from
 * courses.
 */
export interface Course {
  plan: MedicationSchedule;
  recurrence: Recurrence;
}

/** Time zones differ by multiples of 15 minutes. */
const QUARTER = 15 * Constants.minute;
