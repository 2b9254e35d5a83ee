import { getOS } from '../getOS';
import { debug } from '../log/debug';
import { LogUtils } from '../log/LogUtils';
import { environment } from '../platform/environment';
import { isKeyMap, own, parseJson, refuse, text } from '../records';
import { SecureData } from '../stores/SecureData';
import { getString, Variables } from '../Variables';
import { CallFailure, type Fields, type HttpReply, httpGet, httpPost, type PostOptions } from './http';

/** What the legacy back end answered: a response, or the text of an error. Structured data is JSON within the text. */
type LegacyReply = { response: string } | { error: string; status: number };

const TIMEOUT = 60_000;
const CONNECTION_TEST_TIMEOUT = 5_000;
const UNAUTHORISED = 401;

const addressOf = (path: string): string => `${environment.legacyUrl}/${path}`;

const post = (address: string, options: PostOptions): Promise<HttpReply> =>
  httpPost(address, { authorization: '' }, options);

/** The caller's fields, and those that say who asks, from which app and edition. */
function withEnvelope(data: Fields): Fields {
  const { primaryUser, appVersion, appBuild, locationEstimate, config, sessionId } = Variables;
  const envelope: Fields = {
    token: primaryUser?.keloToken ?? null,
    id: primaryUser && String(primaryUser.id),
    appVersion: appVersion && `${appVersion}.${appBuild}`,
    os: getOS(),
    countryCode: locationEstimate?.countryCode?.toLowerCase() ?? null,
    org: config?.scheme?.toLowerCase() ?? null,
    sessionId,
    env: typeof config?.isDev === 'boolean' ? (config.isDev ? 'dev' : 'prod') : null,
  };
  const known = Object.entries(envelope).filter(([, value]) => value !== null);
  return { ...data, ...Object.fromEntries(known) };
}

/** The JSON of a reply. Some replies have markup printed ahead of it. */
function decode(body: string): unknown {
  try {
    return parseJson(body);
  } catch {
    return parseJson(body.split('/>').at(-1) ?? '');
  }
}

/** Null when the reply holds neither a response nor an error; fails when it is no such reply at all. */
function getResponse(body: string, status: number): LegacyReply | null {
  const reply = decode(body);
  if (reply === null) return null;
  if (!isKeyMap(reply)) return refuse('', 'object', reply);
  const response = text.read(own(reply, 'response'), 'response');
  if (response !== null) return { response };
  const error = text.read(own(reply, 'error'), 'error');
  return error === null ? null : { error, status };
}

/** This status refuses whatever the body says, or fails to say. */
function getRefusal(body: string): LegacyReply {
  const wordless = { error: '', status: UNAUTHORISED };
  try {
    return getResponse(body, UNAUTHORISED) ?? wordless;
  } catch {
    return wordless;
  }
}

const textOf = (reply: LegacyReply | null): string | null =>
  reply && ('response' in reply ? reply.response : reply.error);

/** The answer of these operations is a secret as a whole. */
const isSecret = (path: string): boolean => /token|otp/.test(path);

/** A person's record holds their token, which must not outlive the sign-out. */
const isLasting = (path: string): boolean => !isSecret(path) && !/^(velt\/)?user\//.test(path);

/** Keeps the last answer of an operation. Nobody waits for it: a full phone must not undo an answered call. */
function keep(address: string, answer: string | null): void {
  SecureData.saveData(address, answer).catch((error) => LogUtils.log('save_data', error));
}

/** The test's reply is a bare JSON text. Some editions word it as their own "OK". */
async function isConnected(): Promise<boolean> {
  const reply = await post(addressOf('connection'), { timeout: CONNECTION_TEST_TIMEOUT, forAnybody: true });
  const answer = parseJson(reply.text.toLowerCase());
  return answer === 'ok' || answer === getString().ok.toLowerCase();
}

/** The legacy back end: sign-in, one-time PINs, e-mails, the location estimate. */
export const Api = {
  /** Null when no usable reply came in time. Rejects with a `CallFailure` when there is no connection. */
  async call(path: string, data: Fields = {}, { timeout = TIMEOUT } = {}): Promise<LegacyReply | null> {
    const address = addressOf(path);
    const fields = withEnvelope(data);
    debug('apiPost > url', address);
    debug('apiPost > data', fields);
    try {
      const { status, text: body } = await post(address, { body: fields, timeout });
      debug('apiPost > response', isSecret(path) ? 'not shown' : body);
      const reply = status === UNAUTHORISED ? getRefusal(body) : getResponse(body, status);
      if (isLasting(path)) keep(address, textOf(reply));
      return reply;
    } catch (error) {
      if (error instanceof CallFailure && error.outcome === 'no connection') throw error;
      debug('apiPost > response > decoded', error);
      return null;
    }
  },

  /** As `call`, for callers to whom the text of an error is an answer like any other. */
  apiPost: async (path: string, data: Fields = {}): Promise<string | null> => textOf(await Api.call(path, data)),

  /** Calls back once: whether the back end answers as it should within five seconds. */
  testConnection(callback: (connected: boolean) => void): void {
    const tooLate = new Promise<boolean>((resolve) => setTimeout(() => resolve(false), CONNECTION_TEST_TIMEOUT));
    void Promise.race([isConnected().catch(() => tooLate), tooLate]).then(callback);
  },

  /** The file at an address; empty when there is none, as the page of an error is no file. */
  async urlToBytes(address: string): Promise<Uint8Array> {
    const { status, bytes } = await httpGet(address);
    return status === 200 ? bytes : new Uint8Array();
  },
};
