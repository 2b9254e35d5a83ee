import type { Result } from '../../core/models/Result';
import type { Outcome } from './Outcome';
import { soon } from './soon';
import { type Ledger, type Once, Underway, underway } from './underway';

interface Change<A, R> extends Partial<Ledger<A, R>> {
  /**
   * For what nobody wants twice: money may move twice, a baby joins the family once. The phone keeps it as JSON, with
   * `asked` and with what was read.
   */
  once?: Once;
  /** What the record is to hold, as far as it tells. Where the app can read no such record, only an answer tells. */
  asked?: A;
  /** How it stood, where that was asked for while she was still typing: the sending does not wait for it. */
  stood?: Promise<R | null>;
  send: () => Promise<Result>;
}

/** Once it has gone out, the record is all that can tell. */
const PATIENCE = 20_000;

/**
 * Makes a change. Where no answer comes, the record that it leaves has the last word. What nobody wants twice is kept on
 * the phone from before it goes out until its outcome is known. Until then the next one of its kind, in whatever tab or run
 * of the app, first has this one looked up, and tells of it; it rejects when the record cannot be read for that. Whoever
 * signs out meanwhile is told at her next home.
 */
export async function onRecord<A, R>(change: Change<A, R>): Promise<Outcome> {
  const { asked, once, read = async () => null, stood, isMade = () => false, send } = change;
  const earlier = once && !once.isHarmless ? await underway.earlierThan(once) : undefined;
  const readSoon = () => (stood ? soon('read_before', () => stood, 0) : soon<R | null>('read_before', read));
  const before = earlier ? await read() : await readSoon();
  // The very same one may go out again.
  if (earlier && earlier.id !== once?.id) {
    const isArrived = earlier.before !== null && isMade(before as R, earlier.asked as A, earlier.before as R);
    const news = underway.newsOf(earlier, isArrived, asked);
    if (news) return news;
  }
  const request = once && new Underway({ id: once.about, ...once, sentAt: Date.now(), asked, before });
  if (request) await underway.keep(request);

  const outcome = await send();
  const isSecond = Boolean(earlier && earlier.id === request?.id);
  const isKnown = outcome.success || !(outcome.isUnknown || isSecond);
  // A no to the second may mean that the first is made. When nobody knows of either, the record does not say whose it is.
  const canTell = !isKnown && !(outcome.isUnknown && isSecond) && before !== null;
  const now = canTell ? await soon<R | null>('read_back', read, PATIENCE) : null;
  const isFound = now !== null && isMade(now, asked as A, before as R);
  const final = isFound ? { success: true, message: null } : outcome;
  if (request) void underway.tell(request, isKnown || isFound ? request.sentence(final) : null);
  return final;
}
