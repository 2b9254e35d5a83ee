import { CallFailure } from '../../core/http/http';
import { LogUtils } from '../../core/log/LogUtils';
import type { Holder, MemberNumber } from '../../core/memberNumber';
import { type KeyMap, own, recordsFromJson, refuse, required, text } from '../../core/records';
import { configuration, Variables } from '../../core/Variables';
import { VeltMemberDetails } from '../administrator/membership/VeltMemberDetails';
import { fetchReply, parseReply } from '../call';
import { productAddress, schemeCode } from '../product/requests';
import { CheckUserData } from './CheckUserData';
import { Member } from './Member';
import { callSignOn, reported, scheme } from './requests';

/** Where a one-time PIN was sent, including `Email`. */
export type PinNotice = KeyMap & { Email: string };

const filled = required(text);
const succeeded = (reply: KeyMap): void => {
  if (!own(reply, 'success')) refuse('success', 'value', null);
};
const pinNotice = (reply: KeyMap): PinNotice => ({ ...reply, Email: filled.read(own(reply, 'Email'), 'Email') });

/** Whether a person of the scheme already has an account. Fails with "not found" for somebody who isn't one. */
export const dorvCheckUser = (holder: Holder, signal?: AbortSignal): Promise<CheckUserData> =>
  callSignOn({
    event: 'dorv_check_user',
    path: 'v3/register/b2c/checkuser',
    body: { dependantCode: holder.dependantCode, memberNumber: holder.memberNumber, ...scheme() },
    read: (reply) => {
      const person = CheckUserData.fromMap(reply);
      if (person.onB2c === null) throw new CallFailure('not found');
      return person;
    },
    signal,
  });

/** Creates an account, which has to be confirmed with a one-time PIN. */
export function dorvRegister(answers: KeyMap, signal?: AbortSignal): Promise<PinNotice> {
  const userData = { ...answers, ...scheme() };
  void LogUtils.log('dorv_register', scheme());
  return callSignOn({ event: 'dorv_register', path: 'v3/register/b2c', body: { userData }, read: pinNotice, signal });
}

export function dorvValidateOTP(email: string, otp: string): Promise<void> {
  const body = { otp, ...scheme(), email };
  void LogUtils.log('dorv_validate_otp', scheme());
  return callSignOn({
    event: 'dorv_validate_otp',
    path: 'v3/register/b2c/validate/otp',
    body,
    read: succeeded,
  });
}

/** Sends another one-time PIN. */
export const refreshOTP = (email: string, signal?: AbortSignal): Promise<void> =>
  callSignOn({
    event: 'refresh_otp',
    path: 'v3/b2c/otp/refresh',
    body: { ...scheme(), email },
    read: succeeded,
    signal,
  });

/** Returns a token for signing in to the identity service. */
export const dorvLogin = (signInName: string, password: string, signal?: AbortSignal): Promise<string> =>
  callSignOn({
    event: 'dorv_login',
    path: 'v4/b2c/login',
    body: { signInName, password, ...scheme() },
    read: (reply) => filled.read(own(reply, 'token') || null, 'token'),
    signal,
  });

export const passResetRequestOTP = (holder: Holder, signal?: AbortSignal): Promise<PinNotice> =>
  callSignOn({
    event: 'pass_resetRequest_otp',
    path: `v3/b2c/resetpass/${schemeCode()}/otp/request`,
    body: { ...holder, ...scheme() },
    read: pinNotice,
    signal,
  });

export const passResetValidateOTP = (
  holder: Holder,
  { email, password, otp }: { email: string; password: string; otp: string },
): Promise<void> =>
  callSignOn({
    event: 'pass_reset_validate_otp',
    path: `v3/b2c/resetpass/${schemeCode()}/otp/validate`,
    body: { ...holder, ...scheme(), otp, password, email },
    read: succeeded,
  });

/** Changes the e-mail address that the member signs in with, and the one in the administrator's record. */
export function changeEmailAddress(holder: Holder, newEmail: string, password: string): Promise<void> {
  const currentEmail = Variables.primaryUser?.emailAddress ?? null;
  return callSignOn({
    event: 'change_email_address',
    path: `v3/b2c/resetemail/${schemeCode()}`,
    body: {
      b2cData: { password, newEmail, ...holder, ...scheme(), currentEmail },
      veltData: VeltMemberDetails.updateUserEmailAdaptor(holder, newEmail),
    },
    read: succeeded,
  });
}

/** The people under a member number. The request uses the edition's key, because the person may have no account yet. */
export const getMembers = (memberNumber: MemberNumber, signal?: AbortSignal): Promise<Member[]> =>
  reported('getMembers', findMembers(memberNumber, signal));

async function findMembers(memberNumber: MemberNumber, signal?: AbortSignal): Promise<Member[]> {
  const { appName, useV2WelcomePageApiKey } = configuration();
  const headers = {
    'Content-Type': 'application/json',
    Accept: 'application/json',
    id: appName,
    welcomepage: useV2WelcomePageApiKey,
  };
  const address = productAddress('v1', 'membersForB2C', schemeCode(), memberNumber);
  const { text: reply } = await fetchReply(address, { headers, signal });
  if (reply === 'Member not found') throw new CallFailure('not found');
  return parseReply(reply, (json) => recordsFromJson(Member, json));
}
