import { LogUtils } from '../log/LogUtils';
import { cipher } from '../platform/encryption';
import { kv } from '../platform/kv';
import { SecureData } from './SecureData';
import { TempData } from './TempData';

jest.mock('../log/debug');

beforeEach(async () => {
  for (const key of await kv.keys()) await kv.remove(key);
});

const names = async (collection: string) => (await SecureData.getCollectionList(collection)).map(({ name }) => name);

test('a collection keeps its order, even with numeric keys', async () => {
  for (const key of ['uuid', '42', '7']) await SecureData.saveCollectionItem('users', { name: key }, { key });
  await SecureData.saveCollectionItem('users', { name: 'changed' }, { key: '42' });
  expect(await names('users')).toEqual(['uuid', 'changed', '7']);
  await SecureData.removeCollectionItem('users', '42');
  expect(await names('users')).toEqual(['uuid', '7']);
});

test('twenty parallel saves lose no item', async () => {
  const items = Array.from({ length: 20 }, (_, name) => ({ name }));
  await Promise.all(items.map((item) => SecureData.saveCollectionItem('bookings', item)));
  expect(await SecureData.getCollectionList('bookings')).toEqual(items);
});

test('saving to a collection that cannot be read leaves it unchanged', async () => {
  await SecureData.saveCollectionItem('bookings', { name: 'first' });
  jest.spyOn(kv, 'get').mockRejectedValueOnce(new Error('busy'));
  await SecureData.saveCollectionItem('bookings', { name: 'second' });
  expect(await names('bookings')).toEqual(['first']);
});

test("a collection encrypted with another phone's key starts empty", async () => {
  await kv.set('secure:bookings', 'of the old phone');
  await SecureData.saveCollectionItem('bookings', { name: 'new' });
  expect(await names('bookings')).toEqual(['new']);
});

test('clearing the secure store also removes saves in flight, and leaves the plain store', async () => {
  await TempData.save('dateInstalled', 'today');
  await SecureData.saveData('config', 'kept');
  const saving = SecureData.saveData('chats', 'private');
  await SecureData.clearData({ notTheseKeys: ['credentials'] });
  await saving;
  expect(await kv.keys()).toEqual(['plain:dateInstalled', 'secure:config']);
});

test('changes that a full phone refuses stay in memory, and are written once there is room', async () => {
  await SecureData.saveCollectionItem('users', { name: 'Naledi' });
  await TempData.save('userId', '1');
  const full = new Error('full');
  const refusals = (['set', 'remove'] as const).map((change) => jest.spyOn(kv, change).mockRejectedValue(full));
  expect(await SecureData.clearCollection()).toBe(false);
  await SecureData.saveCollectionItem('users', { name: 'Themba' });
  await expect(TempData.clear()).rejects.toBe(full);
  await expect(TempData.save('lastSeenAt', 'now')).rejects.toBe(full);
  expect([await names('users'), await TempData.get('userId'), await TempData.get('lastSeenAt')]).toEqual([
    ['Themba'],
    null,
    'now',
  ]);

  for (const refusal of refusals) refusal.mockRestore();
  await Promise.all([SecureData.saveData('chats', '[]'), TempData.save('showAvatar', 1)]);
  expect((await kv.keys()).sort()).toEqual(['plain:lastSeenAt', 'plain:showAvatar', 'secure:chats', 'secure:users']);
  expect(await kv.get('secure:users')).toContain('Themba');
});

test('a value that cannot be encrypted stays in memory until it is cleared', async () => {
  jest.spyOn(cipher, 'encrypt').mockRejectedValueOnce(new Error('no key'));
  await SecureData.saveCollectionItem('users', { name: 'Naledi' });
  expect([await names('users'), await kv.keys()]).toEqual([['Naledi'], []]);
  await SecureData.clearData();
  expect(await names('users')).toEqual([]);
});

test('the plain store keeps numbers and texts apart, and returns a value whose save was not awaited', async () => {
  const saving = [TempData.save('showAvatar', 0), TempData.save('healthkitDialogueShown', '1')];
  expect([await TempData.get('showAvatar'), await TempData.get('healthkitDialogueShown')]).toEqual([0, '1']);
  await Promise.all(saving);
  await TempData.clear({ notTheseKeys: ['showAvatar'] });
  expect(await kv.keys()).toEqual(['plain:showAvatar']);
  for (const other of [true, null, 1.5, {}]) await TempData.save('showAvatar', other);
  expect(await TempData.get('showAvatar')).toBe(0);
});

test('corrupt data is reported with its place and counts as absent', async () => {
  const log = jest.spyOn(LogUtils, 'log');
  await kv.set('plain:config', '{"half');
  await SecureData.saveData('bookings', '{}');
  expect([await TempData.get('config'), await SecureData.getCollectionList('bookings')]).toEqual([null, []]);
  expect(log.mock.calls.map(([, error]) => error)).toMatchObject([{ where: 'config' }, { where: 'bookings' }]);
});
