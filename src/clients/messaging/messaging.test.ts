import { createHash } from 'node:crypto';
import type { Config } from '../../core/config/Config';
import { DeviceData } from '../../core/models/DeviceData';
import { User } from '../../core/models/User';
import { environment } from '../../core/platform/environment';
import { md5 } from '../../core/platform/md5.web';
import { notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { testOperations } from '../__mocks__/operations';
import { QuorvelAPI } from './QuorvelAPI';
import { ApiResponse, Entry } from './quorvel/ApiResponse';
import { sendFile } from './rorezu';
import { RorezuData } from './rorezu/RorezuData';
import { timeUuid } from './timeUuid';

jest.mock('../../core/platform/md5', () => jest.requireActual('../../core/platform/md5.web'));

const wrapped = (Response: object, more = {}) => ({
  ServiceResponse: { Success: 'true', ...more, Responses: { Response: { Result: { Success: 'true' }, ...Response } } },
});
const entries = (Entry: unknown) => wrapped({ InfoList: { Info: { Entries: { Entry } } } });
const fetched = jest.spyOn(globalThis, 'fetch');
const answerWith = (reply: unknown) => fetched.mockImplementation(async () => new Response(JSON.stringify(reply)));

const conversation = new RorezuData({ botId: 'B1', subscriptionId: 'S1', conversationId: 'C/1' });
const scan = { name: 'scan.pdf', extension: 'pdf', mime: 'application/pdf', bytes: new TextEncoder().encode('%PDF') };

testOperations({
  'a file for the bot': {
    isPlain: true,
    call: () => sendFile(conversation, scan),
    sends: 'POST https://chat/api/public/B1/S1/conversation/C%2F1/upload/base64',
    body: { content: 'JVBERg==', fileName: 'scan.pdf' },
    reply: '',
    gives: undefined,
  },
});

/** The last request, as it was sent. */
function asked() {
  const [address, request] = fetched.mock.lastCall ?? [];
  const contract = new URLSearchParams(String(request?.body)).get('contract') ?? '';
  return { address, headers: new Headers(request?.headers), contract, request: JSON.parse(contract).ServiceRequest };
}

beforeEach(() => {
  notifyMemberChange();
  fetched.mockClear();
  Object.assign(environment, { messagingUrl: 'https://gateway/', messagingUser: 'app', messagingPassword: 'secret' });
  Object.assign(environment, { chatApiUrl: 'https://chat' });
  Variables.config = { scheme: 'HLV' } as Config;
  Variables.deviceData = new DeviceData({ id: 'D1' });
  Variables.primaryUser = new User({
    username: 'naledi',
    emailAddress: 'naledi@example.co.za',
    mobileNumber: '0820000000',
    memberNumber: '004127758',
    dependantCode: '01',
  });
});

test('a session starts once, and later requests have its reference', async () => {
  answerWith(wrapped({ Reference: 'S-1' }));
  expect([await QuorvelAPI.login(), await QuorvelAPI.login()]).toEqual(['S-1', 'S-1']);
  expect(fetched).toHaveBeenCalledTimes(1);
  expect(asked().request).toMatchObject({
    SessionReference: null,
    Requests: { Request: { Login: { Password: 'secret', Username: 'app' } } },
  });

  answerWith(wrapped({}));
  await QuorvelAPI.createMessage('Hello', 'clm');
  const { address, headers, contract } = asked();
  expect([address, headers.get('authorization')]).toEqual(['https://gateway/Message', '']);
  // The gateway depends on the order of the keys too.
  expect(contract.replace(/"DateTime":"[^"]+"/, '"DateTime":"now"')).toBe(
    '{"ServiceRequest":{"Application":"QVE","Category":"Messaging","DeviceID":"D1","EntryCount":"1","Requests":{"Request":{' +
      '"Login":{},"IM":{"Source":"PHONE","Message":"Hello","MetaData":{"Entries":{"Entry":{"Name":"Department","Value":"clm"}}},"Reference":"S-1"},' +
      '"FileDownload":{},"FileUpload":{},"SubscribeIndividual":{},"ProfileIndividualUpdate":{},' +
      '"DateTime":"now","Action":"Execute","Info":null,"MetaData":{},"Type":"IM"}},"SessionReference":"S-1","Version":"1"}}',
  );
});

test.each([
  ['HLV', 'QVE'],
  ['TSY', 'TSY'],
  [null, 'non'],
])('the gateway knows the scheme %j as %j', async (scheme, name) => {
  Variables.config = { scheme } as Config;
  answerWith(wrapped({}));
  await QuorvelAPI.getMessages();
  expect(asked().request.Application).toBe(name);
});

test('a request that is refused is sent once more in a new session', async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'setImmediate'] });
  let known = 'S-1';
  fetched.mockImplementation(async (address, request) => {
    const contract = new URLSearchParams(String(request?.body)).get('contract') ?? '';
    const isKnown =
      String(address).endsWith('Security') || JSON.parse(contract).ServiceRequest.SessionReference === known;
    return Response.json(wrapped({ Reference: known }, { Success: String(isKnown) }));
  });
  const sent = () => fetched.mock.calls.splice(0).map(([address]) => String(address).split('/').at(-1));
  await QuorvelAPI.login();
  await QuorvelAPI.subscribeUser();
  sent();
  jest.advanceTimersByTime(3_600_000);
  // She has set the clock back.
  jest.setSystemTime(0);
  known = 'S-2';
  expect((await QuorvelAPI.createMessage('Hello', 'clm')).isSuccessful()).toBe(true);
  expect(asked().request.Requests.Request.IM.Reference).toBe('S-2');
  expect(sent()).toEqual(['Message', 'Security', 'Register', 'Message']);

  // A new session doesn't help at once, so it isn't started for each request.
  known = 'S-3';
  await QuorvelAPI.getMessages();
  expect(sent()).toEqual(['Query']);
  jest.useRealTimers();
});

test('each member is registered with the gateway once', async () => {
  answerWith(wrapped({}));
  for (const _ of [1, 2]) expect(await QuorvelAPI.subscribeUser()).toBe(true);
  expect(fetched).toHaveBeenCalledTimes(1);
  const { Individual } = asked().request.Requests.Request.SubscribeIndividual;
  expect(Individual).toMatchObject({
    Name: 'naledi',
    LastName: 'naledi',
    Email: 'naledi@example.co.za',
    MSISDN: '0820000000',
    Device: { Token: 'FireBasePushToken[null]' },
  });
  expect(Individual.MetaData.Entries.Entry).toEqual([
    { Name: 'MemberNo', Value: '004127758' },
    { Name: 'BeneficiaryNo', Value: '00' },
  ]);

  notifyMemberChange();
  Variables.primaryUser = new User({ username: 'themba' });
  await QuorvelAPI.subscribeUser();
  expect(fetched).toHaveBeenCalledTimes(2);
});

test('a session that starts after the sign-out is not used for the next member', async () => {
  const late = (reply: unknown) =>
    fetched.mockImplementationOnce(async () => {
      notifyMemberChange();
      Variables.primaryUser = new User({ username: 'themba' });
      return new Response(JSON.stringify(reply));
    });
  late(wrapped({ Reference: 'S-1' }));
  void QuorvelAPI.login();
  await new Promise(setImmediate);
  answerWith(wrapped({ Reference: 'S-2' }));
  expect(await QuorvelAPI.login()).toBe('S-2');

  late(wrapped({}));
  void QuorvelAPI.subscribeUser();
  await new Promise(setImmediate);
  await QuorvelAPI.subscribeUser();
  expect(fetched).toHaveBeenCalledTimes(4);
});

const device = (Success: string) => ({ SubscribeIndividual: { Individual: { Device: { Result: { Success } } } } });

test.each([
  ['both flags', wrapped({}), true],
  ['both flags in capitals', wrapped({ Result: { Success: 'TRUE' } }, { Success: 'True' }), true],
  ['a third flag', wrapped(device('true')), false],
  ['one flag', wrapped({ Result: { Success: 'false' } }), false],
  ['a flag under an unknown key', wrapped({ Other: { Success: 'true' } }), true],
  ['the words within a text', wrapped({ Result: { Success: 'true', Message: '"success":"true"' } }), true],
])('success: a reply with %s', (_, reply, isSuccessful) => {
  expect(ApiResponse.fromMap(reply).isSuccessful()).toBe(isSuccessful);
});

const claims = { Name: 'clm', Value: 'Claims' };

test.each([
  ['a list', entries([claims]), [{ name: 'clm', value: 'Claims' }]],
  ['one without a list', entries(claims), [{ name: 'clm', value: 'Claims' }]],
  ['none', entries(undefined), 'unreadable'],
  ['a number among the texts', entries([{ Name: 'clm', Value: 1 }]), 'unreadable'],
])('departments: %s', async (_, reply, expected) => {
  answerWith(reply);
  const answer = await QuorvelAPI.getDepartments().then(
    (departments) => departments.entries,
    ({ outcome }) => outcome,
  );
  expect(answer).toEqual(
    typeof expected === 'string' ? expected : expected.map((each) => expect.objectContaining(each)),
  );
});

test('a file is sent in one piece, with the digest of its base64 text', async () => {
  answerWith(wrapped({ FileUpload: { MetaData: { Entries: { Entry: [{ Name: 'ChatID', Value: 'C-2' }] } } } }));
  const reply = await QuorvelAPI.sendFile(scan, 'clm');
  expect(reply.chatId).toBe('C-2');
  const Hash = createHash('md5').update('JVBERg==').digest('hex');
  const { FileList, MetaData } = asked().request.Requests.Request.FileUpload;
  expect(MetaData).toEqual({ Entries: { Entry: { Name: 'Department', Value: 'clm' } } });
  expect(FileList.Files.File).toMatchObject({
    FileName: 'scan.pdf',
    Size: '4',
    Data: 'JVBERg==',
    Hash,
    Parts: { Hash },
  });
});

test('a file is downloaded with the data from its notice', async () => {
  answerWith(wrapped({}));
  const value =
    '[IM_FILEUPLOAD]{"IM_FILEUPLOAD":\n{"ID":"F-1","FileName":"report","MIMEType":"application/pdf","Size":"9"}}';
  await QuorvelAPI.downloadFile(new Entry({ value }), 'C-1');
  expect(asked().request.Requests.Request.FileDownload).toMatchObject({
    FileList: { Files: { File: { ID: 'F-1', Size: '9' } } },
    MetaData: { Entries: { Entry: { Name: 'ChatID', Value: 'C-1' } } },
  });
});

test.each(['', 'a'.repeat(55), 'a'.repeat(56), 'é'.repeat(100)])('the MD5 digest of %j', async (text) => {
  expect(await md5(text)).toBe(createHash('md5').update(text).digest('hex'));
});

test('a time-based identifier holds the current time', () => {
  jest.useFakeTimers({ now: Date.UTC(1998, 1, 4, 22, 13, 53, 151) });
  expect(timeUuid()).toMatch(/^[0-9a-f]{8}-9dad-11d1-[89ab][0-9a-f]{3}-01[0-9a-f]{10}$/);
  jest.useRealTimers();
});
