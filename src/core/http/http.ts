import { Platform } from 'react-native';
import { asBackgroundTask } from '../platform/backgroundTask';
import { latin1 } from '../platform/latin1';
import { forMember } from '../session';

/** Header or form fields; null leaves a field out. */
export type HttpFields = Readonly<Record<string, string | null>>;

/** A refusal is a reply too: its body may say why. */
export interface HttpReply {
  readonly outcome: 'answered' | 'refused';
  readonly status: number;
  readonly headers: Headers;
  readonly bytes: Uint8Array;
  readonly text: string;
}

/** Whether the back end clearly refused. After a 408 or a server error the request may have been carried out. */
export const isRefusalStatus = (status: number): boolean => status >= 400 && status < 500 && status !== 408;

/**
 * Why a call failed; pages switch on it. "signed out": the session has expired. "cancelled": the caller aborted the
 * call.
 */
export type FailureReason =
  'no connection' | 'timed out' | 'not found' | 'refused' | 'signed out' | 'unreadable' | 'cancelled';

export const failureReasonOf = (status: unknown): FailureReason =>
  status === 401 ? 'signed out' : status === 404 ? 'not found' : 'refused';

export class CallFailure extends Error {
  constructor(
    readonly outcome: FailureReason,
    options?: ErrorOptions,
  ) {
    super(outcome, options);
    this.name = 'CallFailure';
  }
}

const GET_TIMEOUT = 60_000;
const POST_TIMEOUT = 180_000;
const REACH_TIMEOUT = 30_000;
/** What a slow line uploads in a millisecond, in bytes. */
const SLOWEST_UPLOAD = 30;

const present = (fields: HttpFields): [string, string][] =>
  Object.entries(fields).filter((field): field is [string, string] => field[1] !== null);

/** Null when the bytes aren't valid in this character set, or the set is unknown. */
function decodeAs(charset: string, bytes: Uint8Array, fatal: boolean): string | null {
  try {
    return new TextDecoder(charset, { fatal }).decode(bytes);
  } catch {
    return null;
  }
}

/** `Response.text()` assumes UTF-8, but some replies name another character set, or are Latin-1 and don't say so. */
function decode(bytes: Uint8Array, contentType: string | null): string {
  const [, named] = /charset="?([^\s;"]+)/i.exec(contentType ?? '') ?? [];
  return (named ? decodeAs(named, bytes, false) : null) ?? decodeAs('utf-8', bytes, true) ?? latin1(bytes);
}

/** Replies hold member data: no HTTP cache may keep them, and no cookie may outlive the sign-out. */
const withoutCacheAndCookies = { cache: 'no-store', credentials: 'omit' } as const;

/**
 * When a reply breaks off, Android returns the part that arrived, without an error. A decompressed reply has no length.
 */
const isCutOff = ({ headers }: Response, bytes: Uint8Array): boolean =>
  Number(headers.get('content-length')) > bytes.length && Platform.OS === 'android';

interface Waiting {
  /** How long to wait for the reply. A post has time for the upload of its body on top. */
  timeout?: number;
  /** Abort it when the reply is no longer needed. */
  signal?: AbortSignal;
}

/** An address that starts with "/" is relative to the web page, so it works only in a browser. */
async function send(address: string, request: RequestInit, timeout: number, cancel?: AbortSignal): Promise<HttpReply> {
  const late = AbortSignal.timeout(timeout);
  const signal = cancel ? AbortSignal.any([late, cancel]) : late;
  try {
    const response = await fetch(address, { ...request, ...withoutCacheAndCookies, signal });
    const bytes = new Uint8Array(await response.arrayBuffer());
    if (signal.aborted || isCutOff(response, bytes)) throw new Error('The reply has broken off');
    return {
      outcome: response.ok ? 'answered' : 'refused',
      status: response.status,
      headers: response.headers,
      bytes,
      get text() {
        return decode(bytes, response.headers.get('content-type'));
      },
    };
  } catch (cause) {
    throw new CallFailure(cancel?.aborted ? 'cancelled' : late.aborted ? 'timed out' : 'no connection', { cause });
  }
}

interface GetOptions extends Waiting {
  headers?: HttpFields;
}

/** Rejects with a `CallFailure` when no reply comes; any status is a reply. Never settles after a sign-out. */
export const httpGet = async (
  address: string,
  { headers = {}, timeout = GET_TIMEOUT, signal }: GetOptions = {},
): Promise<HttpReply> => forMember(() => send(address, { headers: new Headers(present(headers)) }, timeout, signal));

export interface PostOptions extends Waiting {
  /** Text is sent as JSON, fields as a form. */
  body?: string | HttpFields;
  /** For replies without member data: they arrive even after a sign-out. */
  forAnybody?: boolean;
}

/** Fails like `httpGet`. */
export async function httpPost(
  address: string,
  headers: HttpFields,
  { body = {}, timeout = POST_TIMEOUT, signal, forAnybody = false }: PostOptions = {},
): Promise<HttpReply> {
  const isJson = typeof body === 'string';
  const sent = new Headers(present(headers));
  sent.set('content-type', isJson ? 'application/json' : 'application/x-www-form-urlencoded');
  const text = isJson ? body : new URLSearchParams(present(body)).toString();
  // A post holds member data, which a redirect must not send to another host.
  const request = { method: 'POST', headers: sent, body: text, redirect: 'error' } as const;
  const uploadTime = Math.ceil(text.length / SLOWEST_UPLOAD);
  const post = () => asBackgroundTask(() => send(address, request, timeout + uploadTime, signal));
  return forAnybody ? post() : forMember(post);
}

/** Whether an address answers with a trusted certificate. The answer isn't read, because most sites forbid that. */
export async function isReachable(address: string): Promise<boolean> {
  const signal = AbortSignal.timeout(REACH_TIMEOUT);
  try {
    await fetch(address, { method: 'HEAD', mode: 'no-cors', ...withoutCacheAndCookies, signal });
    return true;
  } catch {
    return false;
  }
}

/** Encodes one segment of a path. Null for "." and "..", which would change the path: then send no request. */
export const segment = (value: string): string | null =>
  value === '.' || value === '..' ? null : encodeURIComponent(value);

export const query = (value: string): string => encodeURIComponent(value);
