import { Native } from './Native';
import { Permissions } from './Permissions';

let mockOS = '';
jest.mock('../getOS', () => ({
  get isAndroid() {
    return mockOS === 'android';
  },
}));

test.each([
  ['android', 'requestReadPermission', null, ['requestReadPermission'], false],
  ['ios', 'requestReadPermission', false, [], true],
  ['android', 'requestWritePermission', true, ['requestWritePermission', 'requestReadPermission'], true],
  ['android', 'requestWritePermission', false, ['requestWritePermission'], false],
  ['ios', 'requestWritePermission', true, ['requestWritePermission'], true],
  ['android', 'requestNotificationsPermission', false, ['requestNotificationsPermission'], false],
] as const)('%s: %s, answered %p by the phone', async (os, operation, answer, asked, expected) => {
  mockOS = os;
  const phone = jest.spyOn(Native, 'requestPermission').mockClear().mockResolvedValue(answer);
  expect(await Permissions[operation]()).toBe(expected);
  expect(phone.mock.calls.flat()).toEqual(asked);
});
