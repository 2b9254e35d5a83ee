import { runInThisContext } from 'node:vm';
import { DateUtil, formatDate, localTime, timestampOf } from './dates';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const morning = new Date(2026, 2, 5, 0, 30);

afterEach(() => jest.useRealTimers());

test("a date is in the member's time zone, even just after midnight", () => {
  const formats = [undefined, 'DD-MM-YYYY', 'YYYY-MM-DD', 'MMDD,YYYY'] as const;
  expect(formats.map((format) => DateUtil.timestampToDate(morning.getTime(), format))).toEqual([
    '05 Mar 2026',
    '05-03-2026',
    '2026-03-05',
    'Mar 05, 2026',
  ]);
  expect(localTime(morning)).toBe('2026-03-05T00:30:00.000');
  expect(DateUtil.millisToTime(morning.getTime())).toBe('00:30');
  expect(timestampOf('2026-03-05')).toBe(morning.getTime() - 30 * MINUTE);
});

test.each([
  [new Date(2024, 0, 31), {}, ['2024-01-31']],
  [new Date(2024, 0, 31), { excludeCurrentMonth: true, numberOfMonths: 2 }, ['2024-02-29', '2024-03-31']],
  [new Date(2025, 11, 9), { numberOfMonths: 2 }, ['2025-12-31', '2026-01-31']],
])('on %s the month ends %j are %j', (today, which, dates) => {
  jest.useFakeTimers({ now: today });
  expect(DateUtil.getMonthsLastDate(which)).toEqual(dates);
});

test.each([
  [499, '0 seconds'],
  [500, '1 second'],
  [59.5 * SECOND, '1 minute'],
  [90 * SECOND, '2 minutes'],
  [6.4 * DAY, '6 days'],
  [6.6 * DAY, '1 week'],
  [11 * DAY, '2 weeks'],
])('a duration of %d ms reads "%s"', (duration, words) => {
  expect(DateUtil.humanDuration(duration)).toBe(words);
});

test.each([
  [-HOUR, 'a moment ago'],
  [44 * SECOND, 'a moment ago'],
  [100 * SECOND, '2 minutes ago'],
  [60 * MINUTE, 'about an hour ago'],
  [36 * HOUR, 'a day ago'],
  [45 * DAY, 'about a month ago'],
  [100 * DAY, '3 months ago'],
  [800 * DAY, '2 years ago'],
])('%d ms ago reads "%s"', (age, words) => {
  jest.useFakeTimers({ now: morning });
  expect(DateUtil.toHumanReadable(morning.getTime() - age)).toBe(words);
});

test('daysAgo counts whole days, at any hour', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 13, 23, 50) });
  const told = ['2026-03-13', '2026-03-12', '2026-03-07', '2026-03-07T15:00:00'].map(DateUtil.daysAgo);
  expect(told).toEqual(['today', 'a day ago', '6 days ago', '6 days ago']);
});

const flyTo = (zone: string) => runInThisContext(`process.env.TZ = '${zone}'`);
afterAll(() => flyTo('UTC'));

test.each([
  ['2026-03-05', '5 Mar 2026'],
  ['2026-03-05T22:30:00Z', '6 Mar 2026'],
  ['Unknown Date', 'Unknown Date'],
  [null, ''],
])('in Johannesburg %s is written "%s"', (date, written) => {
  flyTo('Africa/Johannesburg');
  expect(formatDate(date)).toBe(written);
});
