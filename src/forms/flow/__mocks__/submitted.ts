import type { Result } from '../../../core/models/Result';
import { RequestKind } from '../RequestKind';
import type { Submission } from '../Submission';
import { submit } from '../submit';

/** Sends a feature's request as a tap would, and resolves to its result. */
export const submitted = (send: (request: Submission) => Promise<Result>, kind = 'test'): Promise<Result> =>
  submit(new RequestKind(kind, (_, request) => send(request)), {}).answer;
