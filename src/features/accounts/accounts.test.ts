import appConfig from '../../../config/editions/kelo/appconfig.json';
import { appStatus, changeState } from '../../core/AppStatus';
import { Config } from '../../core/config/Config';
import { User } from '../../core/models/User';
import { alarms } from '../../core/platform/alarms';
import { kv } from '../../core/platform/kv';
import { identity, onMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { TempData } from '../../core/stores/TempData';
import { Variables } from '../../core/Variables';
import { submitted } from '../../forms/flow/__mocks__/submitted';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { recover, register, savePushToken, updateUser } from './account';
import { getFamily, removeFromFamily, saveUser } from './people';
import { updateUserProfilePicture } from './picture';
import { b2cLogin, login, logout, otpAuth, soapLogin, validateToken } from './signIn';
import { UserManagementBloc } from './UserManagementBloc';

jest.mock('../../core/log/debug');

const person = (id: string, more = {}) => ({
  response: JSON.stringify({ ID: id, userType: '0', Name: 'Naledi', ...more }),
});
const naledi = person('42', { keloToken: 'secret', memberNumber: '004127758' });
const themba = person('43', { keloToken: 'other' });

const forget = jest.fn();
onMemberChange(forget);

/** Stubs the next replies. Returns a function that reads the form that was sent. */
function answer(reply: object, status = 200): () => URLSearchParams {
  const fetched = jest.spyOn(globalThis, 'fetch').mockClear();
  fetched.mockImplementation(async () => Response.json(reply, { status }));
  return () => new URLSearchParams(String(fetched.mock.calls[0]?.[1]?.body));
}

/** Makes these changes of the phone's store fail. */
const refuse = (...changes: ('set' | 'remove')[]) =>
  changes.map((change) => jest.spyOn(kv, change).mockRejectedValue(new Error('full')));

const asked = jest.spyOn(AlertPage, 'show');

const signIn = () => login({ emailAddress: 'naledi@example.co.za', password1: 'Protea' });

beforeEach(async () => {
  Variables.config = Config.fromMap(appConfig);
  answer({});
  await logout();
  await SecureData.clearData();
  await TempData.clear();
  jest.clearAllMocks();
  asked.mockResolvedValue(0);
});

describe('signing in with an e-mail address', () => {
  test('sends the password in one field only, and signs the member in', async () => {
    const sent = answer(naledi);
    expect(await signIn()).toMatchObject({ id: 42, keloToken: 'secret' });
    expect(Object.fromEntries(sent())).toMatchObject({
      param1: 'naledi@example.co.za',
      param2: 'Protea',
      silentLogin: '0',
    });
    expect(sent().has('password1')).toBe(false);
    expect(Variables.primaryUser?.id).toBe(42);
  });

  test.each([
    [{ error: 'Wrong password' }, 200, { reason: 'Wrong password' }],
    [{ error: 'Down' }, 503, { outcome: 'refused', cause: 503 }],
    [{}, 200, { outcome: 'unreadable' }],
    [person('x', { keloToken: 'secret' }), 200, { outcome: 'unreadable' }],
  ])('tells a refusal from an unusable answer: %j, %d', async (reply, status, failure) => {
    answer(reply, status);
    await expect(signIn()).rejects.toMatchObject(failure);
  });

  test("clears the previous member's data first, but keeps the phone's own settings", async () => {
    answer(naledi);
    await signIn();
    await saveUser(new User({ firstName: 'Amo' }));
    await SecureData.saveData('chats', 'private');
    await TempData.save('hasBeenOnboarded', 'done');
    await alarms.set('medicine', { title: null, message: null, moment: 0 });
    await logout();
    expect(UserManagementBloc.usersStream.latest).toEqual([]);

    answer(naledi);
    await signIn();
    expect(UserManagementBloc.usersStream.latest.map(({ firstName }) => firstName)).toEqual(['Naledi', 'Amo']);
    expect([await SecureData.getData('chats'), await alarms.pending()]).toEqual(['private', ['medicine']]);
    await logout();
    forget.mockClear();

    answer(themba);
    // A write for the previous member is still in flight.
    forget.mockImplementationOnce(() => void SecureData.saveData('chats', 'late'));
    await signIn();
    expect(UserManagementBloc.usersStream.latest.map(({ id }) => id)).toEqual([43]);
    expect([await SecureData.getData('chats'), await alarms.pending()]).toEqual([null, []]);
    expect(await TempData.get('hasBeenOnboarded')).toBe('done');
    expect(forget).toHaveBeenCalledTimes(1);
  });

  test("asks before it removes another member's data, without naming her", async () => {
    answer(naledi);
    await signIn();
    const amo = await saveUser(new User({ firstName: 'Amo' }));
    await logout();
    await signIn();
    expect(asked).not.toHaveBeenCalled();

    answer(themba);
    for (const answered of [1, null]) {
      asked.mockResolvedValueOnce(answered);
      await expect(signIn()).rejects.toThrow('cancelled');
    }
    expect(asked.mock.lastCall?.[1]).toBe('What others have kept on this phone goes, also their reminders.');
    // Cancelling keeps the first member's data.
    expect(getFamily()).toMatchObject([{ firstName: 'Amo' }]);
    expect(await SecureData.getCollectionList('familyUsers')).toHaveLength(1);

    await removeFromFamily(amo);
    asked.mockClear();
    expect(await signIn()).toMatchObject({ id: 43 });
    expect(asked).not.toHaveBeenCalled();
  });

  test('the first member on a phone keeps what was stored before she signed in', async () => {
    await SecureData.saveData('introduction', 'seen');
    answer(naledi);
    await signIn();
    expect(await SecureData.getData('introduction')).toBe('seen');
  });

  test('empties the stores when their owner cannot be read', async () => {
    answer(naledi);
    await signIn();
    await saveUser(new User({ firstName: 'Amo' }));
    await logout();
    const unreadable = jest.spyOn(TempData, 'get').mockRejectedValue(new Error('unreadable'));
    await signIn();
    unreadable.mockRestore();
    expect(await SecureData.getCollectionList('familyUsers')).toEqual([]);
  });

  test("stores that could not be emptied don't pass to the next member", async () => {
    answer(naledi);
    await signIn();
    await saveUser(new User({ firstName: 'Amo' }));
    await logout();

    answer(themba);
    const { remove } = kv;
    const refusal = jest.spyOn(kv, 'remove').mockImplementation(async (key) => {
      if (key.startsWith('secure:')) throw new Error('full');
      return remove(key);
    });
    await signIn();
    expect(UserManagementBloc.usersStream.latest.map(({ id }) => id)).toEqual([43]);
    expect(await kv.keys()).toContain('secure:familyUsers');
    expect(await kv.get('plain:userId')).toBe('"nobody"');
    refusal.mockRestore();
  });

  test('keeps nothing of a sign-in that was cancelled in flight', async () => {
    const attempt = new AbortController();
    jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
      attempt.abort();
      return Response.json(naledi);
    });
    await expect(login({ emailAddress: 'a@b.za', password1: 'x' }, attempt.signal)).rejects.toThrow('cancelled');
    expect(Variables.primaryUser).toBeNull();
    expect(await SecureData.getCollectionList('users')).toEqual([]);
  });
});

test('a sign-in that is cancelled while the stores are being emptied signs no one in', async () => {
  answer(naledi);
  await signIn();
  changeState('isLoggedIn');
  answer(themba);
  const attempt = new AbortController();
  const { clearData } = SecureData;
  jest.spyOn(SecureData, 'clearData').mockImplementationOnce((...cleared) => {
    attempt.abort();
    return clearData(...cleared);
  });
  await expect(login({ emailAddress: 'a@b.za', password1: 'x' }, attempt.signal)).rejects.toThrow('cancelled');
  expect([Variables.primaryUser, appStatus.latest]).toEqual([null, 'isLoggedOut']);
});

test('a member stays signed in when another tab empties the shared store', async () => {
  answer(naledi);
  const member = await signIn();
  await SecureData.clearData();
  await saveUser(new User({ firstName: 'Amo' }));
  expect(UserManagementBloc.userStream.latest).toBe(member);
  expect(getFamily()).toMatchObject([{ firstName: 'Amo' }]);
});

test('an account without an id stays the member, also after a change', async () => {
  answer(naledi);
  const member = await signIn();
  await saveUser(Object.assign(member, { id: null, emailAddress: 'new@example.co.za' }));
  expect([Variables.primaryUser, getFamily()]).toEqual([member, []]);
});

test('a person who cannot be read does not stop the sign-in', async () => {
  answer(naledi);
  await signIn();
  await saveUser(new User({ firstName: 'Amo' }));
  await SecureData.saveCollectionItem('familyUsers', { firstName: 5 });
  await logout();
  expect(await signIn()).toMatchObject({ id: 42 });
  expect(getFamily()).toMatchObject([{ firstName: 'Amo' }]);
});

test('a family change that cannot be stored holds until the app closes, and an alert says so', async () => {
  answer(naledi);
  await signIn();
  const told = jest.spyOn(AlertPage, 'showFailure').mockResolvedValue(0);
  const amo = await saveUser(new User({ firstName: 'Amo' }));
  expect(told).not.toHaveBeenCalled();
  const refusals = refuse('set', 'remove');
  await removeFromFamily(amo);
  await saveUser(new User({ firstName: 'Gogo' }));
  for (const refusal of refusals) refusal.mockRestore();
  expect(getFamily()).toMatchObject([{ firstName: 'Gogo' }]);
  expect(told).toHaveBeenCalledTimes(2);
});

describe("signing in with the administrator's credentials", () => {
  const signInThere = () => soapLogin('01', `<&"'>`, 'o&brien');

  test('escapes each character once, and remembers the beneficiary', async () => {
    const sent = answer(naledi);
    expect(await signInThere()).toBeInstanceOf(User);
    expect(sent().get('password')).toBe('&lt;&amp;&quot;&apos;&gt;');
    expect(identity).toMatchObject({ dependantCode: '01', userName: 'o&brien' });
  });

  test('a refusal leaves nothing behind', async () => {
    answer({ error: 'Wrong password' });
    await expect(signInThere()).rejects.toMatchObject({ reason: 'Wrong password' });
    expect([Variables.primaryUser, identity.dependantCode]).toEqual([null, null]);
  });

  test('a member can sign in on a phone whose store is full', async () => {
    answer(naledi);
    const refusals = refuse('set', 'remove');
    expect(await signInThere()).toMatchObject({ id: 42 });
    expect(UserManagementBloc.usersStream.latest.map(({ id }) => id)).toEqual([42]);
    for (const refusal of refusals) refusal.mockRestore();
  });

  test('confirming the password keeps loaded and stored data, even if the phone has lost whose it is', async () => {
    answer(naledi);
    await signInThere();
    if (Variables.primaryUser) Variables.primaryUser.planName = 'Flexi 240';
    await SecureData.saveData('chats', 'private');
    await TempData.save('userId', 'nobody');
    forget.mockClear();
    expect(await signInThere()).toMatchObject({ planName: 'Flexi 240' });
    expect([forget.mock.calls.length, await SecureData.getData('chats')]).toEqual([0, 'private']);
  });

  test.each([
    ['01', 0, 'private'],
    ['02', 1, null],
  ] as const)('what an earlier version has stored for 01 stays hers: %s signs in', async (code, questions, kept) => {
    answer(naledi);
    await TempData.save('userId', '42');
    await SecureData.saveData('dependantCode', '01');
    await SecureData.saveData('chats', 'private');
    await soapLogin(code, 'Protea', 'o&brien');
    expect([asked.mock.calls.length, await SecureData.getData('chats')]).toEqual([questions, kept]);
  });

  test('a relative who shares the account is asked first, and finds nothing of the other', async () => {
    answer(naledi);
    await signInThere();
    await SecureData.saveData('chats', 'private');
    forget.mockClear();
    asked.mockClear();
    await soapLogin('02', 'Protea', 'o&brien');
    expect([asked.mock.calls.length, forget.mock.calls.length]).toEqual([1, 1]);
    expect([await SecureData.getData('chats'), identity.dependantCode]).toEqual([null, '02']);
  });

  test('a relative who shares the account stays herself if the check of the token answers with the other', async () => {
    answer(person('42', { Name: 'Themba', UserUUID: '85', keloToken: 'secret' }));
    await soapLogin('01', 'Protea', 'o&brien');
    answer(person('42', { Name: 'Naledi', UserUUID: '88', memberNumber: '1', keloToken: 'renewed' }));
    await validateToken();
    const who = { firstName: 'Themba', idNumber: '85', memberNumber: null, userType: 0, keloToken: 'renewed' };
    expect(Variables.primaryUser).toMatchObject(who);
  });
});

test('a second sign-in whose token has no dependant code keeps the known one', async () => {
  const signIn = () => b2cLogin(new User({ id: 42, keloToken: 'token' }), 'naledi');
  await signIn();
  identity.dependantCode = '01';
  await signIn();
  expect(identity.dependantCode).toBe('01');
});

test('an update keeps what the reply leaves out, and forgets a refused one-time PIN', async () => {
  answer(naledi);
  await signIn();
  const sent = answer(person('42', { Email: 'new@example.co.za', memberNumber: '' }));
  expect(await updateUser({ emailAddress: 'new@example.co.za' }, '12345')).toMatchObject({
    emailAddress: 'new@example.co.za',
    memberNumber: '004127758',
    keloToken: 'secret',
  });
  expect(UserManagementBloc.otp).toBe('12345');
  // The phone knows only the first of her first names.
  expect(sent().has('Name')).toBe(false);
  answer({ error: 'Wrong PIN' });
  await expect(updateUser({}, '12345')).rejects.toThrow();
  expect(UserManagementBloc.otp).toBeNull();
});

test('an update sends a changed name', async () => {
  answer(naledi);
  await signIn();
  const sent = answer(naledi);
  await updateUser({ firstName: 'Lerato', lastName: 'Dube' }, '12345');
  expect(Object.fromEntries(sent())).toMatchObject({ Name: 'Lerato', Surname: 'Dube' });
});

describe('a changed picture', () => {
  const picture = { base64: 'iVBO', mimeType: 'image/png' };
  const [old, other] = ['https://pictures/1', 'https://pictures/2'];
  const lost = () => Promise.reject(new TypeError('The line is dead'));
  const taken = async (url: string | null) => Response.json({ url });

  test.each([
    ['is accepted', picture, () => taken(other), old, { status: 'accepted' }, other],
    ['is removed', null, () => taken(null), old, { status: 'accepted' }, null],
    ['is refused', picture, async () => Response.json({}, { status: 413 }), other, { status: 'refused' }, old],
    [
      'counts as accepted when the answer is lost but the record has it',
      picture,
      lost,
      other,
      { status: 'accepted' },
      other,
    ],
    [
      'counts as removed when the answer is lost but the record has none',
      null,
      lost,
      null,
      { status: 'accepted' },
      null,
    ],
    ['is unknown while the record still has the old one', picture, lost, old, { status: 'unknown' }, old],
  ])('%s', async (_, change, reply, onRecord, outcome, url) => {
    let profileimg: string | null = old;
    const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
      if (!String(address).endsWith('/profilepic')) return Response.json(person('42', { profileimg }));
      profileimg = onRecord;
      return reply();
    });
    await signIn();
    expect(await submitted((request) => updateUserProfilePicture(change, request))).toMatchObject(outcome);
    expect(Variables.primaryUser?.profileUrl).toBe(url);
    const sent = fetched.mock.calls.filter(([address]) => String(address).endsWith('/profilepic'));
    const { base64, mimeType } = change ?? { base64: '', mimeType: '' };
    expect(sent.map(([, request]) => JSON.parse(String(request?.body)))).toEqual([
      { base64Image: base64, userId: '42', mimeType },
    ]);
  });
});

test('sends the push token of the member to the back end', async () => {
  Variables.primaryUser = new User({ id: 42 });
  const fetched = jest.spyOn(globalThis, 'fetch');
  await savePushToken('T1');
  const [address, request] = fetched.mock.lastCall ?? [];
  expect(address).toMatch(/\/pushtoken$/);
  expect(JSON.parse(String(request?.body))).toEqual({ token: 'T1', uid: 42 });
});

test('a registration whose answer was lost continues with the account that it opened, also on a retry', async () => {
  const account = { emailAddress: 'naledi@example.co.za', idNumber: '88', mobileNumber: '0820000000' };
  const replies: Record<string, (() => Response)[]> = {
    register: [() => Response.error(), () => Response.json({ error: 'You have an account already' })],
    reset: [() => Response.error(), () => Response.json(naledi)],
  };
  const fetched = jest.spyOn(globalThis, 'fetch').mockClear();
  fetched.mockImplementation(async (address) => {
    const reply = replies[String(address).split('/').at(-1) ?? '']?.shift()?.();
    if (reply?.type === 'error') throw new TypeError('Lost');
    return reply ?? Response.json({});
  });
  await expect(register(account)).rejects.toThrow('no connection');
  expect(await register(account)).toMatchObject({ id: 42 });
  expect(Variables.primaryUser).toBeNull();
  const form = new URLSearchParams(String(fetched.mock.lastCall?.[1]?.body));
  expect(Object.fromEntries(form)).toMatchObject(account);
});

test('a refused registration sends no PIN to an account that somebody else has opened', async () => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockClear();
  fetched.mockImplementation(async () => Response.json({ error: 'You have an account already' }));
  await expect(register({ emailAddress: 'themba@example.co.za' })).rejects.toThrow();
  expect(fetched.mock.calls.filter(([address]) => String(address).includes('otp/'))).toEqual([]);
});

describe('a step that was cancelled in flight signs no one in', () => {
  const steps: Record<string, (signal: AbortSignal) => Promise<unknown>> = {
    register: (signal) => register({ firstName: 'Naledi' }, {}, signal),
    recover: (signal) => recover({ idNumber: '88' }, signal),
    otpAuth: (signal) => otpAuth(new User({ id: 42 }), '12345', signal),
  };
  test.each(Object.entries(steps))('%s', async (_, step) => {
    const attempt = new AbortController();
    jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
      attempt.abort();
      return Response.json(naledi);
    });
    await expect(step(attempt.signal)).rejects.toThrow('cancelled');
    expect(Variables.primaryUser).toBeNull();
  });
});

test.each([
  ['an update of her account', '/register', naledi, () => updateUser({}, '12345').catch(() => {})],
  ['a check of her token', '/validate', naledi, () => validateToken()],
  [
    'a new picture',
    '/profilepic',
    { url: null },
    () => submitted((request) => updateUserProfilePicture(null, request)),
  ],
])('%s that ends after the sign-out does not sign the member in again', async (_, path, reply, change) => {
  answer(naledi);
  await signIn();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    if (!String(address).endsWith(path)) return Response.json(naledi);
    await logout();
    return Response.json(reply);
  });
  void change();
  await new Promise(setImmediate);
  expect(Variables.primaryUser).toBeNull();
  expect(await SecureData.getCollectionList('users')).toEqual([]);
});

test.each([
  ['a check of her token', () => validateToken()],
  ['an update of her account', () => updateUser({}, '12345')],
])("another person's record in answer to %s does not open that person's account", async (_, ask) => {
  answer(naledi);
  await signIn();
  answer(themba);
  await expect(ask()).rejects.toThrow('unreadable');
  expect(Variables.primaryUser).toMatchObject({ id: 42, keloToken: 'secret' });
});

test('signing out removes the member from memory, streams and stores', async () => {
  answer(naledi);
  await signIn();
  await logout();
  expect([Variables.primaryUser, UserManagementBloc.userStream.latest]).toEqual([null, null]);
  expect(UserManagementBloc.usersStream.latest).toEqual([]);
  expect(await SecureData.getCollectionList('users')).toEqual([]);
  expect(appStatus.latest).toBe('isLoggedOut');
});
