import type { Result } from '../../../core/models/Result';
import { RequestKind } from '../RequestKind';
import type { Submission } from '../Submission';
import { submit } from '../submit';

/** The result, once the member has read it. */
export async function told(request: Submission): Promise<Result> {
  await request.shown();
  return request.answer;
}

/** Sends a feature's request as a tap would. */
export const asked = (send: (request: Submission) => Promise<Result>, kind = 'test'): Submission =>
  submit(new RequestKind(kind, (_, request) => send(request)), {});

export const submitted = (...request: Parameters<typeof asked>): Promise<Result> => told(asked(...request));
