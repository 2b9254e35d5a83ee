import build from '#edition/build.json';
import { environment } from '../platform/environment';
import { flag, isKeyMap, type KeyMap, type Kind, keyMap, or, own, refuse, text, type Values, whole } from '../records';
import { Variables } from '../Variables';
import { palettes } from './colours';
import { type Strings, stringsFromMap } from './Strings';

/** The path of a setting in the configuration, with dots between its keys, and the kind of its value. */
interface Field<T> extends Kind<T> {
  path: string;
}

const at = <T>(path: string, { read }: Kind<T>): Field<T> => ({ read, path });

/** A switch that only the JSON value true turns on. Anything else means off, and isn't an error. */
const trueOnly: Kind<boolean> = { read: (value) => value === true };

const empty: KeyMap = {};

const fields = {
  scheme: at('scheme', text),
  scheme_locked: at('scheme_locked', flag),
  appName: at('appName', text),
  tagline: at('tagline', text),
  shareAppMessage: at('shareAppMessage', text),
  rateUrl: at('rateUrl', text),
  header_style: at('header_style', whole),
  organisationTypeId: at('organisationTypeId', whole),
  partnerConsentVersion: at('partnerConsentVersion', whole),
  canLoginWithoutMemberNumber: at('canLoginWithoutMemberNumber', flag),
  requireMemberNumber: at('requireMemberNumber', flag),
  checkIntegrations: at('checkIntegrations', flag),
  isVaultEnabled: at('isVaultEnabled', flag),
  remoteLog: at('remoteLog', trueOnly),
  prominentBranding: at('prominentBranding', flag),
  modules: at('modules', keyMap),
  featured: at('featured', keyMap),
  homeModule: at('homeModule', text),
  moduleConsents: at('moduleConsents', or(keyMap, empty)),
  navigation: at('navigation', or(keyMap, empty)),
  version: at('version', keyMap),
  webcoreEnabled: at('version.webcoreEnabled', trueOnly),
  vivraEnabled: at('version.vivraEnabled', trueOnly),
  useV2WelcomePage: at('useV2WelcomePage', or(flag, false)),
  useV2WelcomePageApiKey: at('useV2WelcomePageApiKey', or(text, '')),

  style: at('style', or(keyMap, empty)),
  palettes: at('style.colors', palettes),
  views: at('style.views', keyMap),
  assets: at('style.assets', keyMap),

  content: at('content', or(keyMap, empty)),
  medicalAidCardUrl: at('content.medicalAidCardUrl', text),
  currencySymbol: at('content.currencySymbol', or(text, 'R')),
  supportEmail: at('content.supportEmail', text),
  supportPageUrl: at('content.supportPageUrl', text),
  htmlMergeUrl: at('content.htmlMergeUrl', text),
  claimsDetailsUrl: at('content.claimsDetailsUrl', text),
  authorisationDetailsUrl: at('content.authorisationDetailsUrl', text),
  telemedicineArticleUrl: at('content.telemedicineArticleUrl', text),
  claimsEmail: at('content.claimsEmail', text),
  claimsEmailUrl: at('content.claimsEmailUrl', text),
  claimsExportTemplate: at('content.claimsExportTemplate', text),
  csvGeneratorUrl: at('content.csvGeneratorUrl', text),
  claimsTermsAndConditionsUrl: at('content.claimsTermsAndConditionsUrl', text),
  authorisationEmail: at('content.authorisationEmail', text),
  chronicAuthorisationEmailUrl: at('content.chronicAuthorisationEmailUrl', text),
  removeDependantEmail: at('content.removeDependantEmail', text),
  removeDependantEmailTemplateUrl: at('content.removeDependantEmailTemplateUrl', text),
  disclaimers: at('content.disclaimers', or(keyMap, empty)),
  purselyVideoUrl: at('content.purselyVideoUrl', text),
  postvcbot: at('content.postvcbot', text),
  postcarescoutbot: at('content.postcarescoutbot', text),
  carescoutbot: at('content.carescoutbot', text),
  postmedicationbot: at('content.postmedicationbot', text),
  loginbot: at('content.loginbot', text),
  partnersUrlReadMore: at('content.partnersUrlReadMore', text),
  getStarted: at('content.getStarted', text),
  learningCentre: at('content.learningCentre', text),
  comingSoon: at('content.comingSoon', text),
  addMedication: at('content.addMedication', text),
  termsAndConditionsSummary: at('content.termsAndConditionsSummary', text),
  termsAndConditionsComplete: at('content.termsAndConditionsComplete', text),
  tutorialsUrl: at('content.tutorialsUrl', text),
  website: at('content.website', text),
  facebookPageUrl: at('socialMedia.facebookPageUrl', text),

  useSingleSignOn: at('ssoConfig.useSingleSignOn', flag),
  ssoDev: at('ssoConfig.ssoDev', flag),
  ssoProdBaseUrl: at('ssoConfig.ssoProdBaseUrl', text),
  ssoDevBaseUrl: at('ssoConfig.ssoDevBaseUrl', text),
  prodRedirectUrl: at('ssoConfig.prodRedirectUrl', text),
  devRedirectUrl: at('ssoConfig.devRedirectUrl', text),
  b2cProdAppId: at('ssoConfig.b2cProdAppId', text),
  b2cDevAppId: at('ssoConfig.b2cDevAppId', text),
  b2cResetPolicy: at('ssoConfig.b2cResetPolicy', text),

  veltConfig: at('veltConfig', or(keyMap, empty)),
  isDev: at('veltConfig.isDev', flag),
  veltProdUrl: at('veltConfig.veltProdUrl', text),
  veltDevUrl: at('veltConfig.veltDevUrl', text),
  authMode: at('veltConfig.authMode', text),
  resetUrl: at('veltConfig.resetUrl', text),
  registerUrl: at('veltConfig.registerUrl', text),
  removeDependantViaEmail: at('veltConfig.removeDependantViaEmail', or(flag, false)),
  relevantConsents: at('veltConfig.relevantConsents', or(text, '')),

  ombrixConfig: at('ombrixConfig', or(keyMap, empty)),
  hideAllDorvOmbrix: at('ombrixConfig.hideAllDorvOmbrix', or(flag, false)),
  rorezuConfig: at('rorezuConfig', keyMap),
  authUrl: at('keloIntegrations.authUrl', text),
  baseUrl: at('keloIntegrations.baseUrl', text),

  virtualCareOnstaging: at('zazazuzConfig.virtualCareOnstaging', flag),
  zazazuzBaseUrlStaging: at('zazazuzConfig.zazazuzBaseUrlStaging', text),
  zazazuzBaseUrlProduction: at('zazazuzConfig.zazazuzBaseUrlProduction', text),
  virtualCareBaseUrlStaging: at('zazazuzConfig.virtualCareBaseUrlStaging', text),
  virtualCareBaseUrlProduction: at('zazazuzConfig.virtualCareBaseUrlProduction', text),
  virtualCareHosts: at('zazazuzConfig.virtualCareHosts', or(text, '')),

  chatEngine: at('supportChat.chatEngine', text),
  skipDepartmentsInChat: at('supportChat.skipDepartmentsInChat', flag),
  chatModuleName: at('supportChat.chatModuleName', text),
  hideLoggedOutHelpButton: at('supportChat.hideLoggedOutHelpButton', or(flag, true)),
  loggedOutSupportUrl: at('supportChat.loggedOutSupportUrl', text),
  useLoggedOutSupportUrl: at('supportChat.useLoggedOutSupportUrl', or(flag, false)),

  providerLocatorUrl: at('providerLocatorConfig.providerLocatorUrl', text),
  useProviderLocatorUrl: at('providerLocatorConfig.useProviderLocatorUrl', or(flag, false)),
  emergencyContactUrl: at('emergencyContactConfig.emergencyContactUrl', text),
  useEmergencyContactUrl: at('emergencyContactConfig.useEmergencyContactUrl', or(flag, false)),
};

/** The app doesn't use these, but a value of the wrong type shows that the configuration is broken. */
const checkedOnly: Field<unknown>[] = [
  ...['analytics', 'intercom', 'monitoring', 'style.theme'].map((path) => at(path, keyMap)),
  ...['analyticsEnabled', 'hasPartners', 'virtualCare.enabled'].map((path) => at(path, flag)),
  ...[
    'content.understandingYourHealthscore',
    'content.memberInfoUpdateEmail',
    'content.memberInfoUpdateEmailTemplate',
    'content.authorisationbot',
    'content.purselyTermsAndConditionsSummary',
    'content.purselyTermsAndConditionsComplete',
    'content.termsUrl',
    'content.procrastinatorUrl',
    'content.authorisationsEmailNotification',
    'content.websiteUrl',
    'referralUrl',
    'veltConfig.authModeStyle',
    'ssoConfig.b2cSignInSignUpPolicy',
    'ssoConfig.b2cRestProdUrl',
    'ssoConfig.b2cRestDevUrl',
    'zazazuzConfig.zazazuzStagingAuthUrl',
    'zazazuzConfig.zazazuzProductionAuthUrl',
  ].map((path) => at(path, text)),
];

/** The paths of all settings. `docs/editions.md` explains each of them. */
export const settings = [...Object.values(fields), ...checkedOnly].map(({ path }) => path);

const requiredObjects = [
  'content',
  'style',
  'ssoConfig',
  'keloIntegrations',
  'veltConfig',
  'supportChat',
  'zazazuzConfig',
  'socialMedia',
  'providerLocatorConfig',
  'emergencyContactConfig',
];

/** The edition's configuration, which turns the same app into that of another scheme. */
export type Config = Omit<Values<typeof fields>, 'appName'> & {
  /** The app's display name. Without one it has that of the scheme. */
  appName: string;
  /** The scheme's display name. */
  name: string | null;
  /** The text tables. Only the first one is used. */
  strings: Strings[];
};

/** Undefined when the value, or an object on the way to it, is absent. */
function valueAt(map: KeyMap, path: string): unknown {
  const keys = path.split('.');
  let value: unknown = map;
  for (const [depth, key] of keys.entries()) {
    if (value === undefined || value === null) return undefined;
    if (!isKeyMap(value)) return refuse(keys.slice(0, depth).join('.'), 'object', value);
    value = own(value, key);
  }
  return value;
}

const readField = <T>(map: KeyMap, { read, path }: Field<T>): T => read(valueAt(map, path), path);

export const Config = {
  /** The app's version without dots: 3.2.1+45 becomes "32145". */
  configVersion: build.version.replace(/[+.]/g, ''),
  /** Base address of the product back end. */
  baseApiUrl: environment.baseUrl,
  /** "s" on a staging back end, else "p". */
  environment: environment.baseUrl.includes('staging') ? 's' : 'p',

  /** Fails for the whole record if one value has the wrong type or an object is missing. */
  fromMap(map: unknown): Config {
    if (!isKeyMap(map)) return refuse('', 'object', map);
    for (const name of requiredObjects) if (!isKeyMap(own(map, name))) refuse(name, 'object', own(map, name));
    for (const field of checkedOnly) readField(map, field);
    const values = Object.fromEntries(
      Object.entries(fields).map(([name, field]) => [name, readField<unknown>(map, field)]),
    );
    const strings = stringsFromMap(own(map, 'strings'));
    // Without a text table every page would be blank.
    if (strings.length === 0) refuse('strings', 'text table', null);
    const { appName, ...others } = values as Values<typeof fields>;
    const name = own(map, 'organisation') ? readField(map, at('organisation.name', text)) : appName;
    return { ...others, appName: appName ?? name ?? '', name, strings };
  },

  /** The switch "claims" applies to both "claims" and "/claims". */
  moduleEnabled(name: string | null): boolean {
    const modules = Variables.config?.modules;
    if (!name || !modules) return false;
    const key = Object.keys(modules).find((module) => name === module || name === `/${module}`);
    return key !== undefined && modules[key] === true;
  },
};
