import type { Result } from '../../core/models/Result';
import type { PickedFile } from '../wizard/PickedFile';

/** What went with the documents that have gone out. */
const sent = new WeakMap<PickedFile, string>();

/**
 * Sends documents that go out one by one, until one of them is refused. One of which nobody knows holds up no other. Sent
 * again, only those that are left go out, unless something else is to go with them.
 */
export async function sendEach(
  documents: readonly PickedFile[],
  words: object,
  send: (document: PickedFile) => Promise<Result>,
): Promise<Result> {
  if (documents.length === 0) throw new Error('No document to send');
  const together = JSON.stringify(words);
  let doubtful: Result | null = null;
  for (const document of documents) {
    if (sent.get(document) === together) continue;
    const result = await send(document);
    if (result.isUnknown) doubtful = result;
    else if (!result.success) return doubtful ?? result;
    else sent.set(document, together);
  }
  return doubtful ?? { success: true, message: null };
}
