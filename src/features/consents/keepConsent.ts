import { getUserConsents } from '../../clients/administrator/consents';
import type { Result } from '../../core/models/Result';
import { sendAndVerify } from '../../forms/flow/sendAndVerify';

/**
 * Saves how a beneficiary stands to a policy. Where no answer comes, the record of her consents has the last word: it must
 * say whether she consents as `isGranted` does, which is null for what it cannot tell, a yes along with a no.
 */
export const keepConsent = (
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
