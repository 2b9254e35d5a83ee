import { appStatus, changeState } from '../../core/AppStatus';
import { localTime } from '../../core/dates';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { TempData } from '../../core/stores/TempData';
import { Variables } from '../../core/Variables';
import { sessionLogout } from './sessionTimeout';

const now = new Date('2026-03-01T11:00:00');
const closeDownTo = jest.spyOn(Nav, 'closeDownTo').mockImplementation();
jest.spyOn(Date, 'now').mockReturnValue(now.getTime());

const awayFor = (minutes: number, seconds = 0) =>
  TempData.save('lastSeenAt', localTime(new Date(now.getTime() - (minutes * 60 + seconds) * 1000)));

beforeEach(() => {
  jest.clearAllMocks();
  changeState('isLoggedIn');
  Variables.primaryUser = new User({ id: 1 });
});

test('an hour away signs the member out and closes what they had open', async () => {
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
