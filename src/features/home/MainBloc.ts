import { changeState } from '../../core/AppStatus';
import { signedIn } from '../../core/appEvents';
import { localTime } from '../../core/dates';
import { deviceInfo } from '../../core/deviceInfo';
import type { EventName } from '../../core/log/EventName';
import { LogUtils } from '../../core/log/LogUtils';
import { nullOnError } from '../../core/log/nullOnError';
import { logData } from '../../core/log/usageLog';
import { Nav } from '../../core/Nav';
import { cloud } from '../../core/platform/cloud';
import { forMember, onMemberChange } from '../../core/session';
import { TempData } from '../../core/stores/TempData';
import { waitAtMost } from '../../core/utils';
import { configuration, isMember, Variables } from '../../core/Variables';
import { whenIdle } from '../../core/whenIdle';
import { preload } from '../../kit/Load';
import { checkAPIConnection } from '../../kit/loading/ConnectivityWidget';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { logout, validateToken } from '../accounts';
import { getCoverage, getCurrentBeneficiaryDetails } from '../member';
import { getHomeNotifications } from '../notifications';
import { welcomeRoute } from '../sign-in';
import { clearPrivateData } from './clearPrivateData';
import { homeFeed } from './homeFeed';
import { namedHome } from './homeRoute';
import { loadCover } from './loadCover';
import { sessionListener } from './sessionTimeout';

/** For loads that are not awaited. A failure is logged and stops nothing. */
const inBackground = (event: EventName, load: Promise<unknown>): void => {
  load.catch((error) => LogUtils.log(event, error));
};

/** How long the start waits for a page's code. */
const CODE_TIMEOUT = 5_000;
/** How long it waits for the feed, so that the home opens with its content. */
const FEED_TIMEOUT = 1_000;

/** Preloads the code of the next page. If that fails, the page shows the error. */
const untilLoaded = (code: Promise<unknown>): Promise<void> =>
  waitAtMost(CODE_TIMEOUT, code).catch((error) => LogUtils.log('first_page', error));

async function askForFeed(path: string): Promise<void> {
  const { DynamicFeed } = await import('../feed');
  DynamicFeed.askEarly(path);
  await preload(DynamicFeed.getFirst, { path });
}

export class MainBloc {
  static readonly instance = new MainBloc();

  private constructor() {
    sessionListener();
    onMemberChange(clearPrivateData);
  }

  /**
   * Opens the first page, or the home if a member has just signed in. Rejects if it can't, for example without a connection.
   * An account in the store is ignored: a restart always signs out, so the account belongs to another tab.
   */
  async init(): Promise<void> {
    if (Variables.primaryUser?.keloToken) return this.openHome();
    const wasOnboarded = (await nullOnError('onboarded', () => TempData.get('hasBeenOnboarded'))) !== null;
    if (!wasOnboarded) return changeState('showOnBoardingPage');
    cloud.begin();
    const welcome = welcomeRoute();
    if (welcome) await untilLoaded(Nav.load(welcome));
    changeState('isLoggedOut');
  }

  private async openHome(): Promise<void> {
    inBackground('last_login', TempData.save('lastLoginAt', localTime()));
    const feed = this.askForHome();
    // The menu has its own import: the first screen doesn't need its animations.
    const code = untilLoaded(Promise.all([Nav.load(namedHome()), import('./HomeDrawer')]));
    const checked = configuration().useSingleSignOn ? Variables.primaryUser : validateToken();
    const [user] = await forMember(() => Promise.all([checked, deviceInfo()]));
    if (user) return this.initUser(code, feed);
    await logout();
    // Once the sign-in pages have closed.
    whenIdle(() => void AlertPage.showFailure("We couldn't log you in"));
  }

  /**
   * Starts loading the home while the token is still being checked. If the token is refused, the sign-out removes what was
   * loaded. Resolves once the feed is there.
   */
  private async askForHome(): Promise<void> {
    if (!configuration().scheme) return;
    // The home shows notifications only after this check.
    checkAPIConnection();
    inBackground('get_notifications', getHomeNotifications());
    inBackground('get_coverage', getCoverage());
    const feed = homeFeed();
    if (feed) await askForFeed(feed).catch((error) => LogUtils.log('home_feed', error));
  }

  /**
   * Starts loading the member's data and opens the home without waiting for all of it. Pages load what they need themselves.
   */
  private async initUser(code: Promise<void>, feed: Promise<void>): Promise<void> {
    const { scheme, organisationTypeId } = configuration();
    if (!scheme) return changeState('lightUser');

    if (isMember()) inBackground('get_beneficiary', getCurrentBeneficiaryDetails());
    loadCover();
    await Promise.all([code, waitAtMost(FEED_TIMEOUT, feed)]);
    changeState('isLoggedIn');
    // Deferred, so that the home renders first.
    whenIdle(() => signedIn.emit());
    if (organisationTypeId === 0) void logData('/new-session', Variables.sessionId ?? '');
  }
}
