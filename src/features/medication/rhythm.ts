import { Constants } from '../../core/Constants';
import { type Day, instantOf } from '../../core/dates';
import { addDays } from '../../forms/pickers/days';

/** When something is due that comes back at the same times of day, wherever the member is. */
export interface Rhythm {
  /** "08:00"; "24:00" ends the day. */
  times: readonly string[];
  /** 1 is every day. */
  everyDays: number;
  /** The first and the last day. */
  from: Day;
  to: Day;
  /** When it was set up, "2027-03-05T10:00": what was due before is none of it. */
  setUpAt: string;
}

/** By the calendar and the clock on the wall, "2027-03-05T08:00". `instantOf` says when that is where the member is now. */
const dueAt = (day: Day, time: string): string =>
  time.startsWith('24') ? `${addDays(day, 1)}T00${time.slice(2)}` : `${day}T${time}`;

/** Counted on the calendar: some days have 23 hours. */
export const daysBetween = (from: Day, to: Day): number =>
  Math.round((instantOf(to) - instantOf(from)) / Constants.day);

/** All that is due from one day to another. Both count, and none lies beyond its last day. */
export function duesOf({ times, everyDays, from, to, setUpAt }: Rhythm, since: Day = from, until: Day = to): string[] {
  const step = Math.max(everyDays, 1);
  const passed = Math.max(Math.ceil(daysBetween(from, since) / step), 0);
  const dues: string[] = [];
  for (let day = addDays(from, passed * step); day <= to && day <= until; day = addDays(day, step))
    dues.push(...times.map((time) => dueAt(day, time)));
  return dues.filter((due) => due > setUpAt);
}
