import { Constants } from '../../core/Constants';
import { DateUtil, localTime, timestampOf } from '../../core/dates';
import { addDays, type Day, dayOfMoment, localDay, today } from '../../core/days';
import type { MedicationReminder } from './MedicationReminder';
import type { MedicationSchedule } from './MedicationSchedule';
import { dueTimes, nextDay } from './recurrence';

/** One time at which a medicine is due. */
export interface Dose {
  medicationSchedule: MedicationSchedule;
  /** The local time, such as "2027-03-05T08:00". It identifies the dose, because it stays the same in another time zone. */
  due: string;
  /** `due` in the current time zone. */
  timestamp: number;
}

/** Days to look ahead after the first one. */
const WINDOW = 4;

const dosesOf = (medicationSchedule: MedicationSchedule, since?: Day, until?: Day): Dose[] =>
  dueTimes(medicationSchedule.recurrence, since, until).map((due) => ({
    medicationSchedule,
    due,
    timestamp: timestampOf(due),
  }));

/** The coming doses of a course, within five days from its next one. */
export function generateTimestamps(schedule: MedicationSchedule): Dose[] {
  const first = nextDay(schedule.recurrence, today());
  return dosesOf(schedule, first, addDays(first, WINDOW)).filter(({ timestamp }) => timestamp > Date.now());
}

/** The remaining doses of a course, and all of today's. */
export const dosesFromToday = (schedule: MedicationSchedule): Dose[] => dosesOf(schedule, today());

/** Whether this is the last dose of its course. */
export const isLast = ({ medicationSchedule: { recurrence }, due }: Dose): boolean =>
  !dueTimes(recurrence, dayOfMoment(due)).some((other) => other > due);

/** The time of the next dose; one that is due right now counts. Infinity if none is left. */
export function nextTimestamp(schedule: MedicationSchedule): number {
  const day = nextDay(schedule.recurrence, today());
  const coming = dosesOf(schedule, day, nextDay(schedule.recurrence, addDays(day, 1)));
  return Math.min(...coming.map(({ timestamp }) => timestamp).filter((moment) => moment >= Date.now()));
}

/** The answers about a course, by the local time of the dose. The last answer counts. */
export const actionsOn = ({ id }: MedicationSchedule, reminders: readonly MedicationReminder[]): Map<string, string> =>
  new Map(reminders.filter(({ scheduleId }) => scheduleId === id).map(({ dose, action }) => [dose, action ?? '']));

/** How many doses of these courses she has taken on a day. One at midnight belongs to the day before. */
export const takenOn = (day: Day, courses: readonly MedicationSchedule[], reminders: readonly MedicationReminder[]) =>
  courses
    .flatMap((course) => [...actionsOn(course, reminders)])
    .filter(([due, action]) => action === 'taken' && due > `${day}T00:00` && due <= `${addDays(day, 1)}T00:00`).length;

/**
 * The local time after which a course is due when it begins or goes on at `moment`. As many doses of that day are left out
 * as she has taken of the other courses.
 */
export function dueAfter(
  { recurrence }: MedicationSchedule,
  moment: Date,
  others: readonly MedicationSchedule[],
  reminders: readonly MedicationReminder[],
): string {
  const day = localDay(moment);
  const had = dueTimes({ ...recurrence, setUpAt: '', pauses: [] }, day, day).slice(0, takenOn(day, others, reminders));
  return [localTime(moment), ...had].sort().at(-1) ?? '';
}

/** The member is still asked about an "open" dose. A "missed" one was never answered. */
export type Outcome = 'taken' | 'skipped' | 'missed' | 'open';

export interface PastDose extends Dose {
  outcome: Outcome;
}

/** A dose stays open until midnight. One late in the evening stays open for at least this long. */
const NIGHT = 3 * Constants.hour;

/** When a course was stopped, or now. */
export function endOf({ id }: MedicationSchedule, reminders: readonly MedicationReminder[]): number {
  const stops = reminders.filter(({ scheduleId, action }) => scheduleId === id && action === 'cancelled');
  return Math.min(Date.now(), ...stops.map(({ actionDate }) => Number(actionDate)));
}

/** All doses so far with their outcomes, the latest first. */
export function pastDoses(schedule: MedicationSchedule, reminders: readonly MedicationReminder[]): PastDose[] {
  const now = Date.now();
  const actions = actionsOn(schedule, reminders);
  const until = endOf(schedule, reminders);
  const openSince = schedule.isCancelled ? now : Math.min(DateUtil.getMidnight(now).getTime(), now - NIGHT);

  const outcomeOf = ({ due, timestamp }: Dose): Outcome => {
    const action = actions.get(due);
    if (action === 'taken' || action === 'skipped') return action;
    return timestamp >= openSince ? 'open' : 'missed';
  };
  return dosesOf(schedule, undefined, localDay(new Date(until)))
    .filter((dose) => dose.timestamp <= until)
    .map((dose) => ({ ...dose, outcome: outcomeOf(dose) }))
    .sort((one, other) => other.timestamp - one.timestamp);
}
