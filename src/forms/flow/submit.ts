import { CallFailure } from '../../core/http/http';
import { refetchAfter } from '../../core/invalidate';
import type { Result } from '../../core/models/Result';
import { connectivity } from '../../core/platform/connectivity';
import { forMember, onMemberChange } from '../../core/session';
import { fingerprint } from './fingerprint';
import type { RequestKind } from './RequestKind';
import { Submission } from './Submission';

/** The requests on their way, by what they are about. */
const running = new Map<string, Submission>();
onMemberChange(() => {
  // What somebody sent before she signed in is still answered, but not shown to whoever has signed in since.
  for (const request of running.values()) request.page = '';
  running.clear();
});

/** The words must also be true if the earlier request has ended by the time the member reads them. */
const notSent: Result = {
  status: 'held back',
  message: 'This was not sent, as your last request was still on its way. We will tell you what became of that one.',
};

/** Rejects without a connection: then nothing was sent. */
export async function sendOnline<T>(send: () => Promise<T>): Promise<T> {
  if (await forMember(connectivity.isOffline)) throw new CallFailure('no connection');
  return send();
}

/**
 * Sends what the member has asked for. Call it where she taps, never while a page loads or draws. Only one request of a
 * kind is on its way at a time, unless they have different subjects, such as two patients: the same answers again are the
 * same request, and different ones are not sent.
 */
export function submit<A extends object>({ name: kind, sendAnswers, subject }: RequestKind<A>, answers: A): Submission {
  const about = fingerprint(subject(answers));
  const sent = fingerprint(answers);
  const place = `${kind} ${about}`;
  const earlier = running.get(place);
  if (earlier?.sent === sent) return earlier;
  if (earlier) return new Submission(kind, about, sent, async () => notSent);
  const request = new Submission(kind, about, sent, (own) =>
    refetchAfter(() => sendOnline(() => sendAnswers(answers, own))),
  );
  running.set(place, request);
  void request.answer.then(() => {
    if (running.get(place) === request) running.delete(place);
  });
  return request;
}
