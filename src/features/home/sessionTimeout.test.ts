import { appStatus, changeState } from '../../core/AppStatus';
import { localTime } from '../../core/dates';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { listenToLifecycle } from '../../core/platform/lifecycle';
import { TempData } from '../../core/stores/TempData';
import { Variables } from '../../core/Variables';
import { sessionListener, sessionLogout } from './sessionTimeout';

jest.mock('../../core/platform/lifecycle', () => ({ listenToLifecycle: jest.fn() }));

const now = new Date('2026-03-01T11:00:00');
const closeDownTo = jest.spyOn(Nav, 'closeDownTo').mockImplementation();
const clock = jest.spyOn(Date, 'now').mockReturnValue(now.getTime());

const awayFor = (minutes: number, seconds = 0) =>
  TempData.save('lastSeenAt', localTime(new Date(now.getTime() - (minutes * 60 + seconds) * 1000)));

beforeEach(() => {
  jest.clearAllMocks();
  changeState('isLoggedIn');
  Variables.primaryUser = new User({ id: 1 });
});

test('signs the member out after an hour away, and closes her pages', async () => {
  await awayFor(60);
  await sessionLogout();
  expect(appStatus.latest).toBe('isLoggedOut');
  expect(closeDownTo).toHaveBeenCalledWith('/');
});

test.each([
  ['a second less than an hour', () => awayFor(59, 59)],
  ['a first return', () => TempData.clear({ key: 'lastSeenAt' })],
])('%s leaves the member signed in', async (_, leave) => {
  await leave();
  await sessionLogout();
  expect(appStatus.latest).toBe('isLoggedIn');
});

test('a half-filled registration stays open', async () => {
  Variables.primaryUser = null;
  await awayFor(90);
  await sessionLogout();
  expect(closeDownTo).not.toHaveBeenCalled();
});

test.each([
  ['an hour later while the storage is full', 60, () => TempData.clear({ key: 'lastSeenAt' }), 'isLoggedOut'],
  ['five minutes later in another time zone', 5, () => awayFor(120), 'isLoggedIn'],
  ['with the clock corrected', -1, () => awayFor(0), 'isLoggedIn'],
  ['with the clock set back', -30, () => awayFor(0), 'isLoggedOut'],
])('measures the absence of a member who comes back %s', async (_, minutes, spoilWhatIsKept, status) => {
  sessionListener();
  const move = jest.mocked(listenToLifecycle).mock.lastCall?.[0];
  move?.('background');
  await spoilWhatIsKept();
  clock.mockReturnValueOnce(now.getTime() + minutes * 60_000);
  move?.('foreground');
  await new Promise(setImmediate);
  expect(appStatus.latest).toBe(status);
});
