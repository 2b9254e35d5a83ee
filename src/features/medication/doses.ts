import { Constants } from '../../core/Constants';
import { DateUtil, type Day, instantOf, localDay } from '../../core/dates';
import { addDays, dayOfMoment, today } from '../../forms/pickers/days';
import type { MedicationReminder } from './MedicationReminder';
import type { MedicationSchedule } from './MedicationSchedule';
import { duesOf } from './rhythm';

/** One time at which a medicine is due. */
export interface Dose {
  medicationSchedule: MedicationSchedule;
  /** "2027-03-05T08:00": by this it is known, also after a flight. */
  due: string;
  /** When that is where the member is now. */
  timestamp: number;
}

/** How many more days are looked at after the first. */
const WINDOW = 4;

const later = (one: Day, other: Day): Day => (one > other ? one : other);

const dosesOf = (medicationSchedule: MedicationSchedule, since?: Day, until?: Day): Dose[] =>
  duesOf(medicationSchedule.rhythm, since, until).map((due) => ({
    medicationSchedule,
    due,
    timestamp: instantOf(due),
  }));

/** What is due after a moment, within five days of each course. */
export const generateTimestamps = (from: number, schedules: readonly MedicationSchedule[]): Dose[] =>
  schedules.flatMap((schedule) => {
    const since = later(schedule.rhythm.from, localDay(new Date(from)));
    return dosesOf(schedule, since, addDays(since, WINDOW)).filter(({ timestamp }) => timestamp > from);
  });

/** What is left of a course, with today's. */
export const dosesFromToday = (schedule: MedicationSchedule): Dose[] => dosesOf(schedule, today());

/** Whether a course has ended with this dose. */
export const isLast = ({ medicationSchedule: { rhythm }, due }: Dose): boolean =>
  !duesOf(rhythm, dayOfMoment(due)).some((other) => other > due);

/** When a medicine is due next; this very moment counts. Infinity when nothing is left of its course. */
export function nextTimestamp(schedule: MedicationSchedule): number {
  const { from, everyDays } = schedule.rhythm;
  const since = later(from, today());
  const coming = dosesOf(schedule, since, addDays(since, everyDays)).map(({ timestamp }) => timestamp);
  return Math.min(...coming.filter((moment) => moment >= Date.now()));
}

/** What was done about the doses of a course, by when they were due. The last word counts. */
export const actionsOn = ({ id }: MedicationSchedule, reminders: readonly MedicationReminder[]): Map<string, string> =>
  new Map(reminders.filter(({ scheduleId }) => scheduleId === id).map(({ dose, action }) => [dose, action ?? '']));

/** What became of a dose. The member is asked about an open one; an earlier one that nobody has answered was missed. */
export type Outcome = 'taken' | 'skipped' | 'missed' | 'open';

export interface PastDose extends Dose {
  outcome: Outcome;
}

/** A dose is open until its day has ended, and one of the late evening for so long. */
const NIGHT = 3 * Constants.hour;

/** What became of each dose so far, the latest first. */
export function pastDoses(schedule: MedicationSchedule, reminders: readonly MedicationReminder[]): PastDose[] {
  const now = Date.now();
  const actions = actionsOn(schedule, reminders);
  const stops = reminders.filter(({ scheduleId, action }) => scheduleId === schedule.id && action === 'cancelled');
  const until = Math.min(now, ...stops.map(({ actionDate }) => Number(actionDate)));
  const openSince = schedule.isCancelled ? now : Math.min(DateUtil.getMidnight(now).getTime(), now - NIGHT);

  const outcomeOf = ({ due, timestamp }: Dose): Outcome => {
    const action = actions.get(due);
    if (action === 'taken' || action === 'skipped') return action;
    return timestamp >= openSince ? 'open' : 'missed';
  };
  return dosesOf(schedule, undefined, localDay(new Date(until)))
    .filter(({ timestamp }) => timestamp <= until)
    .map((dose) => ({ ...dose, outcome: outcomeOf(dose) }))
    .sort((one, other) => other.timestamp - one.timestamp);
}
