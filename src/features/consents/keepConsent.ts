import { getUserConsents } from '../../clients/administrator/consents';
import type { Result } from '../../core/models/Result';
import { onRecord } from '../../forms/flow/Outcome';

/** Saves how a beneficiary stands to a policy. Where no answer comes, the record of her consents has the last word. */
export function keepConsent(
  policy: string,
  beneficiaryNumber: string | null,
  memberNumber: string | null,
  send: () => Promise<Result>,
): Promise<Result> {
  const read = async () => {
    const { entry } = await getUserConsents(beneficiaryNumber, memberNumber);
    const answers = entry.filter(({ resource }) => resource?.policyRule === policy);
    return JSON.stringify(answers.map(({ resource }) => [resource?.status, resource?.period?.start]));
  };
  return onRecord({ read, isMade: (now, before) => now !== before, send });
}
