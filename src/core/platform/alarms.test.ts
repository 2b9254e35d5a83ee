import { scheduleNotificationAsync } from 'expo-notifications';
import { alarms } from './alarms.web';

let mockIsAndroid = false;
jest.mock('../getOS', () => ({
  get isAndroid() {
    return mockIsAndroid;
  },
}));
jest.mock('expo-notifications', () => ({
  ...jest.requireActual('expo-notifications/build/Notifications.types'),
  scheduleNotificationAsync: jest.fn(),
  setNotificationChannelAsync: async () => {},
}));

const DAY = 86_400_000;

test('in a browser a reminder rings on time, even weeks ahead, unless it is withdrawn', async () => {
  jest.useFakeTimers();
  const rung = jest.fn(() => ({ close: () => {} }));
  Object.assign(globalThis, { Notification: rung });
  const alarm = { title: 'Medicine', message: 'It is time', moment: Date.now() + 40 * DAY };
  await alarms.set('kept', alarm);
  await alarms.set('withdrawn', alarm);
  await alarms.withdraw('withdrawn');

  jest.advanceTimersByTime(39 * DAY);
  expect([rung.mock.calls.length, await alarms.pending()]).toEqual([0, ['kept']]);
  jest.advanceTimersByTime(DAY);
  expect(rung.mock.calls).toEqual([['Medicine', { body: 'It is time' }]]);
  expect(await alarms.pending()).toEqual([]);
});

test('in a browser a daily reminder rings at the same time every day, and a tap is reported', async () => {
  jest.useFakeTimers({ now: new Date(2026, 5, 5, 9) });
  const rung: { onclick?: () => void; close: () => void }[] = [];
  Object.assign(globalThis, {
    focus: () => {},
    Notification: class {
      constructor() {
        rung.push(this);
      }
      close() {}
    },
  });
  const tapped = jest.fn();
  alarms.followTaps(tapped);
  await alarms.set('/reminder-page 0', {
    title: '',
    message: '',
    moment: new Date(2026, 5, 5, 8).getTime(),
    daily: true,
  });
  jest.advanceTimersByTime(23 * 3_600_000 - 1);
  expect(rung).toHaveLength(0);
  jest.advanceTimersByTime(3 * DAY);
  expect(rung).toHaveLength(3);
  rung[0]?.onclick?.();
  expect(tapped).toHaveBeenCalledWith('/reminder-page 0');

  await alarms.clear();
  jest.advanceTimersByTime(DAY);
  expect(rung).toHaveLength(3);
  expect(await alarms.shown()).toEqual([]);
});

const moment = new Date(2026, 2, 5, 8, 30).getTime();

const [isLocal, daily] = [true, true];
test.each([
  [
    'an iPhone by local time',
    false,
    { isLocal },
    { type: 'calendar', year: 2026, month: 3, day: 5, hour: 8, minute: 30 },
  ],
  ['an iPhone at a fixed moment', false, {}, { type: 'date', date: moment }],
  ['Android at a fixed moment', true, { isLocal }, { type: 'date', date: moment, delivery: 'alarmClock' }],
  ['an iPhone every day', false, { daily }, { type: 'daily', hour: 8, minute: 30 }],
  ['Android every day', true, { daily }, { type: 'daily', hour: 8, minute: 30, delivery: 'alarmClock' }],
])('a reminder rings on %s', async (_, isAndroid, given, trigger) => {
  mockIsAndroid = isAndroid;
  await jest.requireActual('./alarms').alarms.set('/reminder-page 0', { title: '', message: '', moment, ...given });
  expect(jest.mocked(scheduleNotificationAsync).mock.lastCall?.[0].trigger).toMatchObject(trigger);
});
