import { timestampOf } from '../../core/dates';
import type { PastScore } from '../../kit/health/HealthScore';

interface DayScore {
  date: Date;
  score: number;
}

const dated = ({ dateCalculated, healthScore }: PastScore): DayScore[] =>
  dateCalculated === null || healthScore === null
    ? []
    : [{ date: new Date(timestampOf(dateCalculated)), score: healthScore }];

/** The last score of each day, the newest day first. Entries without a score or a date are left out. */
export function removeDuplicatesByDate(history: readonly PastScore[] | null): DayScore[] {
  const newestFirst = (history ?? []).flatMap(dated).sort((one, other) => other.date.getTime() - one.date.getTime());
  const isSameDay = (score: DayScore, next: DayScore | undefined) =>
    score.date.toDateString() === next?.date.toDateString();
  return newestFirst.filter((score, index) => !isSameDay(score, newestFirst[index - 1]));
}
