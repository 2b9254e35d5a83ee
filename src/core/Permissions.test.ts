import { LogUtils } from './log/LogUtils';
import { Permissions } from './Permissions';
import { permissions } from './platform/permissions';

let mockOS = '';
jest.mock('./getOS', () => ({
  get isAndroid() {
    return mockOS === 'android';
  },
}));

test.each([
  ['android', 'requestReadPermission', 'denied', ['requestReadPermission'], false],
  ['ios', 'requestReadPermission', 'denied', [], true],
  ['android', 'requestWritePermission', 'granted', ['requestWritePermission', 'requestReadPermission'], true],
  ['android', 'requestWritePermission', 'denied', ['requestWritePermission'], false],
  ['ios', 'requestWritePermission', 'granted', ['requestWritePermission'], true],
  ['android', 'requestNotificationsPermission', 'denied', ['requestNotificationsPermission'], false],
] as const)('%s: %s, answered "%s" by the phone', async (os, operation, answer, expected, isGranted) => {
  mockOS = os;
  const asked: string[] = [];
  for (const name of ['requestReadPermission', 'requestWritePermission', 'requestNotificationsPermission'] as const)
    jest.spyOn(permissions, name).mockImplementation(async () => {
      asked.push(name);
      return answer;
    });
  expect(await Permissions[operation]()).toBe(isGranted);
  expect(asked).toEqual(expected);
});

test('only the exact answer "granted" is a yes, and a phone that cannot be asked returns null', async () => {
  const log = jest.spyOn(LogUtils, 'log').mockResolvedValue();
  const phone = jest.spyOn(permissions, 'requestCameraPermission');
  expect(await Permissions.requestCameraPermission()).toBe(true);
  phone.mockResolvedValueOnce('Granted');
  expect(await Permissions.requestCameraPermission()).toBe(false);
  phone.mockRejectedValueOnce(new Error('busy'));
  expect(await Permissions.requestCameraPermission()).toBeNull();
  expect(log).toHaveBeenCalledWith('request_permission', expect.any(Error));
});
