import { addDays, type Day, today } from '../../core/days';
import { dueAfter, nextTimestamp, type PastDose, pastDoses, stopOf } from './doses';
import type { MedicationSchedule } from './MedicationSchedule';
import { isPausedOn, latest, nextDay, type Pause } from './recurrence';

export type Courses = readonly MedicationSchedule[];

/** The time that a course takes from one that was set up before it. */
function pauseFor(plan: MedicationSchedule, course: MedicationSchedule): Pause {
  const { from, to, setUpAt } = course.recurrence;
  return {
    after: latest(`${from}T00:00`, setUpAt),
    until: course.isCancelled ? dueAfter(plan, stopOf(course), [course]) : `${addDays(to, 1)}T00:00`,
  };
}

/**
 * The courses that follow from the stored plans. A plan has the days that the member chose. Each day of a medicine belongs to
 * the plan that was set up last, until she stops or deletes it. A plan without any day left is no course.
 */
export function coursesOf(plans: Courses): MedicationSchedule[] {
  // Earlier versions stored no name. They let a medicine have two courses, and the first one counts.
  const isOld = ({ userName }: MedicationSchedule) => userName === null;
  const ranked = [...plans.filter((plan) => !isOld(plan)).reverse(), ...plans.filter(isOld)];
  return plans.flatMap((plan) => {
    const same = ranked.filter((other) => other.isSameMedicine(plan));
    const [later, earlier] = [same.slice(0, same.indexOf(plan)), same.slice(same.indexOf(plan) + 1)];
    const course = plan.with({
      setUpAt: dueAfter(plan, plan.recurrence.setUpAt, earlier),
      pauses: later.map((other) => pauseFor(plan, other)),
    });
    if (plan.isCancelled) return course;
    const { recurrence } = course;
    const firstDay = nextDay(recurrence, recurrence.from);
    let lastDay = recurrence.to;
    while (firstDay <= lastDay && isPausedOn(recurrence, lastDay)) lastDay = addDays(lastDay, -1);
    return firstDay <= lastDay ? course.with({ firstDay, lastDay }) : [];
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
export function nextWithout(course: MedicationSchedule, plans: Courses): number {
  const stopped = course.with({ isCancelled: true });
  const left = getMedications(coursesOf(plans.map((plan) => (plan.id === course.id ? stopped : plan))));
  return Math.min(...left.filter((other) => other.isSameMedicine(course)).map(nextTimestamp));
}

/** The others: their doses stay visible. */
export const getPastMedications = (courses: Courses): MedicationSchedule[] => courses.filter(isOver);

/** The doses to ask about, the earliest first. A course that ended yesterday may have had its last one at midnight. */
export const openDoses = (courses: Courses): PastDose[] =>
  courses
    .filter(({ isCancelled, recurrence }) => !isCancelled && recurrence.to >= addDays(today(), -1))
    .flatMap(pastDoses)
    .filter(({ outcome }) => outcome === 'open')
    .sort((one, other) => one.timestamp - other.timestamp);
