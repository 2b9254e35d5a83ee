import type { Result } from '../../core/models/Result';
import type { PagePath } from '../../core/Nav';
import type { Outcome } from './Outcome';
import { PendingRequest, pendingRequests } from './pendingRequests';

interface Request<D> {
  /** The member's words for it, such as "request to add Amo". */
  what: string;
  send: () => Promise<Outcome>;
  documents: readonly D[];
  /** Returns the documents that failed; null if a retry would not help. */
  upload: (documents: readonly D[], accepted: Result) => Promise<readonly D[] | null>;
  /** Where the member can send them later. Without `accepted` the request has no answer yet. */
  page: (accepted?: Result) => PagePath;
}

/**
 * Sends a request and, once it is accepted, its documents. The request does not wait for them, and a retry sends the
 * documents alone. Until they have arrived they are stored as a pending request of their own.
 */
export async function withDocuments<D>({ what, documents, page, ...request }: Request<D>): Promise<Outcome> {
  if (documents.length === 0) return request.send();
  const news = `The documents for your ${what} have not been sent.`;
  const owed = new PendingRequest({
    id: `documents ${what}`,
    about: 'documents',
    what,
    sentAt: Date.now(),
    news,
    page: page(),
  });
  const follow = async (left: readonly D[], accepted: Outcome): Promise<Outcome> => {
    const unsent = await request.upload(left, accepted).catch(() => left);
    if (unsent?.length !== 0) return { ...accepted, sendRest: unsent && (() => follow(unsent, accepted)) };
    void pendingRequests.remove(owed);
    return accepted;
  };

  await pendingRequests.save(owed);
  let isWanted = false;
  try {
    const outcome = await request.send();
    // An earlier request that holds this one back may have been accepted, and lack its documents.
    isWanted = outcome.success || Boolean(outcome.isUnknown || outcome.isHeldBack);
    if (!outcome.success) return outcome;
    void pendingRequests.save(Object.assign(owed, { page: page(outcome) }));
    return { ...outcome, later: follow(documents, outcome) };
  } finally {
    if (!isWanted) void pendingRequests.remove(owed);
  }
}
