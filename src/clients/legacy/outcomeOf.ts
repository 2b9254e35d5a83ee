import type { Api } from '../../core/http/Api';
import { plainWords } from '../../core/http/Refusal';
import type { Result } from '../../core/models/Result';
import { unknown } from '../settle';

/** What the legacy back end makes of a change. Some operations say in words whether they have done it. */
export function outcomeOf(
  reply: Awaited<ReturnType<typeof Api.call>>,
  tellsOfSuccess: (words: string) => boolean = () => true,
): Result {
  if (!reply) return unknown;
  // A refusal may come without words.
  if ('error' in reply) return reply.status >= 500 ? unknown : { success: false, message: plainWords(reply.error) };
  const success = tellsOfSuccess(reply.response);
  return { success, message: success ? null : plainWords(reply.response) };
}
