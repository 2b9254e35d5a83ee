import { getOS } from '../getOS';
import { debug } from '../log/debug';
import { LogUtils } from '../log/LogUtils';
import { environment } from '../platform/environment';
import { isKeyMap, own, parseJson, refuse, text } from '../records';
import { SecureData } from '../stores/SecureData';
import { getString, Variables } from '../Variables';
import { CallFailure, type HttpFields, type HttpReply, httpGet, httpPost, type PostOptions } from './http';

/** A response, or the text of an error. Structured data is JSON within the text. */
type LegacyReply = { response: string } | { error: string; status: number };

const TIMEOUT = 60_000;
const CONNECTION_TEST_TIMEOUT = 5_000;
const UNAUTHORISED = 401;

const addressOf = (path: string): string => `${environment.legacyUrl}/${path}`;

const post = (address: string, options: PostOptions): Promise<HttpReply> =>
  httpPost(address, { authorization: '' }, options);

/** Adds who asks, and from which app and edition. */
function withEnvelope(data: HttpFields): HttpFields {
  const { primaryUser, appVersion, appBuild, locationEstimate, config, sessionId } = Variables;
  const envelope: HttpFields = {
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

/** Some replies have markup in front of the JSON. */
function decode(body: string): unknown {
  try {
    return parseJson(body);
  } catch {
    return parseJson(body.split('/>').at(-1) ?? '');
  }
}

/** Null when the reply has neither a response nor an error. Fails when it isn't a reply of this back end. */
function getResponse(body: string, status: number): LegacyReply | null {
  const reply = decode(body);
  if (reply === null) return null;
  if (!isKeyMap(reply)) return refuse('', 'object', reply);
  const response = text.read(own(reply, 'response'), 'response');
  if (response !== null) return { response };
  const error = text.read(own(reply, 'error'), 'error');
  return error === null ? null : { error, status };
}

/** A 401 is a refusal even when its body is empty or unreadable. */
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

/** The whole answer of these operations is a secret: it is neither logged nor stored. */
const isSecret = (path: string): boolean => /token|otp/.test(path);

/** A user's record holds a token, which must not outlive the sign-out. */
const isLasting = (path: string): boolean => !isSecret(path) && !/^(velt\/)?user\//.test(path);

/** Stores the last answer of an operation. Doesn't wait: a full phone must not make an answered call fail. */
function keep(address: string, answer: string | null): void {
  SecureData.saveData(address, answer).catch((error) => LogUtils.log('save_data', error));
}

/** The reply is a JSON string. Some editions have their own word for "OK". */
async function isConnected(): Promise<boolean> {
  const reply = await post(addressOf('connection'), { timeout: CONNECTION_TEST_TIMEOUT, forAnybody: true });
  const answer = parseJson(reply.text.toLowerCase());
  return answer === 'ok' || answer === getString().ok.toLowerCase();
}

/** The legacy back end: sign-in, one-time PINs, e-mails, the location estimate. */
export const Api = {
  /** Null when no usable reply came in time. Rejects with a `CallFailure` when there is no connection. */
  async call(path: string, data: HttpFields = {}, { timeout = TIMEOUT } = {}): Promise<LegacyReply | null> {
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

  /** Like `call`, for callers that treat the text of an error like any other answer. */
  apiPost: async (path: string, data: HttpFields = {}): Promise<string | null> => textOf(await Api.call(path, data)),

  /** Calls back once with whether the back end answers "OK" within five seconds. */
  testConnection(callback: (connected: boolean) => void): void {
    const tooLate = new Promise<boolean>((resolve) => setTimeout(() => resolve(false), CONNECTION_TEST_TIMEOUT));
    void Promise.race([isConnected().catch(() => tooLate), tooLate]).then(callback);
  },

  /** Empty unless the status is 200: an error page isn't the file. */
  async urlToBytes(address: string): Promise<Uint8Array> {
    const { status, bytes } = await httpGet(address);
    return status === 200 ? bytes : new Uint8Array();
  },
};
