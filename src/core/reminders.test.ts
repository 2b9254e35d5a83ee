import { AppState } from 'react-native';
import { injected } from './injected';
import { User } from './models/User';
import { Nav } from './Nav';
import { type Alarm, alarms } from './platform/alarms';
import { permissions } from './platform/permissions';
import { reminderSources, reminders } from './reminders';
import { notifyMemberChange } from './session';
import { TempData } from './stores/TempData';
import { Variables } from './Variables';

const ask = jest.spyOn(permissions, 'requestNotificationsPermission');
const look = jest.spyOn(permissions, 'checkNotificationsPermission');
const at = (day: number, hour: number) => new Date(2026, 2, day, hour).getTime();

beforeEach(async () => {
  jest.useFakeTimers({ now: at(5, 9), doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  ask.mockClear();
  look.mockReset().mockResolvedValue('granted');
  await alarms.clear();
  for (const page of ['/reminder-page', '/bookings']) reminderSources.set(page, async () => []);
});

const words = { title: 'Medicine', message: 'It is time' };

/** Reminders at these hours, on these days of March. */
const days = (from: number, to: number, hours = [8], everyDays = 1): Alarm[] =>
  Array.from({ length: Math.floor((to - from) / everyDays) + 1 }, (_, index) => from + index * everyDays).flatMap(
    (day) => hours.map((hour) => ({ ...words, moment: at(day, hour), isLocal: true })),
  );

const { set: kept } = jest.requireMock('./platform/alarms') as { set: Map<string, Alarm> };
const messages = () => [...kept.values()].map(({ message }) => message);

/** The planned reminders, as "6 8:00" or "daily 8:00". */
async function planned(): Promise<string[]> {
  return [...kept.values()].map(({ moment, daily }) => {
    const due = new Date(moment);
    return `${daily ? 'daily' : due.getDate()} ${due.getHours()}:00`;
  });
}

function planFrom(page: string, source: () => Promise<Alarm[]>): Promise<boolean> {
  reminderSources.set(page, source);
  return reminders.plan(page);
}

const plan = (...wanted: Alarm[]): Promise<boolean> => planFrom('/reminder-page', async () => wanted);

/** As if the member had just set them. */
function set(...wanted: Alarm[]): Promise<boolean> {
  reminderSources.set('/reminder-page', async () => wanted);
  return reminders.askAndPlan('/reminder-page');
}

test('a plan replaces only the earlier reminders of its kind', async () => {
  await planFrom('/bookings', async () => [{ title: null, message: 'Dr Dube', moment: at(9, 10) }]);
  await plan(...days(3, 7), ...days(3, 7, [8, 21]));
  await plan(...days(3, 6));
  expect(await planned()).toEqual(['9 10:00', '6 8:00']);
});

test('all reminders are planned again when the member returns to the app', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  reminders.listen();
  await plan(...days(3, 31, [8], 2));
  jest.setSystemTime(at(27, 9));
  const comeBack = async () => {
    for (const state of ['background', 'active'] as const) listen.mock.lastCall?.[1](state as never);
    await new Promise(setImmediate);
    return planned();
  };
  expect(await comeBack()).toHaveLength(13);
  Variables.primaryUser = new User({ id: 1 });
  expect(await comeBack()).toEqual(['29 8:00', '31 8:00']);
});

test('duplicates ring once, and one kind has at most 50 reminders', async () => {
  await plan(...days(3, 7), ...days(6, 7));
  expect(await planned()).toEqual(['6 8:00', '7 8:00']);
  await plan(...days(3, 365, [10, 11], 2));
  expect(await planned()).toHaveLength(50);
  // The last ones ask the member to open the app, which plans the others.
  const request = 'It is time. Please open the app too, so that we can go on reminding you.';
  expect(messages().slice(44)).toEqual(['It is time', ...Array(5).fill(request)]);
});

test('if there are too many, the longest daily series repeats every day, and shorter ones still end on their day', async () => {
  await plan(...days(5, 19));
  expect((await planned()).at(-1)).toBe('19 8:00');
  await plan(...days(5, 12, [10, 12, 14, 16, 18]), ...days(5, 19));
  const rings = await planned();
  expect([rings.length, rings[0], rings.at(-1)]).toEqual([41, 'daily 8:00', '12 18:00']);
  // Nothing rings while another course is taken.
  await plan(...days(6, 10), ...days(16, 180));
  expect((await planned()).slice(4, 6)).toEqual(['10 8:00', '16 8:00']);
  // A pause that begins after the last reminder with room needs none yet.
  await plan(...days(6, 60), ...days(67, 180));
  expect(await planned()).toEqual(['daily 8:00']);
  // A week that others follow would still ring beside them.
  await plan(...days(6, 8), ...days(9, 180, [9]));
  expect((await planned()).slice(0, 4)).toEqual(['6 8:00', '7 8:00', '8 8:00', '9 9:00']);
});

test('permission is asked only if a reminder is still to come; without it none rings', async () => {
  await set(...days(3, 4));
  expect(ask).not.toHaveBeenCalled();
  expect(await set(...days(3, 7))).toBe(true);
  look.mockResolvedValue('denied');
  expect(await set(...days(3, 7))).toBe(false);
  expect(ask).toHaveBeenCalledTimes(2);
  expect(await planned()).toEqual([]);
});

test('all kinds together stay within the limit of iOS', async () => {
  await planFrom('/bookings', async () => days(6, 23));
  await plan(...days(6, 31, [10, 11, 12], 2));
  expect((await planned()).length).toBe(18 + 39);
  await plan(...days(6, 60, [10, 11, 12], 2));
  expect((await planned()).length).toBe(64);
});

test.each([
  ['allows exact alarms asks nothing', true, true, 0, 0],
  ['rings late asks once, and explains why before it opens the settings', false, true, 1, 1],
  ['rings late opens no settings if the member declines', false, false, 1, 0],
])('a phone that %s', async (_, isExact, isWanted, explained, opened) => {
  await TempData.clear();
  jest.spyOn(alarms, 'isExact').mockResolvedValue(isExact);
  injected.explainAlarms = jest.fn(async () => isWanted);
  const settings = jest.spyOn(alarms, 'allowExact').mockClear();
  await plan(...days(3, 7));
  expect(injected.explainAlarms).not.toHaveBeenCalled();
  for (let time = 0; time < 3; time += 1) {
    await set(...days(3, 7));
    await new Promise(setImmediate);
  }
  expect(injected.explainAlarms).toHaveBeenCalledTimes(explained);
  expect(settings).toHaveBeenCalledTimes(opened);
});

test('medicine reminders of one member never ring for the next', async () => {
  look.mockImplementation(async () => {
    notifyMemberChange();
    return 'granted';
  });
  Variables.primaryUser = new User({ id: 1 });
  void plan(...days(3, 7));
  await new Promise(setImmediate);
  expect(await planned()).toEqual([]);
});

test('a reminder that the phone refuses is reported, and the others are still set', async () => {
  jest.spyOn(alarms, 'set').mockRejectedValueOnce(new Error('too many'));
  await expect(plan(...days(3, 7))).rejects.toThrow('too many');
  expect(await planned()).toEqual(['7 8:00']);
});

test('reminders stay planned when their source cannot be read', async () => {
  await plan(...days(3, 7));
  await expect(planFrom('/reminder-page', () => Promise.reject(new Error('busy')))).rejects.toThrow('busy');
  expect(await planned()).toEqual(['6 8:00', '7 8:00']);
});

test('a tapped reminder opens its page once a member is signed in; a faked one opens nothing', async () => {
  const opened = jest.spyOn(Nav, 'open').mockResolvedValue(null);
  const follow = jest.spyOn(alarms, 'followTaps');
  Variables.primaryUser = null;
  reminders.listen();
  const tap = follow.mock.lastCall?.[0];
  tap?.('0:1772697600%message');
  tap?.('/bookings 1');
  await reminders.clearAll();
  Variables.primaryUser = new User({ id: 2 });
  await reminders.openTapped();
  Variables.primaryUser = null;
  tap?.('/reminder-page 3');
  expect(opened).not.toHaveBeenCalled();

  Variables.primaryUser = new User({ id: 1 });
  await reminders.openTapped();
  await reminders.openTapped();
  tap?.('/bookings 1772697600000 Dr Dube 0');
  // Opening this page tells the partner's shop who the member is.
  tap?.('/zoz-store');
  expect(opened.mock.calls).toEqual([['/reminder-page'], ['/bookings']]);
});

test('a logout takes messages off the screen, and leaves reminders', async () => {
  jest.spyOn(alarms, 'shown').mockResolvedValue(['/bookings 0', '0:1735_your-claim']);
  const dismiss = jest.spyOn(alarms, 'dismiss').mockReset();
  await reminders.dismissMessages();
  expect(dismiss.mock.calls).toEqual([['0:1735_your-claim']]);
});
