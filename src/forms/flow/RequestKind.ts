import type { Result } from '../../core/models/Result';
import type { Submission } from './Submission';

/**
 * Something that a member can ask for. Declare it as a constant of a module: then `sendAnswers` sees only the answers,
 * and these tell a repeated request from a new one. A function among them doesn't count, so hand over a password as
 * `() => string`: nothing that is stored depends on it.
 */
export class RequestKind<A extends object> {
  constructor(
    /** Such as "hospital stay". All pages that ask for the same thing share it. */
    readonly name: string,
    /** `request.send` makes the call. Rejects only if nothing was sent. */
    readonly sendAnswers: (answers: A, request: Submission) => Promise<Result>,
    /** What it is about, such as the patient. Requests about different things don't wait for each other. */
    readonly subject: (answers: A) => unknown = () => null,
  ) {}
}
