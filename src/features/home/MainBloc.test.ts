import appConfig from '../../../config/editions/kelo/appconfig.json';
import { appStatus, changeState } from '../../core/AppStatus';
import { Config } from '../../core/config/Config';
import { injected } from '../../core/injected';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { files } from '../../core/platform/files';
import { kv } from '../../core/platform/kv';
import { privacy } from '../../core/platform/privacy';
import { identity, notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { TempData } from '../../core/stores/TempData';
import { Variables } from '../../core/Variables';
import { logout, saveUser } from '../accounts';
import { DynamicFeed } from '../feed';
import { MedicalAidBloc } from '../member';
import { getHomeNotifications, homeNotifications } from '../notifications';
import { MainBloc } from './MainBloc';
import { start, startUp } from './startUp';

jest.mock('../../core/platform/privacy', () => ({ privacy: { clear: jest.fn(async () => {}) } }));

const naledi = {
  ID: '42',
  userType: '0',
  Name: 'Naledi',
  Surname: 'Mokwena',
  memberNumber: '004127758',
  keloToken: 'token',
};
const news = [
  { id: 1, title: 'Your tax certificate is ready', description: 'Tap to open', action: '/document-library' },
];

/** Stubbed replies by the end of the address. A pending promise is a request in flight; undefined means no connection. */
const replies = {
  'user/token/validate': { response: JSON.stringify(naledi) },
  'location/approximate': {},
  '/coverages': { resourceType: 'Bundle', entry: [] },
  '/isdpm': { isDPM: false },
  '/medical-aid/notifications': { data: { notifications: news } },
};

function connect(changed: Record<string, unknown> = {}): void {
  const answers = Object.entries({ ...replies, ...changed });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    const [, answer] = answers.find(([end]) => String(address).endsWith(end)) ?? [];
    if (!answer) throw new TypeError('Network request failed');
    return Response.json(await answer, { status: answer === refusal ? 401 : answer === fault ? 503 : 200 });
  });
}
const refusal = { error: 'Please sign in again' };
const fault = { error: 'Busy' };
const never = new Promise<never>(() => {});

injected.isDPM = () => MedicalAidBloc.isDPM;

const signIn = () => saveUser(new User({ id: 42, memberNumber: '004127758', keloToken: 'token' }));

beforeEach(async () => {
  connect();
  await TempData.clear();
  await SecureData.clearData();
  notifyMemberChange();
  Variables.config = Config.fromMap(appConfig);
  changeState('launching');
});

test('shows the introduction on the first run, and the welcome page later', async () => {
  await MainBloc.instance.init();
  expect(appStatus.latest).toBe('showOnBoardingPage');
  await TempData.save('hasBeenOnboarded', 'done');
  await MainBloc.instance.init();
  expect(appStatus.latest).toBe('isLoggedOut');

  const unreadable = jest.spyOn(kv, 'get').mockRejectedValue(new Error('full'));
  await MainBloc.instance.init();
  expect(appStatus.latest).toBe('showOnBoardingPage');
  unreadable.mockRestore();
});

test('does not sign in a member whom another tab has stored', async () => {
  await signIn();
  notifyMemberChange();
  expect(await SecureData.getCollectionList('users')).toMatchObject([{ keloToken: 'token' }]);
  await TempData.save('hasBeenOnboarded', 'done');
  await MainBloc.instance.init();
  expect([appStatus.latest, Variables.primaryUser]).toEqual(['isLoggedOut', null]);
});

test("preloads the code of an edition's own welcome page", async () => {
  Variables.config = Config.fromMap({ ...appConfig, ssoConfig: { useSingleSignOn: true } });
  injected.loadRoutes = async () => ({ '/single-sign-on': async () => () => null });
  await TempData.save('hasBeenOnboarded', 'done');
  await MainBloc.instance.init();
  expect(Nav.loaded('/single-sign-on')).not.toBeNull();
  jest.restoreAllMocks();
});

test("preloads the code of an edition's own home", async () => {
  Variables.config = Config.fromMap({ ...appConfig, homeModule: '/care' });
  injected.loadRoutes = async () => ({ '/care': async () => () => null });
  await signIn();
  await MainBloc.instance.init();
  expect(Nav.loaded('/care')).not.toBeNull();
});

test.each([
  ['opens the home for a signed-in member', {}, 'isLoggedIn'],
  ['opens the home even if the cover fails to load', { '/coverages': undefined }, 'isLoggedIn'],
  ['opens the home before it is known how the cover is paid', { '/isdpm': never }, 'isLoggedIn'],
  ['signs the member out if her token is refused', { 'user/token/validate': refusal }, 'isLoggedOut'],
])('%s', async (_, changed, status) => {
  connect(changed);
  await signIn();
  await MainBloc.instance.init();
  expect(appStatus.latest).toBe(status);
  expect(Variables.primaryUser !== null).toBe(status === 'isLoggedIn');
});

test('a hanging token check times out, and the start can be retried', async () => {
  await signIn();
  const timeout = jest
    .spyOn(AbortSignal, 'timeout')
    .mockImplementation((timeout) => (timeout > 15_000 ? new AbortController().signal : AbortSignal.abort()));
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (_, request) => (request?.signal?.aborted ? Promise.reject(new Error()) : never));
  await expect(MainBloc.instance.init()).rejects.toThrow('No answer on the token');

  timeout.mockRestore();
  connect();
  await MainBloc.instance.init();
  expect(appStatus.latest).toBe('isLoggedIn');
});

test('opens the home before the cover and the beneficiary are loaded', async () => {
  await signIn();
  let arrive = (_: unknown) => {};
  connect({ '/coverages': new Promise((resolve) => (arrive = resolve)), '/beneficiaries': never });
  identity.dependantCode = '00';
  await MainBloc.instance.init();
  expect(appStatus.latest).toBe('isLoggedIn');
  expect(MedicalAidBloc.coverage).toBeNull();

  arrive({ entry: [] });
  while (!MedicalAidBloc.coverage) await new Promise(setImmediate);
});

test('requests the feed only once it is known how the cover is paid', async () => {
  connect({
    '/isdpm': new Promise((resolve) => setTimeout(resolve, 20, { isDPM: true })),
    '/mainFeed': { feedMap: {}, items: [] },
  });
  await signIn();
  await MainBloc.instance.init();
  expect(appStatus.latest).toBe('isLoggedIn');
  expect(MedicalAidBloc.isDPM).toBe(false);
  await DynamicFeed.getFeed('v5/get/feed/tsy/mainFeed');
  const [, request] = jest.mocked(fetch).mock.calls.findLast(([address]) => String(address).endsWith('mainFeed')) ?? [];
  expect(JSON.parse(String(request?.body))).toMatchObject({ isDPM: true });
});

test('opens a home for an edition without a scheme', async () => {
  Variables.config = Config.fromMap({ ...appConfig, scheme: null });
  await signIn();
  await MainBloc.instance.init();
  expect(appStatus.latest).toBe('lightUser');
});

test.each([
  ['without a connection', undefined],
  ['while the server is down', fault],
  ['on an empty reply', {}],
  ['on an unreadable user', { response: '{}' }],
])('%s the start fails and can be retried', async (_, answer) => {
  connect({ 'user/token/validate': answer });
  await signIn();
  await expect(MainBloc.instance.init()).rejects.toThrow();
  expect(appStatus.latest).toBe('launching');
  expect(Variables.primaryUser?.keloToken).toBe('token');
});

test('keeps the notifications if a refresh fails, and removes them when the member signs out', async () => {
  const fetchAgain = getHomeNotifications;
  connect({ '/medical-aid/notifications': refusal });
  await fetchAgain();
  expect(homeNotifications.latest).toBe('signed out');

  connect();
  await fetchAgain();
  connect({ '/medical-aid/notifications': refusal });
  await fetchAgain();
  expect(homeNotifications.latest).toMatchObject([{ title: 'Your tax certificate is ready', priority: 100 }]);

  connect();
  void signIn();
  void fetchAgain();
  notifyMemberChange();
  await new Promise(setImmediate);
  expect(homeNotifications.latest).toEqual([]);
});

test('a sign-out removes documents and the data of sites from the phone', async () => {
  await signIn();
  const document = await files.write('scan.pdf', new Uint8Array(1));
  await MainBloc.instance.init();
  jest.mocked(privacy?.clear)?.mockClear();
  notifyMemberChange();
  await expect(files.read(document)).rejects.toThrow();
  expect(privacy?.clear).toHaveBeenCalledTimes(1);
});

test('a sign-out ends a start that is in progress', async () => {
  connect({ 'user/token/validate': never });
  void signIn();
  void start();
  await new Promise(setImmediate);
  expect(startUp.latest).toBe('running');
  await logout();
  await new Promise(setImmediate);
  expect(startUp.latest).toBe('over');
});
