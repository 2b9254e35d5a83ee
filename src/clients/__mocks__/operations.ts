import { CallFailure } from '../../core/http/http';

/** One operation of a back end: what it sends, and what it makes of the reply. */
export interface Operation {
  call: () => Promise<unknown>;
  /** Method and address. */
  sends: string;
  /** Of a post. JSON as an object, else the text. */
  body?: unknown;
  /** Those that must be there; the common ones are tested once. */
  headers?: Record<string, string>;
  reply: unknown;
  /** A good status is an answer by itself: an empty one will do. */
  isPlain?: true;
  /** As it can be told from the answer by `toMatchObject`. */
  gives: unknown;
}

const jsonOr = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

/** Runs each operation against its reply, and holds what it sent and gave against the table. */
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

/** What tells nothing: an error under a good status, an object without its list, no answer in time. */
const noAnswers: [string, () => Promise<Response>][] = [
  ['an error sent as an answer', async () => Response.json({ error: 'Down for maintenance' })],
  [EMPTY, async () => Response.json({})],
  ['no answer in time', () => Promise.reject(new DOMException('late', 'TimeoutError'))],
];

/** Nobody takes them for an empty list, for a 0 or for success. */
function testNoAnswers(operations: Record<string, Operation>): void {
  const cases = Object.entries(operations).flatMap(([name, { call, isPlain }]) =>
    noAnswers.filter(([no]) => !isPlain || no !== EMPTY).map(([no, answer]) => [name, no, call, answer] as const),
  );
  test.each(cases)('%s: %s is trouble', async (_, __, call, answer) => {
    jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
    const outcome = (await call().catch((failure) => failure)) as { success?: boolean } | undefined;
    expect(outcome instanceof CallFailure || outcome?.success === false).toBe(true);
  });
}

/** What becomes of each bad reply, whatever the operation. */
const badReplies: [name: string, answer: () => Promise<Response>, word: string][] = [
  ['an unknown address', async () => new Response('', { status: 404 }), 'not found'],
  ['a server that is down', async () => new Response('<html>', { status: 503 }), 'refused'],
  ['a page of markup', async () => new Response('<html>'), 'unreadable'],
  ['a failure sent as an answer', async () => Response.json({ error: 'Down for maintenance' }), 'unreadable'],
  ['an empty body', async () => new Response(''), 'unreadable'],
  ['a value of another kind', async () => new Response('7'), 'unreadable'],
  ['a connection that breaks', () => Promise.reject(new TypeError('Network request failed')), 'no connection'],
];

/** Tries one operation of each way of asking with every bad reply. */
export function testBadReplies(operations: Record<string, () => Promise<unknown>>): void {
  const cases = Object.entries(operations).flatMap(([name, call]) =>
    badReplies.map(([bad, answer, word]) => [name, bad, word, call, answer] as const),
  );
  test.each(cases)('%s: %s is "%s"', async (_, __, word, call, answer) => {
    jest.spyOn(globalThis, 'fetch').mockImplementation(answer);
    await expect(call()).rejects.toEqual(new CallFailure(word as CallFailure['outcome']));
  });
}
