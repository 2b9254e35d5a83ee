import {
  CallFailure,
  failureReasonOf,
  type HttpFields,
  type HttpReply,
  httpGet,
  httpPost,
  isRefusalStatus,
  query,
  segment,
} from '../core/http/http';
import { Refusal } from '../core/http/Refusal';
import type { EventName } from '../core/log/EventName';
import { LogUtils } from '../core/log/LogUtils';
import { isKeyMap, own, parseJson } from '../core/records';

/** Null when a part of the address is missing or would change the path. Then no request is sent. */
export type Url = string | null;

type Reader<R> = (body: string) => R;

export interface CallOptions {
  headers?: HttpFields;
  /** With a body the request is a POST: text is sent as JSON, fields as a form. */
  body?: string | HttpFields;
  timeout?: number;
  signal?: AbortSignal;
}

export interface ReportOptions {
  /** The usage event that reports an unusable reply. */
  event?: EventName;
}

/** Each part becomes one segment of the path. */
export function addressUnder(base: string | null, ...parts: (string | null)[]): Url {
  const segments = parts.map((part) => (part ? segment(part) : null));
  return base === null || segments.includes(null) ? null : [base, ...segments].join('/');
}

/** Adds query parameters. Null if a value is missing: the reply might be another person's record. */
export function addressAbout(address: Url, about: HttpFields): Url {
  const values = Object.entries(about).map(([name, value]) => value && `${name}=${query(value)}`);
  return address !== null && values.every(Boolean) ? [address, values.join('&')].filter(Boolean).join('?') : null;
}

/** Most back ends give the reason for a refusal under "error". */
export function reasonIn(body: string): unknown {
  try {
    const reply = parseJson(body);
    return isKeyMap(reply) ? own(reply, 'error') : null;
  } catch {
    return null;
  }
}

/** Throws a `CallFailure` for an error status. A clear refusal becomes a `Refusal`, with the reason if there is one. */
export function checkStatus(reply: HttpReply): HttpReply {
  if (reply.outcome === 'answered') return reply;
  const { status: cause, text } = reply;
  const trouble = failureReasonOf(cause);
  throw trouble === 'refused' && isRefusalStatus(cause)
    ? new Refusal(reasonIn(text), { cause })
    : new CallFailure(trouble, { cause });
}

/** Sends a request. Rejects with a `CallFailure` unless the status is good. */
export async function fetchReply(address: Url, { headers = {}, body, ...waiting }: CallOptions = {}) {
  if (address === null) throw new CallFailure('not found');
  return checkStatus(
    body === undefined
      ? await httpGet(address, { headers, ...waiting })
      : await httpPost(address, headers, { body, ...waiting }),
  );
}

/** Some back ends send an error with a good status. Read as a record it would look like an empty one. */
const isError = (body: string): boolean => /^\s*\{\s*"error"\s*:(?!\s*null)/.test(body);

/** Reads a body. A reader that fails means "unreadable", unless it throws a `CallFailure` of its own. */
export function parseReply<R>(body: string, read: Reader<R>): R {
  try {
    if (isError(body)) throw new CallFailure('unreadable');
    return read(body);
  } catch (cause) {
    throw cause instanceof CallFailure ? cause : new CallFailure('unreadable', { cause });
  }
}

/** Returns `nothing` when the back end replies 404. If no request could be sent, it still fails. */
export async function ifNotFound<R>(nothing: R, answer: Promise<R>): Promise<R> {
  try {
    return await answer;
  } catch (failure) {
    if (failure instanceof CallFailure && failure.cause === 404) return nothing;
    throw failure;
  }
}

/** Reports an unusable reply, because the back end may have changed. A lost connection isn't reported. */
export async function reportFailure<R>(event: EventName | undefined, answer: Promise<R>): Promise<R> {
  try {
    return await answer;
  } catch (failure) {
    const hasReply =
      failure instanceof CallFailure && ['not found', 'refused', 'signed out', 'unreadable'].includes(failure.outcome);
    if (event && hasReply && failure.cause) void LogUtils.log(event, failure.cause);
    throw failure;
  }
}

/** Sends a request and returns what the reader makes of the reply. Otherwise rejects with a `CallFailure`. */
export const call = <R>(
  address: Url,
  read: Reader<R>,
  { event, ...options }: CallOptions & ReportOptions = {},
): Promise<R> =>
  reportFailure(
    event,
    fetchReply(address, options).then(({ text }) => parseReply(text, read)),
  );
