import { injected } from './injected';
import * as outside from './launchOutsideApp';
import { LogUtils } from './log/LogUtils';
import { Nav } from './Nav';

jest.mock('./launchOutsideApp');

const launch = jest.mocked(outside.launchOutsideApp);
const page = jest.spyOn(Nav, 'push').mockResolvedValue(null);
const log = jest.spyOn(LogUtils, 'log').mockResolvedValue();

const filled = {
  confirmLogout: jest.fn(),
  openMembershipCard: jest.fn(),
  openFeed: jest.fn(),
  startVideoCall: jest.fn(),
  openWebPage: jest.fn(),
  confirmTransition: jest.fn<Promise<boolean>, [string, string | null]>(),
};
Object.assign(injected, filled);
const { confirmLogout: logout, openMembershipCard: card, openFeed: feed, startVideoCall: call } = filled;
const { openWebPage: site, confirmTransition: transition } = filled;

const all = [logout, card, feed, call, site, launch, page] as jest.Mock[];
beforeEach(() => jest.clearAllMocks());

test.each<[string, object, unknown, unknown[]]>([
  ['logout() and more', {}, logout, []],
  ['shareCard()', {}, card, []],
  ['constructor()', {}, null, []],
  ['https://kelo.example/run()', {}, null, []],
  ['tel:0860 111 222', {}, launch, ['tap-call', 'tel:0860 111 222']],
  ['mailto:help@kelo.example', {}, launch, ['tap-email', 'mailto:help@kelo.example']],
  ['v5/get/feed/TSY/claims?year=2026', { words: 'All' }, feed, ['v5/get/feed/TSY/claims', { year: '2026' }, 'All']],
  ['https://kelo.example/v5/get/feed/TSY/claims', {}, feed, ['v5/get/feed/TSY/claims', {}, null]],
  ['virtualcare-call?qid=0123', {}, call, ['0123']],
  ['https://kelo.example?inapp=1', {}, site, ['', 'https://kelo.example?inapp=1']],
  ['https://kelo.example', { title: 'Walk' }, launch, [{ title: 'Walk' }, 'https://kelo.example']],
  ['https://kelo.example', { feedName: 'main' }, launch, [{ title: 'main||main' }, 'https://kelo.example']],
  [
    'http://kelo.example',
    { feedName: 'main', title: 'Walk' },
    launch,
    [{ title: 'main||Walk' }, 'http://kelo.example'],
  ],
  ['/claims-page?from=feed', { words: 'Claims' }, page, ['/claims-page?from=feed', null, 'Claims']],
])('a tap on "%s" of %j does one thing', async (action, item, done, with_) => {
  await Nav.navOnTap(action, item);
  expect(all.filter(({ mock }) => mock.calls.length > 0)).toEqual(done ? [done] : []);
  if (done) expect(done).toHaveBeenCalledWith(...with_);
});

test('an unknown action is only reported', async () => {
  page.mockRejectedValueOnce(new Error('No page is named /new'));
  await Nav.navOnTap('/new');
  expect(log).toHaveBeenCalledWith('dynamic_widgets_item > onClicked', expect.any(Error));
});

test.each([
  [true, 1, 'Gym'],
  [false, 0, null],
])('when the notice about a partner returns %s, %d pages open', async (goesOn, opened, title) => {
  transition.mockResolvedValueOnce(goesOn);
  await Nav.navOnTap('/bookings', { transitionUrl: 'https://partner.example', title });
  expect(transition).toHaveBeenCalledWith('https://partner.example', title);
  expect(page).toHaveBeenCalledTimes(opened);
});
