import { CallFailure, type Fields, type HttpReply, httpPost } from '../../core/http/http';
import { debug } from '../../core/log/debug';
import { isKeyMap, parseJson } from '../../core/records';
import { sameMember } from '../../core/session';
import { Cache } from '../../core/stores/Cache';
import { configuration, Variables } from '../../core/Variables';
import { type Address, addressUnder, fetchReply, understand } from '../ask';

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
  if (!Variables.primaryUser) throw new CallFailure('refused');
  return Variables.primaryUser.credentials;
}

interface LookupOptions {
  /** Whether a reply of this run of the app may serve again. */
  cache?: boolean;
  signal?: AbortSignal;
}

/** Asks the administrator, whose replies are kept for this run of the app. Otherwise as `ask`. */
export async function lookup<R>(
  address: Address,
  read: (body: string) => R,
  { cache = true, signal }: LookupOptions = {},
): Promise<R> {
  const { sessionId } = Variables;
  const isSameMember = sameMember();
  const kept = cache && address !== null ? await Cache.get(address, sessionId) : null;
  if (kept !== null) return understand(kept, read);

  debug('apiGet > url', address);
  const headers = { 'Content-Type': JSON_TYPE, Accept: JSON_TYPE, ...credentials() };
  const { bytes } = await fetchReply(address, { headers, signal });
  // The administrator always sends UTF-8, whatever its replies declare.
  const body = understand('', () => new TextDecoder('utf-8', { fatal: true }).decode(bytes));
  const answer = understand(body, read);
  // One that was not understood must not come again when the member tries again.
  if (address !== null && isSameMember()) void Cache.update(address, body, sessionId);
  return answer;
}

/** Reads what the administrator may not have: it then sends an envelope that says so, or nothing, and this gives null. */
export const ifAny =
  <R>(read: (map: unknown) => R) =>
  (body: string): R | null => {
    const map = body ? parseJson(body) : null;
    const isMissing = isKeyMap(map) && isKeyMap(map.Response) && map.Response.resultCode !== 200;
    return map === null || isMissing ? null : read(map);
  };

/** Asks for one record, each time anew. One that the administrator does not have is a failure, "not found". */
export async function find<R>(address: Address, read: (map: unknown) => R): Promise<R> {
  const found = await lookup(address, ifAny(read), { cache: false });
  if (found === null) throw new CallFailure('not found');
  return found;
}

/** Posts to the administrator, and answers the reply whatever its status. */
export async function post(address: Address, body: object): Promise<HttpReply> {
  if (address === null) throw new CallFailure('not found');
  return httpPost(address, { accept: JSON_TYPE, ...credentials() }, { body: JSON.stringify(body) });
}
