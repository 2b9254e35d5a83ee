import type { Config } from '../config/Config';
import { debug } from '../log/debug';
import type { IpLocation } from '../models/IpLocation';
import { User } from '../models/User';
import { environment } from '../platform/environment';
import { SecureData } from '../stores/SecureData';
import { Variables } from '../Variables';
import { Api } from './Api';
import { CallFailure, httpGet, httpPost } from './http';

jest.mock('../log/debug');
jest.mock('./http', () => ({ ...jest.requireActual('./http'), httpGet: jest.fn(), httpPost: jest.fn() }));

const post = jest.mocked(httpPost);
const answer = (text: string, status = 200) =>
  post.mockResolvedValueOnce({ text, status } as Awaited<ReturnType<typeof httpPost>>);

test.each([
  ['a response', '{"response":"yes","error":"no"}', { response: 'yes' }],
  ['an error', '{"response":null,"error":"no"}', { error: 'no', status: 200 }],
  ['markup ahead of the JSON', '<br /><br />{"response":"yes"}', { response: 'yes' }],
  ['markup within the response', '{"response":"<p>a<br/>b</p>"}', { response: '<p>a<br/>b</p>' }],
  ['a response that is not a text', '{"response":{"id":1}}', null],
  ['an error page', '<html></html>', null],
])('a reply with %s', async (_, text, reply) => {
  answer(text);
  expect(await Api.call('user/login')).toEqual(reply);
});

test.each([
  ['{"error":"Please sign in again"}', 'Please sign in again'],
  ['{}', ''],
  ['<html></html>', ''],
])('status 401 is a refusal, also with %s', async (text, error) => {
  answer(text, 401);
  expect(await Api.call('user/token/validate')).toEqual({ error, status: 401 });
});

test('a call that times out returns null; without a connection it fails', async () => {
  post.mockRejectedValueOnce(new CallFailure('timed out'));
  expect(await Api.apiPost('otp/request')).toBeNull();
  post.mockRejectedValueOnce(new CallFailure('no connection'));
  await expect(Api.apiPost('otp/request')).rejects.toThrow(CallFailure);
});

test('answers are stored on the phone, but no tokens', async () => {
  const keptOf = (path: string) => SecureData.getData(`${environment.legacyUrl}/${path}`);
  answer('{"response":"GP visits"}');
  await Api.apiPost('benefits/classification');
  answer('{"response":"a token"}');
  await Api.apiPost('user/login');
  expect(await keptOf('benefits/classification')).toBe('GP visits');
  expect(await keptOf('user/login')).toBeNull();
});

test('a token is never logged', async () => {
  answer('{"response":"eyJhbGciOi"}');
  expect(await Api.apiPost('services/varoz/token')).toBe('eyJhbGciOi');
  expect(JSON.stringify(jest.mocked(debug).mock.calls)).not.toContain('eyJhbGciOi');
});

test('each call adds who asks, and a caller cannot overwrite that', async () => {
  Object.assign(Variables, {
    primaryUser: new User({ id: 7, keloToken: 'secret' }),
    config: { scheme: 'TSY', isDev: false } as Config,
    appVersion: '1.0.0',
    appBuild: '1',
    locationEstimate: { country_code2: 'ZA', countryCode: 'ZAF' } as IpLocation,
    sessionId: 'run',
  });
  answer('{}');
  await Api.apiPost('org/token/zazazuz', { id: '1', env: 'staging', query: 'x' });
  expect(post.mock.lastCall?.[2]?.body).toEqual({
    id: '7',
    env: 'prod',
    query: 'x',
    token: 'secret',
    appVersion: '1.0.0.1',
    os: 'ios',
    countryCode: 'zaf',
    org: 'tsy',
    sessionId: 'run',
  });
});

test('a download with an error status is empty', async () => {
  const bytes = Uint8Array.of(37);
  const download = (status: number) => {
    jest.mocked(httpGet).mockResolvedValueOnce({ status, bytes } as Awaited<ReturnType<typeof httpGet>>);
    return Api.urlToBytes('https://kelo.example/brochure');
  };
  expect([await download(200), await download(404)]).toEqual([bytes, new Uint8Array()]);
});

test.each([
  ['"OK"', true],
  ['"Reg so"', true],
  ['"down"', false],
  ['<html>', false],
])('the connection test with the reply %s returns %s', async (text, expected) => {
  jest.useFakeTimers();
  Variables.config = { strings: [{ ok: 'Reg so' }] } as Config;
  answer(text);
  const callback = jest.fn();
  Api.testConnection(callback);
  await jest.advanceTimersByTimeAsync(5_000);
  expect(callback.mock.calls).toEqual([[expected]]);
});
