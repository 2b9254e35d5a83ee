import { CallFailure } from '../../core/http/http';
import type { Result } from '../../core/models/Result';
import { sameMember } from '../../core/session';
import type { PickedFile } from '../wizard/PickedFile';

/** What went with the documents that have gone out. */
const sent = new WeakMap<PickedFile, string>();

/**
 * Sends documents that go out one by one, until one of them is not accepted, or another member has come. Sent again, only
 * the others go out, unless something else is to go with them.
 */
export async function sendEach(
  documents: readonly PickedFile[],
  words: object,
  send: (document: PickedFile) => Promise<Result>,
): Promise<Result> {
  if (documents.length === 0) throw new Error('No document to send');
  const isSameMember = sameMember();
  const together = JSON.stringify(words);
  for (const document of documents) {
    if (sent.get(document) === together) continue;
    if (!isSameMember()) throw new CallFailure('cancelled');
    const result = await send(document);
    if (!result.success) return result;
    sent.set(document, together);
  }
  return { success: true, message: null };
}
