import type { GraphRange } from '../../../clients/health-record/GraphRange';

interface Words {
  title: string;
  /** The period within a sentence. */
  phrase: string;
}

export const ranges: Readonly<Record<GraphRange, Words>> = {
  week: { title: 'Week', phrase: 'over the last week' },
  threeMonths: { title: '3 Months', phrase: 'over the last 3 months' },
  sixMonths: { title: '6 Months', phrase: 'over the last 6 months' },
  year: { title: 'Year', phrase: 'over the last year' },
  today: { title: 'Today', phrase: 'for today' },
};
