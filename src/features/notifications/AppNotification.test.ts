import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { injected } from '../../core/injected';
import * as outside from '../../core/launchOutsideApp';
import { Nav } from '../../core/Nav';
import { environment } from '../../core/platform/environment';
import { Variables } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { BotWidget } from '../../kit/web/BotWidget';
import { WebViewPage } from '../../kit/web/WebViewPage';
import { AppNotification } from './AppNotification';

jest.mock('../../core/launchOutsideApp');
jest.mock('../../kit/web/WebViewPage', () => ({ WebViewPage: { nav: jest.fn() } }));
jest.mock('../../kit/web/BotWidget', () => ({ BotWidget: { launch: jest.fn() } }));

const support = jest.fn();
injected.openSupport = support;
const page = jest.spyOn(Nav, 'push').mockResolvedValue(null);
const webPage = jest.mocked(WebViewPage.nav);
const bot = jest.mocked(BotWidget.launch);
const alert = jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
const otherApp = jest.mocked(outside.launchOutsideApp);

beforeEach(() => {
  jest.clearAllMocks();
  Variables.config = Config.fromMap(appConfig);
  Object.assign(environment, { baseUrl: 'https://product.example', botUrl: 'https://kelo.example/bot/' });
});

test.each([
  ['a page of the app', '/bookings?id=7', page, ['/bookings?id=7', null, null]],
  ['the support chat, in any letter case', '/App-Support', support, []],
  ['a chat bot', 'https://kelo.example/bot/sleep', bot, ['https://kelo.example/bot/sleep', { title: 'Walk' }]],
  [
    'a web page within the app',
    'https://kelo.example/walk?inapp=1',
    webPage,
    ['Walk', 'https://kelo.example/walk?inapp=1'],
  ],
  ['a web page outside', 'https://kelo.example/walk', otherApp, ['notifications', 'https://kelo.example/walk']],
  [
    'a link that no app takes',
    'walk:https://kelo.example',
    alert,
    ['Try again', expect.anything(), ['OK'], { success: false }],
  ],
])('a tap opens %s', async (_, action, opened, with_) => {
  await AppNotification.onTap({ title: 'Walk', action });
  expect(opened).toHaveBeenCalledWith(...with_);
  for (const other of [page, support, bot, webPage, otherApp, alert])
    if (other !== opened) expect(other).not.toHaveBeenCalled();
});

test('shows an alert if this version of the app lacks the page', async () => {
  page.mockRejectedValueOnce(new Error('No page is named /moon'));
  await AppNotification.onTap({ title: 'Moon', action: '/moon' });
  expect(alert).toHaveBeenCalled();
});
