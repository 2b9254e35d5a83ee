import { Constants } from '../../core/Constants';
import { Config } from '../../core/config/Config';
import { CallFailure } from '../../core/http/http';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { Variables } from '../../core/Variables';
import { AppNotification } from './AppNotification';
import { CommunicationBloc } from './CommunicationBloc';
import { NotificationManager } from './NotificationManager';
import { NotificationPopup } from './NotificationPopup';
import { notificationStories } from './stories';

jest.mock('../../kit/web/BotWidget', () => ({}));

const opened = jest.spyOn(Nav, 'push').mockResolvedValue(null);
const news = (id: number | null, priority: number | null) =>
  new AppNotification({ id, title: 'News', ...(priority !== null && { priority }) });

/** A fresh copy of the module, as after a restart of the app. */
function popup(): typeof import('./NotificationPopup').NotificationPopup {
  let fresh: typeof import('./NotificationPopup') | undefined;
  jest.isolateModules(() => {
    jest.doMock('../../core/Nav', () => ({ Nav }));
    jest.doMock('../../core/stores/SecureData', () => ({ SecureData }));
    fresh = require('./NotificationPopup');
  });
  if (!fresh) throw new Error('Not loaded');
  return fresh.NotificationPopup;
}

beforeEach(async () => {
  notifyMemberChange();
  opened.mockClear();
  await SecureData.clearData();
});

test('requests notifications for the member, her plan and her version of the app', async () => {
  jest.replaceProperty(Config, 'baseApiUrl', 'https://product.example');
  Variables.config = { scheme: 'TSY' } as Config;
  Variables.appVersion = '5.2.17';
  Variables.primaryUser = new User({
    id: 42,
    keloToken: 'token',
    idNumber: '8804120000000',
    planNo: 'PL240',
    planName: 'Flexi 240',
  });
  const asked = jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValue(Response.json({ data: { notifications: [{ id: 7, title: 'Your tax certificate is ready' }] } }));

  expect(await CommunicationBloc.getNotifications()).toMatchObject([{ id: 7, title: 'Your tax certificate is ready' }]);
  const [address, { method, headers, body } = {}] = asked.mock.calls[0] ?? [];
  expect([method, address]).toEqual(['POST', 'https://product.example/medical-aid/notifications']);
  expect(Object.fromEntries(new Headers(headers))).toMatchObject(Variables.primaryUser.credentials);
  expect(Object.fromEntries(new URLSearchParams(String(body)))).toEqual({
    idNumber: '8804120000000',
    appVersion: '17',
    planNo: 'PL240',
    planName: 'Flexi 240',
    scheme: 'TSY',
  });
});

test('an urgent notification opens the timeline only once on a phone', async () => {
  const list = [news(1, 3), news(2, 5)];
  const { show } = popup();
  await show(list);
  await show([news(3, 1)]);
  await popup().show(list);
  expect(opened.mock.calls).toEqual([['/notifications-story']]);
});

test('an urgent notification opens for the next member too', async () => {
  for (const id of [1, 2]) {
    notifyMemberChange();
    await NotificationPopup.show([news(id, 2)]);
  }
  expect(opened).toHaveBeenCalledTimes(2);
});

test.each([
  ['one that can wait', [news(1, 4), news(2, 1)]],
  ['a reminder of the phone, which has no priority', [news(null, null), news(2, 1)]],
])('nothing opens when the first new one is %s', async (_, list) => {
  await popup().show(list);
  expect(opened).not.toHaveBeenCalled();
});

test('a second missed reminder replaces the first, but not the bookings', () => {
  const missed = (message: string) => ({ message, timestamp: 1, type: 'medicationReminder' }) as const;
  NotificationManager.addNotification({ message: 'Dr Dube', timestamp: 1, type: 'bookingReminder' }, false);
  NotificationManager.addNotification(missed('You may have missed a reminder at 08:00'), false);
  NotificationManager.addNotification(missed('You may have missed reminders'), true);
  expect(NotificationManager.getAllNotifications().map(({ title, action }) => [title, action])).toEqual([
    ['Dr Dube', '/bookings'],
    ['You may have missed reminders', '/reminder-page'],
  ]);
});

test('the timeline says when something was due, and claims no time that nobody knows', async () => {
  jest.spyOn(CommunicationBloc, 'getNotifications').mockResolvedValue([news(1, null)]);
  const twoHoursAgo = Date.now() - 2 * Constants.hour;
  NotificationManager.addNotification({ message: 'Dr Dube', timestamp: twoHoursAgo, type: 'bookingReminder' }, false);
  const stories = await notificationStories({ types: ['notifications'], dateRange: null });
  expect(stories.map(({ title, subtitle1 }) => [title, subtitle1])).toEqual([
    ['Dr Dube', '2 hours ago'],
    ['News', null],
  ]);
});

test.each<[string[], string[]]>([
  [['notifications'], ['Flu season']],
  [['vivra'], ['Your card', 'Flu season']],
  [[], []],
])('the timeline of %j shows %j once "Your card" is dismissed', async (types, titles) => {
  const all = ['Your card', 'Flu season'].map((title, id) => new AppNotification({ id, title }));
  jest.spyOn(CommunicationBloc, 'getNotifications').mockResolvedValue(all);
  await SecureData.saveData('dismissedNotifications', '[0]');
  const stories = await notificationStories({ types, dateRange: null });
  expect(stories.map(({ title }) => title)).toEqual(titles);
});

test('a failed request is no empty timeline, and hides neither earlier news nor reminders of the phone', async () => {
  const fetch = jest.spyOn(CommunicationBloc, 'getNotifications').mockResolvedValueOnce([news(1, null)]);
  fetch.mockRejectedValue(new CallFailure('no connection'));
  const stories = () => notificationStories({ types: ['notifications'], dateRange: null });
  for (const _ of ['fetched', 'failed']) expect(await stories()).toMatchObject([{ title: 'News' }]);
  // The next member sees none of them.
  notifyMemberChange();
  await expect(stories()).rejects.toThrow('no connection');
  NotificationManager.addNotification({ message: 'Dr Dube', timestamp: 1, type: 'bookingReminder' }, false);
  expect(await stories()).toMatchObject([{ title: 'Dr Dube' }]);
});
