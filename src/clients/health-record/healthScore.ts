import { DateUtil, twoDigits } from '../../core/dates';
import { list, needed, nested, reader, record, text } from '../../core/records';
import { askHealthRecord } from './requests';

/** What raises or lowers the score, each in a word such as "green". */
export class HealthScoreInfluences extends record({
  waistCircumference: text,
  smoker: text,
  calories: text,
  mentalHealth: text,
  anxiety: text,
  depression: text,
  glucose: text,
  stress: text,
  age: text,
  steps: text,
}) {}

class HealthScoreOfMonth extends record({
  month: text,
  score: text,
  dataPoints: nested(HealthScoreInfluences),
}) {}

class CompareHealthScores extends record({ data: list(nested(HealthScoreOfMonth)) }) {}

export interface CompareHealthScoresModel {
  firstMonth: HealthScoreOfMonth;
  secondMonth: HealthScoreOfMonth;
}

export type Month = (typeof DateUtil.longMonthNames)[number];

/** The first day of a month, in this year unless it lies after the `latest`, which counts from 1. */
function firstDayOf(name: Month, latest: number): string {
  const month = DateUtil.longMonthNames.indexOf(name) + 1;
  const year = new Date().getFullYear() - (latest < month ? 1 : 0);
  return `${year}-${twoDigits(month)}-01`;
}

/** The scores of two months. The second one is a month that is over. */
export async function compareHealthScores(
  { first, second }: { first: Month; second: Month },
  signal?: AbortSignal,
): Promise<CompareHealthScoresModel> {
  const month = new Date().getMonth() + 1;
  const question = { dateOne: firstDayOf(first, month), dateTwo: firstDayOf(second, month - 1) };
  const read = (body: string): CompareHealthScoresModel => {
    const [firstMonth, secondMonth] = reader(CompareHealthScores, 'data')(body).data;
    return { firstMonth: needed(firstMonth, 'first month'), secondMonth: needed(secondMonth, 'second month') };
  };
  return askHealthRecord('compare/healthscore', read, { question, signal });
}
