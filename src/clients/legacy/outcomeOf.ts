import type { Api } from '../../core/http/Api';
import { CallFailure } from '../../core/http/http';
import { plainWords } from '../../core/http/Refusal';
import type { Result } from '../../core/models/Result';
import { unknown } from '../settle';

/** What the legacy back end makes of a change, for `settle`. Some operations say in words whether they have done it. */
export function outcomeOf(
  reply: Awaited<ReturnType<typeof Api.call>>,
  tellsOfSuccess: (words: string) => boolean = () => true,
): Result {
  if (!reply) return unknown;
  if ('error' in reply) {
    if (reply.status === 401) throw new CallFailure('signed out', { cause: 401 });
    // A refusal may come without words.
    return reply.status >= 500 ? unknown : { success: false, message: plainWords(reply.error) };
  }
  const success = tellsOfSuccess(reply.response);
  return { success, message: success ? null : plainWords(reply.response) };
}
