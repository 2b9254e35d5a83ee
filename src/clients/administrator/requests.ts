import { CallFailure, type Fields, type HttpReply, httpPost, troubleOf } from '../../core/http/http';
import { debug } from '../../core/log/debug';
import { isKeyMap, parseJson } from '../../core/records';
import { SecureData } from '../../core/stores/SecureData';
import { configuration, Variables } from '../../core/Variables';
import { whenIdle } from '../../core/whenIdle';
import { forgetAnswers } from '../../kit/Load';
import { type Address, addressUnder, fetchReply, understand, type Watched, watch } from '../ask';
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

/** How many changes the administrator has accepted. */
let changes = 0;

/** What was read before a change would otherwise be shown after it. */
export async function forgetReplies(): Promise<void> {
  changes += 1;
  forgetAnswers();
  await SecureData.clearData({ key: 'cache' });
}

interface LookupOptions<R> extends Watched {
  /** Whether a reply of this run of the app may serve again. */
  cache?: boolean;
  /** What it means that the administrator has no such record. Else that is a failure. */
  none?: R;
}

async function inquire<R>(address: Address, read: (body: string) => R, cache: boolean) {
  const { sessionId } = Variables;
  const changesBefore = changes;
  const kept = cache && address !== null ? await Cache.get(address, sessionId) : null;
  if (kept !== null) return understand(kept, read);

  debug('apiGet > url', address);
  const headers = { 'Content-Type': JSON_TYPE, Accept: JSON_TYPE, ...credentials() };
  const { bytes } = await fetchReply(address, { headers });
  // The administrator always sends UTF-8, whatever its replies declare.
  const body = understand('', () => new TextDecoder('utf-8', { fatal: true }).decode(bytes));
  const answer = understand(body, read);
  // One that was not understood must not come again when the member tries again, nor one from before a change.
  const keep = () => {
    const isLasting = body.length < LONGEST_KEPT && changes === changesBefore;
    if (address !== null && isLasting) void Cache.update(address, body, sessionId);
  };
  // The page comes first: to seal a reply takes longer than to draw it.
  whenIdle(keep);
  return answer;
}

/** In place of an answer the administrator may send an envelope with a code, 404 where there is none. */
const codeIn = (map: unknown): unknown =>
  isKeyMap(map) && isKeyMap(map.Response) ? (map.Response.resultCode ?? map.Response.status) : 200;

/** Asks the administrator, whose replies are kept for this run of the app. Otherwise as `ask`. */
export const lookup = <R>(
  address: Address,
  read: (body: string) => R,
  { none, event, cache = true }: LookupOptions<R> = {},
): Promise<R> => {
  const readAnswer = (body: string): R => {
    // Only such a reply begins so.
    const code = /^\s*\{\s*"Response"/.test(body) ? codeIn(parseJson(body)) : 200;
    if (code === 404 && none !== undefined) return none;
    if (code !== 200) throw new CallFailure(troubleOf(code), { cause: code });
    return read(body);
  };
  return watch(event, inquire(address, readAnswer, cache));
};

/** Reads what the administrator may not have: it then sends an envelope that says so, or nothing, and this gives null. */
const ifAny =
  <R>(read: (map: unknown) => R) =>
  (body: string): R | null => {
    const map = body ? parseJson(body) : null;
    return map === null || codeIn(map) !== 200 ? null : read(map);
  };

/** Asks for one record, each time anew. One that the administrator does not have is a failure, "not found". */
export async function find<R>(address: Address, read: (map: unknown) => R): Promise<R> {
  const found = await inquire(address, ifAny(read), false);
  if (found === null) throw new CallFailure('not found');
  return found;
}

/** Posts to the administrator, and answers the reply whatever its status. */
export function post(address: Address, body: object): Promise<HttpReply> {
  if (address === null) throw new CallFailure('not found');
  return httpPost(address, { accept: JSON_TYPE, ...credentials() }, { body: JSON.stringify(body) });
}
