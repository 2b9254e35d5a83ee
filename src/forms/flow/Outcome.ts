import { orNull } from '../../core/log/orNull';
import type { Result } from '../../core/models/Result';
import { onMemberChange } from '../../core/session';
import { waitAtMost } from '../../core/utils';

/** What came of a request. */
export interface Outcome extends Result {
  /** It went out as it was, but the member has changed her answers since. */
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

/** How the record stood before a request of which nobody knows what became, by what was asked for. */
const inDoubt = new Map<string, unknown>();
onMemberChange(() => inDoubt.clear());

interface Change<R> {
  /** What is asked for, where nobody wants it twice. Money may move twice, a baby joins the family once. */
  once?: object;
  read: () => Promise<R>;
  isMade: (now: R, before: R) => boolean;
  send: () => Promise<Result>;
}

/** A record that does not come must not keep the change from going out. */
const PATIENCE = 5_000;

async function readSoon<R>(read: () => Promise<R>): Promise<R | null> {
  let record: R | null = null;
  const reading = orNull('read_before', read).then((now) => {
    record = now;
  });
  await waitAtMost(PATIENCE, reading);
  return record;
}

/**
 * Makes a change that can be seen in a record, which has the last word where no answer comes. What was in doubt already is
 * not sent again unseen: then it rejects when the record cannot be read.
 */
export async function onRecord<R>({ once, read, isMade, send }: Change<R>): Promise<Result> {
  const made: Result = { success: true, message: null };
  const asked = JSON.stringify(once);
  const doubtful = inDoubt.get(asked) as R | undefined;
  if (doubtful !== undefined && isMade(await read(), doubtful)) return made;
  const before = doubtful ?? (await readSoon(read));
  const outcome = await send();
  const isClear = outcome.success || (!outcome.isUnknown && doubtful === undefined);
  if (isClear || before === null) return outcome;
  if (once) inDoubt.set(asked, before);
  const after = await orNull('read_back', read);
  return after !== null && isMade(after, before) ? made : outcome;
}
