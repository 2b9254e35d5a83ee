import { Config } from '../../core/config/Config';
import { CallFailure, httpPost, isRefusalStatus } from '../../core/http/http';
import { Refusal } from '../../core/http/Refusal';
import type { EventName } from '../../core/log/EventName';
import { LogUtils } from '../../core/log/LogUtils';
import { type KeyMap, keyMap, parseJson, required } from '../../core/records';
import { configuration, Variables } from '../../core/Variables';
import { checkStatus, parseReply, reasonIn } from '../call';
import { headers } from '../product/requests';

/** Reports the result of a sign-in call in one word, because the content is private. */
export async function reported<T>(event: EventName, call: Promise<T>): Promise<T> {
  try {
    const answer = await call;
    void LogUtils.log(event, 'ok');
    return answer;
  } catch (error) {
    void LogUtils.log(event, error instanceof CallFailure ? error.outcome : 'failed');
    throw error;
  }
}

interface Sending<R> {
  event: EventName;
  path: string;
  body: KeyMap;
  read: (reply: KeyMap) => R;
  signal?: AbortSignal;
}

const object = required(keyMap);

async function ask<R>({ path, body, read, signal }: Omit<Sending<R>, 'event'>): Promise<R> {
  const answer = await httpPost(`${Config.baseApiUrl}/${path}`, headers(), { body: JSON.stringify(body), signal });
  // A refusal may have its reason in the body, even with a good status. A server error has none for the member.
  const isHeard = answer.outcome === 'answered' || isRefusalStatus(answer.status);
  const reason = isHeard ? (reasonIn(answer.text) ?? null) : null;
  // Who isn't signed in has no session that could expire.
  if (reason !== null || (answer.status === 401 && !Variables.primaryUser)) throw new Refusal(reason);
  return parseReply(checkStatus(answer).text, (reply) => read(object.read(parseJson(reply) ?? {}, '')));
}

/**
 * Calls a route of the single sign-on. Rejects with a `Refusal` when the back end gives a reason, otherwise like `call`.
 */
export const callSignOn = <R>({ event, ...question }: Sending<R>): Promise<R> => reported(event, ask(question));

/** The scheme's code as configured, for request bodies. */
export const scheme = (): { schemeCode: string | null } => ({ schemeCode: configuration().scheme });
