import type { PageName } from '../../core/Nav';
import { configuration } from '../../core/Variables';

/** The page that welcomes people in an edition that has one of its own; null for the usual one. */
export function welcomeRoute(): PageName | null {
  const { useSingleSignOn, loginbot } = configuration();
  if (useSingleSignOn) return '/single-sign-on';
  return loginbot ? '/welcome-bot' : null;
}
