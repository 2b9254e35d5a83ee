import type { PageName } from '../../core/Nav';
import { configuration } from '../../core/Variables';

/** The edition's own welcome page; null for the usual one. */
export function welcomeRoute(): PageName | null {
  const { useSingleSignOn, loginbot } = configuration();
  if (useSingleSignOn) return '/single-sign-on';
  return loginbot ? '/welcome-bot' : null;
}
