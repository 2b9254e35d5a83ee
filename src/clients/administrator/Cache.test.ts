import { LogUtils } from '../../core/log/LogUtils';
import { SecureData } from '../../core/stores/SecureData';
import { Cache } from './Cache';

jest.mock('../../core/log/debug');

const MINUTE = 60_000;
const clock = jest.spyOn(Date, 'now');
beforeEach(async () => {
  clock.mockReturnValue(0);
  await SecureData.clearData();
});

test.each([
  ['of this run, at any age', 'this run', 600 * MINUTE, '[1,2]'],
  ['of an earlier run, 25 minutes old', 'earlier run', 25 * MINUTE, '[1,2]'],
  ['of an earlier run, a moment older', 'earlier run', 25 * MINUTE + 1, null],
  ['from the future, because the clock was wrong', 'earlier run', -1, null],
])('a reply %s', async (_, writtenIn, age, served) => {
  await Cache.update('address', '[1, 2]', writtenIn);
  clock.mockReturnValue(age);
  expect(await Cache.get('address', 'this run')).toBe(served);
  // An expired reply is gone for good.
  expect(await Cache.get('address', null)).toBe(served);
});

test('the first read of a run deletes all expired replies', async () => {
  for (const address of ['claims', 'benefits']) await Cache.update(address, '"long"', 'earlier run');
  clock.mockReturnValue(26 * MINUTE);
  await Cache.get('another', 'this run');
  expect(await SecureData.getData('cache')).toBe('{}');
});

test('a body that is not JSON is not cached', async () => {
  await Cache.update('address', '{}', 'run');
  await Cache.update('address', '<html>', 'run');
  expect(await Cache.get('address', 'run')).toBe('{}');
});

test.each(['<html>', '[]', '{"address":{"timestamp":"now"}}'])(
  'a cache that holds %s is reported, and starts empty',
  async (stored) => {
    const log = jest.spyOn(LogUtils, 'log');
    await SecureData.saveData('cache', stored);
    expect(await Cache.get('address', 'run')).toBeNull();
    expect(log).toHaveBeenCalledWith('cache get', expect.objectContaining({ where: 'cache' }));

    await Cache.update('address', '1', 'run');
    expect(await Cache.get('address', 'run')).toBe('1');
  },
);
