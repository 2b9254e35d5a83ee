import { latestYear } from './latestYear';

test.each([
  ['in January', '2027-01-31T12:00', 2026, 2026],
  ['in February', '2027-02-28T12:00', 2027, 2026],
  ['from March on', '2027-03-01T12:00', 2027, 2027],
])('%s the first year that is offered has a document', (_, now, ofStatement, ofCertificate) => {
  jest.useFakeTimers({ now: new Date(now) });
  expect([latestYear('yearAndMonthOnly'), latestYear('yearOnly')]).toEqual([ofStatement, ofCertificate]);
});
