import { getUserConsents } from '../../clients/administrator/consents';
import type { Result } from '../../core/models/Result';
import { sendAndVerify } from '../../forms/flow/sendAndVerify';

/**
 * Saves a consent. If the answer is lost, her record of consents shows the outcome: it must match `isGranted`. That is
 * null for mixed answers, which the record can't confirm.
 */
export const submitConsent = (
  policy: string,
  beneficiaryNumber: string | null,
  memberNumber: string | null,
  isGranted: boolean | null,
  send: () => Promise<Result>,
): Promise<Result> =>
  sendAndVerify({
    asked: isGranted,
    read: async () => (await getUserConsents(beneficiaryNumber, memberNumber)).getUserConsent(policy),
    isMade: (now, asked) => now !== null && (now === 'active') === asked,
    send,
  });
