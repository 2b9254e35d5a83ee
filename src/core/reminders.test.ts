import { AppState } from 'react-native';
import type { Day } from './dates';
import { User } from './models/User';
import { Nav } from './Nav';
import { type Alarm, alarms } from './platform/alarms';
import { permissions } from './platform/permissions';
import { alarmsOf, type Course, reminderSources, reminders } from './reminders';
import { memberChanges } from './session';
import { slots } from './slots';
import { TempData } from './stores/TempData';
import { Variables } from './Variables';

const ask = jest.spyOn(permissions, 'requestNotificationsPermission');
const at = (day: number, hour: number) => new Date(2026, 2, day, hour).getTime();

beforeEach(async () => {
  jest.useFakeTimers({ now: at(5, 9), doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  ask.mockReset().mockResolvedValue('granted');
  await alarms.clear();
});

const course = (given: object): Course => ({
  title: 'Medicine',
  message: 'It is time',
  times: ['08:00'],
  everyDays: 1,
  from: '2026-03-03' as Day,
  to: '2026-03-07' as Day,
  ...given,
});

const { set } = jest.requireMock('./platform/alarms') as { set: Map<string, Alarm> };
const messages = () => [...set.values()].map(({ message }) => message);

/** What the phone has been told, as "6 8:00" or "daily 8:00". */
async function planned(): Promise<string[]> {
  return [...set.values()].map(({ moment, daily }) => {
    const due = new Date(moment);
    return `${daily ? 'daily' : due.getDate()} ${due.getHours()}:00`;
  });
}

function plan(...courses: Course[]): Promise<boolean> {
  reminderSources.set('/reminder-page', async () => courses.flatMap(alarmsOf));
  return reminders.plan('/reminder-page');
}

test.each([
  ['to its last day', {}, ['6 8:00', '7 8:00']],
  ['at each time, midnight too', { times: ['20:00', '24:00'], to: '2026-03-05' }, ['5 20:00', '6 0:00']],
  ['every second day', { everyDays: 2, to: '2026-03-10' }, ['7 8:00', '9 8:00']],
  ['not before it begins', { from: '2026-03-30', to: '2026-12-31', everyDays: 7 }, ['30 8:00', '6 8:00', '13 8:00']],
  [
    'every day when it goes on for long',
    { times: ['08:00', '20:00'], to: '2026-12-31' },
    ['daily 8:00', 'daily 20:00'],
  ],
  ['day by day towards the end of a long one', { from: '2025-09-07' }, ['6 8:00', '7 8:00']],
  ['never when it is over', { to: '2026-03-04' }, []],
  ['and a gap of no days is one of one day', { everyDays: 0 }, ['6 8:00', '7 8:00']],
])('a course rings %s', async (_, given, rings) => {
  await plan(course(given));
  expect((await planned()).slice(0, 3)).toEqual(rings);
});

test('a plan takes the place of the earlier one of its kind, and of no other', async () => {
  await reminders.plan('/bookings', async () => [{ title: null, message: 'Dr Dube', moment: at(9, 10) }]);
  await plan(course({}), course({ times: ['08:00', '21:00'] }));
  await plan(course({ to: '2026-03-06' }));
  expect(await planned()).toEqual(['9 10:00', '6 8:00']);
});

test('whoever comes back to the app has all planned anew', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  reminders.listen();
  await plan(course({ everyDays: 2, to: '2026-03-31' }));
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

test('two that say the same at the same time ring once, and an iPhone has room for all', async () => {
  const long = { to: '2027-03-05' };
  await plan(course(long), course({}));
  expect(await planned()).toEqual(['daily 8:00']);
  await plan(course(long), course({}), course({ ...long, everyDays: 2, times: ['10:00', '11:00'] }));
  const rings = await planned();
  expect(rings.filter((ring) => ring.endsWith(' 8:00'))).toEqual(['daily 8:00']);
  expect(rings).toHaveLength(50);
  // The others are planned when the app is opened next, and the last one asks for that.
  expect(messages().filter((message) => message !== 'It is time')).toEqual([
    'It is time. Please open the app too, so that we can go on reminding you.',
  ]);
});

test('what has no room day by day rings every day, the longest first, and what is shorter ends on its day', async () => {
  const fortnight = course({ to: '2026-03-19' });
  await plan(fortnight);
  expect((await planned()).at(-1)).toBe('19 8:00');
  await plan(course({ times: ['10:00', '12:00', '14:00', '16:00', '18:00'], to: '2026-03-12' }), fortnight);
  const rings = await planned();
  expect([rings.length, rings[0], rings.at(-1)]).toEqual([41, 'daily 8:00', '12 18:00']);
});

test('the phone is asked only when there is something to remind of; what is refused does not ring', async () => {
  expect(await plan()).toBe(true);
  expect(ask).not.toHaveBeenCalled();
  await plan(course({}));
  ask.mockResolvedValue('denied');
  expect(await plan(course({}))).toBe(false);
  expect(await planned()).toEqual([]);
});

test.each([
  ['rings on the minute asks nothing', true, true, 0, 0],
  ['would be late asks once, and says why before its settings open', false, true, 1, 1],
  ['may be late stays as it is', false, false, 1, 0],
])('a phone that %s', async (_, isExact, isWanted, explained, opened) => {
  await TempData.clear();
  jest.spyOn(alarms, 'isExact').mockResolvedValue(isExact);
  slots.explainAlarms = jest.fn(async () => isWanted);
  const settings = jest.spyOn(alarms, 'allowExact').mockClear();
  for (let time = 0; time < 3; time += 1) {
    await plan(course({}));
    await new Promise(setImmediate);
  }
  expect(slots.explainAlarms).toHaveBeenCalledTimes(explained);
  expect(settings).toHaveBeenCalledTimes(opened);
});

test('medicine of one member never rings for the next', async () => {
  ask.mockImplementation(async () => {
    memberChanges();
    return 'granted';
  });
  await plan(course({}));
  expect(await planned()).toEqual([]);
});

test('one that the phone does not take costs no other, and is told', async () => {
  jest.spyOn(alarms, 'set').mockRejectedValueOnce(new Error('too many'));
  await expect(plan(course({}))).rejects.toThrow('too many');
  expect(await planned()).toEqual(['7 8:00']);
});

test('courses that cannot be read now ring on', async () => {
  await plan(course({}));
  await expect(reminders.plan('/reminder-page', () => Promise.reject(new Error('busy')))).rejects.toThrow('busy');
  expect(await planned()).toEqual(['6 8:00', '7 8:00']);
});

test('a tapped reminder leads to its page, once somebody is signed in', async () => {
  const opened = jest.spyOn(Nav, 'push').mockResolvedValue(null);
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
  expect(opened.mock.calls).toEqual([['/reminder-page'], ['/bookings']]);
});
