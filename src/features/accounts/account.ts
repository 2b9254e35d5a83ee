import { sendPushToken } from '../../clients/product/account';
import { deviceInfo } from '../../core/deviceInfo';
import { CallFailure, type Fields } from '../../core/http/http';
import { isRefused } from '../../core/http/Refusal';
import { orNull } from '../../core/log/orNull';
import { User } from '../../core/models/User';
import type { KeyMap } from '../../core/records';
import { Variables } from '../../core/Variables';
import { askForPerson, askLegacy } from './askLegacy';
import { type Registration, registrationForm } from './legacyForms';
import { mergeChanges } from './people';
import { refresh } from './signIn';
import { UserManagementBloc } from './UserManagementBloc';

/** The address of a registration that no answer came to. */
let doubtful: string | null = null;

/** The person whom the back end registered. Nobody is signed in before a one-time PIN confirms it. */
export async function register(answers: KeyMap, registration: Registration = {}, signal?: AbortSignal): Promise<User> {
  const form = registrationForm(answers, registration);
  const asked = askForPerson('user_management_register', 'user/register', form, signal);
  const user = await (registration.isUpdate ? asked : asked.catch((failure) => findNew(answers, failure, signal)));
  UserManagementBloc.otp = registration.otp ?? null;
  return user;
}

/** Where no answer came to a registration, also to an earlier one, the account may be there: it is sent another PIN. */
async function findNew(answers: KeyMap, failure: unknown, signal?: AbortSignal): Promise<User> {
  const { idNumber, mobileNumber, emailAddress } = User.fromMap(answers);
  if (signal?.aborted || (isRefused(failure) && (!emailAddress || doubtful !== emailAddress))) throw failure;
  doubtful = emailAddress;
  const found = await orNull(null, () => recover({ idNumber, mobileNumber, emailAddress }, signal));
  if (!found) throw failure;
  return found;
}

/** Changes the signed-in person's account. */
export async function updateUser(changes: KeyMap, otp: string): Promise<User> {
  const { primaryUser } = Variables;
  if (!primaryUser) throw new CallFailure('signed out');
  const answers = { ...mergeChanges(primaryUser, changes), firstName: changes.firstName ?? null };
  const reply = await register(answers, { isUpdate: true, otp }).catch((error) => {
    // The same PIN would be refused again.
    if (isRefused(error)) UserManagementBloc.otp = null;
    throw error;
  });
  return refresh(reply);
}

/** Has the back end send a one-time PIN to the person with this id. */
export async function requestOTP(id: unknown, signal?: AbortSignal): Promise<void> {
  if (id === null || id === undefined) return;
  await askLegacy('otp/request', { id: String(id) }, signal).catch((failure: CallFailure) => {
    // The PIN itself is the answer.
    if (failure.outcome !== 'unreadable') throw failure;
  });
}

/** The person whom forgotten details belong to. Nobody is signed in before a one-time PIN confirms it. */
export async function recover(answers: Fields, signal?: AbortSignal): Promise<User> {
  const form = { ...answers, DeviceInfo: await deviceInfo() };
  return askForPerson('user_management_recover', 'otp/reset', form, signal);
}

/** Tells the back end where push messages reach the signed-in member. */
export async function savePushToken(token: string): Promise<void> {
  if (Variables.primaryUser) await sendPushToken(Variables.primaryUser, token);
}
