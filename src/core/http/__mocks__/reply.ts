import type { HttpReply } from '../http';

/** What a back end would answer: text as it stands, anything else as JSON. */
export function reply(body: unknown, status = 200): HttpReply {
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  const outcome = status < 300 ? 'answered' : 'refused';
  return { outcome, status, headers: new Headers(), bytes: new TextEncoder().encode(text), text };
}
