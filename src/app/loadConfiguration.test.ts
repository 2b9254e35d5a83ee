import appConfig from '#edition/appconfig.json';
import build from '#edition/build.json';

jest.mock('../core/http/http');

const edition = (appName: string, version = build.version.replace('+', '.')) =>
  JSON.stringify({ ...appConfig, appName, version: { '': version, android: version, ios: version } });

/** A fresh process on a phone with a stored copy, and a stubbed download. */
async function phone(stored: string | null, download: () => { status: number; text: string }) {
  jest.resetModules();
  const { httpGet } = require('../core/http/http') as { httpGet: jest.Mock };
  const { TempData } = require('../core/stores/TempData') as typeof import('../core/stores/TempData');
  const { SecureData } = require('../core/stores/SecureData') as typeof import('../core/stores/SecureData');
  const { configuration, Variables } = require('../core/Variables') as typeof import('../core/Variables');
  const { loadConfiguration } = require('./loadConfiguration') as typeof import('./loadConfiguration');
  httpGet.mockImplementation(async () => download());
  await TempData.save('dateInstalled', '2026-01-01T00:00:00.000');
  if (stored) await TempData.save('config', stored);
  return { TempData, SecureData, configuration, Variables, loadConfiguration };
}

const fresh = () => ({ status: 200, text: edition('fresh') });
const signInPageOfAHotel = () => ({ status: 200, text: '<html>' });

test.each([
  ['a stored copy for this version is used at once', edition('stored'), fresh, 'stored'],
  ['a stored copy for another version waits for the download', edition('stored', '0.9'), fresh, 'fresh'],
  [
    'an error status keeps the stored copy in use',
    edition('stored', '0.9'),
    () => ({ status: 500, text: 'oops' }),
    'stored',
  ],
  ['a web page as the download keeps it in use', edition('stored', '0.9'), signInPageOfAHotel, 'stored'],
  ['an unreadable stored copy is ignored', '{"strings":7}', fresh, 'fresh'],
])('%s', async (_, stored, download, used) => {
  const { loadConfiguration } = await phone(stored, download);
  expect((await loadConfiguration()).appName).toBe(used);
});

test('an unreadable download never replaces the stored copy', async () => {
  const { loadConfiguration, TempData } = await phone(edition('stored', '0.9'), signInPageOfAHotel);
  await loadConfiguration();
  expect(await TempData.get('config')).toBe(edition('stored', '0.9'));
});

test('a download is used even when the phone has no room to store it, and the failure is logged', async () => {
  const { loadConfiguration, TempData } = await phone(edition('stored', '0.9'), fresh);
  const { kv } = require('../core/platform/kv') as typeof import('../core/platform/kv');
  const { LogUtils } = require('../core/log/LogUtils') as typeof import('../core/log/LogUtils');
  const full = new Error('full');
  jest.spyOn(kv, 'set').mockRejectedValueOnce(full);
  const log = jest.spyOn(LogUtils, 'log');
  expect((await loadConfiguration()).appName).toBe('fresh');
  expect(await TempData.get('config')).toBe(edition('fresh'));
  expect(log).toHaveBeenCalledWith('config', full);
});

test('without a connection and a stored copy the load fails', async () => {
  const { loadConfiguration, configuration, Variables } = await phone(null, () => {
    throw new Error('no connection');
  });
  await expect(loadConfiguration()).rejects.toThrow('no connection');
  // The error page uses the bundled configuration for its colours, but offers none of the edition's services.
  expect([configuration().appName, Variables.config]).toEqual([appConfig.appName, null]);
});

test('a start signs everybody out, and a new installation clears what an earlier one stored', async () => {
  const { loadConfiguration, SecureData, TempData } = await phone(edition('stored'), fresh);
  await SecureData.saveCollectionItem('users', { id: 1 }, { key: '1' });
  await SecureData.saveData('chats', '[]');
  await loadConfiguration();
  expect(await SecureData.getCollectionList('users')).toEqual([]);
  expect(await SecureData.getData('chats')).toBe('[]');

  await TempData.clear({ key: 'dateInstalled' });
  await loadConfiguration();
  expect(await SecureData.getData('chats')).toBeNull();
});
