import appConfig from '../../../config/editions/kelo/appconfig.json';
import { QuorvelAPI } from '../../clients/messaging/QuorvelAPI';
import { ApiResponse, Entry } from '../../clients/messaging/quorvel/ApiResponse';
import { Config } from '../../core/config/Config';
import { CallFailure } from '../../core/http/http';
import { User } from '../../core/models/User';
import { connectivity } from '../../core/platform/connectivity';
import { cipher } from '../../core/platform/encryption';
import { notifyMemberChange } from '../../core/session';
import { entryKeys } from '../../core/stores/encryptedEntries';
import { SecureData } from '../../core/stores/SecureData';
import { stringToBase64 } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { NotificationManager } from '../notifications';
import { fileOf } from './chatFiles';
import { IN_DOUBT, messagesFromJson } from './Message';
import { newsObserver, SupportChat } from './SupportChat';

jest.mock('../../clients/messaging/QuorvelAPI', () => ({
  QuorvelAPI: {
    login: jest.fn(async () => 'S-1'),
    subscribeUser: async () => true,
    createMessage: jest.fn(),
    sendFile: jest.fn(),
    getMessages: jest.fn(),
    downloadFile: jest.fn(),
  },
}));

const gateway = jest.mocked(QuorvelAPI);

const reply = (Response: object, Success = 'true') =>
  ApiResponse.fromMap({ ServiceResponse: { Success, Responses: { Response: { Result: { Success }, ...Response } } } });
const taken = (...chats: string[]) =>
  reply({ IM: { MetaData: { Entries: { Entry: chats.map((Value) => ({ Name: 'ChatID', Value })) } } } });
const news = (entries: [string, string][], Success?: string) => {
  const Entry = entries.map(([Name, Value]) => ({ Name, Value }));
  return reply({ InfoList: { Info: { Entries: { Entry } } } }, Success);
};

const settle = () => jest.advanceTimersByTimeAsync(0);
const shown = () => SupportChat.instance.messagesObserver.latest.map(({ text, id }) => [text, id]);
/** A message that an earlier version has stored. Before the first one the chat doesn't ask for news. */
const hello = ['Hello', 'C-0'];
const writeBefore = () => SecureData.saveData('chats', '[{"text":"Hello","id":"C-0","tags":["gen"]}]');
const stored = async () =>
  (await messagesFromJson((await SecureData.getData('chats')) ?? '[]')).map(({ text }) => text);

beforeEach(async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'setImmediate'] });
  Variables.config = Config.fromMap(appConfig);
  notifyMemberChange();
  Variables.primaryUser = new User({ id: 42 });
  await SecureData.clearData();
  gateway.getMessages.mockResolvedValue(news([]));
});

test('marks a message without a reply as unknown, and a retry reuses its bubble', async () => {
  const chat = SupportChat.instance;
  gateway.createMessage.mockRejectedValueOnce(new CallFailure('no connection'));
  await chat.newMessageCallback(null, 'Hi, can you help?');
  await settle();
  expect(shown()).toEqual([['Hi, can you help?', IN_DOUBT]]);

  gateway.createMessage.mockResolvedValueOnce(reply({}, 'false')).mockResolvedValueOnce(taken('C-1', 'C-2'));
  for (const id of [null, 'C-2']) {
    const [lost] = chat.messagesObserver.latest;
    for (const _ of ['first tap', 'second tap']) if (lost) chat.sendAgain(lost);
    await settle();
    expect(shown()).toEqual([['Hi, can you help?', id]]);
  }
  expect(gateway.createMessage).toHaveBeenCalledTimes(3);
});

test('says that a message was not sent once that is stored', async () => {
  jest.spyOn(connectivity, 'isOffline').mockResolvedValueOnce(true);
  const storing = Promise.withResolvers<void>();
  jest.spyOn(SecureData, 'saveData').mockResolvedValueOnce().mockReturnValueOnce(storing.promise);
  const states = () => SupportChat.instance.messagesObserver.latest.map(({ id, isOnItsWay }) => [id, isOnItsWay]);
  await SupportChat.instance.newMessageCallback(null, 'Please cancel my policy');
  await settle();
  expect(states()).toEqual([[null, true]]);
  storing.resolve();
  await settle();
  expect(states()).toEqual([[null, false]]);
});

test('a message is still unknown after a restart while sending', async () => {
  gateway.createMessage.mockReturnValue(new Promise(() => {}));
  await SupportChat.instance.newMessageCallback(null, 'Are you there?');
  await settle();
  SupportChat.forget();
  await SupportChat.instance.getLastDepartment();
  const [message] = SupportChat.instance.messagesObserver.latest;
  expect([message?.text, message?.id, Boolean(message?.isOnItsWay)]).toEqual(['Are you there?', IN_DOUBT, false]);
});

test('keeps only the last hundred messages', async () => {
  const old = Array.from({ length: 100 }, (_, index) => ({ text: `${index}`, tags: ['gen'], inComing: 'true' }));
  await SecureData.saveData('chats', JSON.stringify([...old, { text: 7 }]));
  gateway.getMessages.mockResolvedValueOnce(
    news([
      ['Chat_ID', 'C-1'],
      ['IM', 'Good day'],
    ]),
  );
  await SupportChat.instance.getMessages();
  await settle();
  const kept = await stored();
  expect([kept.length, kept[0], kept.at(-1)]).toEqual([100, '1', 'Good day']);
});

test('downloads each file of support separately, and retries failed ones', async () => {
  const file = (FileName: string) => {
    const File = { Data: stringToBase64('%PDF'), FileName, MIMEType: 'application/pdf' };
    return reply({ FileDownload: { FileList: { Files: { File } } } });
  };
  await writeBefore();
  const chat = SupportChat.instance;
  gateway.getMessages.mockResolvedValueOnce(
    news([
      ['[IM_FILEUPLOAD]', '[IM_FILEUPLOAD]1'],
      ['[IM_FILEUPLOAD]', '[IM_FILEUPLOAD]2'],
    ]),
  );
  gateway.downloadFile.mockResolvedValueOnce(file('scan.PDF')).mockRejectedValueOnce(new CallFailure('timed out'));
  await chat.getMessages();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(shown()).toEqual([hello, ['scan.PDF', null]]);

  // Restart.
  SupportChat.forget();
  gateway.downloadFile.mockResolvedValue(file('report'));
  await SupportChat.instance.getMessages();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(shown().map(([text]) => text)).toEqual(['Hello', 'scan.PDF', 'report.pdf']);
  expect(gateway.downloadFile.mock.calls.map(([{ value }]) => value?.at(-1))).toEqual(['1', '2', '2']);
});

test('encrypts a file once, in an entry of its own, and deletes it with its message', async () => {
  const files = async () => (await entryKeys()).filter((key) => key.startsWith('chatFile '));
  const scan = { name: 'scan.pdf', extension: 'pdf', mime: 'application/pdf', bytes: new Uint8Array(5_000) };
  gateway.sendFile.mockResolvedValue(taken());
  await SupportChat.instance.newMessageCallback(scan, '');
  await settle();
  const seal = jest.spyOn(cipher, 'encrypt');
  gateway.createMessage.mockResolvedValue(taken());
  await SupportChat.instance.newMessageCallback(null, 'Did you get it?');
  await settle();
  expect(Math.max(...seal.mock.calls.map(([text]) => text.length))).toBeLessThan(1_000);

  SupportChat.forget();
  await SupportChat.instance.getLastDepartment();
  const [message] = SupportChat.instance.messagesObserver.latest;
  expect([message?.id, message && (await fileOf(message))]).toEqual(['taken', scan]);

  expect(await files()).toHaveLength(1);
  gateway.getMessages.mockResolvedValueOnce(news(Array.from({ length: 99 }, (_, index) => ['IM', `${index}`])));
  await SupportChat.instance.getMessages();
  await settle();
  expect(await files()).toHaveLength(0);
});

test('never marks a file as sent that is missing on the phone', async () => {
  await SecureData.saveData('chats', '[{"text":"scan.pdf","fileEntry":"chatFile gone","tags":["gen"]}]');
  gateway.createMessage.mockResolvedValue(taken('C-1'));
  const chat = SupportChat.instance;
  await chat.getLastDepartment();
  for (const lost of chat.messagesObserver.latest) chat.sendAgain(lost);
  await settle();
  expect(shown()).toEqual([['scan.pdf', null]]);
});

test('reads new messages only from a reply with exactly "true"', async () => {
  await writeBefore();
  gateway.getMessages.mockResolvedValueOnce(news([['IM', 'Good day']], 'True'));
  await SupportChat.instance.getMessages();
  expect([shown(), newsObserver.latest]).toEqual([[hello], false]);
});

test('never shows what support has written to the previous member of the phone', async () => {
  // The gateway keeps it by phone, and hands it out once.
  const queue = [news([['IM', 'Here is your statement']])];
  gateway.getMessages.mockImplementation(async () => queue.shift() ?? news([]));
  const again = async () => {
    for (const message of SupportChat.instance.messagesObserver.latest) SupportChat.instance.sendAgain(message);
    await settle();
  };
  await SupportChat.instance.getMessages();
  // Nothing goes out before the queue is known to be empty.
  gateway.getMessages.mockRejectedValueOnce(new CallFailure('no connection'));
  await SupportChat.instance.newMessageCallback(null, 'Hello');
  await settle();
  gateway.getMessages.mockResolvedValueOnce(news([], 'false'));
  await again();
  expect(shown()).toEqual([['Hello', null]]);

  // She closes the app while the queue is being emptied.
  gateway.getMessages.mockReturnValueOnce(new Promise(() => {}));
  await again();
  SupportChat.forget();
  await SupportChat.instance.getMessages();
  expect(shown()).toEqual([['Hello', IN_DOUBT]]);

  gateway.createMessage.mockRejectedValueOnce(new CallFailure('unreadable'));
  await again();
  await SupportChat.instance.getMessages();
  expect([shown(), newsObserver.latest]).toEqual([[['Hello', IN_DOUBT]], false]);

  SupportChat.forget();
  queue.push(news([['IM', 'Good day']]));
  await SupportChat.instance.getMessages();
  expect(shown().map(([text]) => text)).toEqual(['Hello', 'Good day']);
});

test('a message goes to the department that it was written to, and after a restart the reply appears there', async () => {
  const claims = new Entry({ name: 'clm', value: 'Claims' });
  SupportChat.instance.department = claims;
  gateway.createMessage.mockResolvedValue(taken('C-1'));
  await SupportChat.instance.newMessageCallback(null, 'Was it paid?');
  // She opens another department while the message is on its way.
  SupportChat.instance.department = new Entry({ name: 'gen' });
  expect(shown()).toEqual([]);
  await settle();
  expect(gateway.createMessage).toHaveBeenCalledWith('Was it paid?', 'clm');
  SupportChat.forget();
  gateway.getMessages.mockResolvedValueOnce(news([['IM', 'It was']]));
  await SupportChat.instance.getMessages();
  SupportChat.instance.department = claims;
  expect(SupportChat.instance.messagesObserver.latest).toMatchObject([
    { text: 'Was it paid?', inComing: false },
    { text: 'It was', inComing: true },
  ]);
});

test('a message joins the earlier ones, even if they are still loading', async () => {
  await writeBefore();
  await SupportChat.instance.newMessageCallback(null, 'Anybody there?');
  expect(shown().map(([text]) => text)).toEqual(['Hello', 'Anybody there?']);
});

test('tells of an answer until the member has seen it, or has signed out', async () => {
  const told = () => [newsObserver.latest, NotificationManager.getNotifications().map(({ title }) => title)];
  for (const end of [() => SupportChat.instance.follow()(), notifyMemberChange]) {
    await writeBefore();
    gateway.getMessages.mockResolvedValueOnce(news([['IM', 'Good day']]));
    await SupportChat.instance.getMessages();
    expect(told()).toEqual([true, ['Support has answered']]);
    end();
    expect(told()).toEqual([false, []]);
  }
});

test('an answer is no news while the conversation is open, and nothing is fetched once it is closed', async () => {
  await writeBefore();
  const close = SupportChat.instance.follow();
  // A second one has opened above it, and closed.
  SupportChat.instance.follow()();
  gateway.getMessages.mockResolvedValueOnce(news([['IM', 'Good day']]));
  await jest.advanceTimersByTimeAsync(5_000);
  expect([shown().at(-1)?.[0], newsObserver.latest]).toEqual(['Good day', false]);
  close();
  gateway.getMessages.mockClear();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(gateway.getMessages).not.toHaveBeenCalled();
});

test("never downloads the previous member's files for the next one", async () => {
  await writeBefore();
  gateway.getMessages.mockResolvedValueOnce(news([['[IM_FILEUPLOAD]', '[IM_FILEUPLOAD]1']]));
  await SupportChat.instance.getMessages();
  notifyMemberChange();
  gateway.downloadFile.mockClear();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(gateway.downloadFile).not.toHaveBeenCalled();
});

test('shows the messages on this phone to nobody who is signed out', async () => {
  await writeBefore();
  expect(await SupportChat.instance.getLastDepartment()).toBe('gen');
  notifyMemberChange();
  expect(await SupportChat.instance.getLastDepartment()).toBeNull();
  expect(shown()).toEqual([]);
});
