import type { Day } from '../../core/dates';
import { alarmsOf } from './rhythm';

const course = { times: ['08:00'], everyDays: 1, from: '2026-03-03' as Day, to: '2026-03-07' as Day };

test.each([
  ['to its last day', {}, ['5 8:00', '6 8:00', '7 8:00']],
  ['at each time, midnight too', { times: ['20:00', '24:00'], to: '2026-03-05' }, ['5 20:00', '6 0:00']],
  ['every second day', { everyDays: 2, to: '2026-03-10' }, ['5 8:00', '7 8:00', '9 8:00']],
  ['not before it begins', { from: '2026-03-30', to: '2026-04-12', everyDays: 7 }, ['30 8:00', '6 8:00']],
  [
    'every day when it goes on for long',
    { times: ['08:00', '20:00'], to: '2026-12-31' },
    ['daily 8:00', 'daily 20:00'],
  ],
  ['day by day towards the end of a long one', { from: '2025-09-07', to: '2026-03-06' }, ['5 8:00', '6 8:00']],
  ['never when it is over', { to: '2026-03-04' }, []],
  ['and a gap of no days is one of one day', { everyDays: 0 }, ['5 8:00', '6 8:00', '7 8:00']],
])('a course rings %s', (_, given, rings) => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 9) });
  const planned = alarmsOf({ ...course, ...(given as Partial<typeof course>) }).map(({ moment, daily, isLocal }) => {
    const due = new Date(moment);
    // Either way it goes by the clock on the wall.
    return `${daily ? 'daily' : isLocal && due.getDate()} ${due.getHours()}:00`;
  });
  expect(planned).toEqual(rings);
});
