import { addDays, addMonths, DateRange, type Day, today } from '../../../core/days';

/** The first day of the month that a day is in. */
export const monthOf = (day: Day): Day => `${day.slice(0, 8)}01` as Day;

/** The first day of each period. All periods end today. */
const starts = {
  Today: (now: Day) => now,
  Week: (now: Day) => addDays(now, -7),
  Month: (now: Day) => monthOf(addMonths(now, -1)),
  Year: (now: Day) => monthOf(addMonths(now, -12)),
};

export type PeriodName = keyof typeof starts;
export const periodNames = Object.keys(starts) as PeriodName[];

export const periodOf = (name: PeriodName): DateRange => DateRange.order(starts[name](today()), today());

/** The default period: exactly one year. "Year" in the menu starts on the first of a month. */
export const lastYear = (): DateRange => DateRange.order(addMonths(today(), -12), today());
