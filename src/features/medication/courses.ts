import { addDays, type Day, localDay, today } from '../../core/days';
import { endOf, nextTimestamp, type PastDose, pastDoses } from './doses';
import type { MedicationReminder } from './MedicationReminder';
import { MedicationSchedule } from './MedicationSchedule';
import { nextDay } from './recurrence';

type Courses = readonly MedicationSchedule[];
type Reminders = readonly MedicationReminder[];

/** The days that later courses leave to a plan; null if there are none. */
function daysLeft({ recurrence }: MedicationSchedule, later: Courses, reminders: Reminders) {
  let { from: firstDay, to: lastDay } = recurrence;
  for (const other of [...later].sort((one, next) => (one.recurrence.from < next.recurrence.from ? -1 : 1))) {
    const { from, to } = other.recurrence;
    // After a stop the rest of the day is free.
    const freeDay = other.isCancelled ? localDay(new Date(endOf(other, reminders))) : addDays(to, 1);
    const hasBegun = firstDay < from;
    if (!hasBegun && firstDay < freeDay) firstDay = nextDay(recurrence, freeDay);
    if (hasBegun && from <= lastDay && !other.isCancelled) lastDay = addDays(from, -1);
  }
  return firstDay <= lastDay ? { firstDay, lastDay } : null;
}

/**
 * The courses that follow from the stored plans. A plan has the days that the member chose, a course those that count. Two
 * courses of a medicine never overlap: the one that was set up first ends before the other begins or, if it has not begun by
 * then, begins after the other ends. When she stops or deletes the other one, it has all its days again.
 */
export function coursesOf(plans: Courses, reminders: Reminders): MedicationSchedule[] {
  const courses: MedicationSchedule[] = [];
  for (const plan of plans.toReversed()) {
    // Earlier versions stored no name. They let a medicine have two courses, and the first one counts.
    const later = courses.filter((other) => other.userName !== null && other.isSameMedicine(plan));
    const days = plan.isCancelled || later.length === 0 ? {} : daysLeft(plan, later, reminders);
    if (!days) continue;
    const course = new MedicationSchedule({ ...plan, ...days });
    course.interruptions = later.filter(({ isCancelled }) => isCancelled);
    courses.unshift(course);
  }
  return courses;
}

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
export const openDoses = (courses: Courses, reminders: Reminders): PastDose[] =>
  getScheduledMedications(courses)
    .flatMap((course) => pastDoses(course, reminders))
    .filter(({ outcome }) => outcome === 'open')
    .sort((one, other) => one.timestamp - other.timestamp);

/** The courses of the same person and medicine that have days in common with this one. */
export const findOverlapping = (courses: Courses, course: MedicationSchedule): MedicationSchedule[] =>
  courses.filter(
    (other) =>
      !other.isCancelled &&
      other.isSameMedicine(course) &&
      other.recurrence.from <= course.recurrence.to &&
      course.recurrence.from <= other.recurrence.to,
  );
