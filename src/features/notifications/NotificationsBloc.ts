import { getOS } from '../../core/getOS';
import { debug } from '../../core/log/debug';
import { Observer } from '../../core/Observer';
import { cloud } from '../../core/platform/cloud';
import { huawei } from '../../core/platform/huawei';
import { push } from '../../core/platform/push';
import { onMemberChange } from '../../core/session';

/** By this mark the back end knows that a token is not one of Google's service. */
const HUAWEI_MARK = 'HMSPUSHTOKEN_';
const HUAWEI_SERVICES = 28;
const HUAWEI_SCOPE = 'HCM';

/**
 * Finds out where push messages reach this phone, and remembers that one was tapped. Each member has a token of their
 * own, so that no message for one reaches the next. A phone with both services keeps the token that came last.
 */
export class NotificationsBloc {
  static readonly instance = new NotificationsBloc();

  /**
   * A message was tapped, or came to the open home, and has yet to lead somewhere. While nobody is signed in it waits, as
   * when the tap started the app.
   */
  readonly hasTap = new Observer(false);
  private token: string | null = null;
  /** The services, as the signed-in member asks them; null before she does. */
  private asked: Promise<unknown> | null = null;
  /** The phone may have a token that was made for somebody else: a start finds the one of the run before. */
  private hasToken = true;
  private cleared = Promise.resolve();

  private constructor() {
    void this.followTaps();
    // Heard for the life of the process: the service may replace a token at any time.
    huawei?.addListener('onToken', ({ token }) => {
      if (token) this.token = HUAWEI_MARK + token;
    });
    onMemberChange(() => {
      this.token = null;
      this.asked = null;
      this.cleared = this.giveUpToken();
    });
  }

  /** Asks for a token once for each sign-in. Null where no service has one. */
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

  /** What is sent to the earlier token reaches nobody any more. Without a connection the next sign-in tries again. */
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
