import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { daysOf } from '../../core/days';
import { Variables } from '../../core/Variables';
import { type DateSelectorType, getMonths, getYears, isOffered } from './dateChoices';

beforeAll(() => {
  Variables.config = Config.fromMap(appConfig);
});
afterEach(() => jest.useRealTimers());

const window = { yearOffset: 0, yearCount: 5, allowPast: true, allowFuture: false };
const booking = { yearOffset: 1, yearCount: 5, allowPast: false, allowFuture: true };

test('years are listed newest first, without those that are not allowed', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5) });
  const birth = getYears({ ...window, yearOffset: -18, yearCount: 100 });
  expect([birth.length, birth[0], birth.at(-1)]).toEqual([101, 2008, 1908]);
  expect(getYears(window)).toEqual([2026, 2025, 2024, 2023, 2022, 2021]);
  expect(getYears(booking)).toEqual([2027, 2026]);
});

const months: [string, DateSelectorType, typeof window, number, number | undefined, number | undefined][] = [
  ['a date of birth may be in this month', 'all', window, 2026, 1, 3],
  ['this month has no statement yet', 'yearAndMonthOnly', window, 2026, 1, 2],
  ['earlier years have all months', 'yearAndMonthOnly', window, 2025, 1, 12],
  ['a booking is in the future', 'all', booking, 2026, 3, 12],
];
test.each(months)('in March, %s', (_, type, offer, year, first, last) => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5) });
  const offered = getMonths(offer, type, year);
  expect([offered[0], offered.at(-1)]).toEqual([first, last]);
});

test('only days on the allowed side of today are offered', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 0, 30) });
  const offered = (offer: typeof window) => daysOf(2026, 3).filter((day) => isOffered(offer, day));
  expect(offered(window).at(-1)).toBe('2026-03-05');
  expect(offered(booking)[0]).toBe('2026-03-05');
});
