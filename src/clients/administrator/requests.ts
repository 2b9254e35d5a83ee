import { CallFailure, type Fields, failureReasonOf, type HttpReply, httpGet, httpPost } from '../../core/http/http';
import { onInvalidate } from '../../core/invalidate';
import { debug } from '../../core/log/debug';
import { isKeyMap, parseJson } from '../../core/records';
import { SecureData } from '../../core/stores/SecureData';
import { configuration, Variables } from '../../core/Variables';
import { whenIdle } from '../../core/whenIdle';
import { type Address, addressUnder, checkStatus, parseReply, type ReportOptions, reportFailure } from '../call';
import { Cache } from './Cache';

const JSON_TYPE = 'application/json';

/** An edition without a scheme code sends "non". */
export const currentCode = (): string => configuration().scheme || 'non';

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

/** In characters. Every read decrypts the whole cache, so a thousand claims in it would slow down every page. */
const LONGEST_KEPT = 250_000;

/** Counts how often the cache was cleared. */
let clearings = 0;

function clearReplies(): void {
  clearings += 1;
  void SecureData.clearData({ key: 'cache' });
}
onInvalidate(clearReplies);

interface LookupOptions<R> extends ReportOptions {
  /** Whether a cached reply may be used. */
  cache?: boolean;
  /** The result when the administrator has no such record. Without it that is a failure. */
  none?: R;
}

/**
 * Instead of an answer the administrator may send an envelope with a code, such as 404 for no record. Only an envelope
 * starts like this.
 */
const isEnvelope = (body: string): boolean => /^\s*\{\s*"Response"/.test(body);

/** An envelope counts whatever the HTTP status is, except for a 401. */
const heard = (reply: HttpReply): HttpReply =>
  reply.outcome === 'refused' && reply.status !== 401 && isEnvelope(reply.text) ? reply : checkStatus(reply);

async function inquire<R>(address: Address, read: (body: string) => R, cache: boolean) {
  if (address === null) throw new CallFailure('not found');
  const { sessionId } = Variables;
  const clearingsBefore = clearings;
  const kept = cache ? await Cache.get(address, sessionId) : null;
  if (kept !== null) return parseReply(kept, read);

  debug('apiGet > url', address);
  const headers = { 'Content-Type': JSON_TYPE, Accept: JSON_TYPE, ...credentials() };
  const { bytes } = heard(await httpGet(address, { headers }));
  // The administrator always sends UTF-8, whatever its replies declare.
  const body = parseReply('', () => new TextDecoder('utf-8', { fatal: true }).decode(bytes));
  const answer = parseReply(body, read);
  // Don't cache a reply that couldn't be read, or one from before a change.
  const keep = () => {
    const isLasting = body.length < LONGEST_KEPT && clearings === clearingsBefore;
    if (isLasting) void Cache.update(address, body, sessionId);
  };
  // Encrypting a reply takes longer than rendering it, so the page comes first.
  whenIdle(keep);
  return answer;
}

function codeIn(body: string): unknown {
  const map = isEnvelope(body) ? parseJson(body) : null;
  return isKeyMap(map) && isKeyMap(map.Response) ? (map.Response.resultCode ?? map.Response.status) : 200;
}

/** Reads an answer. `none` is the same as in `LookupOptions`. */
const reading =
  <R>(read: (body: string) => R, none?: R) =>
  (body: string): R => {
    const code = codeIn(body);
    if (code === 404 && none !== undefined) return none;
    if (code !== 200) throw new CallFailure(failureReasonOf(code), { cause: code });
    return read(body);
  };

/** Asks the administrator, with a cache. Otherwise like `call`. */
export const lookup = <R>(
  address: Address,
  read: (body: string) => R,
  { none, event, cache = true }: LookupOptions<R> = {},
): Promise<R> => reportFailure(event, inquire(address, reading(read, none), cache));

/** Fetches one record, never from the cache. Fails with "not found" when the administrator has none. */
export async function find<R>(address: Address, read: (map: unknown) => R): Promise<R> {
  const readAny = (body: string): R | null => {
    const map = body ? parseJson(body) : null;
    return map === null ? null : read(map);
  };
  const found = await inquire(address, reading(readAny), false);
  if (found === null) throw new CallFailure('not found');
  return found;
}

/** Posts to the administrator, and returns any reply, whatever its status. */
export function post(address: Address, body: object): Promise<HttpReply> {
  if (address === null) throw new CallFailure('not found');
  const reply = httpPost(address, { accept: JSON_TYPE, ...credentials() }, { body: JSON.stringify(body) });
  // Clear the cache after a refusal too: the record may have changed since it was read.
  return reply.finally(clearReplies);
}
