import { addDays, type Day, dayOfMoment, today } from '../../core/days';
import { nextTimestamp, type PastDose, pastDoses, stopOf, takenOn } from './doses';
import type { MedicationSchedule } from './MedicationSchedule';
import { dueTimes, isPausedOn, latest, nextDay, type Pause } from './recurrence';

type Plans = readonly MedicationSchedule[];
export type Courses = readonly MedicationSchedule[];

/**
 * The local time after which doses are due when a course begins or goes on at `moment`. What she has taken that day of other
 * courses of the medicine counts: as many doses of this one are left out.
 */
function dueAfter({ recurrence }: MedicationSchedule, moment: string, others: Plans): string {
  const day = dayOfMoment(moment);
  const ofDay = dueTimes({ ...recurrence, setUpAt: '', pauses: [] }, day, day);
  return latest(moment, ...ofDay.slice(0, takenOn(day, others)));
}

/** The time that a later plan takes from an earlier one. */
function pauseFor(earlier: MedicationSchedule, later: MedicationSchedule): Pause {
  const { from, to, setUpAt } = later.recurrence;
  return {
    after: latest(`${from}T00:00`, setUpAt),
    until: later.isCancelled ? dueAfter(earlier, stopOf(later), [later]) : `${addDays(to, 1)}T00:00`,
  };
}

/** The course from the first day that is left to the last one. Empty if none is left. */
function withoutLostEnds(course: MedicationSchedule): MedicationSchedule[] {
  const { recurrence } = course;
  const firstDay = nextDay(recurrence, recurrence.from);
  let lastDay = recurrence.to;
  while (firstDay <= lastDay && isPausedOn(recurrence, lastDay)) lastDay = addDays(lastDay, -1);
  return firstDay <= lastDay ? [course.with({ firstDay, lastDay })] : [];
}

/**
 * Works out the courses. Each day of a medicine belongs to the plan that was set up last, until she stops or deletes that
 * plan:
 *
 *     first plan      aaaaaaaaa..
 *     second plan     ...bb......
 *     what she takes  aaabbaaaa..
 */
export function coursesOf(plans: Plans): MedicationSchedule[] {
  // Earlier versions stored no name. They let a medicine have two plans, and the first one counts.
  const isOld = ({ userName }: MedicationSchedule) => userName === null;
  const latestFirst = [...plans.filter((plan) => !isOld(plan)).reverse(), ...plans.filter(isOld)];
  return plans.flatMap((plan) => {
    const same = latestFirst.filter((other) => other.isSameMedicine(plan));
    const place = same.indexOf(plan);
    const course = plan.with({
      setUpAt: dueAfter(plan, plan.recurrence.setUpAt, same.slice(place + 1)),
      pauses: same.slice(0, place).map((later) => pauseFor(plan, later)),
    });
    return plan.isCancelled ? course : withoutLostEnds(course);
  });
}

/** The day on which a course begins, or goes on after another one. Null if it is under way. */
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

/** The others: their doses stay visible. */
export const getPastMedications = (courses: Courses): MedicationSchedule[] => courses.filter(isOver);

/** The next dose of a medicine once she has deleted one of its courses. Infinity if none is left. */
export function nextWithout(course: MedicationSchedule, plans: Plans): number {
  const stopped = course.with({ isCancelled: true });
  const left = getMedications(coursesOf(plans.map((plan) => (plan.id === course.id ? stopped : plan))));
  return Math.min(...left.filter((other) => other.isSameMedicine(course)).map(nextTimestamp));
}

/** The doses to ask about, the earliest first. A course that ended yesterday may have had its last one at midnight. */
export const openDoses = (courses: Courses): PastDose[] =>
  courses
    .filter(({ isCancelled, recurrence }) => !isCancelled && recurrence.to >= addDays(today(), -1))
    .flatMap(pastDoses)
    .filter(({ outcome }) => outcome === 'open')
    .sort((one, other) => one.timestamp - other.timestamp);
