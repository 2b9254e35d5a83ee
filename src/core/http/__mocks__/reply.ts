import type { HttpReply } from '../http';

/** A back end's reply: a string is sent as it is, anything else as JSON. */
export function reply(body: unknown, status = 200): HttpReply {
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  const outcome = status < 300 ? 'answered' : 'refused';
  return { outcome, status, headers: new Headers(), bytes: new TextEncoder().encode(text), text };
}
