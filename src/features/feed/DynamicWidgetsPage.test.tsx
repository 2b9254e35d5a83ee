import { act, render, screen } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { callProduct } from '../../clients/product/requests';
import { Config } from '../../core/config/Config';
import { CallFailure } from '../../core/http/http';
import { injected } from '../../core/injected';
import { invalidate } from '../../core/invalidate';
import { User } from '../../core/models/User';
import { connectivity } from '../../core/platform/connectivity';
import { listenToLifecycle } from '../../core/platform/lifecycle';
import { people } from '../../core/session';
import { Variables } from '../../core/Variables';
import { StaleContentBanner } from '../../kit/loading/StaleContent';
import { DynamicFeed } from './DynamicFeed';
import { DynamicWidgetsPage } from './DynamicWidgetsPage';
import { FeedReply } from './FeedReply';

jest.mock('../../clients/product/requests');
jest.mock('../../core/platform/lifecycle', () => ({
  ...jest.requireActual('../../core/platform/lifecycle'),
  listenToLifecycle: jest.fn(() => () => {}),
}));

const balance = (text: string) => JSON.stringify({ feedMap: { wallet: { kind: 'text', text } }, items: [] });
const open = (fresh: boolean) =>
  render(<DynamicWidgetsPage hasBar mode="normal" path="v5/get/feed/tsy/wallet" fresh={fresh} />);

beforeEach(() => {
  invalidate();
  Variables.config = Config.fromMap(appConfig);
  Variables.primaryUser = new User({ id: 7 });
  injected.isDPM = () => false;
});

test.each(['normal', 'card'] as const)('loads after an expired session and a new sign-in: %s', async (mode) => {
  const news = JSON.stringify({ feedMap: { news: { kind: 'text', text: 'Good news' } }, items: [] });
  jest.mocked(callProduct).mockRejectedValueOnce(new CallFailure('signed out')).mockResolvedValueOnce(news);
  await render(<DynamicWidgetsPage hasBar fresh mode={mode} path="v5/get/feed/tsy/news" />);
  expect(await screen.findByRole('button', { name: 'Sign in' })).toBeOnTheScreen();
  await act(async () => people.setValue([new User({ id: 7 })]));
  expect(await screen.findByText('Good news')).toBeOnTheScreen();
});

test.each([false, true])('a return to the app reads amounts anew (fresh: %s)', async (fresh) => {
  jest.mocked(callProduct).mockResolvedValueOnce(balance('R 100')).mockResolvedValueOnce(balance('R 50'));
  await open(fresh);
  expect(await screen.findByText('R 100')).toBeOnTheScreen();
  await act(() => jest.mocked(listenToLifecycle).mock.calls.forEach(([moved]) => void moved('foreground')));
  expect(await screen.findByText('R 50')).toBeOnTheScreen();
});

test.each([
  ['shows the old feed while it reloads', false, 1],
  ['never shows an old balance while it reloads', true, 0],
])('%s', async (_, fresh, old) => {
  jest.mocked(callProduct).mockResolvedValueOnce(balance('R 100'));
  const { unmount } = await open(fresh);
  expect(await screen.findByText('R 100')).toBeOnTheScreen();
  await unmount();

  jest.mocked(callProduct).mockReturnValue(new Promise(() => {}));
  await open(fresh);
  expect(screen.queryAllByText('R 100')).toHaveLength(old);
});

test('says that the stored copy is not up to date while the latest feed is slow', async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  jest.mocked(callProduct).mockReturnValue(new Promise(() => {}));
  const stored = { feedMap: { home: { kind: 'text', text: 'R 3 850' } }, items: [] };
  jest.spyOn(DynamicFeed, 'getFirst').mockResolvedValueOnce(FeedReply.fromMap(stored));
  await render(
    <>
      <DynamicWidgetsPage mode="card" path="v5/get/feed/tsy/home" />
      <StaleContentBanner isLast />
    </>,
  );
  expect(await screen.findByText('R 3 850')).toBeOnTheScreen();
  expect(screen.queryByText('Not up to date')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(3_000));
  expect(screen.getByText('Not up to date')).toBeOnTheScreen();
  jest.useRealTimers();
});

test('loads the feed by itself when the connection is back', async () => {
  const listening = jest.spyOn(connectivity, 'listen').mockReturnValue(() => {});
  const offers = JSON.stringify({ feedMap: {}, items: [] });
  jest.mocked(callProduct).mockRejectedValueOnce(new CallFailure('no connection')).mockResolvedValueOnce(offers);
  await render(<DynamicWidgetsPage mode="card" path="v5/get/feed/tsy/offers" />);
  expect(await screen.findByText('No connection')).toBeOnTheScreen();
  await act(async () => listening.mock.lastCall?.[0]());
  expect(screen.queryByText('No connection')).toBeNull();
});
