import type { Config } from '../config/Config';
import { httpPost } from '../http/http';
import { User } from '../models/User';
import { cloud } from '../platform/cloud';
import { identity } from '../session';
import { Variables } from '../Variables';
import type { EventName } from './EventName';
import { LogUtils } from './LogUtils';
import { maskSecrets } from './secrets';
import { appLog, logData, logPath } from './usageLog';

jest.mock('./debug');
jest.mock('../http/http', () => ({ httpPost: jest.fn(async () => ({ text: '{}' })) }));

const sent = jest.spyOn(cloud, 'logEvent');
beforeEach(() => jest.clearAllMocks());

test.each<[EventName, string]>([
  ['/new-session', 'new_session'],
  ['/a/bé', 'a_b_'],
  [`/${'x'.repeat(50)}`, 'x'.repeat(40)],
])('the event %s is named %s', async (event, name) => {
  await LogUtils.log(event, null);
  expect(sent).toHaveBeenCalledWith(name, expect.anything());
});

test.each([
  ['an error', new Error('x'.repeat(200)), { message: `Error: ${'x'.repeat(93)}` }],
  [
    'no e-mail address',
    { Email: 'naledi@example.co.za', url: '/reset?to=naledi%40example.co.za&code=4', code: 4 },
    { Email: '***', url: '/reset?to=***&code=4', code: 4 },
  ],
  ['no e-mail address in a text', 'No account for naledi@example.co.za', { message: 'No account for ***' }],
  ['no secret entries', { path: '/a', Password: 'p', psw: 'p', keloToken: 't' }, { path: '/a' }],
])('an event carries %s', async (_, data, parameters) => {
  await LogUtils.log('config', data);
  expect(sent).toHaveBeenCalledWith('config', { ...parameters, version: expect.stringMatching(/^\d+$/) });
});

test.each(['x"y7', 'y7\\', 'y7\\"', 'y7\\\\', ''])(
  'console lines hide secrets at any depth, even next to the password %s',
  (password) => {
    const user = { password, keloToken: 'a.b', otp: 12345, firstName: 'Naledi' };
    let json = JSON.stringify(user);
    for (let depth = 0; depth < 3; depth++) {
      const line = maskSecrets(json);
      expect(line).toContain('Naledi');
      expect(line).not.toMatch(/a\.b|12345|y7/);
      expect(maskSecrets(json.slice(0, json.indexOf('a.b') + 2))).not.toContain('a.');
      json = JSON.stringify({ response: json });
    }
  },
);

test('the back end learns who did what, and the usage log does not', async () => {
  await logData('/claims', 'nobody is signed in');
  expect(httpPost).not.toHaveBeenCalled();

  identity.dependantCode = '01';
  Variables.config = { scheme: 'TSY' } as Config;
  Variables.sessionId = 'run-1';
  Variables.primaryUser = new User({ id: 7, memberNumber: '004', idNumber: '8804125800086', keloToken: 'secret' });
  await logData('/claims', { sent: 1, note: null });
  await logData({ title: 'High blood pressure' }, { sent: 1 });

  const [, headers, options] = jest.mocked(httpPost).mock.lastCall ?? [];
  expect(headers).toEqual({ id: '7', authorization: 'secret', scheme: 'TSY' });
  expect(JSON.parse(String(options?.body))).toMatchObject({
    memberNumber: '004',
    dependantCode: '01',
    schemeCode: 'TSY',
    idNumber: '8804125800086',
    sessionId: 'run-1',
    keloId: '7',
    data: { sent: 1 },
  });
  expect(sent.mock.calls).toEqual([['claims', expect.objectContaining({ entity: '/claims', schemeCode: 'TSY' })]]);
  expect(JSON.stringify(sent.mock.calls)).not.toMatch(/"004"|"01"|"7"|8804125800086|run-1|sent/);

  await logPath('/emergency');
  const [, , page] = jest.mocked(httpPost).mock.lastCall ?? [];
  expect(JSON.parse(String(page?.body))).toMatchObject({ entity: 'nav', data: { path: '/emergency' } });

  appLog('not asked for');
  expect(httpPost).toHaveBeenCalledTimes(3);
  Variables.config.remoteLog = true;
  appLog('3 notifications');
  const [, , line] = jest.mocked(httpPost).mock.lastCall ?? [];
  expect(JSON.parse(String(line?.body))).toMatchObject({
    entity: 'notifications',
    data: { data: '3 notifications' },
  });
});
