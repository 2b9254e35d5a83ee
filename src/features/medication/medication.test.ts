import * as bookings from '../../clients/virtual-care/bookings';
import * as catalogue from '../../clients/virtual-care/medicines';
import { MedicationV2 } from '../../clients/virtual-care/medicines/MedicationV2';
import { Constants } from '../../core/Constants';
import { DateUtil, timestampOf } from '../../core/dates';
import { Api } from '../../core/http/Api';
import { User } from '../../core/models/User';
import { alarms } from '../../core/platform/alarms';
import { kv } from '../../core/platform/kv';
import { notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { stringToBase64 } from '../../core/utils';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { NotificationManager } from '../notifications';
import { alone, answers, begin, called, days, goTo, rings, setUp, stop } from './__mocks__/naledisMedicine';
import { timeLeft } from './CountDownTimerWidget';
import { botAddress, rate } from './CourseCompleteWidget';
import { getMedications, getPastMedications } from './courses';
import { type Dose, isLast, nextTimestamp, pastDoses } from './doses';
import { getMedicationFromAPI } from './findMedicine';
import { formatNext } from './formatNext';
import { MedicationManagerBloc } from './MedicationManagerBloc';
import { MedicationSchedule } from './MedicationSchedule';
import { MedicationScheduleStatus } from './MedicationScheduleStatus';
import { markDose } from './markDose';
import { medicineOf } from './people';
import { summariseMedicationSchedule } from './summariseMedicationSchedule';
import { type CourseAnswers, inOneSentence, newMedicationSchedule, summaryList, timeOfDay } from './wizard/answers';

const { confirmSchedule, getAllMedications, pushSchedule, ...bloc } = MedicationManagerBloc;

beforeEach(begin);

test.each([
  ['24:30', '00:30'],
  ['24:00', '24:00'],
  ['08:24', '08:24'],
])('reads %s on the picker as %s', (picked, time) => expect(timeOfDay(picked)).toBe(time));

test.each<[string, Partial<CourseAnswers>, string, string[]]>([
  ['the given options', {}, 'at 08:00 and 20:00, until 12 March', ['2 reminders per day', 'Every day', 'For 1 week']],
  [
    'custom answers',
    { interval: null, customInterval: 3, frequency: null, customFrequency: 5, ...days('2028-03-14', '2028-02-28') },
    'every 5 days at 06:00, 14:00 and 22:00, from 28 February 2028 until 14 March 2028',
    ['3 reminders', 'Every 5 days', 'From 28 Feb 2028 to 14 Mar 2028'],
  ],
  [
    'changed times',
    { reminderTimes: ['07:15'], frequency: null, customFrequency: 1, ...days('2027-03-05', '2027-03-05') },
    'at 07:15, until 5 March',
    ['2 reminders per day', 'Every day', 'From 05 Mar 2027 to 05 Mar 2027'],
  ],
])('makes a course from %s', (_, given, sentence, summary) => {
  expect(inOneSentence(newMedicationSchedule(answers(given)).recurrence)).toBe(sentence);
  expect(summaryList(answers(given))).toEqual(['For Naledi', ...summary]);
});

const [drops, syrup] = [
  { barcode: '7', fullDescription: 'Drops' },
  { barcode: '600', fullDescription: 'Syrup' },
];
const known = '{"LongDescription":"Old syrup"}';

test.each([
  ['the catalogue has it', [drops, syrup], null, 'Syrup'],
  ['only the older catalogue has it', [drops], known, 'Old syrup'],
  ['the newer catalogue is down', null, known, 'Old syrup'],
  ['no catalogue has it', [drops], '{}', null],
  ['the older catalogue lacks it and the newer one is down', null, '{}', 'unknown'],
])('looks up the exact barcode of a medicine: %s', async (_, productList, older, name) => {
  const products = jest.spyOn(catalogue, 'getMedicationByBarcode');
  if (productList) products.mockResolvedValue(MedicationV2.fromMap({ productList }));
  else products.mockRejectedValue(new Error('down'));
  jest.spyOn(Api, 'apiPost').mockResolvedValue(older);
  const found = getMedicationFromAPI('600').then((medicine) => medicine?.LongDescription ?? null);
  expect(await found.catch(() => 'unknown')).toBe(name);
});

test('stores a course in the format that earlier versions read', () => {
  const stored = newMedicationSchedule(answers()).toMap();
  expect(Object.keys(stored).join()).toBe(
    'id,name,dosage,schedule,format,notificationId,nappiCode,frequency,times,startDate,endDate,userId,dateCreated,isCompleted,isCancelled,firstDay,lastDay,setUpAt,userName',
  );
  expect(stored).toMatchObject({ dosage: 'null', frequency: '86400000', userId: '42', isCancelled: 0 });
  expect(stored).toMatchObject({ startDate: String(Date.now()), firstDay: '2027-03-05', lastDay: '2027-03-12' });
  expect(MedicationSchedule.fromMap({ isCompleted: '1', isCancelled: true })).toMatchObject({
    notificationId: 'null',
    isCompleted: true,
    isCancelled: false,
  });
});

test('writes times and durations in words', () => {
  const now = Date.now();
  expect([7_384_000, 400_000_000, -1].map((left) => timeLeft(now + left))).toEqual([
    '02:03:04',
    '111:06:40',
    '00:00:00',
  ]);
  expect(
    ['2027-03-05T20:00', '2027-03-06T08:00', '2027-03-07T08:00'].map((due) => formatNext(timestampOf(due))),
  ).toEqual(['20:00', '08:00 tomorrow', '08:00 07 Mar 2027']);

  const lasting = (count: number, given = {}) =>
    new MedicationSchedule({
      startDate: String(now),
      endDate: String(now + count * Constants.day),
      dateCreated: String(now),
      ...given,
    });
  // Includes the day on which it was set up.
  expect([0, 5, 7, 28, 30, 168].map((count) => summariseMedicationSchedule(lasting(count).recurrence).course)).toEqual([
    'For a day',
    'For 6 days',
    'For a week',
    'For 4 weeks',
    'For 1 month',
    'For 5 months',
  ]);
  const perDay = (...reminderTimes: string[]) =>
    summariseMedicationSchedule(newMedicationSchedule(answers({ reminderTimes })).recurrence).remindersPerDay;
  expect([perDay('08:00'), perDay('06:00', '14:00', '22:00')]).toEqual(['1 Reminder', '3 Reminders']);
  const stands = (count: number, given = {}) =>
    Object.values(new MedicationScheduleStatus(alone(lasting(count, given))).status).join('');
  expect([
    stands(1.5),
    stands(2.2),
    stands(-1),
    stands(2, { isCompleted: true }),
    stands(2, { isCompleted: true, isCancelled: true }),
  ]).toEqual([
    'Status:  1 day left',
    'Status:  2 days left',
    'Completed:  04 Mar 2027',
    'Completed:  07 Mar 2027',
    'Status:  Cancelled',
  ]);
});

test('plans alarms for the whole family until the last day, without naming the medicine', async () => {
  await setUp();
  await setUp({ user: User.fromMap({ memberNumber: '004127758/01' }), reminderTimes: ['09:00'] });
  await setUp({ user: User.fromMap({ memberNumber: '004127758/02' }), reminderTimes: ['10:00'] });
  // An earlier version, which stored no names, let a medicine have two courses. The first one counts.
  await setUp({ interval: 1, userName: undefined, ...days('2027-03-06', '2027-03-07') });
  await setUp({ ...called('Eye drops'), reminderTimes: ['21:00'], ...days('2027-03-07', '2027-03-08') });
  for (let times = 0; times < 2; times += 1) await pushSchedule('plan');
  // After a flight they ring at the same local time.
  expect([...rings.values()].every(({ isLocal }) => isLocal)).toBe(true);
  const times = (date: number) =>
    [...rings.values()].map(({ moment }) => new Date(moment)).filter((due) => due.getDate() === date);
  expect(times(7).map((due) => due.getHours())).toEqual([8, 9, 10, 20, 21]);
  expect(times(12)).toHaveLength(4);
  expect(times(13)).toHaveLength(0);
  expect(new Set([...rings.values()].map(({ title, message }) => `${title}: ${message}`))).toEqual(
    new Set(["Kelo reminder: It's time to take your medicine"]),
  );
});

test('stores the calendar days of a course from an earlier version', async () => {
  const { startDate, endDate, dateCreated } = newMedicationSchedule(answers());
  await confirmSchedule(new MedicationSchedule({ id: '1', times: '08:00', startDate, endDate, dateCreated }));
  // This one has no start and no end.
  await confirmSchedule(new MedicationSchedule({ id: '2', times: '08:00' }));
  await pushSchedule('plan');
  const { plans } = await getAllMedications();
  expect(plans.map(({ firstDay, lastDay }) => [firstDay, lastDay])).toEqual([
    ['2027-03-05', '2027-03-12'],
    [null, null],
  ]);
});

test.each([
  ['42', 'Naledi', 'Ritalin'],
  ['004127758/01', 'Amo', 'Ritalin, Amo'],
  // Earlier versions stored no name.
  ['42', null, 'Ritalin'],
  ['004127758/01', null, 'Ritalin, for somebody else'],
  [null, null, 'Ritalin'],
])('names the person who takes a medicine, unless it is the member: %s, %s', (userId, userName, words) =>
  expect(medicineOf(new MedicationSchedule({ name: 'Ritalin', userId, userName }))).toBe(words),
);

test.each([
  [{ id: 42, memberNumber: '004127758' }, '42'],
  [{ memberNumber: '004127758/01', idNumber: '8509305000000' }, '004127758/01'],
  // People who were added on this phone.
  [{ idNumber: '8509305000000', uuid: 'u1' }, '8509305000000'],
  [{ uuid: 'u1' }, 'u1'],
])('a course knows its person %j as %s', (person, userId) =>
  expect(newMedicationSchedule(answers({ user: User.fromMap(person) })).userId).toBe(userId),
);

test('stopping a medicine keeps the reminders of the others', async () => {
  const syrup = await setUp();
  await setUp({ ...called('Eye drops'), interval: 1 });
  const later = await setUp({ ...called('Nose drops'), ...days('2027-03-07', '2027-03-08') });
  // One reminder is still on the screen.
  jest.spyOn(alarms, 'shown').mockResolvedValue(['/reminder-page 0', '/bookings 0']);
  const dismiss = jest.spyOn(alarms, 'dismiss');
  for (const course of [syrup, later]) expect(await stop(course)).toBe(true);
  await new Promise(setImmediate);
  expect(new Set(dismiss.mock.calls.flat())).toEqual(new Set(['/reminder-page 0']));
  expect([...new Set([...rings.values()].map(({ moment }) => new Date(moment).getHours()))]).toEqual([8]);
  const { courses } = await getAllMedications();
  expect(getMedications(courses).map(({ plan }) => plan.name)).toEqual(['Eye drops']);
});

test.each([
  [
    'medicationSchedules',
    { id: '7', name: 'Eye drops', times: 'at eight' },
    /^Some of your medicines can't be read.*support.$/,
  ],
  ['medicationReminders', { id: '7', action: 7 }, /^Some of your answers can't be read.*may have been taken.$/],
])('an unreadable entry of %s is told, and the other medicines ring', async (name, entry, words) => {
  await setUp({ interval: 1 });
  expect((await getAllMedications()).unread).toBeNull();
  await SecureData.saveCollectionItem(name, entry, { key: '7' });
  await pushSchedule('plan');
  expect(rings.size).toBe(7);
  expect((await getAllMedications()).unread).toMatch(words);
});

test('reports a full storage, and the course continues', async () => {
  const syrup = await setUp();
  jest.spyOn(kv, 'set').mockRejectedValue(new Error('full'));
  expect(await confirmSchedule(newMedicationSchedule(answers()))).toBe(false);
  expect(await stop(syrup)).toBe(false);
  const dose = { medicationSchedule: syrup, timestamp: Date.now(), due: '2027-03-05T10:00' };
  expect(await bloc.actionReminders(new Map([[dose, 'taken']]))).toBe(false);
  jest.restoreAllMocks();
  expect(getMedications((await getAllMedications()).courses)).toHaveLength(1);
});

test("asks about today's doses until they are answered", async () => {
  await setUp();
  const message = () => NotificationManager.getNotifications().map(({ title }) => title);
  const isPending = bloc.areTherePendingMedicationReminders;
  expect([await isPending(), message()]).toEqual([false, []]);

  goTo('2027-03-06T08:00');
  for (let times = 0; times < 2; times += 1) await isPending();
  expect(message()).toEqual(['You may have missed a reminder at 08:00']);
  goTo('2027-03-06T20:30');
  expect([await isPending(), message()]).toEqual([true, ['You may have missed reminders']]);

  const [morning, evening] = await bloc.remindersForActionToday();
  if (!morning || !evening) throw new Error('Nothing is due');
  await bloc.actionReminders(
    new Map([
      [morning, 'skipped'],
      [evening, 'taken'],
    ]),
  );
  expect([await isPending(), message()]).toEqual([false, []]);
});

test('an answer for the second dose of a day leaves the first one open', async () => {
  await setUp({ reminderTimes: ['12:00', '16:00'] });
  goTo('2027-03-05T17:00');
  const [first, second] = await bloc.remindersForActionToday();
  if (second) await bloc.actionReminders(new Map([[second, 'taken']]));
  expect((await bloc.remindersForActionToday()).map(({ due }) => due)).toEqual([first?.due]);
});

test('an answer counts for one medicine and one member only', async () => {
  for (const name of ['Cough syrup', 'Eye drops', 'Nose drops']) await setUp({ ...called(name), interval: 1 });
  goTo('2027-03-06T09:00');
  const due = async () => (await bloc.remindersForActionToday()).map((dose) => [dose, 'taken'] as const);
  await bloc.actionReminders(new Map((await due()).slice(0, 1)));
  const left = await due();
  expect(left).toHaveLength(2);
  // After a flight west it is 07:00 again.
  goTo('2027-03-06T07:00');
  expect((await bloc.medicineAlarms()).filter(({ moment }) => moment < timestampOf('2027-03-07'))).toHaveLength(2);
  goTo('2027-03-06T09:00');

  void bloc.actionReminders(new Map(left));
  notifyMemberChange();
  await new Promise(setImmediate);
  expect(await due()).toHaveLength(1);
});

test.each<[string, Partial<CourseAnswers>, string[]]>([
  ['set up at ten for a week', { interval: 1 }, ['12 08:00']],
  ['that ends at midnight', { reminderTimes: ['20:00', '24:00'] }, ['12 00:00', '12 20:00', '13 00:00']],
  ['with one time set twice', { reminderTimes: ['08:00', '08:00'] }, ['12 08:00']],
])('asks about no more doses than a course %s has', async (_, given, last) => {
  const syrup = await setUp(given);
  const asked: Dose[] = [];
  for (const time of ['12T21:00', '13T21:00', '14T21:00']) {
    goTo(`2027-03-${time}`);
    asked.push(...(await bloc.remindersForActionToday()));
  }
  expect(asked.map(({ timestamp }) => `${new Date(timestamp).getDate()} ${DateUtil.millisToTime(timestamp)}`)).toEqual(
    last,
  );
  expect(asked.findIndex(isLast)).toBe(last.length - 1);
  expect(nextTimestamp(alone(syrup))).toBe(Infinity);
});

test('a course is current until its last day ends or it is stopped, and then in the history', async () => {
  const course = await setUp();
  const { courses } = await getAllMedications();
  const lists = (all = courses) => [getMedications(all).length, getPastMedications(all).length];
  goTo('2027-03-12T23:00');
  expect(lists()).toEqual([1, 0]);
  expect(lists([alone(course.with({ isCancelled: true }))])).toEqual([0, 1]);
  goTo('2027-03-13T00:01');
  expect(lists()).toEqual([0, 1]);
});

test('a late dose can be marked after midnight, and a stopped course is not asked about', async () => {
  const syrup = await setUp({ reminderTimes: ['23:50'] });
  const asked = async () => (await bloc.remindersForActionToday()).length;
  goTo('2027-03-06T00:05');
  expect(await asked()).toBe(1);
  goTo('2027-03-06T03:00');
  expect(await asked()).toBe(0);
  goTo('2027-03-06T23:55');
  expect(await asked()).toBe(1);
  await stop(syrup);
  const outcomes = async () => {
    const { courses } = await getAllMedications();
    return courses.flatMap(pastDoses);
  };
  const doses = await outcomes();
  expect(doses.map(({ outcome }) => outcome)).toEqual(['missed', 'missed']);

  // The member can correct an answer, and change it again.
  for (const [button, outcome] of ['taken', 'skipped'].entries()) {
    jest.spyOn(AlertPage, 'show').mockResolvedValueOnce(button);
    for (const dose of doses.slice(1)) await markDose(dose, '');
    expect((await outcomes()).map((dose) => dose.outcome)).toEqual(['missed', outcome]);
  }
});

test('sends the rating that the member gives after a course', async () => {
  const courses = ['Vitamin D & K', '5 % cream'].map((name) => new MedicationSchedule({ id: name, name }));
  expect(botAddress(courses)).toMatch(/\?uid=42&medicationName=Vitamin D %26 K,5 %25 cream$/);
  const send = jest.spyOn(bookings, 'saveRating').mockResolvedValue();
  const say = (said: object[]) => rate(courses, `?data=${encodeURIComponent(stringToBase64(JSON.stringify(said)))}`);
  await say([{ text: 'additionalNote', value: 'Slept well' }]);
  expect(send).not.toHaveBeenCalled();
  await say([{ text: 'rating', value: '4 - good' }]);
  expect(send).toHaveBeenCalledWith({
    ratingReferenceId: 'Vitamin D & K',
    rating: '4',
    comment: 'No comment. Medications: Vitamin D & K,5 % cream',
    ratingType: 'howAreYouFeeling',
  });
});
