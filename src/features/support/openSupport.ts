import { supportUrl } from '../../clients/supportUrl';
import { launchOutsideApp } from '../../core/launchOutsideApp';
import { logPath } from '../../core/log/usageLog';
import { Nav } from '../../core/Nav';
import { configuration } from '../../core/Variables';
import { ConsentGate } from '../consents/views';

export const ROUTE = '/medical-aid-support';

/** Opens the edition's support site. Returns false when it has none. */
export function openOutside(): boolean {
  const { chatEngine, supportPageUrl } = configuration();
  if (chatEngine !== 'external' && chatEngine !== 'rorezu') return false;
  const address = chatEngine === 'external' ? supportPageUrl : supportUrl();
  if (address) void launchOutsideApp(ROUTE, address);
  return Boolean(address);
}

/**
 * For all help buttons: opens the support site, or else the support page. The site's address may say who she is, so the page
 * comes first where it has consents to ask for.
 */
export function openSupport(): void {
  void logPath(ROUTE);
  if (ConsentGate.guards(ROUTE) || !openOutside()) void Nav.push(ROUTE);
}
