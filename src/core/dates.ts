import { Constants } from './Constants';

const { minute, hour, day, week } = Constants;

export const twoDigits = (part: number): string => String(part).padStart(2, '0');

declare const calendar: unique symbol;

/** A calendar day where the member is, "2026-03-05": no zone can shift it, and earlier days compare as smaller. */
export type Day = string & { readonly [calendar]: 'day' };

declare global {
  interface DateConstructor {
    /** It would be midnight in Greenwich, which is yesterday in New York: whoever takes it for a moment is told here. */
    parse(day: Day): 'a day is no moment: use spellDay or instantOf';
  }
}

/** The day of a moment. `toISOString` would name yesterday until two in the morning. */
export const localDay = (date: Date): Day =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}` as Day;

/** "2026-03-05T09:30:00.000": local time without a zone, as the stores and the back ends expect it. */
export const localTime = (date: Date = new Date()): string =>
  `${localDay(date)}T${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}:${twoDigits(date.getSeconds())}.${String(date.getMilliseconds()).padStart(3, '0')}`;

/** When a back end's date and time is. A day alone begins at midnight where the member is, not in Greenwich. */
export const instantOf = (moment: string): number => Date.parse(moment.length === 10 ? `${moment}T00:00` : moment);

const longMonthNames = [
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

const shortNames = longMonthNames.map((name) => name.slice(0, 3));

const layouts = new Map<string | undefined, (date: Date) => string>([
  // As lists show it: "05 Mar 2026".
  [undefined, (date) => `${twoDigits(date.getDate())} ${shortNames[date.getMonth()]} ${date.getFullYear()}`],
  // Within running text.
  ['D MMM YYYY', (date) => `${date.getDate()} ${shortNames[date.getMonth()]} ${date.getFullYear()}`],
  ['DD-MM-YYYY', (date) => localDay(date).split('-').reverse().join('-')],
  // As the back ends take it.
  ['YYYY-MM-DD', localDay],
  // "Mar 05, 2026"
  ['MMDD,YYYY', (date) => `${shortNames[date.getMonth()]} ${twoDigits(date.getDate())}, ${date.getFullYear()}`],
]);

/** Each unit with its length, and the count from which on the next one is used; weeks serve from there. */
const units = [
  ['second', 1000, 60],
  ['minute', minute, 60],
  ['hour', hour, 24],
  ['day', day, 7],
] as const;

/** How an age below the first number is worded; with a unit's length, its count goes first. Then come years. */
const ages: readonly [below: number, words: string, unit?: number][] = [
  [45_000, 'a moment'],
  [90_000, 'a minute'],
  [45 * minute, 'minutes', minute],
  [90 * minute, 'about an hour'],
  [day, 'hours', hour],
  [2 * day, 'a day'],
  [30 * day, 'days', day],
  [60 * day, 'about a month'],
  [365 * day, 'months', 30 * day],
  [730 * day, 'about a year'],
];

/** Dates and times in words. Instants are milliseconds since 1970, shown as the member's clock has them. */
export const DateUtil = {
  shortNames,
  longMonthNames,

  /** Nothing in a layout that is unknown. */
  timestampToDate: (instant: number, format?: string): string => layouts.get(format)?.(new Date(instant)) ?? '',

  /** The last days of this and the following months, as the back ends take them. */
  getMonthsLastDate({ excludeCurrentMonth = false, numberOfMonths = 1 } = {}): string[] {
    const now = new Date();
    const next = now.getMonth() + (excludeCurrentMonth ? 2 : 1);
    // Day 0 is the last one of the month before.
    return Array.from({ length: numberOfMonths }, (_, month) => localDay(new Date(now.getFullYear(), next + month, 0)));
  },

  getMidnight: (instant: number): Date => new Date(new Date(instant).setHours(0, 0, 0, 0)),

  /** Of "7:30", "07:30" or "07:30:00"; without a text, of this moment. */
  timeToMillisSinceMidnight(time: string = DateUtil.formatTime(new Date())): number {
    const [hours = Number.NaN, minutes = 0] = time.split(':').map(Number);
    const millis = hours * hour + minutes * minute;
    if (Number.isNaN(millis)) throw new Error('A time like 07:30 expected');
    return millis;
  },

  millisToTime: (instant: number): string => DateUtil.formatTime(new Date(instant)),

  formatTime: (time: Date): string => `${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}`,

  /** "2 minutes", "1 hour" */
  humanDuration(duration: number): string {
    const fits = ([, length, tooMany]: (typeof units)[number]) => Math.round(duration / length) < tooMany;
    const [unit, length] = units.find(fits) ?? (['week', week] as const);
    const count = Math.round(duration / length);
    return count === 1 ? `1 ${unit}` : `${count} ${unit}s`;
  },

  /** "5 minutes ago" */
  toHumanReadable(instant: number): string {
    const age = Date.now() - instant;
    const [, words, unit] = ages.find(([below]) => age < below) ?? [age, 'years', 365 * day];
    return `${unit ? `${Math.round(age / unit)} ` : ''}${words} ago`;
  },

  /** The same of a day: what was on Saturday is 6 days ago on Friday, at whatever hour. */
  daysAgo(moment: string): string {
    const midnight = DateUtil.getMidnight(instantOf(moment)).getTime();
    const days = Math.round((DateUtil.getMidnight(Date.now()).getTime() - midnight) / day);
    return days > 0 ? DateUtil.toHumanReadable(Date.now() - days * day) : 'today';
  },
};
