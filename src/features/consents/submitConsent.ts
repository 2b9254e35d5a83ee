import { getUserConsents } from '../../clients/administrator/consents';
import type { Result } from '../../core/models/Result';
import type { Submission } from '../../forms/flow/Submission';
import { MedicalAidBloc } from '../member';

interface Answer {
  /** Her words for it, such as "answer about News and offers". Left out if she was not asked. */
  what?: string;
  policy: string;
  beneficiaryNumber: string | null;
  /** Null for mixed answers, which the record can't confirm. */
  isGranted: boolean | null;
  send: () => Promise<Result>;
}

/** Saves a consent. If the answer is lost, her record of consents shows the result. */
export function submitConsent(request: Submission, { what, policy, beneficiaryNumber, ...answer }: Answer) {
  const { memberNumber } = MedicalAidBloc;
  return request.send({
    what,
    page: '/consent-manager',
    asked: answer.isGranted,
    read: async () => (await getUserConsents(beneficiaryNumber, memberNumber)).getUserConsent(policy),
    isMade: (now, asked) => now !== null && (now === 'active') === asked,
    send: answer.send,
  });
}
