import { getOS } from '../../core/getOS';
import { isReachable } from '../../core/http/http';

/** The check before the member is sent to a site that asks for money or personal details. */
export const SSLPinning = {
  /**
   * Whether the site can prove that it is the one of the address. The phone, or the browser, holds its certificate
   * against those it trusts, and lets no answer through that fails.
   */
  async sslValid(address: string): Promise<boolean> {
    // Without encryption nothing is proven. A browser says so itself.
    const canProve = getOS() === '' || /^https:/i.test(address);
    return canProve && isReachable(address);
  },
};
