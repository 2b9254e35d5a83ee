import type { Policy } from '../../clients/administrator/consents/VeltConsent';
import type { Consent, VeltUserConsent } from '../../clients/administrator/consents/VeltUserConsent';

const statuses = ['active', 'rejected', 'inactive'] as const;

/** The current answer to a policy. An active consent wins over a rejection, and that over a withdrawn consent. */
export const answerTo = ({ name }: Policy, consents: VeltUserConsent): Consent | undefined =>
  statuses.flatMap((status) => consents.getConsents(status).get(name ?? '') ?? [])[0];

export const isGiven = (answer?: Consent): boolean => answer?.status === 'active';

/** Null for a withdrawn consent, which is neither granted nor rejected. */
export function wordsOf(answer?: Consent): string | null {
  if (isGiven(answer)) return 'Consent granted';
  return answer?.status === 'rejected' ? 'Consent rejected' : null;
}
