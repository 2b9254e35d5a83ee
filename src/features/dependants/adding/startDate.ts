import { Constants } from '../../../core/Constants';
import { timestampOf } from '../../../core/dates';
import { localDay } from '../../../core/days';
import type { DependantAnswers } from './DependantAnswers';
import { relationshipOf } from './relationships';

const FULL_DAYS = 30;

/** The cover starts on the day of a recent birth or adoption, else on the first of a month. */
export function startDate(answers: Partial<DependantAnswers>, now = new Date()): string {
  const startsOn = relationshipOf(answers)?.startsOn;
  const joined = startsOn && answers[startsOn];
  if (joined && now.getTime() - timestampOf(joined) < FULL_DAYS * Constants.day) return joined;
  const month = now.getMonth() + (now.getDate() < 15 ? 0 : 1);
  return localDay(new Date(now.getFullYear(), month, 1));
}
