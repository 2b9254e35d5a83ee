import type { Api } from '../../core/http/Api';
import { plainWords } from '../../core/http/Refusal';
import { wordsOf } from '../../core/http/wordsFor';
import type { Result } from '../../core/models/Result';
import { unknown } from '../settle';

/** What the legacy back end makes of a change. Some operations say in words whether they have done it. */
export function outcomeOf(
  reply: Awaited<ReturnType<typeof Api.call>>,
  tellsOfSuccess: (words: string) => boolean = () => true,
): Result {
  if (!reply) return unknown;
  // A refusal may come without words. Of an access that has run out the app has its own.
  if ('error' in reply) {
    const message = reply.status === 401 ? wordsOf('signed out') : plainWords(reply.error);
    return reply.status >= 500 ? unknown : { success: false, message };
  }
  const success = tellsOfSuccess(reply.response);
  return { success, message: success ? null : plainWords(reply.response) };
}
