import { LogUtils } from '../log/LogUtils';
import { alarms } from '../platform/alarms';
import { methods } from './methods';
import { Native } from './Native';

const log = jest.spyOn(LogUtils, 'log').mockResolvedValue();
beforeEach(() => {
  log.mockClear();
});

test('only the very word "granted" is a yes, and a phone that cannot be asked says nothing', async () => {
  const phone = jest.spyOn(methods, 'requestCameraPermission');
  const answers = async () => Native.requestPermission('requestCameraPermission');
  expect(await answers()).toBe(true);
  phone.mockResolvedValueOnce('Granted');
  expect(await answers()).toBe(false);
  phone.mockRejectedValueOnce(new Error('busy'));
  expect(await answers()).toBeNull();
  expect(log).toHaveBeenCalledWith('request_permission', expect.any(Error));
});

test.each([
  ['a plan that is a list', () => Native.schedule('[]')],
  ['a plan that is no JSON', () => Native.schedule('08:00')],
  ['an unknown method', () => Native.requestPermission('toString')],
])('%s is the fault of the caller', async (_, call) => {
  await expect(call()).rejects.toThrow();
  expect(log).not.toHaveBeenCalled();
});

describe('reminders', () => {
  const now = 1_800_000_000_000;
  const plan = (moments: number[], title = 'Medicine') =>
    JSON.stringify({ timestamps: moments.map((moment) => now + moment), message: 'It is time', title });
  const pending = async () => (await alarms.pending()).map((name) => Number.parseInt(name, 10) - now);
  const set = jest.spyOn(alarms, 'set');

  beforeEach(async () => {
    jest.spyOn(Date, 'now').mockReturnValue(now);
    for (const name of await alarms.pending()) await alarms.withdraw(name);
    set.mockClear();
  });

  test('a plan that comes again sets only what is new, and nothing that is past', async () => {
    await Promise.all([Native.schedule(plan([-1, 10, 20])), Native.schedule(plan([10, 20, 30]))]);
    expect(await pending()).toEqual([10, 20, 30]);
    expect(set).toHaveBeenCalledTimes(3);
  });

  test('clearing withdraws the moments of a plan, not those of other notifications', async () => {
    await Native.schedule(plan([10, 20, 30]));
    await Native.schedule(plan([10], 'Booking'));
    await Native.clearMedicationNotifications(plan([10, 30, 40]));
    expect(await pending()).toEqual([20, 10]);
  });

  test('a full phone keeps those that are due soonest', async () => {
    const later = Array.from({ length: alarms.room }, (_, index) => 100 + index);
    await Native.schedule(plan(later));
    await Native.schedule(plan([10]));
    expect((await pending()).sort((one, other) => one - other)).toEqual([10, ...later.slice(0, -1)]);
  });
});
