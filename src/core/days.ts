export const twoDigits = (part: number): string => String(part).padStart(2, '0');

declare const calendar: unique symbol;

/** A calendar day, "2026-03-05". It has no time zone that could shift it, and days compare as strings. */
export type Day = string & { readonly [calendar]: 'day' };

declare global {
  interface DateConstructor {
    /** `Date` reads a day as midnight UTC, which is still yesterday in New York. These types make that an error. */
    parse(day: Day): 'a Day has no time or time zone: use formatDay or timestampOf';
    new (day: Day): 'a Day has no time or time zone: use formatDay or timestampOf';
  }
}

/** The member's calendar day. In South Africa `toISOString` would return yesterday until 2 a.m. */
export const localDay = (date: Date): Day =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}` as Day;

export const longMonthNames = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const;

export const shortNames = longMonthNames.map((name) => name.slice(0, 3));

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

declare const ordered: unique symbol;

/** From one day to another, both included. Only `order` makes one, so it never ends before it starts. */
export interface DateRange {
  readonly from: Day;
  readonly to: Day;
  readonly [ordered]: true;
}

export const DateRange = {
  order: (one: Day, other: Day): DateRange =>
    (one < other ? { from: one, to: other } : { from: other, to: one }) as DateRange,
};

/** 0 is Monday, 6 is Sunday. */
export const weekdayOf = (day: Day): number => (noonAt(day).getDay() + 6) % 7;

const weekdays = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'] as const;

export const weekdayName = (day: Day): string => weekdays[weekdayOf(day)] ?? '';

/** "05 Mar 2026" */
export function formatDay(day: Day): string {
  const { year, month, date } = partsOf(day);
  return `${twoDigits(date)} ${shortNames[month - 1]} ${year}`;
}

/** "Thu 05 Mar 2026" */
export const formatWeekday = (day: Day): string => `${weekdayName(day)} ${formatDay(day)}`;
