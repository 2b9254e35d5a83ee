import { render, screen, userEvent } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Entry } from '../../clients/messaging/quorvel/ApiResponse';
import { Config } from '../../core/config/Config';
import * as outside from '../../core/launchOutsideApp';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { connectivity } from '../../core/platform/connectivity';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { checkLastConversation } from './checkLastConversation';
import { openSupport } from './openSupport';
import { newsObserver, SupportChat } from './SupportChat';
import { SupportChatPage } from './SupportChatPage';

jest.mock('../../core/launchOutsideApp');
jest.mock('../../core/log/usageLog');
jest.mock('../../kit/untilUserIdle');
jest.mock('./Rorezu', () => ({ Rorezu: { instance: 'the bot' } }));

const CHAT = '/medical-aid-support-chat';
const DEPARTMENTS = '/medical-aid-support-departments';
const gen = new Entry({ name: 'gen' });
const opened: unknown[] = [];

beforeEach(() => {
  opened.length = 0;
  Variables.primaryUser = new User({ id: 42 });
  identity.dependantCode = '00';
  jest.spyOn(Nav, 'push').mockImplementation(async (path) => void opened.push(path) as never);
  jest.mocked(outside.launchOutsideApp).mockImplementation(async (_, link) => void opened.push(link.split('?')[0]));
});

const configure = (chatEngine: string | null, skipDepartmentsInChat = false, moduleConsents = {}) => {
  const supportChat = { chatEngine, skipDepartmentsInChat, chatModuleName: 'Support chat' };
  Variables.config = Config.fromMap({ ...appConfig, supportChat, moduleConsents });
};

test.each([
  ['external', 'https://api.kelo.example/product/pages/support'],
  ['rorezu', 'https://api.kelo.example/product/pages/support-chat'],
  ['quorvel', '/medical-aid-support'],
  [null, '/medical-aid-support'],
])('the help icon opens the chat engine %j', (engine, expected) => {
  configure(engine);
  openSupport();
  expect(opened).toEqual([expected]);
});

test('the help icon names her to no chat outside the app before the consents were asked for', () => {
  configure('rorezu', false, { 'medical-aid-support': 'GYM' });
  openSupport();
  expect(opened).toEqual(['/medical-aid-support']);
});

test.each([
  ['quorvel', false, [gen], DEPARTMENTS],
  ['quorvel', true, [gen, gen], CHAT],
  ['quorvel', true, [], DEPARTMENTS],
  ['Quorvel', false, [], CHAT],
  [null, false, [], CHAT],
  ['external', false, [], 'https://api.kelo.example/product/pages/support'],
  ['messenger//chat.example/kelo', false, [], 'https://chat.example/kelo'],
])('"START CHAT" with the chat %j, departments skipped: %j', async (engine, skips, departments, expected) => {
  configure(engine, skips);
  jest.spyOn(SupportChat.instance, 'getDepartments').mockResolvedValue(departments);
  await render(<SupportChatPage />);
  await userEvent.press(screen.getByRole('button', { name: 'START CHAT' }));
  expect(opened).toEqual([expected]);
});

test.each([
  ['an answer', true, false, CHAT],
  ['no connection', false, true, CHAT],
  ['neither', false, false, DEPARTMENTS],
])('"START CHAT" after earlier messages, with %s', async (_, hasNews, isOffline, expected) => {
  configure('quorvel');
  const chat = SupportChat.instance;
  newsObserver.setValue(hasNews);
  jest.spyOn(chat, 'getLastDepartment').mockResolvedValue('gen');
  jest.spyOn(connectivity, 'isOffline').mockResolvedValue(isOffline);
  await render(<SupportChatPage />);
  await userEvent.press(screen.getByRole('button', { name: 'START CHAT' }));
  expect(opened).toEqual([expected]);
});

test('opens the conversation with new messages', async () => {
  configure('quorvel');
  newsObserver.setValue(true);
  await checkLastConversation();
  expect(opened).toEqual([CHAT]);
});
