import { CallFailure, failureReasonOf, type HttpFields, type HttpReply, httpGet, httpPost } from '../../core/http/http';
import { debug } from '../../core/log/debug';
import type { MemberNumber } from '../../core/memberNumber';
import { isKeyMap, parseJson } from '../../core/records';
import { shareInFlight } from '../../core/shareInFlight';
import { configuration, Variables } from '../../core/Variables';
import { addressUnder, checkStatus, parseReply, type ReportOptions, reportFailure, type Url } from '../call';

const JSON_TYPE = 'application/json';

/** An edition without a scheme code sends "non". */
export const currentCode = (): string => configuration().scheme || 'non';

function getBaseUrl(): string | null {
  const { isDev, veltDevUrl, veltProdUrl } = configuration();
  return isDev ? veltDevUrl : veltProdUrl;
}

export const administratorAddress = (...parts: (string | null)[]): Url => addressUnder(getBaseUrl(), ...parts);

/** That of the signed-in member. */
export const ownNumber = (): MemberNumber | null => Variables.primaryUser?.memberNumber || null;

/** An address under the signed-in member's membership. */
export const membershipAddress = (...parts: (string | null)[]): Url =>
  administratorAddress('memberships', currentCode(), ownNumber(), ...parts);

function credentials(): HttpFields {
  if (!Variables.primaryUser) throw new CallFailure('signed out');
  return Variables.primaryUser.credentials;
}

interface LookupOptions<R> extends ReportOptions {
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

/** Pages that open together often need the same record. Each reads the answer for itself. */
const fetchBody = shareInFlight(
  async (address: string): Promise<string> => {
    debug('apiGet > url', address);
    const headers = { 'Content-Type': JSON_TYPE, Accept: JSON_TYPE, ...credentials() };
    const { bytes } = heard(await httpGet(address, { headers }));
    // The administrator always sends UTF-8, whatever its replies declare.
    return parseReply('', () => new TextDecoder('utf-8', { fatal: true }).decode(bytes));
  },
  (address) => address,
);

function codeIn(body: string): unknown {
  const map = isEnvelope(body) ? parseJson(body) : null;
  return isKeyMap(map) && isKeyMap(map.Response) ? (map.Response.resultCode ?? map.Response.status) : 200;
}

/** Asks the administrator. Otherwise like `call`. */
export function lookup<R>(address: Url, read: (body: string) => R, { none, event }: LookupOptions<R> = {}): Promise<R> {
  const readAnswer = (body: string): R => {
    const code = codeIn(body);
    if (code === 404 && none !== undefined) return none;
    if (code !== 200) throw new CallFailure(failureReasonOf(code), { cause: code });
    return read(body);
  };
  const ask = async () => {
    if (address === null) throw new CallFailure('not found');
    return parseReply(await fetchBody(address), readAnswer);
  };
  return reportFailure(event, ask());
}

/** Posts to the administrator, and returns any reply, whatever its status. */
export function post(address: Url, body: object): Promise<HttpReply> {
  if (address === null) throw new CallFailure('not found');
  return httpPost(address, { accept: JSON_TYPE, ...credentials() }, { body: JSON.stringify(body) });
}
