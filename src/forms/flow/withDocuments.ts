import type { Result } from '../../core/models/Result';
import type { PagePath } from '../../core/Nav';
import type { Outcome } from './Outcome';
import { Underway, underway } from './underway';

interface Request<D> {
  /** The member's words for it, such as "request to add Amo". */
  what: string;
  send: () => Promise<Outcome>;
  documents: readonly D[];
  /** Answers those that have not arrived; null where another try would not help. */
  upload: (documents: readonly D[], accepted: Result) => Promise<readonly D[] | null>;
  /** Where she can send them later, from before the request is accepted. */
  page: (accepted?: Result) => PagePath;
}

/**
 * Sends a request, and its documents once it is accepted: it does not wait for them, and is not repeated for them. Until they
 * have arrived they stand beside what is under way.
 */
export async function withDocuments<D>({ what, documents, page, ...request }: Request<D>): Promise<Outcome> {
  if (documents.length === 0) return request.send();
  const news = `The documents for your ${what} have not been sent.`;
  const owed = new Underway({
    id: `documents ${what}`,
    about: 'documents',
    what,
    sentAt: Date.now(),
    news,
    page: page(),
  });
  const follow = async (left: readonly D[], accepted: Outcome): Promise<Outcome> => {
    const unsent = await request.upload(left, accepted);
    if (unsent?.length !== 0) return { ...accepted, sendRest: unsent && (() => follow(unsent, accepted)) };
    void underway.forget(owed);
    return accepted;
  };

  await underway.keep(owed);
  let isWanted = false;
  try {
    const outcome = await request.send();
    isWanted = outcome.success || outcome.isUnknown === true;
    if (!outcome.success) return outcome;
    void underway.keep(Object.assign(owed, { page: page(outcome) }));
    return { ...outcome, later: follow(documents, outcome) };
  } finally {
    if (!isWanted) void underway.forget(owed);
  }
}
