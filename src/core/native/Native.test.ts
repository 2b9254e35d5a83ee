import { LogUtils } from '../log/LogUtils';
import { alarms } from '../platform/alarms';
import { methods } from './methods';
import { Native } from './Native';

const log = jest.spyOn(LogUtils, 'log').mockResolvedValue();
beforeEach(() => {
  log.mockClear();
});

test('only the exact answer "granted" is a yes, and a phone that cannot be asked returns null', async () => {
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
])('%s throws, and is not reported as a failure of the phone', async (_, call) => {
  await expect(call()).rejects.toThrow();
  expect(log).not.toHaveBeenCalled();
});

test('a plan rings at each of its times until it is cleared; plans with other texts stay', async () => {
  const now = Date.now();
  const plan = (moments: number[], title = 'Medicine') =>
    JSON.stringify({ timestamps: moments.map((moment) => now + moment), message: 'It is time', title });
  await Promise.all([Native.schedule(plan([-1000, 10_000, 20_000])), Native.schedule(plan([20_000, 30_000]))]);
  await Native.schedule(plan([10_000], 'Booking'));
  await Native.clearMedicationNotifications(plan([10_000, 40_000]));
  expect((await alarms.pending()).map((name) => Number.parseInt(name, 10) - now).sort()).toEqual([
    10_000, 20_000, 30_000,
  ]);
});
