import { Medication } from '../../clients/legacy/Medication';
import { DateUtil, timestampOf } from '../../core/dates';
import type { MemberNumber } from '../../core/memberNumber';
import { User } from '../../core/models/User';
import { kv } from '../../core/platform/kv';
import { getCollection } from '../../core/stores/SecureData';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { alone, answers, begin, called, days, goTo, rings, setUp, stop } from './__mocks__/naledisMedicine';
import { getMedications, getPastMedications, startOf } from './courses';
import { pastDoses } from './doses';
import { MedicationManagerBloc } from './MedicationManagerBloc';
import type { Course, MedicationSchedule } from './MedicationSchedule';
import { saveCourse } from './saveCourse';
import { type CourseAnswers, newMedicationSchedule } from './wizard/answers';

const { confirmSchedule, getAllMedications, pushSchedule, ...bloc } = MedicationManagerBloc;

beforeEach(begin);

/**
 * Days as letters, from today, 5 March, on. Each letter is a course of the same medicine, with one dose on each of its days:
 * "a" rings at 18:00, "b" at 19:00, "c" at 20:00.
 */
const letters = ['a', 'b', 'c'];
const hourOf = (letter: string) => 18 + letters.indexOf(letter);
const drawn = (letter: string, picture: string): MedicationSchedule => {
  const places = [...picture].flatMap((each, place) => (each === letter ? place : []));
  const [first = 0, second = first + 1] = places;
  const day = (place = 0) => `2027-03-${String(5 + place).padStart(2, '0')}`;
  return newMedicationSchedule(
    answers({
      reminderTimes: [`${hourOf(letter)}:00`],
      frequency: null,
      customFrequency: second - first,
      ...days(day(first), day(places.at(-1))),
    }),
  );
};

/** What rings on each day. Also checks that both lists fit to that. */
async function ringing(): Promise<string> {
  await pushSchedule('plan');
  const rung = [...rings.values()].map(({ moment }) => new Date(moment));
  const isRung = (letter: string, place: number) =>
    rung.some((at) => at.getDate() === 5 + place && at.getHours() === hourOf(letter));
  const picture = Array.from({ length: 11 }, (_, place) => letters.filter((letter) => isRung(letter, place)).join(''));
  const { plans, courses } = await getAllMedications();
  const namesIn = (list: readonly Course[]) =>
    letters.filter((letter) => list.some(({ plan }) => plan.times === `${hourOf(letter)}:00`));
  const current = letters.filter((letter) => picture.includes(letter));
  expect(namesIn(getMedications(courses))).toEqual(current);
  const begun = namesIn(plans.map(alone).filter(({ recurrence }) => timestampOf(recurrence.from) <= Date.now()));
  expect(namesIn(getPastMedications(courses))).toEqual(begun.filter((letter) => !current.includes(letter)));
  return picture.map((rang) => rang || '.').join('');
}

test.each([
  // The first course, the second one, what the member reads, what rings then, and after she has deleted the second one.
  ['after the first', 'aaa........', '...bbb.....', null, 'aaabbb.....', 'aaa........'],
  ['before the first', '.....aaa...', 'bbb........', null, 'bbb..aaa...', '.....aaa...'],
  ['from its last day on', 'aaa........', '..bbb......', 'ends on 06 Mar', 'aabbb......', 'aaa........'],
  ['until its first day', '..aaa......', 'bbb........', 'goes on from 08 Mar', 'bbbaa......', '..aaa......'],
  ['over its end', 'aaaaa......', '...bbbbb...', 'ends on 07 Mar', 'aaabbbbb...', 'aaaaa......'],
  ['in the midst of it', 'aaaaaaaaa..', '...bb......', 'goes on from 10 Mar', 'aaabbaaaa..', 'aaaaaaaaa..'],
  [
    'in the midst of it, keeping its rhythm',
    'a..a..a..a.',
    '..bb.......',
    'goes on from 11 Mar',
    'a.bb..a..a.',
    'a..a..a..a.',
  ],
  ['over its start', '...aaaaaaaa', 'bbbbb......', 'goes on from 10 Mar', 'bbbbbaaaaaa', '...aaaaaaaa'],
  [
    'over its start, keeping its rhythm',
    '..a...a...a',
    'bbbb.......',
    'goes on from 11 Mar',
    'bbbb..a...a',
    '..a...a...a',
  ],
  ['over its first days', '...aaaaaaaa', '...bb......', 'goes on from 10 Mar', '...bbaaaaaa', '...aaaaaaaa'],
  ['around it', '...aaa.....', 'bbbbbbbb...', 'takes its place', 'bbbbbbbb...', '...aaa.....'],
  ['on the same days', '...aaa.....', '...bbb.....', 'takes its place', '...bbb.....', '...aaa.....'],
  ['in place of what she takes today', 'aaa........', 'bbbbbb.....', 'already. The new', 'bbbbbb.....', '...........'],
  ['in place of a longer one of today', 'aaaaaaaaaaa', 'bbb........', 'It ends today', 'bbb........', '...........'],
])('a second course of a medicine %s', async (_, first, second, question, both, left) => {
  const ask = jest.spyOn(AlertPage, 'show').mockClear().mockResolvedValue(0);
  await confirmSchedule(drawn('a', first));
  const next = drawn('b', second);
  expect(await saveCourse(next)).toBe(true);
  expect(ask.mock.calls.map(([, said]) => said)).toEqual(question ? [expect.stringContaining(question)] : []);
  expect(await ringing()).toBe(both);
  await stop(next);
  expect(await ringing()).toBe(left);
});

test('a course goes on between and after two shorter ones', async () => {
  jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
  const [long, next, last] = [drawn('a', 'aaaaaaaaaaa'), drawn('b', '..bbbb.....'), drawn('c', '.....ccc...')];
  for (const course of [long, next, last]) await saveCourse(course);
  expect(await ringing()).toBe('aabbbcccaaa');
  goTo('2027-03-08T10:00');
  expect(startOf(((await getAllMedications()).courses[0] ?? long).recurrence)).toBe('2027-03-13');
  await stop(next);
  expect(await ringing()).toBe('...aacccaaa');
});

test('who stops a course before its first dose is asked about none that did not ring meanwhile', async () => {
  jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
  const [long, next, last] = [drawn('a', 'aaaaaaaaaaa'), drawn('b', '.b..b..b...'), drawn('c', '.c.........')];
  for (const course of [long, next, last]) await saveCourse(course);
  expect(await ringing()).toBe('ac..b..baaa');
  goTo('2027-03-07T21:00');
  await stop(next);
  expect(await bloc.remindersForActionToday()).toEqual([]);
  expect(await ringing()).toBe('...aaaaaaaa');
});

test('stopping a course keeps the days that she chose, also those that another course has taken', async () => {
  jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
  const long = drawn('a', '..aaaaaaaaa');
  for (const plan of [long, drawn('b', 'bbbb.......'), drawn('c', '........ccc')]) await saveCourse(plan);
  goTo('2027-03-10T10:00');
  await stop(long);
  const [stored] = (await getAllMedications()).plans;
  expect(stored).toMatchObject({ isCancelled: true, firstDay: '2027-03-07', lastDay: '2027-03-15' });
});

test('a course ends with its last dose if a later one takes those after it', async () => {
  const ask = jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
  await setUp({ reminderTimes: ['20:00'], frequency: 1 });
  await saveCourse(newMedicationSchedule(answers(days('2027-03-07', '2027-03-11'))));
  expect(ask.mock.lastCall?.[1]).toContain('It now ends on 05 Mar 2027, and then the new one begins');
  expect((await getAllMedications()).courses.map(({ recurrence }) => recurrence.to)).toEqual([
    '2027-03-05',
    '2027-03-11',
  ]);
});

test('a planned course waits for two others in a row, and begins at once when the second is stopped', async () => {
  const ask = jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
  await saveCourse(drawn('a', '...aaaaaaaa'));
  await saveCourse(drawn('b', 'bbbbbb.....'));
  goTo('2027-03-09T10:00');
  const next = drawn('c', '....cccc...');
  await saveCourse(next);
  expect(ask.mock.lastCall?.[1]).toMatch(/goes on from 13 Mar 2027.*takes its place/);
  expect(await ringing()).toBe('....ccccaaa');
  goTo('2027-03-10T10:00');
  await stop(next);
  expect(await ringing()).toBe('.....aaaaaa');
});

test('a dose that rang while she set up the next course is asked about once', async () => {
  await setUp({ reminderTimes: ['12:00'] });
  goTo('2027-03-05T11:59');
  const next = newMedicationSchedule(answers({ reminderTimes: ['12:00'], duration: 1 }));
  goTo('2027-03-05T12:01');
  const due = await bloc.remindersForActionToday();
  await bloc.actionReminders(new Map(due.map((dose) => [dose, 'taken'])));
  jest.spyOn(AlertPage, 'show').mockResolvedValueOnce(0);
  await saveCourse(next);
  expect([due.length, await bloc.remindersForActionToday()]).toEqual([1, []]);
});

/** Marks all doses that she is asked about. */
const markAll = async (action: 'taken' | 'skipped') =>
  bloc.actionReminders(new Map((await bloc.remindersForActionToday()).map((dose) => [dose, action])));
/** The next reminders, such as "6 09:00". */
async function nextRings(count = 2): Promise<string[]> {
  await pushSchedule('plan');
  const rung = [...rings.values()].map(({ moment }) => moment).sort();
  return rung.slice(0, count).map((due) => `${new Date(due).getDate()} ${DateUtil.millisToTime(due)}`);
}

test.each([
  ['08:00', 'taken', ['09:00'], ['6 09:00', '7 09:00']],
  ['08:00', 'skipped', ['11:00'], ['5 11:00', '6 11:00']],
  ['08:00', 'taken', ['11:00', '20:00'], ['5 20:00', '6 11:00']],
  ['08:00', 'taken', ['08:00', '20:00'], ['5 20:00', '6 08:00']],
  // That was yesterday's.
  ['24:00', 'taken', ['22:00'], ['5 22:00', '6 22:00']],
] as const)('a dose of %s that is %s today counts for the new times %j', async (time, action, reminderTimes, next) => {
  goTo('2027-03-04T07:00');
  await setUp({ reminderTimes: [time] });
  goTo('2027-03-05T00:05');
  await markAll('taken');
  goTo('2027-03-05T08:05');
  await markAll(action);
  jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
  // She may change her mind once more.
  for (const times of [['10:00'], reminderTimes])
    await saveCourse(newMedicationSchedule(answers({ reminderTimes: times, duration: 1 })));
  expect(await nextRings()).toEqual(next);
});

const [EVERY_DAY, EVERY_WEEK] = [0, 2];
test.each([
  [EVERY_DAY, '2027-03-05'],
  [EVERY_WEEK, '2027-03-08'],
])(
  'who has taken her medicine today is reminded of one more dose that she sets for today only',
  async (frequency, to) => {
    goTo('2027-03-04T07:00');
    await setUp({ reminderTimes: ['08:00'], ...days('2027-03-04', '2027-03-05') });
    goTo('2027-03-05T08:05');
    await markAll('taken');
    jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
    await saveCourse(
      newMedicationSchedule(answers({ reminderTimes: ['20:00'], frequency, ...days('2027-03-05', to) })),
    );
    expect(await nextRings()).toEqual(['5 20:00']);
  },
);

test('who has taken her medicine today and moves its times twice is reminded of none again', async () => {
  goTo('2027-03-04T21:00');
  await setUp({ reminderTimes: ['08:00'] });
  goTo('2027-03-05T08:05');
  await markAll('taken');
  jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
  for (const reminderTimes of [
    ['09:00', '20:00'],
    ['06:00', '07:00'],
  ])
    await saveCourse(newMedicationSchedule(answers({ reminderTimes })));
  expect(await nextRings()).toEqual(['5 20:00', '6 06:00']);
});

const ENDS_LATER = 'ends on 05 Mar 2027, and then the new one begins';
test.each([
  ['evening', '20:00', '08:00', ENDS_LATER, ['5 20:00', '6 08:00', '7 08:00']],
  ['last', '08:00,20:00', '07:00,09:00', ENDS_LATER, ['5 20:00', '6 07:00', '6 09:00']],
  ['afternoon', '15:00', '08:00,20:00', 'ends today', ['5 20:00', '6 08:00', '6 20:00']],
  // She has had what the new course has on a day.
  ['second of two', '08:00,20:00', '08:00', 'ends today', ['6 08:00', '7 08:00', '8 08:00']],
])('who moves the %s dose at noon lacks none that day', async (_, times, moved, question, next) => {
  goTo('2027-03-04T21:00');
  await setUp({ reminderTimes: times.split(','), duration: 1 });
  goTo('2027-03-05T12:00');
  await markAll('taken');
  const ask = jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
  await saveCourse(newMedicationSchedule(answers({ reminderTimes: moved.split(',') })));
  expect(ask.mock.lastCall?.[1]).toContain(question);
  expect(await nextRings(3)).toEqual(next);
  // The earlier course has ended for good.
  goTo('2027-03-12T21:00');
  expect(await nextRings()).toEqual([]);
});

test.each([
  ['08:00', [], ['5 18:00', '5 20:00', '6 18:00']],
  ['08:00,19:00', [[expect.any(String), expect.stringContaining('ends today'), expect.anything()]], ['5 19:00']],
])('a new course for today at %s ends the present one only if a dose is left', async (times, questions, next) => {
  await setUp({ reminderTimes: ['18:00', '20:00'] });
  const ask = jest.spyOn(AlertPage, 'show').mockClear().mockResolvedValue(0);
  await saveCourse(
    newMedicationSchedule(answers({ reminderTimes: times.split(','), ...days('2027-03-05', '2027-03-05') })),
  );
  expect(ask.mock.calls).toEqual(questions);
  expect(await nextRings(3)).toEqual(next);
});

test('a dose of a course that she stops today counts for the one that goes on', async () => {
  jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
  await setUp({ reminderTimes: ['12:00'] });
  const next = newMedicationSchedule(answers({ reminderTimes: ['08:00'], ...days('2027-03-06', '2027-03-08') }));
  await saveCourse(next);
  goTo('2027-03-06T08:05');
  await markAll('taken');
  await stop(next);
  expect(await nextRings()).toEqual(['7 12:00', '8 12:00']);
});

test('a follow-up course leaves no day without medicine, and none with a double dose', async () => {
  await setUp({ interval: 1 });
  const next = newMedicationSchedule(answers({ interval: 1, ...days('2027-03-10', '2027-03-15') }));
  const ask = jest.spyOn(AlertPage, 'show').mockResolvedValueOnce(0);
  expect(await saveCourse(next)).toBe(true);
  expect(ask.mock.lastCall?.[1]).toContain('now ends on 09 Mar 2027');
  await pushSchedule('plan');
  const due = () => [...rings.values()].map(({ moment }) => new Date(moment).getDate());
  expect(due()).toEqual([6, 7, 8, 9, 10, 11, 12, 13, 14, 15]);

  // Deleted before it begins, it gives the present course its days back.
  await stop(next);
  await pushSchedule('plan');
  expect(due()).toEqual([6, 7, 8, 9, 10, 11, 12]);
  expect((await getCollection('medicationReminders')).size).toBe(0);
});

test('after a follow-up course is stopped, the earlier one goes on, and lacks no dose of the time between', async () => {
  const syrup = await setUp({ interval: 1 });
  const next = newMedicationSchedule(answers({ interval: 1, ...days('2027-03-08', '2027-03-15') }));
  jest.spyOn(AlertPage, 'show').mockResolvedValueOnce(0);
  await saveCourse(next);
  goTo('2027-03-10T09:00');
  await stop(next);
  const outcomes = async () => {
    const { courses } = await getAllMedications();
    expect(getMedications(courses)).toMatchObject([{ plan: { id: syrup.id } }]);
    return getMedications(courses).flatMap((course) => pastDoses(course).map(({ due }) => due.slice(8, 10)));
  };
  expect(await outcomes()).toEqual(['07', '06']);
  expect(await bloc.remindersForActionToday()).toEqual([]);
  await pushSchedule('plan');
  expect([...rings.values()].map(({ moment }) => new Date(moment).getDate())).toEqual([11, 12]);
  goTo('2027-03-11T09:00');
  expect(await outcomes()).toEqual(['11', '07', '06']);
});

test.each<[string, Partial<CourseAnswers>]>([
  ['another medicine', called('Eye drops')],
  ['another person', { user: new User({ id: 43 }) }],
])('a course for %s changes nothing about the first', async (_, given) => {
  await setUp();
  const ask = jest.spyOn(AlertPage, 'show').mockClear();
  expect(await saveCourse(newMedicationSchedule(answers(given)))).toBe(true);
  expect(ask).not.toHaveBeenCalled();
  expect(getMedications((await getAllMedications()).courses)).toHaveLength(2);
});

test('a second course for a friend who has joined the plan since takes the place of the first', async () => {
  const friend = { firstName: 'Amo', idNumber: '1503050000084' };
  await setUp({ user: new User(friend) });
  const ask = jest.spyOn(AlertPage, 'show').mockClear().mockResolvedValue(0);
  const user = new User({ ...friend, memberNumber: '0042/03' as MemberNumber });
  expect(await saveCourse(newMedicationSchedule(answers({ user })), user)).toBe(true);
  expect(ask).toHaveBeenCalled();
  expect(getMedications((await getAllMedications()).courses)).toHaveLength(1);
});

test('a course that another one replaced has no missed doses from then on, even once that is deleted', async () => {
  await setUp({ interval: 1 });
  goTo('2027-03-07T10:00');
  jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
  const next = newMedicationSchedule(answers({ reminderTimes: ['12:00'] }));
  await saveCourse(next);
  goTo('2027-03-08T10:00');
  await stop(next);
  goTo('2027-03-10T10:00');
  const [replaced] = getPastMedications((await getAllMedications()).courses);
  expect(replaced && pastDoses(replaced).map(({ due }) => due)).toEqual(['2027-03-07T08:00', '2027-03-06T08:00']);
});

test('a new course replaces overlapping ones of the same person and medicine, if the member agrees', async () => {
  const typed = (LongDescription: string, NAPPICode: string) => ({
    medication: new Medication({ LongDescription, NAPPICode }),
  });
  await setUp({ ...typed('Cough syrup', '1'), ...days('2027-03-05', '2027-03-07') });
  await setUp({ ...typed('cough syrup', '2'), ...days('2027-03-10', '2027-03-12') });
  await setUp({ ...typed('Cough syrup', '3'), ...days('2027-03-21', '2027-03-22') });
  await setUp({ ...typed('Eye drops', '4'), ...days('2027-03-05', '2027-03-20') });
  await setUp({ ...typed('Cough syrup', '5'), user: new User({ id: 43 }), ...days('2027-03-05', '2027-03-20') });
  const next = newMedicationSchedule(answers({ ...typed('Cough syrup', '9'), ...days('2027-03-07', '2027-03-20') }));
  const codes = async () => {
    const { courses } = await getAllMedications();
    return getMedications(courses)
      .map(({ plan }) => plan.nappiCode)
      .sort()
      .join('');
  };
  const ask = jest.spyOn(AlertPage, 'show').mockClear().mockResolvedValueOnce(1).mockResolvedValueOnce(0);
  expect([await saveCourse(next), await codes()]).toEqual([null, '12345']);
  expect([await saveCourse(next), await codes()]).toEqual([true, '13459']);
  expect(ask).toHaveBeenCalledTimes(2);
  await stop(next);
  expect(await codes()).toBe('12345');
  await confirmSchedule(next);

  // Nothing is added while the current courses can't be read.
  jest.spyOn(kv, 'get').mockRejectedValueOnce(new Error('busy'));
  const other = newMedicationSchedule(answers(called('Nose drops')));
  expect([await saveCourse(other), await codes()]).toEqual([false, '13459']);

  // The new course is stored, but the present one could not be stopped.
  ask.mockResolvedValueOnce(0);
  const { set } = kv;
  jest.spyOn(kv, 'set').mockImplementationOnce(set).mockRejectedValueOnce(new Error('full'));
  const drops = newMedicationSchedule(answers({ ...typed('Eye drops', '6'), ...days('2027-03-05', '2027-03-20') }));
  expect(await saveCourse(drops)).toBe(false);
});
