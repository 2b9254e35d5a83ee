import type { Result } from '../../core/models/Result';

/** What came of a request. */
export interface Outcome extends Result {
  /** No answer came: the request may have been carried out, so it must not be sent again. */
  isUnknown?: boolean;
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
