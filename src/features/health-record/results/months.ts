import type { Month } from '../../../clients/health-record/healthScore';
import { DateUtil } from '../../../core/dates';

const all: readonly Month[] = DateUtil.longMonthNames;

/** "Mar 2026" */
const labelOf = (name: Month, year: number): string => `${name === 'September' ? 'Sept' : name.slice(0, 3)} ${year}`;

type Choice = readonly [Month, string];

/** This month and the eleven before it, the newest first. */
export function firstMonths(now = new Date()): Choice[] {
  const choice = (_: unknown, ago: number): Choice => {
    const date = new Date(now.getFullYear(), now.getMonth() - ago, 1);
    const name = all[date.getMonth()] ?? 'January';
    return [name, labelOf(name, date.getFullYear())];
  };
  return Array.from({ length: 12 }, choice);
}

/** The twelve months that are over, in the order of the calendar: this month's name means that of last year. */
export const secondMonths = (now = new Date()): Choice[] =>
  all.map((name, index) => [name, labelOf(name, now.getFullYear() - (index >= now.getMonth() ? 1 : 0))]);
