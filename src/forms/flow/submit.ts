import { CallFailure } from '../../core/http/http';
import { Refusal } from '../../core/http/Refusal';
import { connectivity } from '../../core/platform/connectivity';
import { forMember, onMemberChange } from '../../core/session';
import type { Outcome } from './Outcome';

/** The requests that are on their way, by what they are about. What nobody wants twice outlasts a sign-out: `onRecord`. */
const running = new Map<string, { answers: object; outcome: Promise<Outcome> }>();
onMemberChange(() => running.clear());

/** True also when the earlier request has ended by the time that this is read. */
const notSent: Outcome = {
  success: false,
  isHeldBack: true,
  message: 'This was not sent, as your last request was still on its way. We will tell you what became of that one.',
};

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** Whether somebody has told the same twice, however each was put together: a document is known by its bytes. */
function areSame(one: unknown, other: unknown): boolean {
  if (!isObject(one) || !isObject(other)) return Object.is(one, other);
  if (one === other) return true;
  // Millions of them: not one by one as below.
  if (one instanceof Uint8Array && other instanceof Uint8Array)
    return one.length === other.length && one.every((byte, index) => byte === other[index]);
  const told = new Map<string, unknown>(Object.entries(one));
  const answers = Object.entries(other);
  return answers.length === told.size && answers.every(([key, answer]) => areSame(told.get(key), answer));
}

async function sendOnline<A>(answers: A, send: (answers: A) => Promise<Outcome>): Promise<Outcome> {
  if (await forMember(connectivity.isOffline)) throw new CallFailure('no connection');
  try {
    return await send(answers);
  } catch (failure) {
    // What the request needs first may be refused, and with a reason.
    if (failure instanceof Refusal && failure.reason) return { success: false, message: failure.reason };
    throw failure;
  }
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
  const outcome = forMember(() => sendOnline(answers, send)).finally(() => running.delete(about));
  running.set(about, { answers, outcome });
  return outcome;
}
