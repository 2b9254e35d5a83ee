import { act, renderHook, waitFor } from '@testing-library/react-native';
import * as account from '../../clients/product/account';
import type { Config } from '../../core/config/Config';
import { injected } from '../../core/injected';
import { LogUtils } from '../../core/log/LogUtils';
import { User } from '../../core/models/User';
import { Nav, navigation } from '../../core/Nav';
import { push } from '../../core/platform/push';
import { notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { preventInterruption } from '../../kit/untilUserIdle';
import { initPushNotification } from './initPushNotification';
import { NotificationsBloc } from './NotificationsBloc';
import { usePushMessages } from './usePushMessages';

const log = jest.spyOn(LogUtils, 'log').mockResolvedValue();
const save = jest.spyOn(account, 'sendPushToken').mockResolvedValue();
jest.spyOn(navigation, 'getRootState').mockImplementation();
const opened = jest.spyOn(Nav, 'push').mockResolvedValue(null);
beforeEach(() => jest.clearAllMocks());

test.each([
  ['a new token is registered', 'new', new User({ id: 1, firebaseToken: 'old' }), ['new'], 'new', 0],
  ['a known token is kept', null, new User({ id: 1, firebaseToken: 'old' }), [], 'old', 0],
  ['a missing token is reported', null, new User({ id: 1 }), [], null, 1],
  ['a token is not sent without a member', 'new', null, [], undefined, 0],
])('%s', async (_, token, user, registered, known, reports) => {
  Variables.primaryUser = user;
  jest.spyOn(NotificationsBloc.instance, 'getPushToken').mockResolvedValueOnce(token);
  await initPushNotification();
  expect(save.mock.calls.map(([, told]) => told)).toEqual(registered);
  expect(user?.firebaseToken).toBe(known);
  expect(log).toHaveBeenCalledTimes(reports);
});

test('a push message opens the notifications while the home is open', async () => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  Variables.primaryUser = new User({ id: 1 });
  Variables.config = { scheme: 'TSY' } as Config;
  injected.isDPM = () => false;
  const { hasTap } = NotificationsBloc.instance;
  const stop = jest.fn();
  const listen = jest.spyOn(push, 'listen').mockReturnValue(stop);

  const first = await renderHook(usePushMessages);
  // A message doesn't cover a video call.
  const endCall = preventInterruption();
  listen.mock.lastCall?.[0]();
  expect(hasTap.latest).toBe(false);
  jest.spyOn(performance, 'now').mockReturnValueOnce(Number.NEGATIVE_INFINITY);
  endCall();
  await waitFor(() => expect(opened).toHaveBeenCalledTimes(1));

  // The tap reopens the app after the session has timed out, so the member has to sign in again.
  fetched.mockImplementationOnce(async () => {
    // The sign-out happens while the request is in flight.
    await null;
    Variables.primaryUser = null;
    notifyMemberChange();
    throw new Error('Signed out');
  });
  await act(async () => hasTap.setValue(true));
  await first.unmount();
  expect(stop).toHaveBeenCalled();
  expect(opened).toHaveBeenCalledTimes(1);

  Variables.primaryUser = new User({ id: 1 });
  const second = await renderHook(usePushMessages);
  await waitFor(() => expect(opened).toHaveBeenCalledTimes(2));
  await second.unmount();

  // The tap is used up, so the next home does not open them again.
  await renderHook(usePushMessages);
  await new Promise(setImmediate);
  expect(opened).toHaveBeenCalledTimes(2);
});
