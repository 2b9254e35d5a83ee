import { localTime, timestampOf } from '../../core/dates';
import { addDays, type Day, today } from '../../core/days';
import { dueAfter, endOf, nextTimestamp, type PastDose, pastDoses } from './doses';
import type { MedicationReminder } from './MedicationReminder';
import { MedicationSchedule } from './MedicationSchedule';
import { isPausedOn, nextDay, type Pause } from './recurrence';

export type Courses = readonly MedicationSchedule[];
type Reminders = readonly MedicationReminder[];

/** The time that a course takes from a plan that was set up before it. */
function pauseFor(plan: MedicationSchedule, course: MedicationSchedule, reminders: Reminders): Pause {
  const { from, to } = course.recurrence;
  const after = localTime(new Date(Math.max(timestampOf(from), Number(course.dateCreated))));
  const end = timestampOf(addDays(to, 1));
  if (!course.isCancelled) return { after, until: localTime(new Date(end)) };
  const stop = new Date(Math.min(end, endOf(course, reminders)));
  return { after, until: dueAfter(plan, stop, [course], reminders) };
}

/**
 * The courses that follow from the stored plans. A plan has the days that the member chose. Each day of a medicine belongs to
 * the plan that was set up last, until she stops or deletes it. A plan without any day left is no course.
 */
export function coursesOf(plans: Courses, reminders: Reminders): MedicationSchedule[] {
  // Earlier versions stored no name. They let a medicine have two courses, and the first one counts.
  const isOld = ({ userName }: MedicationSchedule) => userName === null;
  const ranked = [...plans.filter((plan) => !isOld(plan)).reverse(), ...plans.filter(isOld)];
  return plans.flatMap((plan) => {
    const winners = ranked.slice(0, ranked.indexOf(plan)).filter((other) => other.isSameMedicine(plan));
    const course = new MedicationSchedule(plan);
    course.pauses = winners.map((other) => pauseFor(plan, other, reminders));
    if (plan.isCancelled) return course;
    const { recurrence } = course;
    const firstDay = nextDay(recurrence, recurrence.from);
    let lastDay = recurrence.to;
    while (firstDay <= lastDay && isPausedOn(recurrence, lastDay)) lastDay = addDays(lastDay, -1);
    return firstDay <= lastDay ? Object.assign(course, { firstDay, lastDay }) : [];
  });
}

/** The day on which a course begins, or goes on after another one. Null while it is taken. */
export function startOf({ recurrence }: MedicationSchedule): Day | null {
  const isWaiting = recurrence.from > today() || isPausedOn(recurrence, today());
  return isWaiting ? nextDay(recurrence, today()) : null;
}

/** Whether it was stopped, or its last day has passed. */
export const isOver = ({ isCancelled, recurrence }: MedicationSchedule): boolean =>
  isCancelled || recurrence.to < today();

/** Current and future courses, sorted by their next dose. These have reminders. */
export const getMedications = (courses: Courses): MedicationSchedule[] =>
  courses.filter((course) => !isOver(course)).sort((one, other) => nextTimestamp(one) - nextTimestamp(other));

/** The next dose of a medicine once she has deleted one of its courses. Infinity if none is left. */
export function nextWithout(course: MedicationSchedule, plans: Courses, reminders: Reminders): number {
  const stopped = new MedicationSchedule({ ...course, isCancelled: true });
  const left = coursesOf(
    plans.map((plan) => (plan.id === course.id ? stopped : plan)),
    reminders,
  );
  const same = getMedications(left).filter((other) => other.isSameMedicine(course));
  return Math.min(...same.map(nextTimestamp));
}

/** The others: their doses stay visible. */
export const getPastMedications = (courses: Courses): MedicationSchedule[] => courses.filter(isOver);

/** The doses to ask about, the earliest first. A course that ended yesterday may have had its last one at midnight. */
export const openDoses = (courses: Courses, reminders: Reminders): PastDose[] =>
  courses
    .filter(({ isCancelled, recurrence }) => !isCancelled && recurrence.to >= addDays(today(), -1))
    .flatMap((course) => pastDoses(course, reminders))
    .filter(({ outcome }) => outcome === 'open')
    .sort((one, other) => one.timestamp - other.timestamp);
