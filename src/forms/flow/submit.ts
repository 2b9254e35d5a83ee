import { CallFailure } from '../../core/http/http';
import { refetchAfter } from '../../core/invalidate';
import { connectivity } from '../../core/platform/connectivity';
import { forMember, onMemberChange } from '../../core/session';
import { fingerprint } from './fingerprint';
import type { RequestKind } from './RequestKind';
import { Submission } from './Submission';

/** The last request about each thing. */
const latest = new Map<string, Submission>();
onMemberChange(() => {
  // What somebody sent before she signed in is still answered, but not shown to whoever has signed in since.
  for (const request of latest.values()) request.page = '';
  latest.clear();
});

/** Rejects without a connection: then nothing was sent. */
export async function sendOnline<T>(send: () => Promise<T>): Promise<T> {
  if (await forMember(connectivity.isOffline)) throw new CallFailure('no connection');
  return send();
}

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
  if (earlier && !earlier.isTold.latest)
    return earlier.sent === sent
      ? earlier.repeat()
      : new Submission(kind, about, sent, (own) => own.giveWayTo(earlier));
  const request = new Submission(kind, about, sent, (own) =>
    refetchAfter(() => sendOnline(() => sendAnswers(answers, own))),
  );
  latest.set(place, request);
  return request;
}
