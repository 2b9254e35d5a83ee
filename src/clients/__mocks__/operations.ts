import { CallFailure } from '../../core/http/http';
import type { Result } from '../../core/models/Result';

/** One operation of a back end: the request that it sends, and what it returns for a reply. */
export interface Operation {
  call: () => Promise<unknown>;
  /** Method and address. */
  sends: string;
  /** The body of a POST: JSON as an object, else the text. */
  body?: unknown;
  /** The headers that must be there. The common ones are tested once. */
  headers?: Record<string, string>;
  reply: unknown;
  /** Any good status is an answer, even with an empty body. */
  isPlain?: true;
  /** The expected result, for `toMatchObject`. */
  gives: unknown;
}

const jsonOr = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

/** Runs each operation with its reply, and compares the request and the result with the table. */
export function testOperations(operations: Record<string, Operation>): void {
  test.each(Object.entries(operations))('%s', async (_, { call, sends, body, headers = {}, reply, gives }) => {
    const text = typeof reply === 'string' ? reply : JSON.stringify(reply);
    const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(text));
    const answer = await call();

    const [address, request] = fetched.mock.lastCall ?? [];
    expect(`${request?.method ?? 'GET'} ${address}`).toBe(sends);
    expect(Object.fromEntries(new Headers(request?.headers))).toMatchObject(headers);
    if (body !== undefined) expect(jsonOr(String(request?.body))).toEqual(body);
    if (gives !== null && typeof gives === 'object') expect(answer).toMatchObject(gives);
    else expect(answer).toBe(gives);
  });
  testNoAnswers(operations);
}

const EMPTY = 'an empty object';

/** Replies that say nothing: an error with a good status, an object without its list, a timeout. */
const noAnswers: [string, () => Promise<Response>][] = [
  ['an error sent as an answer', async () => Response.json({ error: 'Down for maintenance' })],
  [EMPTY, async () => Response.json({})],
  ['no answer in time', () => Promise.reject(new DOMException('late', 'TimeoutError'))],
];

/** They must not count as an empty list, as 0 or as success. */
function testNoAnswers(operations: Record<string, Operation>): void {
  const cases = Object.entries(operations).flatMap(([name, { call, isPlain }]) =>
    noAnswers.filter(([no]) => !isPlain || no !== EMPTY).map(([no, answer]) => [name, no, call, answer] as const),
  );
  test.each(cases)('%s: %s is a failure', async (_, __, call, answer) => {
    jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
    const outcome = (await call().catch((failure) => failure)) as Partial<Result> | undefined;
    expect(outcome instanceof CallFailure || outcome?.status === 'refused' || outcome?.status === 'unknown').toBe(true);
  });
}

/** Bad replies, and the failure that each of them causes in every operation. */
const badReplies: [name: string, answer: () => Promise<Response>, word: string][] = [
  ['an unknown address', async () => new Response('', { status: 404 }), 'not found'],
  ['a server that is down', async () => new Response('<html>', { status: 503 }), 'refused'],
  ['a page of markup', async () => new Response('<html>'), 'unreadable'],
  ['a failure sent as an answer', async () => Response.json({ error: 'Down for maintenance' }), 'unreadable'],
  ['an empty body', async () => new Response(''), 'unreadable'],
  ['a value of another kind', async () => new Response('7'), 'unreadable'],
  ['a connection that breaks', () => Promise.reject(new TypeError('Network request failed')), 'no connection'],
];

/** Tests one operation for each way of sending requests, with every bad reply. */
export function testBadReplies(operations: Record<string, () => Promise<unknown>>): void {
  const cases = Object.entries(operations).flatMap(([name, call]) =>
    badReplies.map(([bad, answer, word]) => [name, bad, word, call, answer] as const),
  );
  test.each(cases)('%s: %s fails with "%s"', async (_, __, word, call, answer) => {
    jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
    await expect(call()).rejects.toEqual(new CallFailure(word as CallFailure['outcome']));
  });
}
