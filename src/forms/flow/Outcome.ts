import type { Result } from '../../core/models/Result';

/** What came of a request. While its documents could not be sent, `sendRest` sends them alone. */
export interface Outcome extends Result {
  sendRest?: () => Promise<Outcome>;
}

/** Lets the documents of an accepted request follow it. The request itself is not repeated for them. */
export async function withDocuments(accepted: Result, upload: () => Promise<Result>): Promise<Outcome> {
  const { success } = await upload();
  return success ? accepted : { ...accepted, sendRest: () => withDocuments(accepted, upload) };
}
