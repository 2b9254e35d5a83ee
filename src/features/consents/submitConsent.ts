import { getUserConsents, revokeVeltConsent, saveConsent } from '../../clients/administrator/consents';
import type { DependantCode } from '../../core/memberNumber';
import type { Result } from '../../core/models/Result';
import { fingerprint } from '../../forms/flow/fingerprint';
import { PendingRequest, pendingRequests } from '../../forms/flow/pendingRequests';
import { RequestKind } from '../../forms/flow/RequestKind';
import type { Submission } from '../../forms/flow/Submission';
import { submit } from '../../forms/flow/submit';
import { getHolder } from '../member';

const KIND = 'consent';
/**
 * Notes that she has said "No" while an earlier "Yes" may still arrive. It is kept with the pending requests, since these
 * outlast a restart and are deleted with her data, but is never sent.
 */
const REFUSAL_NOTE = 'last word';

interface Answer {
  /** Her words for it, such as 'answer "Yes" about "News and offers"'. Left out if she was not asked. */
  what?: string;
  policy: string;
  beneficiaryNumber: DependantCode | null;
  /** Null for mixed answers, which the record can't confirm. */
  isGranted: boolean | null;
  call: () => Promise<Result>;
}

/** Notes a "No" if an earlier "Yes" may still arrive after it. Any other answer ends the note. */
async function noteRefusal({ what = '', policy, isGranted }: Answer): Promise<void> {
  const id = `${REFUSAL_NOTE} ${policy}`;
  if (isGranted !== false) return void (await pendingRequests.remove({ id }));
  const earlier = await pendingRequests.unknown(KIND, fingerprint(policy));
  if (earlier.every(({ asked }) => asked === false)) return;
  const note = { id, kind: REFUSAL_NOTE, subject: policy, what, status: 'unknown', isTold: true } as const;
  await pendingRequests.save(new PendingRequest({ ...note, sentAt: Date.now() }));
}

/** Saves a consent. If the answer is lost, her record of consents shows the result. */
export async function submitConsent(request: Submission, answer: Answer): Promise<Result> {
  const { what, policy, beneficiaryNumber, isGranted, call } = answer;
  await noteRefusal(answer);
  return request.send({
    what,
    subject: policy,
    page: '/consent-manager',
    asked: isGranted,
    read: async () => (await getUserConsents(beneficiaryNumber)).getUserConsent(policy),
    isMade: (now, asked) => now !== null && (now === 'active') === asked,
    isHarmless: isGranted === false,
    call,
  });
}

interface Given {
  what: string;
  policy: string;
  isGranted: boolean | null;
  /** An earlier consent ends. */
  isWithdrawn: boolean;
  /** Her answer to each question. */
  given: Parameters<typeof saveConsent>[2];
}

/** What the member has answered about a policy. */
export const consent = new RequestKind(
  KIND,
  async ({ what, policy, isGranted, isWithdrawn, given }: Given, request) => {
    const { dependantCode } = await getHolder();
    const call = () =>
      isWithdrawn ? revokeVeltConsent(dependantCode, policy) : saveConsent(dependantCode, policy, given);
    return submitConsent(request, { what, policy, beneficiaryNumber: dependantCode, isGranted, call });
  },
  // A "No" waits for nothing but the very same one.
  (answers) => (answers.isGranted === false ? answers : answers.policy),
);

/** Whether she has said "No", though the record may still show an earlier "Yes": her "No" may be lost, or overtaken. */
export async function hasOpenRefusal(policy: string): Promise<boolean> {
  const answers = await pendingRequests.unknown(KIND, fingerprint(policy));
  const notes = await pendingRequests.unknown(REFUSAL_NOTE, policy);
  return answers.some(({ asked }) => asked === false) || notes.some(({ isRecent }) => isRecent);
}

/** Sends a "No" again if an earlier "Yes" has arrived after it. Later than a day the "Yes" may be a new one. */
export async function repeatRefusals(): Promise<void> {
  const notes = (await pendingRequests.all()).filter(({ kind, isRecent }) => kind === REFUSAL_NOTE && isRecent);
  if (notes.length === 0) return;
  const { dependantCode } = await getHolder();
  const consents = await getUserConsents(dependantCode);
  for (const note of notes.filter(({ subject }) => consents.getUserConsent(subject) === 'active')) {
    const { subject: policy, what } = note;
    const request = submit(consent, { what, policy, isGranted: false, isWithdrawn: true, given: [] });
    const { status } = await request.answer;
    // She has said so before: no page tells her again.
    await request.told();
    // Kept with its own time, from which the day counts.
    await (status === 'accepted' ? pendingRequests.remove(note) : pendingRequests.save(note));
  }
}
