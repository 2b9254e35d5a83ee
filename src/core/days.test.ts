import { addDays, addMonths, dayOf, formatDay, today, weekdayOf } from './days';

afterEach(() => jest.useRealTimers());

test('calculates days across months, leap years and just after midnight', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 1, 0, 30) });
  expect(today()).toBe('2026-03-01');
  expect(addDays(today(), -1)).toBe('2026-02-28');
  expect(addMonths(dayOf(2024, 1, 31), 1)).toBe('2024-02-29');
  expect(addMonths(dayOf(2024, 2, 29), -12)).toBe('2023-02-28');
  expect([weekdayOf(dayOf(2026, 6, 1)), weekdayOf(dayOf(2026, 3, 1))]).toEqual([0, 6]);
  expect(formatDay(dayOf(2026, 3, 5))).toBe('05 Mar 2026');
});
