import { Platform } from 'react-native';
import { latin1 } from '../platform/latin1';
import { inBackgroundToo } from '../platform/sending';
import { forMember } from '../session';

/** Header or form fields; null leaves a field out. */
export type Fields = Readonly<Record<string, string | null>>;

/** The back end's reply, whatever its status: a refusal has a body worth reading too. */
export interface HttpReply {
  readonly outcome: 'answered' | 'refused';
  readonly status: number;
  readonly headers: Headers;
  readonly bytes: Uint8Array;
  readonly text: string;
}

/** Whether a status is a plain no. Any other failure came from the way, or from a back end that broke over the request. */
export const isNo = (status: number): boolean => status >= 400 && status < 500 && status !== 408;

/**
 * Why a call brought nothing, in a word that pages switch on. "signed out": the member's access has run out. "cancelled":
 * whoever asked no longer waits.
 */
export type Trouble =
  'no connection' | 'timed out' | 'not found' | 'refused' | 'signed out' | 'unreadable' | 'cancelled';

/** The word for a status that is no good. */
export const troubleOf = (status: unknown): Trouble =>
  status === 401 ? 'signed out' : status === 404 ? 'not found' : 'refused';

export class CallFailure extends Error {
  constructor(
    readonly outcome: Trouble,
    options?: ErrorOptions,
  ) {
    super(outcome, options);
    this.name = 'CallFailure';
  }
}

const GET_TIMEOUT = 60_000;
/** Documents travel in posts. */
const POST_TIMEOUT = 180_000;
const REACH_TIMEOUT = 30_000;

const present = (fields: Fields): [string, string][] =>
  Object.entries(fields).filter((field): field is [string, string] => field[1] !== null);

/** Null when the bytes are not of this character set, or it is unknown here. */
function decodeAs(charset: string, bytes: Uint8Array, fatal: boolean): string | null {
  try {
    return new TextDecoder(charset, { fatal }).decode(bytes);
  } catch {
    return null;
  }
}

/** `Response.text()` takes everything for UTF-8, but some replies name another character set or mean Latin-1. */
function decode(bytes: Uint8Array, contentType: string | null): string {
  const [, named] = /charset="?([^\s;"]+)/i.exec(contentType ?? '') ?? [];
  return (named ? decodeAs(named, bytes, false) : null) ?? decodeAs('utf-8', bytes, true) ?? latin1(bytes);
}

/** Replies tell of the member: none stays in a cache but the app's own, and no cookie outlives her. */
const withoutTraces = { cache: 'no-store', credentials: 'omit' } as const;

/** Android hands over what has come when a reply breaks off. One that it had to unpack has no length. */
const isCutOff = ({ headers }: Response, bytes: Uint8Array): boolean =>
  Number(headers.get('content-length')) > bytes.length && Platform.OS === 'android';

interface Waiting {
  timeout?: number;
  /** Aborted by whoever no longer waits for the reply. */
  signal?: AbortSignal;
}

/** An address that begins with "/" lies on the page's own address; only a browser has one. */
async function send(address: string, request: RequestInit, timeout: number, cancel?: AbortSignal): Promise<HttpReply> {
  const late = AbortSignal.timeout(timeout);
  const signal = cancel ? AbortSignal.any([late, cancel]) : late;
  try {
    const response = await fetch(address, { ...request, ...withoutTraces, signal });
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
  headers?: Fields;
}

/** Rejects with a `CallFailure` when no reply comes; any status is a reply. Once the member has gone it answers nothing. */
export const httpGet = async (
  address: string,
  { headers = {}, timeout = GET_TIMEOUT, signal }: GetOptions = {},
): Promise<HttpReply> => forMember(() => send(address, { headers: new Headers(present(headers)) }, timeout, signal));

export interface PostOptions extends Waiting {
  /** Text is sent as JSON, fields as a form. */
  body?: string | Fields;
  /** The reply tells nothing of the member: it comes whoever is signed in by then. */
  forAnybody?: boolean;
}

/** As `httpGet`. */
export async function httpPost(
  address: string,
  headers: Fields,
  { body = {}, timeout = POST_TIMEOUT, signal, forAnybody = false }: PostOptions = {},
): Promise<HttpReply> {
  const isJson = typeof body === 'string';
  const sent = new Headers(present(headers));
  sent.set('content-type', isJson ? 'application/json' : 'application/x-www-form-urlencoded');
  const text = isJson ? body : new URLSearchParams(present(body)).toString();
  // What is posted tells of the member, and goes to no host but the one that was asked.
  const request = { method: 'POST', headers: sent, body: text, redirect: 'error' } as const;
  const post = () => inBackgroundToo(() => send(address, request, timeout, signal));
  return forAnybody ? post() : forMember(post);
}

/** Whether an address answers, with a certificate that is trusted. What it answers stays unread: sites need not allow that. */
export async function isReachable(address: string): Promise<boolean> {
  const signal = AbortSignal.timeout(REACH_TIMEOUT);
  try {
    await fetch(address, { method: 'HEAD', mode: 'no-cors', ...withoutTraces, signal });
    return true;
  } catch {
    return false;
  }
}

/** A value as one segment of a path; null for the two that would change the path, so that the caller asks nothing. */
export const segment = (value: string): string | null =>
  value === '.' || value === '..' ? null : encodeURIComponent(value);

/** A value of an address's query. */
export const query = (value: string): string => encodeURIComponent(value);
