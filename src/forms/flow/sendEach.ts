import type { Result } from '../../core/models/Result';
import type { PickedFile } from '../wizard/PickedFile';

/** Those that have gone out: after a refusal only the others are sent again. */
const sent = new WeakSet<PickedFile>();

/** Sends documents that go out one by one, until one of them is refused. */
export async function sendEach(
  documents: readonly PickedFile[],
  send: (document: PickedFile) => Promise<Result>,
): Promise<Result> {
  for (const document of documents) {
    if (sent.has(document)) continue;
    const result = await send(document);
    if (!result.success) return result;
    sent.add(document);
  }
  return { success: true, message: null };
}
