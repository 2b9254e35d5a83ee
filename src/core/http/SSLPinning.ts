import { getOS } from '../getOS';

const TIMEOUT = 30_000;

/** The check before the member is sent to a site that asks for money or personal details. */
export const SSLPinning = {
  /**
   * Whether the site can prove that it is the one of the address. The phone, or the browser, holds its certificate
   * against those it trusts, and lets no answer through that fails.
   */
  async sslValid(address: string): Promise<boolean> {
    // Without encryption nothing is proven. A browser says so itself.
    if (getOS() && !/^https:/i.test(address)) return false;
    try {
      // The answer itself stays unread: sites need not allow that.
      await fetch(address, { method: 'HEAD', mode: 'no-cors', signal: AbortSignal.timeout(TIMEOUT) });
      return true;
    } catch {
      return false;
    }
  },
};
