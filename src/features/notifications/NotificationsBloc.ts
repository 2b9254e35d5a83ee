import { getOS } from '../../core/getOS';
import { debug } from '../../core/log/debug';
import { nullOnError } from '../../core/log/nullOnError';
import { Observer } from '../../core/Observer';
import { cloud } from '../../core/platform/cloud';
import { connectivity } from '../../core/platform/connectivity';
import { huawei } from '../../core/platform/huawei';
import { push } from '../../core/platform/push';
import { onMemberChange, people } from '../../core/session';
import { TempData } from '../../core/stores/TempData';

/** This prefix tells the back end that a token is not from Google's push service. */
const HUAWEI_MARK = 'HMSPUSHTOKEN_';
const HUAWEI_SERVICES = 28;
const HUAWEI_SCOPE = 'HCM';
/** In the plain store from a sign-out until the push token is deleted. */
const OLD_TOKEN = 'oldPushToken';

/**
 * Gets the push token, and remembers that a push message was tapped. Each member gets a new token, so that messages for one
 * never reach the next. On a phone with two push services the last token wins.
 */
export class NotificationsBloc {
  static readonly instance = new NotificationsBloc();

  /**
   * True if a push message was tapped, or arrived on the open home, and the notifications have not opened yet. If the tap
   * started the app, this waits for the sign-in.
   */
  readonly hasTap = new Observer(false);
  private token: string | null = null;
  /** The signed-in member's request for a token; null before the first one. */
  private asked: Promise<unknown> | null = null;
  /** Whether the phone may have an old token. True at first, because the last run may have left one. */
  private hasToken = true;
  private cleared = Promise.resolve();

  private constructor() {
    void this.followTaps();
    // Never removed, because the service may replace the token at any time.
    huawei?.addListener('onToken', ({ token }) => {
      if (token) this.token = HUAWEI_MARK + token;
    });
    onMemberChange(() => {
      this.token = null;
      this.asked = null;
      this.cleared = this.giveUpToken();
    });
    void this.finishSignOut();
    connectivity.listen(() => void this.finishSignOut());
  }

  /** Requests a token once per sign-in. Null if no push service has one. */
  async getPushToken(): Promise<string | null> {
    this.asked ??= this.ask();
    await this.asked;
    return this.token;
  }

  private async ask(): Promise<void> {
    await this.cleared;
    this.hasToken = true;
    await Promise.all([this.initHmsToken(), this.initFirebaseToken()]);
  }

  /** Deletes the old token, so that messages for the last member no longer arrive. */
  private async giveUpToken(): Promise<void> {
    if (!this.hasToken) return;
    await nullOnError('push_token', () => TempData.save(OLD_TOKEN, 1));
    const outcomes = await Promise.allSettled([push.deleteToken(), huawei?.deleteToken(HUAWEI_SCOPE)]);
    this.hasToken = outcomes.some(({ status }) => status === 'rejected');
    if (!this.hasToken) void nullOnError('push_token', () => TempData.clear({ key: OLD_TOKEN }));
  }

  /** Deletes a token that a sign-out without a connection has left. Closing the app isn't a sign-out, and keeps it. */
  private async finishSignOut(): Promise<void> {
    const isLeft = (await nullOnError('push_token', () => TempData.get(OLD_TOKEN))) !== null;
    if (isLeft && people.latest.length === 0) this.cleared = this.giveUpToken();
  }

  async supportsGMS(): Promise<boolean> {
    return getOS() === 'android' && isThere('google services', push.hasGoogleServices());
  }

  async supportsHMS(): Promise<boolean> {
    return getOS() === 'android' && isThere('huawei services', huawei?.isAvailable(HUAWEI_SERVICES));
  }

  private async followTaps(): Promise<void> {
    push.followTaps(() => this.hasTap.setValue(true));
    if (await isThere('message that started the app', push.hasStartedApp())) this.hasTap.setValue(true);
  }

  private async initFirebaseToken(): Promise<void> {
    if (getOS() !== 'ios' && !(await this.supportsGMS())) return;
    try {
      this.token = (await push.token()) ?? this.token;
    } catch (error) {
      debug('firebase token error', error);
      cloud.recordError(error, 'non-fatal');
    }
  }

  private async initHmsToken(): Promise<void> {
    if (!huawei || !(await this.supportsHMS())) return;
    try {
      await huawei.requestToken(HUAWEI_SCOPE);
    } catch (error) {
      debug('huawei token error', error);
    }
  }
}

async function isThere(name: string, check: Promise<boolean> | undefined): Promise<boolean> {
  try {
    return (await check) ?? false;
  } catch (error) {
    debug(name, error);
    return false;
  }
}
