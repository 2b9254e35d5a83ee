import { Cache } from './Cache';

jest.mock('../log/debug');

const MINUTE = 60_000;

test.each([
  ['of this run, at any age', 'this run', 600 * MINUTE, '[1,2]'],
  ['of an earlier run, 25 minutes old', 'earlier run', 25 * MINUTE, '[1,2]'],
  ['of an earlier run, a moment older', 'earlier run', 25 * MINUTE + 1, null],
])('a reply %s', async (_, writtenIn, age, served) => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(0);
  await Cache.update('address', '[1, 2]', writtenIn);
  clock.mockReturnValue(age);
  expect(await Cache.get('address', 'this run')).toBe(served);
  // An expired reply is gone for good.
  expect(await Cache.get('address', null)).toBe(served);
});

test('a body that is no JSON changes nothing', async () => {
  await Cache.update('address', '{}', 'run');
  await Cache.update('address', '<html>', 'run');
  expect(await Cache.get('address', 'run')).toBe('{}');
});
