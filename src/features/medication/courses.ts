import { addDays, type Day, today } from '../../core/days';
import { nextTimestamp, type PastDose, pastDoses } from './doses';
import type { MedicationReminder } from './MedicationReminder';
import { MedicationSchedule } from './MedicationSchedule';

type Courses = readonly MedicationSchedule[];

/** Whether these would double the dose on some days. */
const overlap = (one: MedicationSchedule, other: MedicationSchedule): boolean =>
  one.isSameMedicine(other) && one.recurrence.from <= other.recurrence.to && other.recurrence.from <= one.recurrence.to;

/**
 * The courses that follow from the stored plans. A plan has the days that the member chose, a course those that count: it
 * ends before a later one of the same medicine begins, and is left out if that one takes all its days. When she stops or
 * deletes the later one, the course has all its days again.
 */
export const coursesOf = (plans: readonly MedicationSchedule[]): MedicationSchedule[] =>
  plans.flatMap((plan, index) => {
    // Earlier versions stored no name. They let a medicine have two courses, and the first one counts.
    const later = plans.slice(index + 1).filter((other) => other.userName !== null && overlap(other, plan));
    const standing = later.filter(({ isCancelled }) => !isCancelled);
    const [next] = standing.map(({ recurrence }) => recurrence.from).sort();
    const isReplaced = next !== undefined && !plan.isCancelled;
    if (isReplaced && next <= plan.recurrence.from) return [];
    const course = new MedicationSchedule(isReplaced ? { ...plan, lastDay: addDays(next, -1) } : plan);
    course.interruptions = later.filter(({ isCancelled }) => isCancelled);
    return [course];
  });

/** The courses on a day, one for each person and medicine. If there are several, the one stored first counts. */
function takenOn(courses: Courses, day: Day): MedicationSchedule[] {
  const taken = courses.filter(({ isCancelled, recurrence: { from, to } }) => !isCancelled && from <= day && day <= to);
  return [...new Map(taken.reverse().map((course) => [course.subject, course])).values()];
}

/** Current and future courses, sorted by their next dose. These have reminders. */
export const getMedications = (courses: Courses): MedicationSchedule[] =>
  [
    ...takenOn(courses, today()),
    // Future courses are listed so that they can be stopped.
    ...courses.filter(({ isCancelled, recurrence }) => !isCancelled && recurrence.from > today()),
  ].sort((one, other) => nextTimestamp(one) - nextTimestamp(other));

/** Courses whose last day has passed, and cancelled ones: their doses stay visible. */
export const getPastMedications = (courses: Courses): MedicationSchedule[] =>
  courses.filter(({ isCancelled, recurrence }) => isCancelled || recurrence.to < today());

/** Courses with doses to ask about. One that ended yesterday may have had its last dose at midnight. */
const getScheduledMedications = (courses: Courses): MedicationSchedule[] => [
  ...new Set([addDays(today(), -1), today()].flatMap((day) => takenOn(courses, day))),
];

/** The doses to ask about, the earliest first. */
export const openDoses = (courses: Courses, reminders: readonly MedicationReminder[]): PastDose[] =>
  getScheduledMedications(courses)
    .flatMap((course) => pastDoses(course, reminders))
    .filter(({ outcome }) => outcome === 'open')
    .sort((one, other) => one.timestamp - other.timestamp);

/** Other courses of the same person and medicine that overlap with this one. */
export const findOverlapping = (courses: Courses, course: MedicationSchedule): MedicationSchedule[] =>
  courses.filter((other) => !other.isCancelled && other.id !== course.id && overlap(other, course));
