import { LogUtils } from '../../core/log/LogUtils';
import { orNull } from '../../core/log/orNull';
import { type KeyMap, parseJson, record, text } from '../../core/records';
import { SecureData } from '../../core/stores/SecureData';
import { TempData } from '../../core/stores/TempData';
import { Variables } from '../../core/Variables';
import { isAdministratorSignIn, UserManagementBloc } from '../accounts';
import { MedicalAidBloc } from '../member';
import { BiometricAuthentication } from './BiometricAuthentication';

/** What signs a person in again. The administrator's sign-in wants other parts of it than the single sign-on. */
export class Credentials extends record({
  name: text,
  email: text,
  pass: text,
  dependantCode: text,
  username: text,
}) {}

/** Both belong to the phone, and outlive a change of person. */
const CREDENTIALS = 'credentials';
const NEVER_ASK = 'neverAskBioAUth';

const stored = (): Promise<string | null> => SecureData.getData(CREDENTIALS);

/** Also not passed when the phone checks nobody for now. */
const isOwner = (): Promise<boolean> => BiometricAuthentication.authenticate().catch(() => false);

/** Whether the phone can sign somebody in without a password. */
export async function biometricAuthSet(): Promise<boolean> {
  const text = await stored();
  const credentials = await orNull(null, () => parseJson(text ?? ''));
  return credentials !== null && credentials !== '';
}

/** By what the edition's sign-in tells the signed-in person from others. */
export const ownAccount = (): Partial<Credentials> =>
  isAdministratorSignIn()
    ? { username: UserManagementBloc.userId, dependantCode: MedicalAidBloc.beneficiaryNumber }
    : { email: Variables.primaryUser?.emailAddress ?? null };

/** Whether what the phone has stored is the signed-in person's own: whoever borrows it must not send its owner's password. */
export async function hasOwnCredentials(): Promise<boolean> {
  const credentials = await orNull(null, async () => Credentials.fromJson((await stored()) ?? ''));
  const account = Object.entries(ownAccount()) as [keyof Credentials, string | null][];
  return account.every(([key, own]) => own && String(credentials?.[key]).toLowerCase() === own.toLowerCase());
}

/** Whether to offer it after a sign-in with a password: once, and not where it is set up or cannot be. */
export async function askForBiometricAuth(): Promise<boolean> {
  const declined = await orNull('never_ask', () => TempData.get(NEVER_ASK));
  void LogUtils.log('ask_for_biometric_auth', declined);
  if (declined !== null || (await stored()) !== null) return false;
  const isEnabled = await BiometricAuthentication.biometricEnabled();
  void LogUtils.log('biometric_enabled', isEnabled);
  return isEnabled;
}

/** The stored credentials, for the phone's owner alone. */
export async function biometricAuthToCredentials(): Promise<Credentials | null> {
  if (!(await isOwner())) return null;
  const credentials = await stored();
  return orNull(null, () => Credentials.fromJson(credentials ?? ''));
}

/** Lets the phone's owner sign in by these credentials from now on. False when the check or the phone refuses it. */
export async function keepCredentials(credentials: KeyMap): Promise<boolean> {
  if (!(await isOwner())) return false;
  const keep = () => SecureData.saveData(CREDENTIALS, JSON.stringify(credentials)).then(() => true);
  return (await orNull('save_data', keep)) ?? false;
}

export async function credentialsToBiometricAuth(credentials: Credentials): Promise<boolean> {
  await clearNeverAsk();
  return keepCredentials(credentials.toMap());
}

export async function disableBiometricAuth(): Promise<void> {
  if (await isOwner()) await SecureData.clearData({ key: CREDENTIALS });
}

/** As if biometric sign-in had never been spoken of. */
export async function clearBioAuth(): Promise<void> {
  await clearNeverAsk();
  await SecureData.clearData({ key: CREDENTIALS });
}

/** A phone too full to remember the wish asks again. */
export const neveAskBioAuth = (): Promise<unknown> => orNull('never_ask', () => TempData.save(NEVER_ASK, NEVER_ASK));

const clearNeverAsk = (): Promise<unknown> => orNull('never_ask', () => TempData.clear({ key: NEVER_ASK }));
