import { CallFailure } from '../../core/http/http';
import { Refusal } from '../../core/http/Refusal';
import { refetchAfter } from '../../core/invalidate';
import { connectivity } from '../../core/platform/connectivity';
import { forMember, onMemberChange } from '../../core/session';
import type { Outcome } from './Outcome';

/** The requests in flight, by what they are about. Those that must survive a reload or a sign-out use `sendAndVerify`. */
const running = new Map<string, { answers: object; outcome: Promise<Outcome> }>();
onMemberChange(() => running.clear());

/** The words must also be true if the earlier request has ended by the time the member reads them. */
const notSent: Outcome = {
  success: false,
  isHeldBack: true,
  message: 'This was not sent, as your last request was still on its way. We will tell you what became of that one.',
};

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/** Compares answers by value, and documents by their bytes. */
function areSame(one: unknown, other: unknown): boolean {
  if (!isObject(one) || !isObject(other)) return Object.is(one, other);
  if (one === other) return true;
  // A file has millions of bytes: too slow for the generic comparison below.
  if (one instanceof Uint8Array && other instanceof Uint8Array)
    return one.length === other.length && one.every((byte, index) => byte === other[index]);
  const values = new Map<string, unknown>(Object.entries(one));
  const answers = Object.entries(other);
  return answers.length === values.size && answers.every(([key, answer]) => areSame(values.get(key), answer));
}

async function sendOnline<A>(answers: A, send: (answers: A) => Promise<Outcome>): Promise<Outcome> {
  if (await forMember(connectivity.isOffline)) throw new CallFailure('no connection');
  try {
    return await send(answers);
  } catch (failure) {
    // A call that the request depends on may be refused, with a reason.
    if (failure instanceof Refusal && failure.reason) return { success: false, message: failure.reason };
    throw failure;
  }
}

/**
 * Sends a request that changes something. Only one about the same thing is in flight at a time, whichever page sends it:
 * the same answers again get the outcome of the first, different ones are not sent. Rejects only if nothing was sent.
 */
export function submit<A extends object>(
  about: string,
  answers: A,
  send: (answers: A) => Promise<Outcome>,
): Promise<Outcome> {
  const earlier = running.get(about);
  if (earlier) return areSame(earlier.answers, answers) ? earlier.outcome : Promise.resolve(notSent);
  const outcome = forMember(() => refetchAfter(() => sendOnline(answers, send))).finally(() => running.delete(about));
  running.set(about, { answers, outcome });
  return outcome;
}
