import { Config } from '../../core/config/Config';
import { type Fields, type HttpReply, httpGet, httpPost, segment } from '../../core/http/http';
import { debug } from '../../core/log/debug';
import type { FileDetails } from '../../core/models/FileDetails';
import type { KeyMap } from '../../core/records';
import { sameMember } from '../../core/session';
import { Cache } from '../../core/stores/Cache';
import { configuration, Variables } from '../../core/Variables';

/** Where to ask; null when a part of the address is missing or would lead elsewhere, and then nothing is asked. */
export type Address = string | null;

/** An edition without a scheme code asks as "non". */
export const currentCode = (): string => configuration().scheme || 'non';

/** Base address of the administrator. */
export function getBaseUrl(): string | null {
  const { isDev, veltDevUrl, veltProdUrl } = configuration();
  return isDev ? veltDevUrl : veltProdUrl;
}

function under(base: string | null, parts: (string | null)[]): Address {
  const segments = parts.map((part) => (part ? segment(part) : null));
  return base === null || segments.includes(null) ? null : `${base}/${segments.join('/')}`;
}

export const administratorAddress = (...parts: (string | null)[]): Address => under(getBaseUrl(), parts);

export const membershipAddress = (memberNumber: string | null, ...parts: (string | null)[]): Address =>
  administratorAddress('memberships', currentCode(), memberNumber, ...parts);

/** On the product back end, which wants the scheme code in lower case. */
export const schemeAddress = (...parts: (string | null)[]): Address =>
  under(Config.baseApiUrl, ['v1', currentCode().toLowerCase(), ...parts]);

function credentials(): Fields {
  if (!Variables.primaryUser) throw new Error('Nobody is signed in');
  return Variables.primaryUser.credentials;
}

/**
 * The body of a reply with status 200, else null. A reply of this run of the app is asked for only once,
 * unless `cache` is false.
 */
export async function apiGet(address: Address, { cache = true } = {}): Promise<string | null> {
  if (address === null) return null;
  const { sessionId } = Variables;
  const isSameMember = sameMember();
  const kept = cache ? await Cache.get(address, sessionId) : null;
  if (kept !== null) return kept;

  debug('apiGet > url', address);
  const json = 'application/json';
  const reply = await httpGet(address, { headers: { 'Content-Type': json, Accept: json, ...credentials() } });
  if (reply.status !== 200) return null;
  // The administrator always sends UTF-8, whatever its replies declare.
  const body = new TextDecoder('utf-8', { fatal: true }).decode(reply.bytes);
  if (isSameMember()) void Cache.update(address, body, sessionId);
  return body;
}

/** The reply of any status. */
export const apiPost = (address: string, body: KeyMap, { timeout }: { timeout?: number } = {}): Promise<HttpReply> =>
  httpPost(address, { accept: 'application/json', ...credentials() }, { body: JSON.stringify(body), timeout });

/** Null when there is no such document: the page of an error is none. */
export async function getPDF(address: Address, name: string): Promise<FileDetails | null> {
  if (address === null) return null;
  const { status, bytes } = await httpGet(address, { headers: credentials() });
  return status === 200 && bytes.length > 0 ? { name: `${name}.pdf`, extension: 'pdf', bytes } : null;
}
