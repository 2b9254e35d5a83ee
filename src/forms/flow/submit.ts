import { CallFailure } from '../../core/http/http';
import { connectivity } from '../../core/platform/connectivity';
import { onMemberChange, sameMember } from '../../core/session';
import type { Outcome } from './Outcome';

/** The requests that are on their way, by what they are about. */
const running = new Map<string, { answers: object; outcome: Promise<Outcome> }>();
onMemberChange(() => running.clear());

/** True also when the earlier request has ended by the time that this is read. */
const notSent: Outcome = {
  success: false,
  message: 'This was not sent, as your last request was still on its way. We will tell you what became of that one.',
};

function areSame(one: object, other: object): boolean {
  const told = new Map<string, unknown>(Object.entries(one));
  const answers = Object.entries(other);
  return answers.length === told.size && answers.every(([key, answer]) => Object.is(told.get(key), answer));
}

async function sendOnline<A>(answers: A, send: (answers: A) => Promise<Outcome>): Promise<Outcome> {
  const isSameMember = sameMember();
  if (await connectivity.isOffline()) throw new CallFailure('no connection');
  if (!isSameMember()) throw new CallFailure('cancelled');
  return send(answers);
}

/**
 * Sends a request that changes something, one at a time about the same thing, whichever page asks. Whoever sends the same
 * answers meanwhile waits for the same outcome; other ones stay where they are. It rejects only when nothing was sent.
 */
export function submit<A extends object>(
  about: string,
  answers: A,
  send: (answers: A) => Promise<Outcome>,
): Promise<Outcome> {
  const earlier = running.get(about);
  if (earlier) return areSame(earlier.answers, answers) ? earlier.outcome : Promise.resolve(notSent);
  const outcome = sendOnline(answers, send).finally(() => {
    // By now another member may be sending.
    if (running.get(about)?.outcome === outcome) running.delete(about);
  });
  running.set(about, { answers, outcome });
  return outcome;
}
