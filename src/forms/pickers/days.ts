import { DateUtil, type Day, localDay, twoDigits } from '../../core/dates';
import { getString } from '../../core/Variables';

export type { Day } from '../../core/dates';

/** The day of a timestamp such as "2026-03-05T09:30:00.000". */
export const dayOfMoment = (moment: string): Day => moment.slice(0, 10) as Day;

/** Months count from 1. */
export const dayOf = (year: number, month: number, date: number): Day =>
  `${year}-${twoDigits(month)}-${twoDigits(date)}` as Day;

export function partsOf(day: Day): { year: number; month: number; date: number } {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  return { year, month, date };
}

/** Noon, so that daylight saving time can't move it to another day. Months and dates may exceed their usual range. */
const noonOf = (year: number, month: number, date: number): Date => new Date(year, month - 1, date, 12);

const noonAt = (day: Day): Date => {
  const { year, month, date } = partsOf(day);
  return noonOf(year, month, date);
};

export const today = (): Day => localDay(new Date());

export function addDays(day: Day, count: number): Day {
  const { year, month, date } = partsOf(day);
  return localDay(noonOf(year, month, date + count));
}

const lastDateOf = (year: number, month: number): number => noonOf(year, month + 1, 0).getDate();

/** The same date in another month, or its last day: a month after 31 January is 28 February. */
export function addMonths(day: Day, count: number): Day {
  const { year, month, date } = partsOf(day);
  return localDay(noonOf(year, month + count, Math.min(date, lastDateOf(year, month + count))));
}

export const daysOf = (year: number, month: number): Day[] =>
  Array.from({ length: lastDateOf(year, month) }, (_, index) => dayOf(year, month, index + 1));

/** Limits a day to a period. */
export function within(day: Day, first: Day, last: Day): Day {
  if (day < first) return first;
  return day > last ? last : day;
}

/** 0 is Monday, 6 is Sunday. */
export const weekdayOf = (day: Day): number => (noonAt(day).getDay() + 6) % 7;

const weekdays = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'] as const;

export const weekdayName = (day: Day): string => weekdays[weekdayOf(day)] ?? '';

/** The short name of a month, in the edition's wording if it has one. */
export function monthName(month: number): string {
  const { mar, may } = getString();
  const worded: Readonly<Record<number, string>> = { 3: mar, 5: may };
  return worded[month] ?? DateUtil.shortNames[month - 1] ?? '';
}

/** "05 Mar 2026" */
export const spellDay = (day: Day): string => DateUtil.timestampToDate(noonAt(day).getTime());
