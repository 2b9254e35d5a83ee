import type { Result } from '../../core/models/Result';
import type { PickedFile } from '../wizard/PickedFile';
import type { Outcome } from './Outcome';
import { type Once, PendingRequest, pendingRequests } from './pendingRequests';

const quoted = (documents: readonly PickedFile[]): string => documents.map(({ name }) => `"${name}"`).join(', ');

/** What the member has to know if the app is closed now; null if there is nothing to tell. */
function progressOf(what: string, doubtful: readonly PickedFile[], unsent: readonly PickedFile[]): string | null {
  const facts = [
    doubtful.length > 0 && `we cannot say yet whether this has arrived: ${quoted(doubtful)}`,
    unsent.length > 0 && `this has not been sent: ${quoted(unsent)}`,
  ].filter(Boolean);
  return facts.length > 0 ? `Of your ${what}, ${facts.join('; ')}.` : null;
}

/**
 * Sends each document as a request of its own, up to the first refusal. An unknown outcome does not stop the others. What has
 * arrived is stored until all have: a retry sends only the rest, unless `words`, which go with each document, have changed.
 * If the app is closed meanwhile, the next home tells the member how far it got.
 */
export async function sendEach(
  { about, what, page }: Once,
  documents: readonly PickedFile[],
  words: object,
  send: (document: PickedFile) => Promise<Result>,
): Promise<Outcome> {
  if (documents.length === 0) throw new Error('No document to send');
  const kind = `part of ${about}`;
  const entry = { about: kind, what, page, sentAt: Date.now() };
  const idOf = ({ name, bytes }: PickedFile) => JSON.stringify([kind, name, bytes.length, words]);
  // Later the same file may be meant for another request.
  const before = (await pendingRequests.about(kind)).filter(({ isRecent }) => isRecent);
  const arrived = new Set(before.map(({ id }) => id));
  const left = documents.filter((document) => !arrived.has(idOf(document)));
  const progress = new PendingRequest({ ...entry, id: kind });
  const doubtful: PickedFile[] = [];
  let unknown: Result | null = null;
  let refusal: Result | null = null;
  let unsent: readonly PickedFile[] = [];
  for (const [index, document] of left.entries()) {
    progress.news = progressOf(what, doubtful, left.slice(index + 1));
    if (progress.news) await pendingRequests.save(progress);
    else if (index > 0) await pendingRequests.remove(progress);
    const result = await send(document);
    if (result.success) {
      arrived.add(idOf(document));
      if (documents.length > 1)
        await pendingRequests.save(new PendingRequest({ ...entry, id: idOf(document), isTold: true }));
      continue;
    }
    if (result.isUnknown) {
      unknown = result;
      doubtful.push(document);
      continue;
    }
    refusal = result;
    unsent = left.slice(index);
    break;
  }
  const failure = unknown ?? refusal;
  if (!failure) {
    for (const id of arrived) void pendingRequests.remove({ id });
    return { success: true, message: null };
  }
  // The page that shows this outcome names the documents too.
  if (documents.length > 1) void pendingRequests.markTold(progress, progressOf(what, doubtful, unsent));
  return {
    ...failure,
    arrived: quoted(documents.filter((document) => arrived.has(idOf(document)))),
    // An unknown outcome takes the whole page, so the refusal is told beside it.
    ...(unknown && refusal && { refusal: [`Not sent: ${quoted(unsent)}.`, refusal.message].filter(Boolean).join(' ') }),
  };
}
