import { CallFailure } from '../../core/http/http';
import type { Result } from '../../core/models/Result';
import { sameMember } from '../../core/session';
import type { PickedFile } from '../wizard/PickedFile';

/** Those that have gone out: after a refusal only the others are sent again. */
const sent = new WeakSet<PickedFile>();

/** Sends documents that go out one by one, until one of them is refused, or another member has come. */
export async function sendEach(
  documents: readonly PickedFile[],
  send: (document: PickedFile) => Promise<Result>,
): Promise<Result> {
  const isSameMember = sameMember();
  for (const document of documents) {
    if (sent.has(document)) continue;
    if (!isSameMember()) throw new CallFailure('cancelled');
    const result = await send(document);
    if (!result.success) return result;
    sent.add(document);
  }
  return { success: true, message: null };
}
