import type { Day } from '../../core/days';
import { list, needed, nested, record, required } from '../../core/records';
import { phrText } from './kinds';
import { callHealthRecord } from './requests';

/** What raises or lowers the score. Values are words such as "green". */
export class HealthScoreInfluences extends record({
  waistCircumference: phrText,
  smoker: phrText,
  calories: phrText,
  mentalHealth: phrText,
  anxiety: phrText,
  depression: phrText,
  glucose: phrText,
  stress: phrText,
  age: phrText,
  steps: phrText,
}) {}

export class HealthScoreOfMonth extends record({
  month: phrText,
  score: phrText,
  dataPoints: nested(HealthScoreInfluences),
}) {}

class CompareHealthScores extends record({ data: required(list(nested(HealthScoreOfMonth))) }) {}

export interface CompareHealthScoresModel {
  firstMonth: HealthScoreOfMonth;
  secondMonth: HealthScoreOfMonth;
}

/** The scores of two months, each given by its first day. */
export async function compareHealthScores(
  { first, second }: { first: Day; second: Day },
  signal?: AbortSignal,
): Promise<CompareHealthScoresModel> {
  const question = { dateOne: first, dateTwo: second };
  const read = (body: string): CompareHealthScoresModel => {
    const [firstMonth, secondMonth] = CompareHealthScores.fromJson(body).data;
    return { firstMonth: needed(firstMonth, 'first month'), secondMonth: needed(secondMonth, 'second month') };
  };
  return callHealthRecord('compare/healthscore', read, { question, signal });
}
