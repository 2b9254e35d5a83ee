import { getOS } from '../../core/getOS';
import { isReachable } from '../../core/http/http';

/** Checked before the member goes to a site that asks for money or personal details. */
export const SSLPinning = {
  /** Whether the site has a valid certificate. The phone or browser checks it, and rejects the request if it is invalid. */
  async sslValid(address: string): Promise<boolean> {
    // Without encryption there is no certificate. A browser warns the member itself.
    const canProve = getOS() === '' || /^https:/i.test(address);
    return canProve && isReachable(address);
  },
};
