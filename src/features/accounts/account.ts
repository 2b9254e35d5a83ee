import { sendPushToken } from '../../clients/product/account';
import { deviceInfo } from '../../core/deviceInfo';
import { CallFailure, type HttpFields } from '../../core/http/http';
import { isRefused } from '../../core/http/Refusal';
import { nullOnError } from '../../core/log/nullOnError';
import { User } from '../../core/models/User';
import type { KeyMap } from '../../core/records';
import { onMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { askForPerson, callLegacy } from './callLegacy';
import { type Registration, registrationForm } from './legacyForms';
import { mergeChanges } from './people';
import { refresh } from './signIn';
import { UserManagementBloc } from './UserManagementBloc';

/** The e-mail address of an account that this phone has opened, or may have opened. */
let opened: string | null = null;
onMemberChange(() => {
  opened = null;
});

/** Registers a person. She is signed in only after a one-time PIN has confirmed the account. */
export async function register(answers: KeyMap, registration: Registration = {}, signal?: AbortSignal): Promise<User> {
  const form = registrationForm(answers, registration);
  const asked = askForPerson('user_management_register', 'user/register', form, signal);
  const user = await (registration.isUpdate ? asked : asked.catch((failure) => findNew(answers, failure, signal)));
  if (!registration.isUpdate) opened = User.fromMap(answers).emailAddress;
  UserManagementBloc.otp = registration.otp ?? null;
  return user;
}

/**
 * Asks for another PIN if the account exists already: an earlier registration may have opened it without an answer, or she
 * has gone back a step and registers again.
 */
async function findNew(answers: KeyMap, failure: unknown, signal?: AbortSignal): Promise<User> {
  const { idNumber, mobileNumber, emailAddress } = User.fromMap(answers);
  if (signal?.aborted || (isRefused(failure) && (!emailAddress || opened !== emailAddress))) throw failure;
  opened = emailAddress;
  const found = await nullOnError(null, () => recover({ idNumber, mobileNumber, emailAddress }, signal));
  if (!found) throw failure;
  return found;
}

export async function updateUser(changes: KeyMap, otp: string): Promise<User> {
  const { primaryUser } = Variables;
  if (!primaryUser) throw new CallFailure('signed out');
  const answers = { ...mergeChanges(primaryUser, changes), firstName: changes.firstName ?? null };
  const reply = await register(answers, { isUpdate: true, otp }).catch((error) => {
    // A refused PIN would be refused again: the next try asks for a new one.
    if (isRefused(error)) UserManagementBloc.otp = null;
    throw error;
  });
  return refresh(reply);
}

/** The back end sends a one-time PIN to the account with this id. */
export async function requestOTP(id: unknown, signal?: AbortSignal): Promise<void> {
  if (id === null || id === undefined) return;
  await callLegacy('otp/request', { id: String(id) }, signal).catch((failure: CallFailure) => {
    // An unreadable reply doesn't matter: the PIN has been sent.
    if (failure.outcome !== 'unreadable') throw failure;
  });
}

/** Finds an account by the member's details. She is signed in only after a one-time PIN has confirmed it. */
export async function recover(answers: HttpFields, signal?: AbortSignal): Promise<User> {
  const form = { ...answers, DeviceInfo: await deviceInfo() };
  return askForPerson('user_management_recover', 'otp/reset', form, signal);
}

export async function savePushToken(token: string): Promise<void> {
  if (Variables.primaryUser) await sendPushToken(Variables.primaryUser, token);
}
