import {
  CallFailure,
  type Fields,
  type HttpReply,
  httpGet,
  httpPost,
  isNo,
  query,
  segment,
  troubleOf,
} from '../core/http/http';
import { Refusal } from '../core/http/Refusal';
import { LogUtils } from '../core/log/LogUtils';
import { isKeyMap, own, parseJson } from '../core/records';

/** Where to ask; null when a part of the address is missing or would lead elsewhere, and then nothing is asked. */
export type Address = string | null;

type Reader<R> = (body: string) => R;

export interface Question {
  headers?: Fields;
  /** With one the question is a post: text is sent as JSON, fields as a form. */
  body?: string | Fields;
  timeout?: number;
  signal?: AbortSignal;
}

export interface Watched {
  /** The usage event that reports a reply which is no answer. */
  event?: string;
}

/** An address under the base; each part is one segment of the path. */
export function addressUnder(base: string | null, ...parts: (string | null)[]): Address {
  const segments = parts.map((part) => (part ? segment(part) : null));
  return base === null || segments.includes(null) ? null : [base, ...segments].join('/');
}

/** The address with what is asked about. Null without one of the values: it might bring somebody else's record. */
export function addressAbout(address: Address, about: Fields): Address {
  const values = Object.entries(about).map(([name, value]) => value && `${name}=${query(value)}`);
  return address !== null && values.every(Boolean) ? [address, values.join('&')].filter(Boolean).join('?') : null;
}

/** Why a back end says no, under the name that most of them use for it. */
function reasonIn(body: string): unknown {
  try {
    const reply = parseJson(body);
    return isKeyMap(reply) ? own(reply, 'error') : null;
  } catch {
    return null;
  }
}

/** The same reply; one that is no good is a failure with a word, and a plain no may have a reason. */
export function goodReply(reply: HttpReply): HttpReply {
  if (reply.outcome === 'answered') return reply;
  const { status: cause, text } = reply;
  const trouble = troubleOf(cause);
  throw trouble === 'refused' && isNo(cause)
    ? new Refusal(reasonIn(text), { cause })
    : new CallFailure(trouble, { cause });
}

/** Asks, and answers a good reply. */
export async function fetchReply(address: Address, { headers = {}, body, ...waiting }: Question = {}) {
  if (address === null) throw new CallFailure('not found');
  return goodReply(
    body === undefined
      ? await httpGet(address, { headers, ...waiting })
      : await httpPost(address, headers, { body, ...waiting }),
  );
}

/** Some back ends send an error under a good status. Read as a record it would tell that there is nothing. */
const isError = (body: string): boolean => /^\s*\{\s*"error"\s*:(?!\s*null)/.test(body);

/** What a body says. One that the reader does not understand is a failure with a word; the reader may have a better one. */
export function understand<R>(body: string, read: Reader<R>): R {
  try {
    if (isError(body)) throw new CallFailure('unreadable');
    return read(body);
  } catch (cause) {
    throw cause instanceof CallFailure ? cause : new CallFailure('unreadable', { cause });
  }
}

/** The answer, or `nothing` where the back end has none. What could not even be asked is still a failure. */
export async function orNone<R>(nothing: R, answer: Promise<R>): Promise<R> {
  try {
    return await answer;
  } catch (failure) {
    if (failure instanceof CallFailure && failure.cause === 404) return nothing;
    throw failure;
  }
}

/** Reports what a back end sends in place of an answer: it may have changed. A lost connection says nothing of that. */
export async function watch<R>(event: string | undefined, answer: Promise<R>): Promise<R> {
  try {
    return await answer;
  } catch (failure) {
    const hasReply =
      failure instanceof CallFailure && ['not found', 'refused', 'signed out', 'unreadable'].includes(failure.outcome);
    if (event && hasReply && failure.cause) void LogUtils.log(event, failure.cause);
    throw failure;
  }
}

/**
 * Asks a back end and answers what the reader makes of the reply; otherwise rejects with a `CallFailure`, whose
 * word says what went wrong.
 */
export const ask = <R>(
  address: Address,
  read: Reader<R>,
  { event, ...question }: Question & Watched = {},
): Promise<R> =>
  watch(
    event,
    fetchReply(address, question).then(({ text }) => understand(text, read)),
  );
