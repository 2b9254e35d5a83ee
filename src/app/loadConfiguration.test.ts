import appConfig from '#edition/appconfig.json';
import build from '#edition/build.json';

jest.mock('../core/http/http');

const edition = (appName: string, version = build.version.replace('+', '.')) =>
  JSON.stringify({ ...appConfig, appName, version: { '': version, android: version, ios: version } });

/** A process of its own on a phone that was used before, with an answer for the download. */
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
  ['the stored copy serves at once when it is for this version', edition('stored'), fresh, 'stored'],
  ['a fresh copy is awaited when the stored one is not', edition('stored', '0.9'), fresh, 'fresh'],
  [
    'a refusal leaves the stored copy in use',
    edition('stored', '0.9'),
    () => ({ status: 500, text: 'oops' }),
    'stored',
  ],
  ['a page that is no configuration counts as a refusal', edition('stored', '0.9'), signInPageOfAHotel, 'stored'],
  ['an unreadable stored copy counts as absent', '{"strings":7}', fresh, 'fresh'],
])('%s', async (_, stored, download, used) => {
  const { loadConfiguration } = await phone(stored, download);
  expect((await loadConfiguration()).appName).toBe(used);
});

test('a body that is no configuration never replaces the stored copy', async () => {
  const { loadConfiguration, TempData } = await phone(edition('stored', '0.9'), signInPageOfAHotel);
  await loadConfiguration();
  expect(await TempData.get('config')).toBe(edition('stored', '0.9'));
});

test('a fresh copy serves also on a phone too full to keep it, which is reported', async () => {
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

test('without a connection the load fails when it has to wait for the download', async () => {
  const { loadConfiguration, configuration, Variables } = await phone(null, () => {
    throw new Error('no connection');
  });
  await expect(loadConfiguration()).rejects.toThrow('no connection');
  // The error page has the colours of the copy that came with the app, but offers none of the edition's services.
  expect([configuration().appName, Variables.config]).toEqual([appConfig.appName, null]);
});

test('nobody stays signed in over a start, and nothing over an installation', async () => {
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
