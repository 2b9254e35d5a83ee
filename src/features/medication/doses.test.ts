import { runInThisContext } from 'node:vm';
import { DateUtil, localTime, timestampOf } from '../../core/dates';
import type { Day } from '../../core/days';
import { addDays } from '../../core/days';
import { alone } from './__mocks__/naledisMedicine';
import { coursesOf, openDoses } from './courses';
import { comingDoses, generateTimestamps, isLast, nextTimestamp, pastDoses } from './doses';
import { MedicationReminder } from './MedicationReminder';
import { MedicationSchedule } from './MedicationSchedule';
import { MedicationScheduleStatus } from './MedicationScheduleStatus';
import { countOutcomes } from './outcomes';
import { summariseMedicationSchedule } from './summariseMedicationSchedule';
import { newMedicationSchedule } from './wizard/answers';

/** Tests get a copy of `process.env`, but the time zone is read from the real one. */
const flyTo = (zone: string) => runInThisContext(`process.env.TZ = '${zone}'`);
const HOME = 'Africa/Johannesburg';

beforeEach(() => {
  flyTo(HOME);
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
});
afterAll(() => flyTo('UTC'));

const goTo = (moment: string) => jest.setSystemTime(timestampOf(moment));
const format = (moment: number) => `${new Date(moment).getDate()} ${DateUtil.millisToTime(moment)}`;

/** A course of whole days, as earlier versions stored it. */
const course = (from: string, to: string, given: Partial<MedicationSchedule> = {}) =>
  new MedicationSchedule({
    id: 'c1',
    times: '08:00',
    startDate: String(timestampOf(from)),
    endDate: String(timestampOf(to)),
    dateCreated: String(timestampOf(`${addDays(from as Day, -1)}T12:00`)),
    ...given,
  });
const later = (day: string, days: number) => addDays(day as Day, days);
const every = (days: number) => ({ frequency: String(days * 86_400_000) });

test.each([
  ["over a month's end", HOME, '2027-01-30', {}, ['30 08:00', '31 08:00', '1 08:00', '2 08:00', '3 08:00']],
  ['over a leap day', HOME, '2028-02-27', {}, ['27 08:00', '28 08:00', '29 08:00', '1 08:00', '2 08:00']],
  ['every second day over a leap day', HOME, '2028-02-28', every(2), ['28 08:00', '1 08:00', '3 08:00']],
  ['while the clocks go forward', 'Europe/London', '2027-03-27', {}, ['27 08:00', '28 08:00', '29 08:00']],
  ['far in the west', 'America/Los_Angeles', '2027-05-03', every(7), ['3 08:00']],
  ['far in the east', 'Pacific/Auckland', '2027-05-03', every(7), ['3 08:00']],
])('keeps the local times and the length of a course %s', (_, zone, from, given, expected) => {
  const schedule = course(from, later(from, 4), given);
  flyTo(zone);
  goTo(`${from}T07:00`);
  const due = generateTimestamps(alone(schedule)).map(({ timestamp }) => format(timestamp));
  expect(due.slice(0, expected.length)).toEqual(expected);
  // Alarms ring at the same times that the reminder page asks about.
  const rings = comingDoses(alone(schedule)).map(({ timestamp }) => format(timestamp));
  expect(rings).toEqual(due);
  expect(summariseMedicationSchedule(schedule.recurrence).course).toBe('For 5 days');
  expect(new MedicationScheduleStatus(alone(schedule)).daysLeft).toBe(4);
});

test.each([
  ['later today', {}, '2027-03-05T07:00', '5 08:00'],
  ['at this very moment', {}, '2027-03-05T08:00', '5 08:00'],
  ['tomorrow', {}, '2027-03-05T08:01', '6 08:00'],
  ['in a week', every(7), '2027-03-05T08:01', '12 08:00'],
  ['on the first day', {}, '2027-03-01T12:00', '5 08:00'],
])('the next dose is %s', (_, given, now, expected) => {
  goTo(now);
  expect(format(nextTimestamp(alone(course('2027-03-05', '2027-03-20', given))))).toBe(expected);
});

test('a course ends with the last dose of its last day', () => {
  const schedule = course('2027-03-05', '2027-03-06', { times: '08:00,20:00' });
  goTo('2027-03-05');
  expect(
    generateTimestamps(alone(schedule))
      .filter(isLast)
      .map(({ timestamp }) => format(timestamp)),
  ).toEqual(['6 20:00']);
  // Another course of its medicine has cut it short.
  expect(generateTimestamps(alone(schedule.with({ lastDay: '2027-03-05' as Day }))).some(isLast)).toBe(false);
});

const said = (action: string, moment: string, day: string) =>
  new MedicationReminder({
    scheduleId: 'c1',
    action,
    reminderTimestamp: String(timestampOf(moment)),
    midnightTimestamp: String(timestampOf(day)),
    actionDate: String(timestampOf(moment)),
  });

test('tells taken, skipped and missed doses apart, and keeps the answers after a flight', () => {
  const answers = [
    said('taken', '2027-03-05T08:00', '2027-03-05'),
    said('skipped', '2027-03-06T08:00', '2027-03-06'),
    said('taken', '2027-03-08T08:00', '2027-03-08'),
  ];
  const schedule = course('2027-03-05', '2027-03-20');
  const outcomes = () => pastDoses(alone(schedule.with({ answers }))).map(({ outcome }) => outcome);
  flyTo('America/New_York');
  goTo('2027-03-09T12:00');
  expect(outcomes()).toEqual(['open', 'taken', 'missed', 'skipped', 'taken']);

  // A stopped course has no missed doses after its end.
  answers.push(said('cancelled', '2027-03-09T13:00', '2027-03-09'));
  goTo('2027-03-15T12:00');
  expect(outcomes()).toEqual(['missed', 'taken', 'missed', 'skipped', 'taken']);
});

test('after a flight west an answer stays, and its dose is due no second time', () => {
  const answers = [said('taken', '2027-03-05T12:00', '2027-03-05')];
  const schedule = course('2027-03-05', '2027-03-07', { times: '12:00' }).with({ answers });
  flyTo('America/New_York');
  goTo('2027-03-05T07:00');
  expect(format(nextTimestamp(alone(schedule)))).toBe('6 12:00');
  answers.push(said('cancelled', '2027-03-05T07:00', '2027-03-05'));
  expect(pastDoses(alone(schedule.with({ isCancelled: true })))).toMatchObject([
    { due: '2027-03-05T12:00', outcome: 'taken' },
  ]);
});

test('after a flight west over midnight the next dose is that of the day after tomorrow', () => {
  const answers = ['2027-03-05T08:00', '2027-03-06T08:00'].map(
    (due) => new MedicationReminder({ action: 'taken', due }),
  );
  flyTo('America/Los_Angeles');
  goTo('2027-03-05T11:00');
  expect(format(nextTimestamp(alone(course('2027-03-05', '2027-03-09').with({ answers }))))).toBe('7 08:00');
});

test('after a flight east a medicine still has one course a day', () => {
  goTo('2027-03-05T23:00');
  const [earlier, later] = ['2027-03-05', '2027-03-06'].map((from, id) =>
    course(from, '2027-03-08', {
      id: String(id),
      userName: 'Naledi',
      setUpAt: localTime(),
      dateCreated: String(Date.now()),
    }),
  );
  flyTo('Pacific/Auckland');
  goTo('2027-03-06T11:00');
  const due = openDoses(coursesOf([earlier, later].filter((each) => each !== undefined)));
  expect(due.map(({ medicationSchedule }) => medicationSchedule.id)).toEqual(['1']);
});

const [EVERY_DAY, EVERY_WEEK] = [0, 2];
const [WEEK, MONTH] = [0, 1];

test.each([
  ['every week', 'Australia/Perth', EVERY_WEEK, MONTH, '05T18:00', '12T08:00', '13T12:00', '1 taken', '19 08:00'],
  [
    'for a week',
    'America/New_York',
    EVERY_DAY,
    WEEK,
    '05T06:00',
    '11T20:00',
    '12T12:00',
    '1 taken, 6 missed',
    '12 20:00',
  ],
  ['from tomorrow', 'America/New_York', EVERY_DAY, WEEK, '10T10:00', '11T08:00', '11T12:00', '1 taken', '12 08:00'],
  [
    'while the clocks change',
    'Europe/London',
    EVERY_DAY,
    WEEK,
    '27T10:00',
    '28T08:00',
    '28T12:00',
    '1 taken',
    '29 08:00',
  ],
])('medicine taken %s keeps its days after a flight', (_, zone, frequency, duration, setUp, dose, now, past, next) => {
  goTo(`2027-03-${setUp}`);
  const [day, time] = dose.split('T');
  const schedule = newMedicationSchedule({ frequency, duration, reminderTimes: [time ?? ''] });
  const taken = said('taken', `2027-03-${dose}`, `2027-03-${day}`);
  const answers = [new MedicationReminder({ ...taken, scheduleId: schedule.id, due: `2027-03-${dose}` })];
  flyTo(zone);
  goTo(`2027-03-${now}`);
  expect(countOutcomes(pastDoses(alone(schedule.with({ answers }))))).toBe(past);
  expect(format(nextTimestamp(alone(schedule)))).toBe(next);
});

test.each(['07T00:30', '07T12:00'])('a week set up at %s, when the clocks go back, has all its days', (setUp) => {
  flyTo('America/New_York');
  goTo(`2027-11-${setUp}`);
  expect(newMedicationSchedule({ duration: WEEK }).recurrence.to).toBe('2027-11-14');
});
