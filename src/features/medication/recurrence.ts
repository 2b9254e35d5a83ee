import { Constants } from '../../core/Constants';
import { timestampOf } from '../../core/dates';
import type { Day } from '../../core/days';
import { addDays } from '../../core/days';

/** Local times between which a later course is taken instead. */
export interface Pause {
  after: string;
  until: string;
}

/** Days and times in local time, so that they stay the same in another time zone. */
export interface Recurrence {
  /** "08:00"; "24:00" is the end of the day. */
  times: readonly string[];
  /** 1 is every day. */
  everyDays: number;
  /** The first and the last day. */
  from: Day;
  to: Day;
  /** When it was set up, such as "2027-03-05T10:00". Nothing is due before. */
  setUpAt: string;
  pauses: readonly Pause[];
}

/** The last of some local times. */
export const latest = (...moments: string[]): string => moments.sort().at(-1) ?? '';

/** A local time such as "2027-03-05T08:00". `timestampOf` returns its timestamp in the current time zone. */
const dueAt = (day: Day, time: string): string =>
  time.startsWith('24') ? `${addDays(day, 1)}T00${time.slice(2)}` : `${day}T${time}`;

/** Rounded, because some days have 23 or 25 hours. */
export const daysBetween = (from: Day, to: Day): number =>
  Math.round((timestampOf(to) - timestampOf(from)) / Constants.day);

const stepOf = ({ everyDays }: Recurrence): number => Math.max(everyDays, 1);

const isPaused = ({ pauses }: Recurrence, due: string): boolean =>
  pauses.some(({ after, until }) => after < due && due <= until);

/** Whether another course is taken instead at all times of a day. */
export const isPausedOn = (recurrence: Recurrence, day: Day): boolean =>
  recurrence.times.every((time) => isPaused(recurrence, dueAt(day, time)));

/** Whether a day of the course has a dose. */
export const hasDoseOn = (recurrence: Recurrence, day: Day): boolean =>
  daysBetween(recurrence.from, day) % stepOf(recurrence) === 0 && !isPausedOn(recurrence, day);

/** The first day with a dose, from `since` on; a day after the last one if none is left. */
export function nextDay(recurrence: Recurrence, since: Day): Day {
  const step = stepOf(recurrence);
  const passed = Math.max(Math.ceil(daysBetween(recurrence.from, since) / step), 0);
  let day = addDays(recurrence.from, passed * step);
  while (day <= recurrence.to && isPausedOn(recurrence, day)) day = addDays(day, step);
  return day;
}

/** All due times from `since` to `until`, both included. */
export function dueTimes(recurrence: Recurrence, since = recurrence.from, until = recurrence.to): string[] {
  const { times, to, setUpAt } = recurrence;
  const dues: string[] = [];
  for (let day = nextDay(recurrence, since); day <= to && day <= until; day = addDays(day, stepOf(recurrence)))
    dues.push(...times.map((time) => dueAt(day, time)));
  return dues.filter((due) => due > setUpAt && !isPaused(recurrence, due));
}
