import appConfig from '#edition/appconfig.json';
import { Config } from '../core/config/Config';
import { textKeys } from '../core/config/Strings';
import { own } from '../core/records';
import { routes } from './routes';

test('every value has the type that the app expects', () => {
  expect(() => Config.fromMap(appConfig)).not.toThrow();
});

test('every text is filled in, and no key is misspelt', () => {
  const table: Record<string, string> = appConfig.strings[0] ?? {};
  expect(Object.keys(table).sort()).toEqual(Object.values(textKeys).sort());
  expect(Object.entries(table).filter(([, text]) => text.trim() === '')).toEqual([]);
});

test('every page that the edition names exists', () => {
  const config = Config.fromMap(appConfig);
  const tabs = [own(config.navigation, 'bottom') ?? []].flat() as { path: string }[];
  const named = [
    config.homeModule ?? '/home',
    ...Object.keys(config.modules ?? {}).map((name) => `/${name.replace(/^\//, '')}`),
    ...tabs.map(({ path }) => path).filter((path) => !path.includes('get/feed')),
  ];
  expect(named.filter((name) => !Object.hasOwn(routes, name))).toEqual([]);
});

test.each(['../editions/kelo', 'kelo/images', 'nowhere'])(
  'EDITION=%s is refused, and the message lists the editions',
  (name) => {
    process.env.EDITION = name;
    expect(() => jest.isolateModules(() => require('../../config/edition'))).toThrow(/"\. EDITION can be: .*\bkelo\b/);
  },
);
