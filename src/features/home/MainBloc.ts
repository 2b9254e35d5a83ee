import { changeState } from '../../core/AppStatus';
import { localTime } from '../../core/dates';
import { deviceInfo } from '../../core/deviceInfo';
import { logData } from '../../core/log/journey';
import { LogUtils } from '../../core/log/LogUtils';
import { orNull } from '../../core/log/orNull';
import { signedIn } from '../../core/moments';
import { Nav, type PageName } from '../../core/Nav';
import { cloud } from '../../core/platform/cloud';
import { forMember, onMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { TempData } from '../../core/stores/TempData';
import { waitAtMost } from '../../core/utils';
import { configuration, isMember, Variables } from '../../core/Variables';
import { whenIdle } from '../../core/whenIdle';
import { checkAPIConnection } from '../../kit/loading/ConnectivityWidget';
import { logout, validateToken } from '../accounts';
import { getCoverage, getCurrentBeneficiaryDetails, MedicalAidBloc } from '../member';
import { getHomeNotifications } from '../notifications';
import { welcomeRoute } from '../sign-in';
import { homeFeed } from './homeFeed';
import { namedHome } from './homeRoute';
import { loadCover } from './loadCover';
import { removeTraces } from './removeTraces';
import { sessionListener } from './sessionTimeout';

/** For loads that nobody awaits: their failure is reported and stops nothing. */
const inBackground = (event: string, load: Promise<unknown>): void => {
  load.catch((error) => LogUtils.log(event, error));
};

/** How long the home stays closed for its code. */
const PATIENCE = 5_000;
/** And how much longer for what fills it: the two would come one after the other. */
const FEED_PATIENCE = 1_000;

/** Fetches the code of a page that is about to take the place of another. Should it not come, the page says so. */
const fetchCode = (name: PageName): Promise<void> =>
  waitAtMost(PATIENCE, Nav.load(name)).catch((error) => LogUtils.log('first_page', error));

async function askForFeed(path: string): Promise<void> {
  const { DynamicFeed, loadFeedAhead } = await import('../feed');
  DynamicFeed.askEarly(path);
  await loadFeedAhead(path);
}

/** Takes the app from launch to the signed-in home. */
export class MainBloc {
  static readonly instance = new MainBloc();

  private constructor() {
    sessionListener();
    onMemberChange(removeTraces);
  }

  /**
   * Moves on to the first page: the home for a member who has just signed in. Fails when it cannot, as without a connection.
   * Nobody stays signed in over a start, so an account in the store is that of another tab.
   */
  async init(): Promise<void> {
    if (Variables.primaryUser?.keloToken) return this.openHome();
    const wasOnboarded = (await orNull('onboarded', () => TempData.get('hasBeenOnboarded'))) !== null;
    if (!wasOnboarded) return changeState('showOnBoardingPage');
    cloud.begin();
    const welcome = welcomeRoute();
    if (welcome) await fetchCode(welcome);
    changeState('isLoggedOut');
  }

  private async openHome(): Promise<void> {
    inBackground('last_login', TempData.save('lastLoginAt', localTime()));
    const feed = this.askForHome();
    const checked = configuration().useSingleSignOn ? Variables.primaryUser : validateToken();
    const [user] = await forMember(() => Promise.all([checked, deviceInfo()]));
    await (user ? this.initUser(feed) : logout());
  }

  /**
   * While the token is checked, what the home shows is on its way. Should the token be no good, it goes with the member. Ends
   * once the feed is there.
   */
  private async askForHome(): Promise<void> {
    if (!configuration().scheme) return;
    // The home shows its news once both have come.
    checkAPIConnection();
    inBackground('get_notifications', getHomeNotifications());
    inBackground('get_coverage', getCoverage());
    const feed = homeFeed();
    if (feed) await askForFeed(feed).catch((error) => LogUtils.log('home_feed', error));
  }

  /** Begins to load what the pages will show, and opens the home: who needs what is still on its way asks for it. */
  async initUser(feed: Promise<void>): Promise<void> {
    // The home's code comes while its data does.
    const code = fetchCode(namedHome());
    void cloud.setDefaultEventParameters({ user_id: String(Variables.primaryUser?.id) });
    const { scheme, organisationTypeId } = configuration();
    if (!scheme) return changeState('lightUser');

    if (isMember()) {
      // Whoever signs in by e-mail address has not said who of the family they are.
      MedicalAidBloc.beneficiaryNumber ??= await SecureData.getData('dependantCode');
      inBackground('get_beneficiary', getCurrentBeneficiaryDetails());
    }
    loadCover();
    await Promise.all([code, waitAtMost(FEED_PATIENCE, feed)]);
    changeState('isLoggedIn');
    // The home comes first.
    whenIdle(() => signedIn.begin());
    if (organisationTypeId === 0) void logData('/new-session', Variables.sessionId ?? '');
  }
}
