import { DateUtil } from '../../../core/dates';
import { addMonths, type Day, partsOf, today } from '../../../core/days';
import { monthOf } from '../history/periods';

/** "Mar 2026" */
export function formatMonth(first: Day): string {
  const { year, month } = partsOf(first);
  const name = DateUtil.shortNames[month - 1];
  return `${name === 'Sep' ? 'Sept' : name} ${year}`;
}

/** The first day of a month, and its label in the menu. */
type Choice = readonly [Day, string];
const choiceOf = (first: Day): Choice => [first, formatMonth(first)];

export const monthAgo = (months: number): Day => monthOf(addMonths(today(), -months));

/** Twelve months, the newest first. */
const yearFrom = (months: number): Day[] => Array.from({ length: 12 }, (_, earlier) => monthAgo(months + earlier));

/** This month and the eleven before it. */
export const firstMonths = (): Choice[] => yearFrom(0).map(choiceOf);

/** The last twelve full months, from January to December. This month's name stands for last year's. */
export const secondMonths = (): Choice[] =>
  yearFrom(1)
    .sort((one, other) => partsOf(one).month - partsOf(other).month)
    .map(choiceOf);
