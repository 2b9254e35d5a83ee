import { type Day, partsOf, today } from '../../core/days';

/** How much of a date is asked for. */
export type DateSelectorType = 'yearOnly' | 'yearAndMonthOnly' | 'all';

/** The dates that a selector offers, relative to today. */
export interface DateWindow {
  /** The latest year, relative to this one. */
  yearOffset: number;
  /** How many earlier years are offered too. */
  yearCount: number;
  allowPast: boolean;
  allowFuture: boolean;
}

export function getYears({ yearOffset, yearCount, allowPast, allowFuture }: DateWindow): number[] {
  const { year: thisYear } = partsOf(today());
  return Array.from({ length: yearCount + 1 }, (_, back) => thisYear + yearOffset - back).filter(
    (year) => (allowPast || year >= thisYear) && (allowFuture || year <= thisYear),
  );
}

export function getMonths({ allowPast, allowFuture }: DateWindow, type: DateSelectorType, year: number): number[] {
  const now = partsOf(today());
  // A whole month can be chosen only once it is over.
  const latest = type === 'all' ? now.month : now.month - 1;
  return Array.from({ length: 12 }, (_, index) => index + 1).filter(
    (month) => year !== now.year || ((allowPast || month >= now.month) && (allowFuture || month <= latest)),
  );
}

export const isOffered = ({ allowPast, allowFuture }: DateWindow, day: Day): boolean =>
  (allowPast || day >= today()) && (allowFuture || day <= today());
