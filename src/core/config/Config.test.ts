import { readFileSync } from 'node:fs';
import appConfig from '../../../config/appconfig.json';
import { getColor } from '../style';
import { getString, Variables } from '../Variables';
import { Config, settings } from './Config';

const { colors } = appConfig.style;

test.each([
  [{ header_style: 1.5 }, 'header_style', { header_style: 1 }],
  [{ analyticsEnabled: 'yes' }, 'analyticsEnabled', {}],
  [{ content: undefined }, 'content', { supportEmail: 'support@kelo.example' }],
  [{ ssoConfig: { useSingleSignOn: 'true' } }, 'ssoConfig.useSingleSignOn', { useSingleSignOn: false }],
  [{ version: 'v1' }, 'version', { version: appConfig.version }],
  [{ strings: [] }, 'strings', {}],
  [{ strings: [{ ...appConfig.strings[0], ok: 7 }] }, 'strings[0].ok', {}],
  [{ strings: [{ ...appConfig.strings[0], nationality: 7 }] }, 'strings[0].nationality', {}],
  [{ style: {} }, 'style.colors', {}],
  [{ style: { colors: { App: { ...colors.App, color1: '0xFF00308G' } } } }, 'style.colors.App.color1', {}],
  [{ style: { colors: { ...colors, LoginPage: { color1: 'green' } } } }, 'style.colors.LoginPage.color1', {}],
])('the mistake in %j is told, and costs no other value', (change, place, lent) => {
  const config = Config.fromMap({ ...appConfig, tagline: 'New', ...change }, appConfig);
  expect(config.mistakes[0]).toContain(`${place}: `);
  expect(config).toMatchObject({ tagline: 'New', strings: Config.fromMap(appConfig).strings, ...lent });
  Variables.config = config;
  expect(getColor('LoginPage', 'color1')).toBe(getColor('App', 'color1'));
  expect(getColor('App', 'color1')).toBe('#003087ff');
});

test('where no copy is sound the app is plain, and starts', () => {
  Variables.config = Config.fromMap({ content: {} });
  expect([getColor('App', 'color5'), getString().ok]).toEqual(['#ffffffff', '']);
});

test.each([[{ error: 'Try later' }], ['<html>'], [null]])('%j is no edition', (answer) => {
  expect(() => Config.fromMap(answer, appConfig)).toThrow();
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

test('the page on editions explains every setting once, and no other', () => {
  const page = readFileSync('docs/editions.md', 'utf8');
  const explained = [...page.matchAll(/^\| `([^`]+)` *\|/gm)].map(([, key]) => key);
  expect(explained.sort()).toEqual([...settings, 'organisation.name', 'strings', 'style.colors'].sort());
});
