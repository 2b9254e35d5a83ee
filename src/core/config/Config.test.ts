import { readFileSync } from 'node:fs';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Variables } from '../Variables';
import { Config, settings } from './Config';

const { colors } = appConfig.style;

test('the edition in the bundle is valid', () => {
  expect(Config.fromMap(appConfig)).toMatchObject({ scheme: 'TSY', name: 'Kelo', authMode: 'soap' });
});

test.each([
  [{ header_style: 1.5 }, 'header_style'],
  [{ analyticsEnabled: 'yes' }, 'analyticsEnabled'],
  [{ content: undefined }, 'content'],
  [{ ssoConfig: { useSingleSignOn: 'true' } }, 'ssoConfig.useSingleSignOn'],
  [{ version: 'v1' }, 'version'],
  [{ strings: [] }, 'strings'],
  [{ style: {} }, 'style.colors'],
  [{ style: { colors: { App: { color1: colors.App.color1 } } } }, 'style.colors.App.color2'],
  [{ style: { colors: { ...colors, App: { ...colors.App, color1: '0xFF00308G' } } } }, 'style.colors.App.color1'],
])('a record with %j is refused, and the error names the place', (change, place) => {
  expect(() => Config.fromMap({ ...appConfig, ...change })).toThrow(place);
});

test('absent settings get their defaults', () => {
  const { supportChat, organisation, ombrixConfig, ...rest } = appConfig;
  const config = Config.fromMap({ ...rest, supportChat: {}, remoteLog: 'true' });
  expect(config).toMatchObject({
    name: 'Kelo',
    hideLoggedOutHelpButton: true,
    hideAllDorvOmbrix: false,
    ombrixConfig: {},
    remoteLog: false,
  });
  expect(Config.fromMap({ ...rest, supportChat, organisation: {} }).name).toBeNull();
});

test('an app without a name of its own has that of the scheme', () => {
  const { appName } = Config.fromMap({ ...appConfig, appName: null, organisation: { name: 'Karoo Medical' } });
  expect(appName).toBe('Karoo Medical');
});

test.each([
  ['claims', true],
  ['/claims', true],
  ['/wallet', false],
  ['wallet', false],
  ['benefits', false],
  ['', false],
])('the module "%s" is switched %s', (name, isOn) => {
  Variables.config = Config.fromMap({ ...appConfig, modules: { claims: true, '/wallet': false } });
  expect(Config.moduleEnabled(name)).toBe(isOn);
});

test('docs/editions.md explains each setting exactly once', () => {
  const page = readFileSync('docs/editions.md', 'utf8');
  const explained = [...page.matchAll(/^\| `([^`]+)` *\|/gm)].map(([, key]) => key);
  expect(explained.sort()).toEqual([...settings, 'organisation.name', 'strings'].sort());
});
