import { Constants } from '../../core/Constants';
import { localDay } from '../../core/dates';
import { nextTimestamp } from './doses';
import type { MedicationSchedule } from './MedicationSchedule';

type Courses = readonly MedicationSchedule[];

const hasBegun = ({ startDate }: MedicationSchedule): boolean => Number(startDate) <= Date.now();

/** One course for each person and medicine: the last of several, in the place of the first. */
const onePerMedicine = (courses: Courses): MedicationSchedule[] => [
  ...new Map(courses.map((course) => [course.subject, course])).values(),
];

/** Of two courses of one medicine the one that was stored first counts. */
const begunIn = (courses: Courses): MedicationSchedule[] => onePerMedicine(courses.filter(hasBegun).reverse());

/** With those that begin later: they are set, and can be stopped. */
const begunAndLater = (courses: Courses): MedicationSchedule[] => [
  ...begunIn(courses),
  ...courses.filter((course) => !hasBegun(course)),
];

/** What is taken now or will be, the one that is due next first. */
export const getMedications = (courses: Courses): MedicationSchedule[] =>
  begunAndLater(courses.filter(({ isCancelled, end }) => !isCancelled && end > Date.now())).sort(
    (one, other) => nextTimestamp(one) - nextTimestamp(other),
  );

/** What was taken before, also what was stopped. */
export const getPastMedications = (courses: Courses): MedicationSchedule[] =>
  courses.filter(({ end }) => end < Date.now());

/** What the phone reminds of, each to the end of its last day. */
export function getRemindedMedications(courses: Courses): MedicationSchedule[] {
  const today = localDay(new Date());
  return begunAndLater(courses.filter(({ isCancelled, rhythm }) => !isCancelled && rhythm.to >= today));
}

/** Whose doses of today are asked about. Of two the one that began first counts, unless it is over. */
export function getScheduledMedications(courses: Courses): MedicationSchedule[] {
  const now = Date.now();
  const isOver = ({ end }: MedicationSchedule): boolean => end <= now;
  const asked = courses.filter(
    (course) => !course.isCancelled && (!isOver(course) || Number(course.endDate) > now - Constants.day),
  );
  return onePerMedicine(
    asked.sort(
      (one, other) => Number(isOver(other)) - Number(isOver(one)) || Number(other.startDate) - Number(one.startDate),
    ),
  );
}

/** Another course in whose time the same person is to take the same medicine. */
export const findOverlapping = (courses: Courses, { id, subject, rhythm: { from, to } }: MedicationSchedule) =>
  getRemindedMedications(courses).find(
    (other) => other.subject === subject && other.id !== id && other.rhythm.from <= to && from <= other.rhythm.to,
  );
