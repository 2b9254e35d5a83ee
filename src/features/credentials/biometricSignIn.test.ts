import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { SecureData } from '../../core/stores/SecureData';
import { TempData } from '../../core/stores/TempData';
import { Variables } from '../../core/Variables';
import { BiometricAuthentication } from './BiometricAuthentication';
import {
  askForBiometricAuth,
  biometricAuthSet,
  biometricAuthToCredentials,
  Credentials,
  clearBioAuth,
  credentialsToBiometricAuth,
  disableBiometricAuth,
  neveAskBioAuth,
} from './biometricSignIn';

const check = jest.spyOn(BiometricAuthentication, 'authenticate');
const enabled = jest.spyOn(BiometricAuthentication, 'biometricEnabled');

beforeEach(async () => {
  const ssoConfig = { useSingleSignOn: true };
  Variables.config = Config.fromMap({ ...edition, ssoConfig });
  check.mockResolvedValue(true);
  enabled.mockResolvedValue(true);
  await clearBioAuth();
});

test.each([
  ['nothing', null, false, null, true],
  ['a marker of older versions', 'notset', false, null, false],
  ['no credentials', 'null', false, null, false],
  ['an empty record', '{}', true, { pass: null }, false],
  ['the credentials of a single sign-on', '{"name":"Naledi","email":"a@b.za","pass":"x"}', true, { pass: 'x' }, false],
])('the store contains %s', async (_, stored, isSet, credentials, isOffered) => {
  await SecureData.saveData('credentials', stored);
  expect(await biometricAuthSet()).toBe(isSet);
  const read = await biometricAuthToCredentials();
  expect(read && { pass: read.pass }).toEqual(credentials);
  expect(await askForBiometricAuth()).toBe(isOffered);
});

test("while a member is signed in, another person's credentials don't count", async () => {
  await SecureData.saveData('credentials', '{"email":"naledi@example.co.za","pass":"x"}');
  const counts = async (emailAddress: string) => {
    Variables.primaryUser = new User({ id: 1, emailAddress });
    return biometricAuthSet();
  };
  expect([await counts('Naledi@example.co.za'), await counts('themba@example.co.za')]).toEqual([true, false]);
  Variables.primaryUser = null;
});

test('a failed biometric check neither enables nor disables it', async () => {
  const credentials = new Credentials({ email: 'a@b.za', pass: 'x' });
  check.mockRejectedValueOnce(new Error('lockout'));
  expect(await credentialsToBiometricAuth(credentials)).toBe(false);
  expect(await biometricAuthSet()).toBe(false);

  expect(await credentialsToBiometricAuth(credentials)).toBe(true);
  check.mockResolvedValueOnce(false);
  await disableBiometricAuth();
  expect(await biometricAuthSet()).toBe(true);
  await disableBiometricAuth();
  expect(await biometricAuthSet()).toBe(false);
});

test('does not offer it again after a "No thanks"', async () => {
  await neveAskBioAuth();
  expect(await askForBiometricAuth()).toBe(false);
  expect(await TempData.get('neverAskBioAUth')).toBe('neverAskBioAUth');
});
