import { CallFailure, type Fields, type HttpReply, httpGet, httpPost, troubleOf } from '../../core/http/http';
import { onInvalidate } from '../../core/invalidate';
import { debug } from '../../core/log/debug';
import { isKeyMap, parseJson } from '../../core/records';
import { SecureData } from '../../core/stores/SecureData';
import { configuration, Variables } from '../../core/Variables';
import { whenIdle } from '../../core/whenIdle';
import { type Address, addressUnder, goodReply, understand, type Watched, watch } from '../ask';
import { Cache } from './Cache';

const JSON_TYPE = 'application/json';

/** An edition without a scheme code asks as "non". */
export const currentCode = (): string => configuration().scheme || 'non';

/** Base address of the administrator. */
function getBaseUrl(): string | null {
  const { isDev, veltDevUrl, veltProdUrl } = configuration();
  return isDev ? veltDevUrl : veltProdUrl;
}

export const administratorAddress = (...parts: (string | null)[]): Address => addressUnder(getBaseUrl(), ...parts);

export const membershipAddress = (memberNumber: string | null, ...parts: (string | null)[]): Address =>
  administratorAddress('memberships', currentCode(), memberNumber, ...parts);

function credentials(): Fields {
  if (!Variables.primaryUser) throw new CallFailure('signed out');
  return Variables.primaryUser.credentials;
}

/** In characters. All that is kept is opened for each question, so a thousand claims would hold up every page. */
const LONGEST_KEPT = 250_000;

/** Counts how often the kept replies were cleared. */
let clearings = 0;

function clearReplies(): void {
  clearings += 1;
  void SecureData.clearData({ key: 'cache' });
}
onInvalidate(clearReplies);

interface LookupOptions<R> extends Watched {
  /** Whether a reply of this run of the app may serve again. */
  cache?: boolean;
  /** What it means that the administrator has no such record. Else that is a failure. */
  none?: R;
}

/** In place of an answer the administrator may send an envelope with a code, 404 where there is none. Only that begins so. */
const isEnvelope = (body: string): boolean => /^\s*\{\s*"Response"/.test(body);

/** What the administrator says itself counts whatever the HTTP status is, but for an access that has run out. */
const heard = (reply: HttpReply): HttpReply =>
  reply.outcome === 'refused' && reply.status !== 401 && isEnvelope(reply.text) ? reply : goodReply(reply);

async function inquire<R>(address: Address, read: (body: string) => R, cache: boolean) {
  if (address === null) throw new CallFailure('not found');
  const { sessionId } = Variables;
  const clearingsBefore = clearings;
  const kept = cache ? await Cache.get(address, sessionId) : null;
  if (kept !== null) return understand(kept, read);

  debug('apiGet > url', address);
  const headers = { 'Content-Type': JSON_TYPE, Accept: JSON_TYPE, ...credentials() };
  const { bytes } = heard(await httpGet(address, { headers }));
  // The administrator always sends UTF-8, whatever its replies declare.
  const body = understand('', () => new TextDecoder('utf-8', { fatal: true }).decode(bytes));
  const answer = understand(body, read);
  // One that was not understood must not come again when the member tries again, nor one from before a change.
  const keep = () => {
    const isLasting = body.length < LONGEST_KEPT && clearings === clearingsBefore;
    if (isLasting) void Cache.update(address, body, sessionId);
  };
  // The page comes first: to seal a reply takes longer than to draw it.
  whenIdle(keep);
  return answer;
}

function codeIn(body: string): unknown {
  const map = isEnvelope(body) ? parseJson(body) : null;
  return isKeyMap(map) && isKeyMap(map.Response) ? (map.Response.resultCode ?? map.Response.status) : 200;
}

/** Reads an answer. `none` is what it means that the administrator has no such record; else that is a failure. */
const reading =
  <R>(read: (body: string) => R, none?: R) =>
  (body: string): R => {
    const code = codeIn(body);
    if (code === 404 && none !== undefined) return none;
    if (code !== 200) throw new CallFailure(troubleOf(code), { cause: code });
    return read(body);
  };

/** Asks the administrator, whose replies are kept for this run of the app. Otherwise as `ask`. */
export const lookup = <R>(
  address: Address,
  read: (body: string) => R,
  { none, event, cache = true }: LookupOptions<R> = {},
): Promise<R> => watch(event, inquire(address, reading(read, none), cache));

/** Asks for one record, each time anew. One that the administrator does not have is a failure, "not found". */
export async function find<R>(address: Address, read: (map: unknown) => R): Promise<R> {
  const readAny = (body: string): R | null => {
    const map = body ? parseJson(body) : null;
    return map === null ? null : read(map);
  };
  const found = await inquire(address, reading(readAny), false);
  if (found === null) throw new CallFailure('not found');
  return found;
}

/** Posts to the administrator, and returns the reply whatever its status. */
export function post(address: Address, body: object): Promise<HttpReply> {
  if (address === null) throw new CallFailure('not found');
  const reply = httpPost(address, { accept: JSON_TYPE, ...credentials() }, { body: JSON.stringify(body) });
  // A refusal may mean that the record is no longer what was last read.
  return reply.finally(clearReplies);
}
