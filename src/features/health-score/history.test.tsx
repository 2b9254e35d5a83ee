import { render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import edition from '#edition/appconfig.json';
import type { HealthScoreDetail } from '../../clients/health-score/HealthScoreDetail';
import { Config } from '../../core/config/Config';
import { Variables } from '../../core/Variables';
import { NO_SCORE } from '../../kit/health/HealthScore';
import { HealthscoreStatsPage } from './HealthscoreStatsPage';
import { useHealthScore } from './loadHealthScore';
import { removeDuplicatesByDate } from './removeDuplicatesByDate';
import { VerticalBar } from './VerticalBar';

jest.mock('./loadHealthScore');
jest.mock('../feed/views', () => ({ DynamicWidgetsPage: ({ head }: { head: ReactElement }) => head }));
jest.mock('../../kit/health/useAnimatedNumber', () => ({ useAnimatedNumber: (_from: number, to: number) => to }));

beforeEach(() => {
  Variables.config = Config.fromMap(edition);
});

test.each([29, 57, 58])('a bar of %d hundredths shows exactly that number', async (score) => {
  await render(<VerticalBar fraction={score / 100} max={100} color="#FFFFFF" label={'4\nMay\n2026'} />);
  expect(screen.getByLabelText(`4 May 2026: ${score} of 100`)).toHaveTextContent(`4\nMay\n2026${score}`);
});

test.each([
  ['hides a score that is based on too few measurements', true],
  ['shows any other one', false],
])('the page %s', async (_, hide) => {
  const detail = { hide, healthScore: 72, benchmark: '', healthScoreHistory: [] };
  jest.mocked(useHealthScore).mockReturnValue(detail as unknown as HealthScoreDetail);
  await render(<HealthscoreStatsPage />);
  expect(screen.queryAllByText(NO_SCORE)).toHaveLength(hide ? 1 : 0);
});

test('only the last score of each day is shown, the newest day first', () => {
  const history = [
    ['2026-05-03T01:00:00', 61],
    // A day alone begins at midnight here, not in UTC.
    ['2026-05-03', 60],
    ['2026-05-04T08:00:00', 70],
    ['2026-05-04T19:30:00', 72],
    [null, 99],
    ['2026-05-05T08:00:00', null],
    ['2026-05-04T12:00:00', 71],
  ] as const;
  const scores = removeDuplicatesByDate(
    history.map(([dateCalculated, healthScore]) => ({ dateCalculated, healthScore })),
  );
  expect(scores.map(({ score }) => score)).toEqual([72, 61]);
});
