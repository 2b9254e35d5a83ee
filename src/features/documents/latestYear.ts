import { partsOf, today } from '../../forms/pickers/days';

/** A statement comes once its month is over, a tax certificate once its year is, which ends with February. */
const monthsBefore = { yearAndMonthOnly: 1, yearOnly: 2 };

export type Period = keyof typeof monthsBefore;

/** The latest year that has a document for such a period. */
export function latestYear(type: Period): number {
  const { year, month } = partsOf(today());
  return month > monthsBefore[type] ? year : year - 1;
}
