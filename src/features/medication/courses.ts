import { addDays, type Day, dayOfMoment, today } from '../../core/days';
import { nextTimestamp, type PastDose, pastDoses, stopOf, takenOn } from './doses';
import type { Course, MedicationSchedule } from './MedicationSchedule';
import { dueTimes, hasDoseOn, isPausedOn, latest, nextDay, type Pause, type Recurrence } from './recurrence';

type Plans = readonly MedicationSchedule[];
type Courses = readonly Course[];

/**
 * The local time after which doses are due when a course begins or goes on at `moment`. What she has taken that day of other
 * courses of the medicine counts: as many doses of this one are left out.
 */
function dueAfter({ recurrence }: MedicationSchedule, moment: string, others: Plans): string {
  const day = dayOfMoment(moment);
  const ofDay = dueTimes({ ...recurrence, setUpAt: '' }, day, day);
  return latest(moment, ...ofDay.slice(0, takenOn(day, others)));
}

/** Whether she chose a single day with doses. Another course may have moved the last day since. */
function isForOneDay(plan: MedicationSchedule): boolean {
  const { recurrence } = plan.with({ lastDay: null });
  return nextDay(recurrence, addDays(recurrence.from, 1)) > recurrence.to;
}

/** The time that a later plan takes from an earlier one. */
function pauseFor(earlier: MedicationSchedule, later: MedicationSchedule): Pause {
  const { from, to, setUpAt } = later.recurrence;
  return {
    after: latest(`${from}T00:00`, setUpAt),
    until: later.isCancelled ? dueAfter(earlier, stopOf(later), [later]) : `${addDays(to, 1)}T00:00`,
  };
}

/** Whether a plan has doses. If all its times have passed when it is set up, it takes nothing from the others. */
export function hasDoses({ recurrence }: MedicationSchedule): boolean {
  const day = dayOfMoment(recurrence.setUpAt);
  // All doses of later days count. Listing them would take long, as this runs for each pair of plans.
  return nextDay(recurrence, addDays(day, 1)) <= recurrence.to || dueTimes(recurrence, day, day).length > 0;
}

/** The course from the first day that is left to the last one. Empty if none is left. */
function withoutLostEnds({ plan, recurrence }: Course): Course[] {
  const from = nextDay(recurrence, recurrence.from);
  let { to } = recurrence;
  if (recurrence.pauses.length > 0) while (from <= to && !hasDoseOn(recurrence, to)) to = addDays(to, -1);
  return from <= to ? [{ plan, recurrence: { ...recurrence, from, to } }] : [];
}

/**
 * Works out the courses. Each day of a medicine belongs to the plan that was set up last, until she stops or deletes that
 * plan:
 *
 *     first plan      aaaaaaaaa..
 *     second plan     ...bb......
 *     what she takes  aaabbaaaa..
 */
export function coursesOf(plans: Plans): Course[] {
  // Earlier versions stored no name. They let a medicine have two plans, and the first one counts.
  const isOld = ({ userName }: MedicationSchedule) => userName === null;
  const latestFirst = [...plans.filter((plan) => !isOld(plan)).reverse(), ...plans.filter(isOld)];
  return plans.flatMap((plan) => {
    const same = latestFirst.filter((other) => other.isSameMedicine(plan));
    const place = same.indexOf(plan);
    const { setUpAt } = plan.recurrence;
    const recurrence = {
      ...plan.recurrence,
      // A course for one day asks for more than she has taken.
      setUpAt: isForOneDay(plan) ? setUpAt : dueAfter(plan, setUpAt, same.slice(place + 1)),
      pauses: same
        .slice(0, place)
        .filter(hasDoses)
        .map((later) => pauseFor(plan, later)),
    };
    return plan.isCancelled ? { plan, recurrence } : withoutLostEnds({ plan, recurrence });
  });
}

/** The day on which a course begins, or goes on after another one. Null if it is under way. */
export function startOf(recurrence: Recurrence): Day | null {
  const isWaiting = recurrence.from > today() || isPausedOn(recurrence, today());
  return isWaiting ? nextDay(recurrence, today()) : null;
}

/** Whether it was stopped, or its last day has passed. */
export const isOver = ({ plan, recurrence }: Course): boolean => plan.isCancelled || recurrence.to < today();

/** Current and future courses, sorted by their next dose. These have reminders. */
export const getMedications = (courses: Courses): Course[] =>
  courses.filter((course) => !isOver(course)).sort((one, other) => nextTimestamp(one) - nextTimestamp(other));

/** The others: their doses stay visible. */
export const getPastMedications = (courses: Courses): Course[] => courses.filter(isOver);

/** The next dose of a medicine once she has deleted one of its courses. Infinity if none is left. */
export function nextWithout(deleted: MedicationSchedule, plans: Plans): number {
  const stopped = deleted.with({ isCancelled: true });
  const left = getMedications(coursesOf(plans.map((plan) => (plan.id === deleted.id ? stopped : plan))));
  return Math.min(...left.filter(({ plan }) => plan.isSameMedicine(deleted)).map(nextTimestamp));
}

/** The doses to ask about, the earliest first. A course that ended yesterday may have had its last one at midnight. */
export const openDoses = (courses: Courses): PastDose[] =>
  courses
    .filter(({ plan, recurrence }) => !plan.isCancelled && recurrence.to >= addDays(today(), -1))
    .flatMap(pastDoses)
    .filter(({ outcome }) => outcome === 'open')
    .sort((one, other) => one.timestamp - other.timestamp);
