import type { push } from '../../core/platform/push';

let mockOS = '';
jest.mock('../../core/getOS', () => ({ getOS: () => mockOS }));

let mockHuawei: object | null = null;
jest.mock('../../core/platform/huawei', () => ({
  get huawei() {
    return mockHuawei;
  },
}));

/** A stub of the Huawei services that sends these push tokens. */
const huaweiWith = (...tokens: (string | null)[]) => {
  let tell = (_: { token: string | null }) => {};
  return {
    isAvailable: async () => true,
    addListener: (_: string, listener: typeof tell) => {
      tell = listener;
    },
    requestToken: async () => {
      for (const token of tokens) tell({ token });
    },
    deleteToken: async () => {},
  };
};

test.each([
  ['an iPhone', 'ios', false, null, 'fcm'],
  ["Google's services", 'android', true, null, 'fcm'],
  ["the maker's services", 'android', false, huaweiWith('h1', null), 'HMSPUSHTOKEN_h1'],
  ['neither', 'android', false, null, null],
  ['a browser', '', false, null, null],
])('the push token of a phone with %s', async (_, os, hasGoogle, huawei, expected) => {
  [mockOS, mockHuawei] = [os, huawei];
  jest.resetModules();
  const service: typeof push = jest.requireMock('../../core/platform/push').push;
  jest.spyOn(service, 'hasGoogleServices').mockResolvedValue(hasGoogle);
  jest.spyOn(service, 'token').mockResolvedValue('fcm');

  const { NotificationsBloc } = jest.requireActual('./NotificationsBloc');
  expect(await NotificationsBloc.instance.getPushToken()).toBe(expected);
});

test('gives each member a new push token, even if the old one could not be deleted at the sign-out', async () => {
  [mockOS, mockHuawei] = ['ios', null];
  jest.resetModules();
  const service: typeof push = jest.requireMock('../../core/platform/push').push;
  const tokens = ["Naledi's", "Themba's"];
  jest.spyOn(service, 'token').mockImplementation(async () => tokens[0] ?? null);
  const remove = jest.spyOn(service, 'deleteToken').mockImplementation(async () => void tokens.shift());
  const { notifyMemberChange } = jest.requireActual('../../core/session');
  const { instance } = jest.requireActual('./NotificationsBloc').NotificationsBloc;
  expect(await instance.getPushToken()).toBe("Naledi's");

  remove.mockRejectedValueOnce(new Error('no connection'));
  notifyMemberChange();
  await new Promise(setImmediate);
  // The next sign-in begins.
  notifyMemberChange();
  expect(await instance.getPushToken()).toBe("Themba's");
  expect(await instance.getPushToken()).toBe("Themba's");
});

test.each(['start', 'connection'] as const)(
  'a push token that a sign-out without a connection has left is deleted at the next %s',
  async (event) => {
    [mockOS, mockHuawei] = ['ios', null];
    jest.resetModules();
    const remove = jest.spyOn(jest.requireMock('../../core/platform/push').push, 'deleteToken').mockResolvedValue(null);
    const listen = jest.spyOn(jest.requireMock('../../core/platform/connectivity').connectivity, 'listen');
    const { notifyMemberChange } = jest.requireActual('../../core/session');
    const { NotificationsBloc } = jest.requireActual('./NotificationsBloc');
    const connect = () => (listen.mock.lastCall?.[0] as (() => void) | undefined)?.();
    connect();
    await new Promise(setImmediate);
    // Closing the app is no sign-out: her messages still arrive.
    expect(remove).not.toHaveBeenCalled();

    remove.mockRejectedValueOnce(new Error('no connection'));
    notifyMemberChange();
    await new Promise(setImmediate);
    if (event === 'start') new NotificationsBloc();
    else connect();
    await new Promise(setImmediate);
    expect(remove).toHaveBeenCalledTimes(2);
  },
);
