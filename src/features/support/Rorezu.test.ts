import appConfig from '../../../config/editions/kelo/appconfig.json';
import { sendFile } from '../../clients/messaging/rorezu';
import { WebSocketAPI } from '../../clients/messaging/WebSocketAPI';
import { Config } from '../../core/config/Config';
import { Api } from '../../core/http/Api';
import { CallFailure } from '../../core/http/http';
import type { DependantCode } from '../../core/memberNumber';
import { User } from '../../core/models/User';
import type { Observer } from '../../core/Observer';
import { environment } from '../../core/platform/environment';
import { identity, notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { identify } from '../member';
import { Rorezu } from './Rorezu';

jest.mock('../../clients/messaging/rorezu');
jest.mock('../member', () => ({ ...jest.requireActual('../member'), identify: jest.fn(async () => null) }));

/** The stubbed server end of the socket. */
const platform = {
  isUp: true,
  heard: [] as Record<string, unknown>[],
  say: (_: object) => {},
  connect: () => {},
};
const actions = () =>
  platform.heard.splice(0).map(({ Action, Question }) => (Action === 'Question' ? Question : Action));
const pause = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
const shown = () => Rorezu.instance.messagesObserver.latest.map(({ text }) => text);

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'setImmediate'] });
  Variables.config = Config.fromMap(appConfig);
  notifyMemberChange();
  Variables.primaryUser = new User({ firstName: 'Naledi', username: 'naledi', memberNumber: '1', mobileNumber: '082' });
  Object.assign(platform, { isUp: true, heard: [] });
  jest.spyOn(WebSocketAPI, 'init').mockImplementation(async (observer: Observer<string | null>, greet) => {
    platform.say = (text) => observer.setValue(JSON.stringify(text));
    platform.connect = greet;
    greet();
  });
  jest.spyOn(WebSocketAPI, 'push').mockImplementation((text) => {
    if (platform.isUp) platform.heard.push(JSON.parse(text));
    return platform.isUp;
  });
});

test('sends texts only after registering, also after a reconnect', async () => {
  await Rorezu.instance.newMessageCallback(null, 'one');
  await pause(2);
  expect(actions()).toEqual(['Register']);
  platform.say({ Action: 'registered', ConversationId: 'c-1' });
  await pause(0);
  expect(platform.heard).toMatchObject([{ Question: 'one', ConversationId: 'c-1', Port: 5005, isDev: null }]);
  actions();
  await pause(1);
  const fields = Object.fromEntries(platform.heard.map(({ fieldName, value }) => [fieldName, value]));
  expect(platform.heard[0]).toMatchObject({ Action: 'request-agent', SupportType: 'member' });
  expect(fields).toMatchObject({ MemberNumber: '1', LastName: 'naledi', MobileNumber: '082' });
  actions();

  platform.isUp = false;
  await Rorezu.instance.newMessageCallback(null, 'two');
  expect(Rorezu.instance.messagesObserver.latest).toMatchObject([{ isOnItsWay: false }, { isOnItsWay: true }]);
  platform.isUp = true;
  platform.connect();
  await pause(2);
  expect(platform.heard).toMatchObject([{ Action: 'Register', ConversationId: 'c-1' }]);
  platform.say({ Action: 'registered', ConversationId: 'c-1' });
  await pause(1);
  expect(actions()).toEqual(['Register', 'two', 'request-agent']);
});

test.each([
  [false, 'kelo-support', 'member'],
  [true, 'trial', null],
])(
  'the chat is with the bot of the edition, unless the setting "isDev" is on: %j',
  async (isDev, BotId, SupportType) => {
    environment.devBotId = 'trial';
    Variables.config = Config.fromMap({ ...appConfig, rorezuConfig: { ...appConfig.rorezuConfig, isDev } });
    Rorezu.instance;
    await pause(2);
    platform.say({ Action: 'registered', ConversationId: 'c-1' });
    await pause(1);
    expect(platform.heard.slice(0, 2)).toMatchObject([
      { Action: 'Register', BotId, SupportType },
      { Action: 'request-agent', BotId, SupportType: 'member' },
    ]);
  },
);

test('the agent learns her dependant code as soon as it is known, and every field once', async () => {
  const asked = Promise.withResolvers<DependantCode | null>();
  jest.mocked(identify).mockReturnValueOnce(asked.promise);
  Rorezu.instance;
  platform.say({ Action: 'registered', ConversationId: 'c-1' });
  await pause(12);
  identity.dependantCode = '01';
  asked.resolve('01');
  await pause(0);
  platform.connect();
  await pause(2);
  platform.say({ Action: 'registered', ConversationId: 'c-1' });
  await pause(1);
  const names = platform.heard.flatMap(({ fieldName }) => fieldName ?? []);
  expect(names).toEqual([...new Set(names)]);
  expect(platform.heard.filter(({ fieldName }) => fieldName === 'DependantCode')).toMatchObject([{ value: '01' }]);
});

test('marks a text as not sent after a timeout, and can retry it', async () => {
  platform.isUp = false;
  await Rorezu.instance.newMessageCallback(null, 'Anybody?');
  await pause(45);
  const [lost] = Rorezu.instance.messagesObserver.latest;
  expect([lost?.id, lost?.isOnItsWay]).toEqual([null, false]);
  platform.isUp = true;
  platform.connect();
  platform.say({ Action: 'registered', ConversationId: 'c-1' });
  await pause(0);
  expect(actions()).toEqual([]);
  if (lost) Rorezu.instance.sendAgain(lost);
  await pause(45);
  expect(actions()).toContain('Anybody?');
  expect(Rorezu.instance.messagesObserver.latest).toMatchObject([{ id: expect.any(String), isOnItsWay: false }]);
});

test('"Try again" registers again when the first try has got no answer', async () => {
  await Rorezu.instance.newMessageCallback(null, 'Anybody?');
  await pause(45);
  expect(actions()).toEqual(['Register']);
  const [lost] = Rorezu.instance.messagesObserver.latest;
  if (lost) Rorezu.instance.sendAgain(lost);
  await pause(2);
  platform.say({ Action: 'registered', ConversationId: 'c-1' });
  await pause(0);
  expect(actions()).toEqual(['Register', 'Anybody?']);
});

test.each([4.5, 40])('keeps the talk in one conversation when the bot answers after %d seconds', async (delay) => {
  let conversations = 0;
  jest.spyOn(WebSocketAPI, 'push').mockImplementation((text) => {
    const said = JSON.parse(text);
    platform.heard.push(said);
    const answer = () => platform.say({ Action: 'registered', ConversationId: `c-${++conversations}` });
    if (said.Action === 'Register') setTimeout(answer, delay * 1000);
    return true;
  });
  Rorezu.instance;
  await pause(2.6);
  await Rorezu.instance.newMessageCallback(null, 'I had an accident');
  await pause(31);
  const [first] = Rorezu.instance.messagesObserver.latest;
  if (first?.id === null) Rorezu.instance.sendAgain(first);
  await pause(50);
  await Rorezu.instance.newMessageCallback(null, 'Which hospital may I go to?');
  await pause(5);
  const talk = platform.heard.filter(({ Action }) => Action !== 'Register');
  expect(talk).toMatchObject(talk.map(() => ({ ConversationId: 'c-1' })));
  expect(actions().filter((action) => action === 'request-agent')).toHaveLength(1);
});

test('keeps the messages in order when the clock is set back', async () => {
  await Rorezu.instance.newMessageCallback(null, 'Am I covered for glasses?');
  jest.setSystemTime(Date.now() - 3_600_000);
  platform.say({ Action: 'answer', Message: 'Yes, every two years' });
  await pause(0);
  expect(shown()).toEqual(['Am I covered for glasses?', 'Yes, every two years']);
});

test('a file waits for the conversation to start, and only an accepted one shows as sent', async () => {
  const file = { name: 'scan.pdf', extension: 'pdf', bytes: new Uint8Array() };
  const lost = expect(Rorezu.instance.newMessageCallback(file, '')).rejects.toThrow('no connection');
  await pause(20);
  await lost;
  jest.mocked(sendFile).mockRejectedValueOnce(new CallFailure('refused'));
  const refused = expect(Rorezu.instance.newMessageCallback(file, '')).rejects.toThrow('refused');
  expect(sendFile).not.toHaveBeenCalled();
  platform.say({ Action: 'registered', ConversationId: 'c-1' });
  await refused;
  expect(shown()).toEqual([]);
  await Rorezu.instance.newMessageCallback(file, '');
  expect(shown()).toEqual(['scan.pdf sent!']);
});

test("never sends a member's messages after another one has signed in", async () => {
  const file = { name: 'scan.pdf', extension: 'pdf', bytes: new Uint8Array() };
  jest.mocked(sendFile).mockClear();
  await Rorezu.instance.newMessageCallback(null, 'About my treatment');
  void Rorezu.instance.newMessageCallback(file, '');
  notifyMemberChange();
  await pause(20);
  expect([platform.heard, jest.mocked(sendFile).mock.calls]).toEqual([[], []]);
});

const png = Uint8Array.of(0x89, ...new TextEncoder().encode('PNG\r\n\x1a\n'));
const link = (address: string) => `Your attachment: <a class="x" href='${address}'>open</a>`;

test.each([
  ['a picture', link('https://kelo.example/a?b=1&amp;c=2'), png, 'Tap to download the attachment'],
  ['an empty file', link('https://kelo.example/a'), new Uint8Array(), link('https://kelo.example/a')],
  ['a local address', link('file:///data'), png, link('file:///data')],
  ['no link', 'No attachment', png, 'No attachment'],
])('shows an attachment: %s', async (_, Message, bytes, text) => {
  const fetched = jest.spyOn(Api, 'urlToBytes').mockResolvedValue(bytes);
  Rorezu.instance;
  platform.say({ Action: 'answer', Message });
  await pause(0);
  expect(shown()).toEqual([text]);
  if (text.startsWith('Tap')) expect(fetched).toHaveBeenCalledWith('https://kelo.example/a?b=1&c=2');
});

test.each(['no JSON', { Action: 'answer', Message: '' }, { Action: 'answer', Message: 7 }, { Action: 'typing' }])(
  'ignores the message %j',
  async (message) => {
    Rorezu.instance;
    platform.say(message as object);
    await pause(0);
    expect(shown()).toEqual([]);
  },
);
