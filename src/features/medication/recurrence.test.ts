import type { Day } from '../../core/days';
import { dueTimes, type Recurrence } from './recurrence';

const course = {
  times: ['08:00'],
  everyDays: 1,
  from: '2026-03-05' as Day,
  to: '2026-03-07' as Day,
  setUpAt: '2026-03-05T09:00:00.000',
  pauses: [],
};

test.each<[string, Partial<Record<keyof Recurrence, unknown>>, string[]]>([
  ['from when it was set up to its last day', {}, ['06T08:00', '07T08:00']],
  ['at each time, including midnight', { times: ['20:00', '24:00'], to: '2026-03-05' }, ['05T20:00', '06T00:00']],
  ['every second day', { everyDays: 2, to: '2026-03-10' }, ['07T08:00', '09T08:00']],
  ['from a later day on', { from: '2026-03-30', to: '2026-04-12', everyDays: 7 }, ['30T08:00', '06T08:00']],
  ['never if it ends before it starts', { to: '2026-03-04' }, []],
  ['every day if the gap is 0 days', { everyDays: 0 }, ['06T08:00', '07T08:00']],
])('medicine is due %s', (_, given, dues) =>
  expect(dueTimes({ ...course, ...(given as Partial<Recurrence>) }).map((due) => due.slice(8))).toEqual(dues),
);
