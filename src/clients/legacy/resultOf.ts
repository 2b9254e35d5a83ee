import type { Api } from '../../core/http/Api';
import { CallFailure } from '../../core/http/http';
import { readableMessage } from '../../core/http/Refusal';
import { accepted, type Result } from '../../core/models/Result';
import { unknown } from '../settle';

/**
 * Turns a reply of the legacy back end into the result of a change. For some operations only the text says whether it
 * worked.
 */
export function resultOf(
  reply: Awaited<ReturnType<typeof Api.call>>,
  tellsOfSuccess: (words: string) => boolean = () => true,
): Result {
  if (!reply) return unknown;
  if ('error' in reply) {
    if (reply.status === 401) throw new CallFailure('signed out', { cause: 401 });
    // A refusal may have no text.
    return reply.status >= 500 ? unknown : { status: 'refused', message: readableMessage(reply.error) };
  }
  return tellsOfSuccess(reply.response) ? accepted : { status: 'refused', message: readableMessage(reply.response) };
}
