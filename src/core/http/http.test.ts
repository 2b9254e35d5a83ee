import { Platform } from 'react-native';
import { User } from '../models/User';
import { notifyMemberChange, people } from '../session';
import { httpGet, httpPost, segment } from './http';

const fetched = jest.spyOn(globalThis, 'fetch');
const answer = (body: BodyInit, init?: ResponseInit) => fetched.mockResolvedValueOnce(new Response(body, init));

const utf8 = new TextEncoder().encode('Zoë');
const latin1 = Uint8Array.of(0x5a, 0x6f, 0xeb);

test.each([
  ['UTF-8 without a charset', utf8, 'application/json'],
  ['Latin-1 without a charset', latin1, 'application/json'],
  ['Latin-1 with its charset', latin1, 'text/plain; charset="ISO-8859-1"'],
  ['an unknown charset', utf8, 'text/plain; charset=none'],
])('a reply in %s is read', async (_, bytes, type) => {
  answer(bytes, { status: 500, headers: { 'content-type': type } });
  expect(await httpGet('/')).toMatchObject({ outcome: 'refused', status: 500, text: 'Zoë' });
});

test.each([
  ['text as JSON', '{"a":1}', '{"a":1}', 'application/json'],
  [
    'fields as a form, without those that are null',
    { a: '1 & 2', b: null },
    'a=1+%26+2',
    'application/x-www-form-urlencoded',
  ],
])('a post sends %s', async (_, body, sent, type) => {
  answer('');
  await httpPost('/', { 'Content-Type': 'text/plain', id: '7', authorization: null }, { body });
  const request = fetched.mock.lastCall?.[1];
  expect(request?.body).toBe(sent);
  expect(Object.fromEntries(request?.headers as Headers)).toEqual({ 'content-type': type, id: '7' });
});

test('a call without a reply fails with the reason', async () => {
  fetched.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await expect(httpGet('/')).rejects.toMatchObject({ outcome: 'no connection' });

  fetched.mockImplementationOnce(
    (_, request) => new Promise((_, reject) => request?.signal?.addEventListener('abort', () => reject(new Error()))),
  );
  await expect(httpPost('/', {}, { timeout: 1 })).rejects.toMatchObject({ outcome: 'timed out' });
});

test('a large post has time for its upload, however short its caller waits for the reply', async () => {
  fetched.mockImplementationOnce(async () => {
    await new Promise((sent) => setTimeout(sent, 50));
    return new Response('taken');
  });
  expect(await httpPost('/', {}, { body: 'x'.repeat(30_000), timeout: 1 })).toMatchObject({ text: 'taken' });
});

test('replies are not cached, no cookies are sent, and a post follows no redirect', async () => {
  answer('');
  answer('');
  await httpGet('/');
  expect(fetched.mock.lastCall?.[1]).toMatchObject({ cache: 'no-store', credentials: 'omit' });
  await httpPost('/', {});
  expect(fetched.mock.lastCall?.[1]).toMatchObject({ cache: 'no-store', credentials: 'omit', redirect: 'error' });
});

test('a truncated reply fails, though Android returns it without an error', async () => {
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  answer('{"claims":[]', { headers: { 'content-length': '4000' } });
  await expect(httpGet('/')).rejects.toMatchObject({ outcome: 'no connection' });
  system.restore();
});

test('no reply arrives after the sign-out, except for a call marked forAnybody', async () => {
  people.setValue([new User()]);
  const heard = jest.fn();
  fetched.mockImplementation(async () => new Response());
  void httpGet('/').then(heard);
  void httpPost('/', {}).then(heard);
  void httpPost('/', {}, { forAnybody: true }).then(() => heard('a report'));
  notifyMemberChange();
  await new Promise(setImmediate);
  expect(heard.mock.calls).toEqual([['a report']]);
});

test('a path segment cannot change the path', () => {
  expect(['a/b', '..', '.'].map(segment)).toEqual(['a%2Fb', null, null]);
});
