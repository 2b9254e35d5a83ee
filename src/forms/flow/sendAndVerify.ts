import type { Result } from '../../core/models/Result';
import type { Outcome } from './Outcome';
import { type Once, PendingRequest, pendingRequests, Reading, type RecordCheck } from './pendingRequests';
import { withTimeout } from './withTimeout';

interface Change<A, R> extends Partial<RecordCheck<A, R>> {
  /** For a request that must not go out twice by accident. It is stored as JSON, with `asked` and the record before it. */
  once?: Once;
  /** What the record shows if the request has worked. */
  asked?: A;
  /** The record from before, if it was already requested while the member was typing. Null if it could not be read. */
  stood?: Promise<R | null>;
  send: () => Promise<Result>;
}

const BEFORE_TIMEOUT = 5_000;
/** Once the request is out, only the record can tell: it is worth a longer wait. */
const AFTER_TIMEOUT = 20_000;

/**
 * What the member has to know about an earlier request before the next one of its kind goes out; null if she knows. The
 * app tells and she decides. Only a recent request for the very same thing, of which nobody wants two, counts as done.
 */
function holdBack(earlier: PendingRequest, isMade: boolean, asked: unknown, once: Once): Outcome | null {
  if (!isMade && earlier.isTold) return null;
  const { what, time, words } = earlier;
  const message = isMade
    ? `Your ${what} seems to have worked: it went out ${time}. Please try again if you want both.`
    : words;
  void pendingRequests.markTold(earlier, isMade ? message : null);
  const isSame = JSON.stringify(earlier.asked) === JSON.stringify(asked);
  return isMade && isSame && earlier.isRecent && !once.isRepeatable
    ? { success: true, message: null, sentBefore: time }
    : { success: false, isHeldBack: true, message };
}

/**
 * Sends a change. If no answer comes, it reads the record and looks for the change there.
 *
 * With `once` it also prevents duplicates: the request is stored before it goes out and stays pending until its outcome is
 * known. While one is pending, the next of its kind is held back until the member knows about it, also in another tab or
 * after a restart. Rejects if the record can't be read for that: then nothing was sent.
 */
export async function sendAndVerify<A, R>(change: Change<A, R>): Promise<Outcome> {
  const { asked, once, read, stood, isMade = () => false, send } = change;
  const readRecord = async () => (read ? new Reading({ value: await read() }) : null);
  const readBefore = async () => {
    const value = await stood;
    return value === null ? null : new Reading({ value });
  };
  const isMadeSince = async (before: Reading | null, now: Reading | null, wanted: unknown) =>
    before !== null && now !== null && isMade(now.value as R, wanted as A, before.value as R);

  const earlier = once && !once.isHarmless ? await pendingRequests.earlierThan(once) : undefined;
  const before = earlier
    ? await readRecord()
    : await (stood
        ? withTimeout(0, 'read_before', readBefore)
        : withTimeout(BEFORE_TIMEOUT, 'read_before', readRecord));
  // The back end recognises its own id: that request may go out again.
  if (once && earlier && earlier.id !== once.id) {
    const outcome = holdBack(earlier, await isMadeSince(earlier.before, before, earlier.asked), asked, once);
    if (outcome) return outcome;
  }
  const request = once && new PendingRequest({ id: once.about, ...once, sentAt: Date.now(), asked, before });
  if (request) await pendingRequests.save(request);

  const outcome = await send();
  const isSecond = Boolean(earlier && earlier.id === request?.id);
  // A refusal of the second may mean that the first has worked.
  const isKnown = outcome.success || !(outcome.isUnknown || isSecond);
  // If both are unknown, the record can't tell which of them it shows.
  const canTell = !isKnown && !(outcome.isUnknown && isSecond) && before !== null;
  const isFound =
    canTell &&
    (await withTimeout(AFTER_TIMEOUT, 'read_back', async () => isMadeSince(before, await readRecord(), asked))) ===
      true;
  const final = isFound ? { success: true, message: null } : outcome;
  if (request) void pendingRequests.markTold(request, isKnown || isFound ? request.sentence(final) : null);
  return final;
}
