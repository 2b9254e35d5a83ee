import { AppState } from 'react-native';
import { User } from './models/User';
import { reminderSources, reminders } from './reminders';
import { Variables } from './Variables';

jest.unmock('./platform/alarms');
jest.unmock('./platform/permissions');
jest.mock('./getOS', () => ({ isAndroid: true, getOS: () => 'android' }));

const mockPhone = { answer: { status: 'denied', granted: false, canAskAgain: true }, asked: 0, alarms: 0 };
const mockMove = jest.fn();
const mockPause = async () => {
  for (const state of ['background', 'active']) mockMove(state);
};
jest.mock('expo-notifications', () => ({
  ...jest.requireActual('expo-notifications/build/Notifications.types'),
  ...jest.requireActual('expo-notifications/build/NotificationChannelManager.types'),
  addNotificationResponseReceivedListener: () => {},
  getLastNotificationResponse: () => null,
  setNotificationChannelAsync: async () => {},
  getExactAlarmPermissionsAsync: async () => ({ granted: true }),
  getAllScheduledNotificationsAsync: async () => [],
  scheduleNotificationAsync: async () => {
    mockPhone.alarms += 1;
  },
  getPermissionsAsync: async () => mockPhone.answer,
  /** Android shows its own page above the app, even if there is nothing left to ask. */
  requestPermissionsAsync: async () => {
    mockPhone.asked += 1;
    if (mockPhone.asked < 20) await mockPause();
    return mockPhone.answer;
  },
}));

const settle = async () => {
  for (let turn = 0; turn < 200; turn += 1) await new Promise(setImmediate);
};

test.each([
  ['has allowed it', { status: 'granted', granted: true, canAskAgain: true }, 0, 1],
  ['has refused it once', { status: 'denied', granted: false, canAskAgain: true }, 1, 0],
  ['has refused it for good', { status: 'denied', granted: false, canAskAgain: false }, 0, 0],
])('a member who %s is not asked again and again', async (_, answer, asked, alarms) => {
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    mockMove.mockImplementation(listener);
    return { remove: () => {} } as never;
  });
  Variables.primaryUser = new User({ id: 1 });
  const moment = Date.now() + 60_000;
  reminderSources.set('/reminder-page', async () => [{ title: 'Medicine', message: 'It is time', moment }]);
  reminders.listen();
  Object.assign(mockPhone, { answer, asked: 0, alarms: 0 });

  await mockPause();
  await settle();
  expect(mockPhone).toMatchObject({ asked: 0, alarms });

  // A reminder that the member has just set may ask.
  await reminders.askAndPlan('/reminder-page');
  await settle();
  expect(mockPhone.asked).toBe(asked);
});
