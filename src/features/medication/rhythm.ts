import { Constants } from '../../core/Constants';
import { type Day, instantOf } from '../../core/dates';
import type { Alarm } from '../../core/platform/alarms';
import { addDays, partsOf, today } from '../../forms/pickers/days';

/** When something is due that comes back at the same times of day, wherever the member is. */
export interface Rhythm {
  /** "08:00"; "24:00" ends the day. */
  times: readonly string[];
  /** 1 is every day. */
  everyDays: number;
  /** The first and the last day. */
  from: Day;
  to: Day;
}

/** Counted on the calendar: some days have 23 hours. */
function momentOf(day: Day, time: string): number {
  const { year, month, date } = partsOf(day);
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return new Date(year, month - 1, date, hours, minutes).getTime();
}

export const daysBetween = (from: Day, to: Day): number =>
  Math.round((instantOf(to) - instantOf(from)) / Constants.day);

/** Each moment at which something is due, from one day to another. Both count, and none lies beyond its last day. */
export function momentsOf({ times, everyDays, from, to }: Rhythm, since: Day, until: Day = to): number[] {
  const step = Math.max(everyDays, 1);
  const passed = Math.max(Math.ceil(daysBetween(from, since) / step), 0);
  const moments: number[] = [];
  for (let day = addDays(from, passed * step); day <= to && day <= until; day = addDays(day, step))
    moments.push(...times.map((time) => momentOf(day, time)));
  return moments;
}

/**
 * What goes on for longer rings every day until the app is opened again: it then goes by the clock of the place where the
 * member is, and takes one of the phone's few places.
 */
const AHEAD = 14;

/** When the phone is to ring from today on. */
export function alarmsOf(rhythm: Rhythm): Pick<Alarm, 'moment' | 'daily' | 'isLocal'>[] {
  const day = today();
  if (rhythm.everyDays === 1 && rhythm.from <= day && rhythm.to > addDays(day, AHEAD))
    return momentsOf(rhythm, day, day).map((moment) => ({ moment, daily: true }));
  return momentsOf(rhythm, day).map((moment) => ({ moment, isLocal: true }));
}
