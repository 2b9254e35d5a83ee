import { getOS } from '../../core/getOS';
import { debug } from '../../core/log/debug';
import { Observer } from '../../core/Observer';
import { cloud } from '../../core/platform/cloud';
import { huawei } from '../../core/platform/huawei';
import { push } from '../../core/platform/push';
import { onMemberChange } from '../../core/session';

/** This prefix tells the back end that a token is not from Google's push service. */
const HUAWEI_MARK = 'HMSPUSHTOKEN_';
const HUAWEI_SERVICES = 28;
const HUAWEI_SCOPE = 'HCM';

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

  /**
   * Deletes the old token, so that messages for the last member no longer arrive. If that fails, the next sign-in tries
   * again.
   */
  private async giveUpToken(): Promise<void> {
    if (!this.hasToken) return;
    const outcomes = await Promise.allSettled([push.deleteToken(), huawei?.deleteToken(HUAWEI_SCOPE)]);
    this.hasToken = outcomes.some(({ status }) => status === 'rejected');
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
