import { SecureData } from '../../core/stores/SecureData';
import { TempData } from '../../core/stores/TempData';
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
