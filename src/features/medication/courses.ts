import { addDays, type Day, today } from '../../forms/pickers/days';
import { nextTimestamp, type PastDose, pastDoses } from './doses';
import type { MedicationReminder } from './MedicationReminder';
import type { MedicationSchedule } from './MedicationSchedule';

type Courses = readonly MedicationSchedule[];

/** The courses of a day, one for each person and medicine: of several the one that was stored first. */
function takenOn(courses: Courses, day: Day): MedicationSchedule[] {
  const taken = courses.filter(({ isCancelled, rhythm: { from, to } }) => !isCancelled && from <= day && day <= to);
  return [...new Map(taken.reverse().map((course) => [course.subject, course])).values()];
}

/** What is taken now or will be, the one that is due next first. The phone reminds of these. */
export const getMedications = (courses: Courses): MedicationSchedule[] =>
  [
    ...takenOn(courses, today()),
    // They are set, and can be stopped.
    ...courses.filter(({ isCancelled, rhythm }) => !isCancelled && rhythm.from > today()),
  ].sort((one, other) => nextTimestamp(one) - nextTimestamp(other));

/** What was taken before, also what was stopped. */
export const getPastMedications = (courses: Courses): MedicationSchedule[] =>
  courses.filter(({ rhythm }) => rhythm.to < today());

/** Whose doses are asked about. One that ended yesterday may have had its last at midnight. */
const getScheduledMedications = (courses: Courses): MedicationSchedule[] => [
  ...new Set([addDays(today(), -1), today()].flatMap((day) => takenOn(courses, day))),
];

/** All that the member is asked about, the earliest first. */
export const openDoses = (courses: Courses, reminders: readonly MedicationReminder[]): PastDose[] =>
  getScheduledMedications(courses)
    .flatMap((course) => pastDoses(course, reminders))
    .filter(({ outcome }) => outcome === 'open')
    .sort((one, other) => one.timestamp - other.timestamp);

/** The other courses in whose time the same person is to take the same medicine. */
export const findOverlapping = (courses: Courses, course: MedicationSchedule): MedicationSchedule[] =>
  courses.filter(
    (other) =>
      !other.isCancelled &&
      other.id !== course.id &&
      other.isSameMedicine(course) &&
      other.rhythm.from <= course.rhythm.to &&
      course.rhythm.from <= other.rhythm.to,
  );
