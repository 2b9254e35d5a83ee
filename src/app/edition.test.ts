import appConfig from '#edition/appconfig.json';
import edition from '../../config/edition';
import kelo from '../../config/editions/kelo/appconfig.json';
import { Config } from '../core/config/Config';
import { textKeys } from '../core/config/Strings';
import { isKeyMap, own } from '../core/records';
import { KeloIcons } from '../kit/icons/KeloIcons';
import { routes } from './routes';

/** The settings whose value is of another type than in the sample. */
function unlike(value: unknown, sample: unknown, path: string): string[] {
  if (value === null || sample === undefined) return [];
  if (isKeyMap(value) && isKeyMap(sample))
    return Object.keys(value).flatMap((key) => unlike(value[key], own(sample, key), `${path}.${key}`));
  return typeof value === typeof sample && Array.isArray(value) === Array.isArray(sample) ? [] : [path];
}

test('every value has the type that the app expects', () => {
  const { modules, moduleConsents } = Config.fromMap(appConfig);
  // Inside of objects the app takes a wrong value for a missing one: a page would not ask for its consents.
  expect(unlike(appConfig, kelo, 'appconfig')).toEqual([]);
  expect(Object.values(modules ?? {}).filter((isOn) => typeof isOn !== 'boolean')).toEqual([]);
  expect(Object.values(moduleConsents).filter((names) => typeof names !== 'string')).toEqual([]);
});

test('every text is filled in, and no key is misspelt', () => {
  const table: Record<string, string> = appConfig.strings[0] ?? {};
  expect(Object.keys(table).sort()).toEqual(Object.values(textKeys).sort());
  expect(Object.entries(table).filter(([, text]) => text.trim() === '')).toEqual([]);
});

test('nothing is missing without which a request, a page or the name of a row would be empty', () => {
  const config = Config.fromMap(appConfig);
  const { isDev, ssoDev, useSingleSignOn, virtualCareOnstaging, chatEngine, modules } = config;
  const offers = (module: string) => own(modules ?? {}, module) === true;
  const needed: [isNeeded: boolean | null, ...settings: (keyof Config)[]][] = [
    [true, 'scheme', 'appName', 'chatModuleName', isDev ? 'veltDevUrl' : 'veltProdUrl'],
    [true, 'claimsEmail', 'claimsEmailUrl', 'authorisationEmail', 'chronicAuthorisationEmailUrl'],
    [Boolean(config.csvGeneratorUrl), 'claimsExportTemplate'],
    [config.removeDependantViaEmail, 'removeDependantEmail', 'removeDependantEmailTemplateUrl'],
    [useSingleSignOn, 'b2cResetPolicy'],
    [useSingleSignOn && !ssoDev, 'ssoProdBaseUrl', 'prodRedirectUrl', 'b2cProdAppId'],
    [useSingleSignOn && ssoDev, 'ssoDevBaseUrl', 'devRedirectUrl', 'b2cDevAppId'],
    [chatEngine === 'external', 'supportPageUrl'],
    [!/^(quorvel|external)$|messenger/.test(chatEngine ?? ''), 'rorezuConfig'],
    [offers('questionnaire'), 'authUrl', 'baseUrl'],
    [offers('virtual-care') && !virtualCareOnstaging, 'zazazuzBaseUrlProduction', 'virtualCareBaseUrlProduction'],
    [offers('virtual-care') && virtualCareOnstaging, 'zazazuzBaseUrlStaging', 'virtualCareBaseUrlStaging'],
    [offers('get-started'), 'getStarted'],
    [offers('learning'), 'learningCentre'],
    [offers('coming-soon'), 'comingSoon'],
    [offers('carescoutbot'), 'carescoutbot'],
  ];
  const settings = needed.flatMap(([isNeeded, ...names]) => (isNeeded ? names : []));
  expect(settings.filter((name) => !config[name])).toEqual([]);
  // Without these, members would agree to terms that they can't read.
  expect(Object.keys(kelo.content.disclaimers).filter((task) => !own(config.disclaimers, task))).toEqual([]);
});

const tabsOf = ({ navigation }: Config) =>
  [own(navigation, 'bottom') ?? []].flat() as { label?: string; icon?: unknown; path: string }[];

test('every tab has a label, an icon and a page of its own', () => {
  const tabs = tabsOf(Config.fromMap(appConfig));
  const paths = tabs.map(({ path }) => path);
  const isFine = ({ label, icon, path }: (typeof tabs)[number], place: number) =>
    label && KeloIcons[Number(icon)] && paths.indexOf(path) === place;
  expect(tabs.filter((tab, place) => !isFine(tab, place))).toEqual([]);
});

test('every page that the edition names exists', () => {
  const config = Config.fromMap(appConfig);
  const named = [
    config.homeModule ?? '/home',
    ...Object.keys({ ...config.modules, ...config.moduleConsents }).map((name) => `/${name.replace(/^\//, '')}`),
    ...tabsOf(config)
      .map(({ path }) => path)
      .filter((path) => !path.includes('get/feed')),
  ];
  expect(named.filter((name) => !Object.hasOwn(routes, name))).toEqual([]);
});

test('without a name of its own the app has that of the scheme on phones too', () => {
  const organisation = { name: 'Karoo Medical' };
  jest.replaceProperty(edition, 'record', { ...appConfig, appName: undefined, organisation });
  const phone = require('../../app.config').default;
  expect(phone.name).toBe('Karoo Medical');
  expect(JSON.stringify(phone)).not.toContain('undefined');
});

test.each(['../editions/kelo', 'kelo/images', 'nowhere'])(
  'EDITION=%s is refused, and the message lists the editions',
  (name) => {
    process.env.EDITION = name;
    expect(() => jest.isolateModules(() => require('../../config/edition'))).toThrow(/"\. EDITION can be: .*\bkelo\b/);
  },
);
