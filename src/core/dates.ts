import { Constants } from './Constants';
import { type Day, formatDay, localDay, longMonthNames, shortNames, twoDigits } from './days';

const { minute, hour, day, week } = Constants;

/** "2026-03-05T09:30:00.000": local time without a zone, as the stores and the back ends expect it. */
export const localTime = (date: Date = new Date()): string =>
  `${localDay(date)}T${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}:${twoDigits(date.getSeconds())}.${String(date.getMilliseconds()).padStart(3, '0')}`;

/**
 * The timestamp of a back end's date and time. A day alone starts at midnight in the member's time zone, not in UTC.
 */
export const timestampOf = (moment: string): number => Date.parse(moment.length === 10 ? `${moment}T00:00` : moment);

const layouts = {
  // For lists.
  'DD MMM YYYY': (date: Date) => formatDay(localDay(date)),
  // For sentences.
  'D MMM YYYY': (date: Date) => `${date.getDate()} ${shortNames[date.getMonth()]} ${date.getFullYear()}`,
  'DD-MM-YYYY': (date: Date) => localDay(date).split('-').reverse().join('-'),
  // For back ends.
  'YYYY-MM-DD': localDay,
  // "Mar 05, 2026"
  'MMDD,YYYY': (date: Date) => `${shortNames[date.getMonth()]} ${twoDigits(date.getDate())}, ${date.getFullYear()}`,
};

/** Each unit, its length and the count from which the next unit is used. After days come weeks. */
const units = [
  ['second', 1000, 60],
  ['minute', minute, 60],
  ['hour', hour, 24],
  ['day', day, 7],
] as const;

/** The words for an age below the first number. With a unit, the count comes first. After these come years. */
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

/** Dates and times in words, in the member's time zone. Instants are milliseconds since 1970. */
export const DateUtil = {
  shortNames,
  longMonthNames,

  timestampToDate: (instant: number, format: keyof typeof layouts = 'DD MMM YYYY'): string =>
    layouts[format](new Date(instant)),

  /** The last days of this and the following months, in the format for back ends. */
  getMonthsLastDate({ excludeCurrentMonth = false, numberOfMonths = 1 } = {}): Day[] {
    const now = new Date();
    const next = now.getMonth() + (excludeCurrentMonth ? 2 : 1);
    // Day 0 is the last day of the month before.
    return Array.from({ length: numberOfMonths }, (_, month) => localDay(new Date(now.getFullYear(), next + month, 0)));
  },

  getMidnight: (instant: number): Date => new Date(new Date(instant).setHours(0, 0, 0, 0)),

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

  /** Counts whole days: Saturday is 6 days ago on Friday, at any hour. */
  daysAgo(moment: string): string {
    const midnight = DateUtil.getMidnight(timestampOf(moment)).getTime();
    const days = Math.round((DateUtil.getMidnight(Date.now()).getTime() - midnight) / day);
    return days > 0 ? DateUtil.toHumanReadable(Date.now() - days * day) : 'today';
  },
};

/**
 * Writes "2026-03-05" as "5 Mar 2026", and a timestamp as its local day. Other text, such as "Unknown Date", stays as it is.
 */
export function formatDate(date: string | null): string {
  const instant = date && /^\d{4}-\d{2}-\d{2}/.test(date) ? timestampOf(date) : Number.NaN;
  return Number.isNaN(instant) ? (date ?? '') : DateUtil.timestampToDate(instant, 'D MMM YYYY');
}
