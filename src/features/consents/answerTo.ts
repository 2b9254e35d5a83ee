import type { Policy } from '../../clients/administrator/consents/VeltConsent';
import type { Consent, VeltUserConsent } from '../../clients/administrator/consents/VeltUserConsent';

const statuses = ['active', 'rejected', 'inactive'] as const;

/** How the member stands to a policy now; nothing before the first answer. */
export const answerTo = ({ name }: Policy, consents: VeltUserConsent): Consent | undefined =>
  statuses.flatMap((status) => consents.getConsents(status).get(name ?? '') ?? [])[0];

export const isGiven = (answer?: Consent): boolean => answer?.status === 'active';

/** Nothing for a consent that is not in force and was not refused either. */
export function wordsOf(answer?: Consent): string | null {
  if (isGiven(answer)) return 'Consent granted';
  return answer?.status === 'rejected' ? 'Consent rejected' : null;
}
