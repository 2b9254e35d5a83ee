import { LogUtils } from '../../core/log/LogUtils';
import { nullOnError } from '../../core/log/nullOnError';
import { dependantCode } from '../../core/memberNumber';
import { type KeyMap, record, text } from '../../core/records';
import { forMember, identity } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { TempData } from '../../core/stores/TempData';
import { Variables } from '../../core/Variables';
import { isAdministratorSignIn } from '../accounts';
import { BiometricAuthentication } from './BiometricAuthentication';

/** The administrator's sign-in uses user name and dependant code, single sign-on uses the e-mail address. */
export class Credentials extends record({
  name: text,
  email: text,
  pass: text,
  dependantCode,
  username: text,
}) {}

/** Both belong to the phone, and stay when another member signs in. */
const CREDENTIALS = 'credentials';
const NEVER_ASK = 'neverAskBioAUth';

const stored = (): Promise<string | null> => SecureData.getData(CREDENTIALS);

/** False also when the phone is locked out. */
const isOwner = (): Promise<boolean> => forMember(() => BiometricAuthentication.authenticate().catch(() => false));

/** What the signed-in member types to say who she is. Empty when nobody is signed in. */
export function ownAccount(): Partial<Credentials> {
  const { primaryUser } = Variables;
  if (!primaryUser) return {};
  const { userName: username, dependantCode } = identity;
  return isAdministratorSignIn() ? { username, dependantCode } : { email: primaryUser.emailAddress };
}

/**
 * Whether credentials for a biometric sign-in are stored. While a member is signed in, only her own count: another
 * person's would open that person's account.
 */
export async function biometricAuthSet(): Promise<boolean> {
  const credentials = await nullOnError(null, async () => Credentials.fromJson((await stored()) ?? ''));
  if (!credentials) return false;
  const account = Object.entries(ownAccount()) as [keyof Credentials, string | null][];
  return account.every(([key, own]) => own && String(credentials[key]).toLowerCase() === own.toLowerCase());
}

/** Whether to offer biometric sign-in: only once, and only if the phone supports it and has no credentials yet. */
export async function askForBiometricAuth(): Promise<boolean> {
  const declined = await nullOnError('never_ask', () => TempData.get(NEVER_ASK));
  void LogUtils.log('ask_for_biometric_auth', declined);
  if (declined !== null || (await stored()) !== null) return false;
  const isEnabled = await BiometricAuthentication.biometricEnabled();
  void LogUtils.log('biometric_enabled', isEnabled);
  return isEnabled;
}

/** The stored credentials, after a biometric check. */
export async function biometricAuthToCredentials(): Promise<Credentials | null> {
  if (!(await isOwner())) return null;
  const credentials = await stored();
  return nullOnError(null, () => Credentials.fromJson(credentials ?? ''));
}

/** Stores the credentials after a biometric check. False when the check fails or the phone can't store them. */
export async function saveCredentials(credentials: KeyMap): Promise<boolean> {
  if (!(await isOwner())) return false;
  const keep = () => SecureData.saveData(CREDENTIALS, JSON.stringify(credentials)).then(() => true);
  return (await nullOnError('save_data', keep)) ?? false;
}

export async function credentialsToBiometricAuth(credentials: Credentials): Promise<boolean> {
  await clearNeverAsk();
  return saveCredentials(credentials.toMap());
}

export async function disableBiometricAuth(): Promise<void> {
  if (await isOwner()) await SecureData.clearData({ key: CREDENTIALS });
}

/** Deletes the credentials and the "No thanks", so that biometric sign-in is offered again. */
export async function clearBioAuth(): Promise<void> {
  await clearNeverAsk();
  await SecureData.clearData({ key: CREDENTIALS });
}

/** If the phone can't store the "No thanks", the offer comes again. */
export const neveAskBioAuth = (): Promise<unknown> =>
  nullOnError('never_ask', () => TempData.save(NEVER_ASK, NEVER_ASK));

const clearNeverAsk = (): Promise<unknown> => nullOnError('never_ask', () => TempData.clear({ key: NEVER_ASK }));
