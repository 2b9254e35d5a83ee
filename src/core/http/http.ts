import { latin1 } from '../platform/latin1';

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

/** No reply came. */
export class CallFailure extends Error {
  constructor(
    readonly outcome: 'no connection' | 'timed out',
    options?: ErrorOptions,
  ) {
    super(outcome, options);
    this.name = 'CallFailure';
  }
}

const GET_TIMEOUT = 60_000;
/** Documents travel in posts. */
const POST_TIMEOUT = 180_000;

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

/** An address that begins with "/" lies on the page's own address; only a browser has one. */
async function send(address: string, timeout: number, request: RequestInit): Promise<HttpReply> {
  const signal = AbortSignal.timeout(timeout);
  try {
    const response = await fetch(address, { ...request, ...withoutTraces, signal });
    const bytes = new Uint8Array(await response.arrayBuffer());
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
    throw new CallFailure(signal.aborted ? 'timed out' : 'no connection', { cause });
  }
}

/** Rejects with a `CallFailure` when no reply comes; any status is a reply. */
export const httpGet = async (address: string, { headers = {} }: { headers?: Fields } = {}): Promise<HttpReply> =>
  send(address, GET_TIMEOUT, { headers: new Headers(present(headers)) });

interface PostOptions {
  /** Text is sent as JSON, fields as a form. */
  body?: string | Fields;
  timeout?: number;
}

/** As `httpGet`. */
export async function httpPost(
  address: string,
  headers: Fields,
  { body = {}, timeout = POST_TIMEOUT }: PostOptions = {},
): Promise<HttpReply> {
  const isJson = typeof body === 'string';
  const sent = new Headers(present(headers));
  sent.set('content-type', isJson ? 'application/json' : 'application/x-www-form-urlencoded');
  return send(address, timeout, {
    method: 'POST',
    headers: sent,
    body: isJson ? body : new URLSearchParams(present(body)).toString(),
  });
}

/** A value as one segment of a path; null for the two that would change the path, so that the caller asks nothing. */
export const segment = (value: string): string | null =>
  value === '.' || value === '..' ? null : encodeURIComponent(value);

/** A value of an address's query. */
export const query = (value: string): string => encodeURIComponent(value);
