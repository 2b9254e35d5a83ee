import { Config } from '../../core/config/Config';
import { LogUtils } from '../../core/log/LogUtils';
import type { DependantCode, MemberNumber } from '../../core/memberNumber';
import { User } from '../../core/models/User';
import { environment } from '../../core/platform/environment';
import { stringToBase64 } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { testOperations } from '../__mocks__/operations';
import {
  changeEmailAddress,
  dorvCheckUser,
  dorvLogin,
  dorvRegister,
  dorvValidateOTP,
  getMembers,
  passResetRequestOTP,
  passResetValidateOTP,
  refreshOTP,
} from './accounts';
import { CheckUserData } from './CheckUserData';
import { firebaseAuth, getClaims, token2user } from './identity';

const holder = { memberNumber: '004127758', dependantCode: '01' } as const;
const schemeCode = 'TSY';
const email = 'naledi@example.co.za';

beforeEach(() => {
  Config.baseApiUrl = 'https://product';
  environment.identityUrl = 'https://identity/signIn?key=k';
  Variables.config = { scheme: schemeCode, appName: 'Kelo', useV2WelcomePageApiKey: 'key' } as Config;
  Variables.primaryUser = new User({ id: 42, keloToken: 'token', emailAddress: 'old@example.co.za' });
});

const member = { initial: 'N', surname: 'Mokwena', idNumber: '8804120000000', benefitDate: '2024-01-01T00:00:00' };

testOperations({
  dorvCheckUser: {
    call: () => dorvCheckUser(holder),
    sends: 'POST https://product/v3/register/b2c/checkuser',
    headers: { id: '42', authorization: 'token', scheme: schemeCode },
    body: { ...holder, schemeCode },
    reply: { emailHint: 'n****i@example.co.za', onB2c: true, data: null, error: null },
    gives: { onB2c: true },
  },
  dorvRegister: {
    call: () => dorvRegister({ email, psw: 'Protea' }),
    sends: 'POST https://product/v3/register/b2c',
    body: { userData: { email, psw: 'Protea', schemeCode } },
    reply: { Email: email, SMS: '082' },
    gives: { Email: email, SMS: '082' },
  },
  dorvValidateOTP: {
    call: () => dorvValidateOTP(email, '12345'),
    sends: 'POST https://product/v3/register/b2c/validate/otp',
    body: { otp: '12345', schemeCode, email },
    reply: { success: true },
    gives: undefined,
  },
  refreshOTP: {
    call: () => refreshOTP(email),
    sends: 'POST https://product/v3/b2c/otp/refresh',
    body: { schemeCode, email },
    reply: { success: true },
    gives: undefined,
  },
  dorvLogin: {
    call: () => dorvLogin(email, 'Protea'),
    sends: 'POST https://product/v4/b2c/login',
    body: { signInName: email, password: 'Protea', schemeCode },
    reply: { token: 'a.b.c' },
    gives: 'a.b.c',
  },
  passResetRequestOTP: {
    call: () => passResetRequestOTP(holder),
    sends: 'POST https://product/v3/b2c/resetpass/tsy/otp/request',
    body: { ...holder, schemeCode },
    reply: { Email: email },
    gives: { Email: email },
  },
  passResetValidateOTP: {
    call: () => passResetValidateOTP(holder, { email, password: 'Karoo', otp: '12345' }),
    sends: 'POST https://product/v3/b2c/resetpass/tsy/otp/validate',
    body: { ...holder, schemeCode, email, password: 'Karoo', otp: '12345' },
    reply: { success: true },
    gives: undefined,
  },
  changeEmailAddress: {
    call: () => changeEmailAddress(holder, email, 'Protea'),
    sends: 'POST https://product/v3/b2c/resetemail/tsy',
    body: {
      b2cData: { ...holder, schemeCode, password: 'Protea', newEmail: email, currentEmail: 'old@example.co.za' },
      veltData: expect.objectContaining({
        id: '004127758',
        identifier: [
          { type: { text: 'MembershipNumber' }, value: '004127758' },
          { type: { text: 'BeneficiaryNumber' }, value: '01' },
        ],
        telecom: [{ system: 'email', value: email, use: 'home' }],
      }),
    },
    reply: { success: true },
    gives: undefined,
  },
  getMembers: {
    call: () => getMembers('00412/7758' as MemberNumber),
    sends: 'GET https://product/v1/membersForB2C/tsy/00412%2F7758',
    headers: { id: 'Kelo', welcomepage: 'key' },
    reply: [member],
    gives: [{ surname: 'Mokwena', idNumber: null }],
  },
  firebaseAuth: {
    call: () => firebaseAuth('a.b.c'),
    sends: 'POST https://identity/signIn?key=k',
    body: { token: 'a.b.c', returnSecureToken: true },
    reply: { idToken: 'd.e.f' },
    gives: 'd.e.f',
  },
});

test.each([
  ['a refusal with a reason', { error: 'No', token: 'a.b.c' }, 400, { reason: 'No' }],
  ['a refusal with a good status', { error: 'No' }, 200, { reason: 'No' }],
  ['a refusal in plain text', 'Invalid OTP', 400, { outcome: 'refused', cause: 400 }],
  ['a refusal without a word', '', 401, { outcome: 'refused' }],
  ['a refusal without a word, of a signed-in member', '', 401, { outcome: 'signed out' }],
  ['no token', { token: '' }, 200, { outcome: 'unreadable' }],
  ['a server that is down', { error: 'No' }, 502, { cause: 502 }],
])('a sign-in call that gets %s', async (whose, reply, status, trouble) => {
  if (!whose.includes('signed-in')) Variables.primaryUser = null;
  const logged = jest.spyOn(LogUtils, 'log');
  const body = typeof reply === 'string' ? reply : JSON.stringify(reply);
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(body, { status }));
  await expect(dorvLogin(email, 'Protea')).rejects.toMatchObject(trouble);
  expect(logged.mock.lastCall).toEqual(['dorv_login', expect.stringMatching(/^(refused|signed out|unreadable)$/)]);
});

test.each([
  ['null', 200],
  ['<html></html>', 404],
])('a member whom the scheme does not know is not found: %s %d', async (body, status) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(body, { status }));
  await expect(dorvCheckUser(holder)).rejects.toMatchObject({ outcome: 'not found' });
});

test.each([
  ['an unknown number', 'Member not found', 200, 'not found'],
  ['a person without a date of joining', JSON.stringify([{ surname: 'Mokwena' }]), 200, 'unreadable'],
])('a member number: %s', async (_, body, status, outcome) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(body, { status }));
  const log = jest.spyOn(LogUtils, 'log');
  await expect(getMembers('004127758')).rejects.toMatchObject({ outcome });
  expect(JSON.stringify(log.mock.calls)).not.toContain('004127758');
});

test('the check of an account includes the records of the family', () => {
  const resource = {
    identifier: [{ type: { text: 'BeneficiaryNumber' }, value: '00' }],
    name: [{ given: ['Zoë'] }],
  };
  const data = stringToBase64(JSON.stringify({ entry: [{ resource }] }));
  const named = (code: DependantCode, family: string) =>
    new CheckUserData({ data: family }).getDetails(code)?.name?.[0]?.given;
  expect([named('00', data), named('01', data), named('00', '%')]).toEqual([['Zoë'], undefined, undefined]);
});

test('the person is read from the token', () => {
  const tokenOf = (claims: object) => `h.${stringToBase64(JSON.stringify(claims)).replace(/=+$/, '')}.s`;
  const token = tokenOf({ user_id: 'u1', userId: 42, firstName: 'Zoë', dependantCode: '01', exp: 1 });
  expect(token2user(token)).toMatchObject({
    account: 'u1',
    user: { id: 42, firstName: 'Zoë', dependantCode: '01', keloToken: token },
  });
  for (const unknown of [{}, { dependantCode: '' }])
    expect(token2user(tokenOf({ user_id: 'u1', ...unknown })).user.dependantCode).toBeNull();
  expect([getClaims('h.%%.s'), getClaims('h')]).toEqual([null, null]);
  expect(() => token2user(tokenOf({ user_id: 'u1', firstName: 7 }))).toThrow();
});
