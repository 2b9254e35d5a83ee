import { changeState } from '../../core/AppStatus';
import { Api } from '../../core/http/Api';
import { CallFailure, type HttpFields } from '../../core/http/http';
import { LogUtils } from '../../core/log/LogUtils';
import { logData } from '../../core/log/usageLog';
import type { DependantCode } from '../../core/memberNumber';
import { User } from '../../core/models/User';
import { type Identity, identity, notifyMemberChange } from '../../core/session';
import { removeNullValues } from '../../core/utils';
import { getString, Variables } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { askForPerson, personIn } from './callLegacy';
import { escapeXml, loginForm } from './legacyForms';
import { getFamily, save } from './people';
import { peopleStore } from './peopleStore';
import { UserManagementBloc } from './UserManagementBloc';

/** The splash screen waits for this answer; only after it can the member retry. */
const TOKEN_TIMEOUT = 10_000;

const isSignedIn = (user: User): boolean =>
  Variables.primaryUser !== null && String(Variables.primaryUser.id) === String(user.id);

/** The text names no one: the next member must not learn who used this phone before. */
async function agreesToEmpty(): Promise<boolean> {
  const { continueText, cancel } = getString();
  const message = 'What others have kept on this phone goes, also their reminders.';
  return (await AlertPage.show('Sign in on this phone?', message, [continueText, cancel])) === 0;
}

/**
 * Removes what another member has kept on this phone, if the one who signs in agrees. Returns the people whom she has
 * added here earlier.
 */
async function changeMember(owner: string, signal?: AbortSignal): Promise<User[]> {
  if ((await peopleStore.wouldLose(owner)) && !(await agreesToEmpty())) throw new CallFailure('cancelled');
  // Before the stores are emptied, so that late replies for the previous member are not stored in them.
  notifyMemberChange();
  await peopleStore.claimFor(owner);
  await peopleStore.removeAccounts();
  const family = await peopleStore.family();
  if (!signal?.aborted) return family;
  // Somebody may have been signed in until now.
  changeState('isLoggedOut');
  throw new CallFailure('cancelled');
}

/** Signs the person in. A member who is signed in already, and confirms her password, keeps the loaded data. */
async function takeOver(user: User, who: Partial<Identity> & { owner: string }, signal?: AbortSignal): Promise<User> {
  const family = who.owner === identity.owner ? getFamily() : await changeMember(who.owner, signal);
  // A second sign-in may leave out what the first one has told.
  Object.assign(identity, removeNullValues(who));
  return save(renewed(user), family);
}

/** Replies leave out fields that the phone knows, such as the plan. Those keep their value. */
function renewed(reply: User): User {
  // Through the stored form, so that both sides have the same fields.
  const told = User.fromMap(reply.toMap());
  if (!Variables.primaryUser || !isSignedIn(told)) return told;
  const known = Object.entries(told.toMap()).filter(([, value]) => value !== null && value !== '');
  // Changes the same object, because others hold a reference to it.
  return Object.assign(Variables.primaryUser, Object.fromEntries(known));
}

/** Updates the signed-in member. Another person's record is refused: it would open that person's account to her. */
export function refresh(reply: User): User {
  if (!isSignedIn(reply)) throw new CallFailure('unreadable');
  return save(renewed(reply));
}

/** Signs in with e-mail address and password. Rejects with a `Refusal` when the back end says no. */
export async function login(answers: HttpFields, signal?: AbortSignal): Promise<User> {
  const user = await askForPerson('user_management_login', 'user/login', await loginForm(answers), signal);
  return takeOver(user, { owner: String(user.id) }, signal);
}

/** Like `login`, with the administrator's credentials. */
export async function soapLogin(
  dependantCode: DependantCode,
  password: string,
  userName: string,
  signal?: AbortSignal,
): Promise<User> {
  const form = { username: escapeXml(userName), password: escapeXml(password), dependantCode };
  const found = await askForPerson('soap_login', 'velt/user/auth', form, signal);
  // A family may share one account.
  return takeOver(found, { owner: `${found.id}/${dependantCode}`, userName, dependantCode }, signal);
}

/** Signs in the person that the identity service returned for this account. */
export const b2cLogin = (user: User, account: string, signal?: AbortSignal): Promise<User> =>
  takeOver(user, { owner: account, dependantCode: user.dependantCode }, signal);

export async function otpAuth(user: User, otp: string, signal?: AbortSignal): Promise<User> {
  const found = await askForPerson('otp_auth', 'user/activate', { otp, id: String(user.id) }, signal);
  const signedIn = await takeOver(found, { owner: String(found.id) }, signal);
  UserManagementBloc.otp = otp;
  return signedIn;
}

/**
 * Null when the back end refuses the token. Throws when there is no answer. Of the answer only a new token is kept: two
 * of a family may share an account, and the record in it may be the other's.
 */
export async function validateToken(): Promise<User | null> {
  const reply = await Api.call('user/token/validate', {}, { timeout: TOKEN_TIMEOUT });
  if (reply && 'response' in reply) {
    const { id, userType, keloToken } = personIn(reply.response);
    return refresh(new User({ id, userType, keloToken }));
  }
  // A server error doesn't mean that the token is invalid.
  if (!reply || reply.status >= 500) throw new Error('No answer on the token');
  void LogUtils.log('validate_token', 'refused');
  return null;
}

/** Doesn't close any pages: the caller does. */
export async function logout(): Promise<void> {
  // Logged first: after the sign-out the event would have no member.
  void logData('/profile', '/logout');
  // Before the first await, so that no late reply signs the member in again.
  notifyMemberChange();
  await peopleStore.removeAccounts();
  changeState('isLoggedOut');
}
