import type { Period } from '../../../clients/health-record/history';
import { addDays, addMonths, type Day, today } from '../../../forms/pickers/days';

/** The first day of the month in which a day lies. */
export const monthOf = (day: Day): Day => `${day.slice(0, 8)}01` as Day;

/** Where each period begins that ends today. */
const starts = {
  Today: (now: Day) => now,
  Week: (now: Day) => addDays(now, -7),
  Month: (now: Day) => monthOf(addMonths(now, -1)),
  Year: (now: Day) => monthOf(addMonths(now, -12)),
};

export type PeriodName = keyof typeof starts;
export const periodNames = Object.keys(starts) as PeriodName[];

export const periodOf = (name: PeriodName): Period => ({ dateFrom: starts[name](today()), dateTo: today() });

/** What a history shows before the member has chosen: a year to the day. */
export const lastYear = (): Period => ({ dateFrom: addMonths(today(), -12), dateTo: today() });
