import { Constants } from '../../core/Constants';
import { DateUtil, localTime, timestampOf } from '../../core/dates';
import { addDays, type Day, dayOfMoment, today } from '../../core/days';
import type { Course, MedicationSchedule } from './MedicationSchedule';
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
const DAYS_AHEAD = 4;

const dosesOf = ({ plan, recurrence }: Course, since?: Day, until?: Day): Dose[] =>
  dueTimes(recurrence, since, until).map((due) => ({ medicationSchedule: plan, due, timestamp: timestampOf(due) }));

/** Her answers, by the local time of the dose. The last answer counts. */
const actionsOn = ({ answers }: MedicationSchedule) => new Map(answers.map(({ dose, action }) => [dose, action]));

/**
 * The doses still to come, until a day or the end of the course. One that is due right now counts. After a flight west the same
 * local time comes twice, so answered doses are left out.
 */
export function comingDoses(course: Course, until?: Day): Dose[] {
  const actions = actionsOn(course.plan);
  return dosesOf(course, today(), until).filter(({ due, timestamp }) => timestamp >= Date.now() && !actions.has(due));
}

/** The coming doses within five days from the next one. */
export const generateTimestamps = (course: Course): Dose[] =>
  comingDoses(course, addDays(nextDay(course.recurrence, today()), DAYS_AHEAD));

/** Whether the medicine is finished with this dose. A course that another one cuts short has no such dose. */
export function isLast({ medicationSchedule, due }: Dose): boolean {
  // Without the last day, which another course may have moved, the end that she chose counts.
  const { recurrence } = medicationSchedule.with({ lastDay: null });
  return !dueTimes(recurrence, dayOfMoment(due)).some((other) => other > due);
}

/** The time of the next dose. Infinity if none is left. */
export function nextTimestamp(course: Course): number {
  const after = (day: Day) => nextDay(course.recurrence, addDays(day, 1));
  // The doses of the first day may have passed. After a flight west those of the second may be answered.
  const third = after(after(nextDay(course.recurrence, today())));
  return Math.min(...comingDoses(course, third).map(({ timestamp }) => timestamp));
}

/** How many doses of a day she has taken. One at midnight belongs to the day before. */
export const takenOn = (day: Day, plans: readonly MedicationSchedule[]): number =>
  plans
    .flatMap((plan) => [...actionsOn(plan)])
    .filter(([due, action]) => action === 'taken' && due > `${day}T00:00` && due <= `${addDays(day, 1)}T00:00`).length;

/** The member is still asked about an "open" dose. A "missed" one was never answered. */
export type Outcome = 'taken' | 'skipped' | 'missed' | 'open';

export interface PastDose extends Dose {
  outcome: Outcome;
}

/** A dose stays open until midnight. One late in the evening stays open for at least this long. */
const MIN_OPEN = 3 * Constants.hour;

/** The local time at which a course was stopped, or now. */
export const stopOf = ({ answers }: MedicationSchedule): string =>
  answers.flatMap(({ action, dose }) => (action === 'cancelled' ? dose : [])).sort()[0] ?? localTime();

/** All doses so far with their outcomes, the latest first. */
export function pastDoses(course: Course): PastDose[] {
  const now = Date.now();
  const { plan } = course;
  const stop = stopOf(plan);
  const openSince = plan.isCancelled ? now : Math.min(DateUtil.getMidnight(now).getTime(), now - MIN_OPEN);
  const outcomes = new Map<string, Outcome>();
  for (const { due, timestamp } of dosesOf(course, undefined, today()))
    if (due < stop && timestamp <= now) outcomes.set(due, timestamp >= openSince ? 'open' : 'missed');
  // An answer counts even for a dose that another time zone has moved behind the end of its course.
  for (const [due, action] of actionsOn(plan))
    if (action === 'taken' || action === 'skipped') outcomes.set(due, action);
  return [...outcomes]
    .map(([due, outcome]) => ({ medicationSchedule: plan, due, timestamp: timestampOf(due), outcome }))
    .sort((one, other) => other.timestamp - one.timestamp);
}
