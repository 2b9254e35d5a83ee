import { CallFailure } from '../../core/http/http';
import { refetchAfter } from '../../core/invalidate';
import type { Result } from '../../core/models/Result';
import { connectivity } from '../../core/platform/connectivity';
import { forMember, onMemberChange } from '../../core/session';
import { fingerprint } from './fingerprint';
import type { RequestKind } from './RequestKind';
import { Submission } from './Submission';

/** The last request about each thing. */
const latest = new Map<string, Submission>();
onMemberChange(() => {
  // What somebody sent before she signed in is still answered, but not shown to whoever has signed in since.
  for (const request of latest.values()) request.teller = null;
  latest.clear();
});

/** Rejects without a connection: then nothing was sent. */
export async function sendOnline<T>(send: () => Promise<T>): Promise<T> {
  if (await forMember(connectivity.isOffline)) throw new CallFailure('no connection');
  return send();
}

const ON_ITS_WAY =
  'This was not sent, as your last request was still on its way. We will tell you what became of that one.';

/** In place of sending `request`, its page tells her of the earlier one. */
async function holdBack(request: Submission, earlier: Submission): Promise<Result> {
  if (!earlier.result) return { status: 'held back', message: ON_ITS_WAY };
  earlier.teller = null;
  request.isTold.listen((isTold) => isTold && void earlier.told());
  return { status: 'held back', message: earlier.words };
}

/** Whether answers with this fingerprint are the last that were sent about their subject. */
export const isSent = (answers: string): boolean =>
  [...latest.values()].some(({ sent, result }) => sent === answers && result?.status !== 'held back');

/**
 * Sends what the member has asked for. Call it where she taps, never while a page loads or draws. Until she knows what became
 * of it, the same answers again are the same request, and different ones are not sent. Requests with different subjects, such
 * as two patients, don't wait for each other.
 */
export function submit<A extends object>({ name: kind, sendAnswers, subject }: RequestKind<A>, answers: A): Submission {
  const about = fingerprint(subject(answers));
  const sent = fingerprint(answers);
  const place = `${kind} ${about}`;
  const earlier = latest.get(place);
  if (earlier && !earlier.isTold.latest) {
    if (earlier.sent !== sent) return new Submission(kind, about, sent, (own) => holdBack(own, earlier));
    earlier.noteRepetition();
    return earlier;
  }
  const request = new Submission(kind, about, sent, (own) =>
    refetchAfter(() => sendOnline(() => sendAnswers(answers, own))),
  );
  latest.set(place, request);
  return request;
}
