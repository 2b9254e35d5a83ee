import { changeState } from '../../core/AppStatus';
import { Api } from '../../core/http/Api';
import { CallFailure, type Fields } from '../../core/http/http';
import { logData } from '../../core/log/journey';
import { LogUtils } from '../../core/log/LogUtils';
import { orNull } from '../../core/log/orNull';
import { User } from '../../core/models/User';
import { memberChanges, onMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { getString, Variables } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { MedicalAidBloc } from '../member';
import { askForPerson, personIn } from './askLegacy';
import { escapeXml, loginForm } from './legacyForms';
import { getFamily, save } from './people';
import { peopleStore } from './peopleStore';
import { UserManagementBloc } from './UserManagementBloc';

/** The whole app waits for this answer, and the page that can try again comes only after it. */
const TOKEN_TIMEOUT = 10_000;

const isSignedIn = (user: User): boolean =>
  Variables.primaryUser !== null && String(Variables.primaryUser.id) === String(user.id);

/** Names nobody: who was here before is no business of the person who signs in. */
async function agreesToEmpty(): Promise<boolean> {
  const { continueText, cancel } = getString();
  const message = 'What others have kept on this phone goes, also their reminders.';
  return (await AlertPage.show('Sign in on this phone?', message, [continueText, cancel])) === 0;
}

interface Arrival {
  /** To whom the stores belong from now on. */
  owner?: unknown;
  /** Kept for the next start. */
  dependantCode?: string;
  /** Of a try that the member can cancel. */
  signal?: AbortSignal;
}

/** Makes this the only account. Another person's data leaves the stores before anything of this one is kept. */
async function takeOver(user: User, { owner = user.id, dependantCode, signal }: Arrival): Promise<User> {
  // A member who merely confirms a password loses nothing that is loaded. At the administrator a family may share one account.
  const { beneficiaryNumber } = MedicalAidBloc;
  const isConfirmation = isSignedIn(user) && (dependantCode ?? beneficiaryNumber) === beneficiaryNumber;
  if ((await peopleStore.wouldLose(owner)) && !(await agreesToEmpty())) throw new CallFailure('cancelled');
  // First of all: what still comes for the earlier member must not be kept in the emptied stores.
  if (!isConfirmation) memberChanges();
  await peopleStore.claimFor(owner);
  // A full phone keeps nothing, but lets her in.
  if (dependantCode !== undefined)
    await orNull('dependant_code', () => SecureData.saveData('dependantCode', dependantCode));
  await peopleStore.removeAccounts();
  const family = isConfirmation ? getFamily() : await peopleStore.family();
  // The phone was still busy when the try was cancelled.
  if (!isConfirmation && signal?.aborted) throw new CallFailure('cancelled');
  return save(renewed(user), family);
}

/** A reply knows less than the phone, such as no plan: what it leaves open stays as it was. */
function renewed(reply: User): User {
  // In the form in which the phone keeps people.
  const told = User.fromMap(reply.toMap());
  if (!Variables.primaryUser || !isSignedIn(told)) return told;
  const known = Object.entries(told.toMap()).filter(([, value]) => value !== null && value !== '');
  // The same record, for those who follow it.
  return Object.assign(Variables.primaryUser, Object.fromEntries(known));
}

/** Takes what is new about the signed-in member. Somebody else's record would open their account to her. */
export function refresh(reply: User): User {
  if (!isSignedIn(reply)) throw new CallFailure('unreadable');
  return save(renewed(reply));
}

/** With e-mail address and password. Rejects with a `CallFailure`, which is a `Refusal` where the back end says no. */
export async function login(answers: Fields, signal?: AbortSignal): Promise<User> {
  const user = await askForPerson('user_management_login', 'user/login', await loginForm(answers), signal);
  return takeOver(user, { signal });
}

/** With the administrator's credentials; otherwise as `login`. */
export async function soapLogin(
  dependantCode: string,
  password: string,
  userName: string,
  signal?: AbortSignal,
): Promise<User> {
  const form = { username: escapeXml(userName), password: escapeXml(password), dependantCode };
  const found = await askForPerson('soap_login', 'velt/user/auth', form, signal);
  const user = await takeOver(found, { dependantCode, signal });
  MedicalAidBloc.beneficiaryNumber = dependantCode;
  UserManagementBloc.userId = userName;
  return user;
}

/** Adopts the person whom the identity service knows under this account. */
export async function b2cLogin(user: User, account: string, signal?: AbortSignal): Promise<User> {
  const signedIn = await takeOver(user, { owner: account, signal });
  // Not every token says it. Whoever has signed in again is known by it already.
  MedicalAidBloc.beneficiaryNumber = user.dependantCode ?? MedicalAidBloc.beneficiaryNumber;
  return signedIn;
}

/** Activates an account with its one-time PIN and signs the person in. */
export async function otpAuth(user: User, otp: string, signal?: AbortSignal): Promise<User> {
  const found = await askForPerson('otp_auth', 'user/activate', { otp, id: String(user.id) }, signal);
  const signedIn = await takeOver(found, { signal });
  UserManagementBloc.otp = otp;
  return signedIn;
}

/** The signed-in person as the back end confirms them; null when it refuses the token. Fails when it does neither. */
export async function validateToken(): Promise<User | null> {
  const reply = await Api.call('user/token/validate', {}, { timeout: TOKEN_TIMEOUT });
  if (reply && 'response' in reply) return refresh(personIn(reply.response));
  // A server that is down says nothing of the token.
  if (!reply || reply.status >= 500) throw new Error('No answer on the token');
  void LogUtils.log('validate_token', 'refused');
  return null;
}

/** Leaves the open pages alone: whoever signs the member out closes them too. */
export async function logout(): Promise<void> {
  // Afterwards there is nobody left to report for.
  void logData('/profile', '/logout');
  // Before the first wait, so that no late reply brings the member back.
  memberChanges();
  await peopleStore.removeAccounts();
  changeState('isLoggedOut');
}

onMemberChange(() => Object.assign(UserManagementBloc, { otp: null, userId: null }));
