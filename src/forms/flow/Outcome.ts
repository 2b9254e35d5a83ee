import { CallFailure } from '../../core/http/http';
import { orNull } from '../../core/log/orNull';
import type { Result } from '../../core/models/Result';
import { sameMember } from '../../core/session';

/** What came of a request. */
export interface Outcome extends Result {
  /** It was accepted as it was sent, but the member has changed her answers since. */
  isOutdated?: boolean;
  /** Only while its documents could not be sent: sends them alone. Null where that would not help. */
  sendRest?: (() => Promise<Outcome>) | null;
  /** For a request that does not wait for its documents: what came of it in the end. */
  later?: Promise<Outcome>;
}

/** Lets the documents of an accepted request follow it. The request itself is not repeated for them. */
export async function withDocuments(accepted: Result, upload: () => Promise<Result>): Promise<Outcome> {
  const { success } = await upload();
  return success ? accepted : { ...accepted, sendRest: () => withDocuments(accepted, upload) };
}

/** How things stood before the answers were sent, for those that nobody has accepted. */
const before = new WeakMap<object, unknown>();

interface Change<R> {
  read: () => Promise<R>;
  isMade: (now: R, before: R) => boolean;
  send: () => Promise<Result>;
}

/**
 * Makes a change that can be seen in a record. Unless it is accepted, the record has the last word, also when the same answers
 * are sent again: even who refuses may have made it. It rejects when the record cannot be read at first: then nothing was sent.
 */
export async function onRecord<R>(answers: object, { read, isMade, send }: Change<R>): Promise<Result> {
  const isSameMember = sameMember();
  const now = await read();
  if (!isSameMember()) throw new CallFailure('cancelled');
  if (before.has(answers) && isMade(now, before.get(answers) as R)) return { success: true, message: null };
  const outcome = await send();
  if (outcome.success || !isSameMember()) return outcome;
  before.set(answers, now);
  const after = await orNull('read_back', read);
  return after !== null && isMade(after, now) ? { success: true, message: null } : outcome;
}
