import { localTime } from '../../core/dates';
import { addDays, formatDay, today } from '../../core/days';
import { nullOnError } from '../../core/log/nullOnError';
import { User } from '../../core/models/User';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { coursesOf, hasDoses, isOver, startOf } from './courses';
import { takenOn } from './doses';
import { MedicationManagerBloc } from './MedicationManagerBloc';
import type { Course, MedicationSchedule } from './MedicationSchedule';
import { idsOf } from './people';
import { dueTimes, nextDay, type Recurrence } from './recurrence';

const { getAllMedications, confirmSchedule, cancelMedication } = MedicationManagerBloc;

/** Whether two courses of a medicine have days in common: that would double the dose. */
const overlap = (one: Recurrence, other: Recurrence): boolean => one.from <= other.to && other.from <= one.to;

/**
 * Whether she ends today with the present course. Who moves a dose from the evening to the morning, at noon, would otherwise
 * have none today. `taken` counts the doses that she has had.
 */
function keepsToday(present: Recurrence, next: Recurrence, taken: number): boolean {
  const left = (recurrence: Recurrence) =>
    dueTimes(recurrence, today(), today()).filter((due) => due > localTime()).length;
  return left(present) > left(next) && taken + left(next) < next.times.length;
}

/**
 * If a new course begins today, the present one ends: at once, or with today's last dose, and then the new one begins on its
 * next day, if it has one. `end` is what that changes in the present plan.
 */
function replaceToday(next: MedicationSchedule, courses: readonly Course[], taken: number) {
  const present = startOf(next.recurrence) ? [] : courses.filter(({ recurrence }) => !startOf(recurrence));
  const firstDay = nextDay(next.recurrence, addDays(today(), 1));
  const isKept = present.some(({ recurrence }) => keepsToday(recurrence, next.recurrence, taken));
  if (!isKept || firstDay > next.recurrence.to) return { next, present, end: { isCancelled: true } };
  return { next: next.with({ firstDay }), present, end: { lastDay: today() } };
}

/** What a new course makes of an earlier one, in words. `courses` are those that there will be. */
function changeOf({ plan, recurrence: { to } }: Course, next: Recurrence, courses: readonly Course[]): string {
  const earlier = `You have a course of this medicine until ${formatDay(to)}.`;
  const left = courses.find((course) => course.plan.id === plan.id && !isOver(course))?.recurrence;
  if (!left && to <= next.to) return getString().newCourseDescription;
  if (!left) return `${earlier} It ends today, and the new one takes its place.`;
  const day = nextDay(left, next.to);
  if (day <= left.to)
    return `${earlier} The new one takes its place, and the earlier one goes on from ${formatDay(day)}.`;
  return `${earlier} ${left.to < to ? `It now ends on ${formatDay(left.to)}, and then` : 'Then'} the new one begins.`;
}

/** Stores a new course. Resolves to whether that worked, or null if the member does not want what it changes. */
export async function saveCourse(given: MedicationSchedule, person = new User()): Promise<boolean | null> {
  const { newCourse, continueText, cancel } = getString();
  const known = await nullOnError('get_medications', getAllMedications);
  if (!known) return false;
  // A friend who joins the plan gets a new number. His courses keep the first one.
  const firstId = idsOf(person).find((id) => known.plans.some(({ userId }) => userId === id));
  const added = given.with({ userId: firstId ?? given.userId });
  const plans = known.plans.filter((plan) => plan.id !== added.id && plan.isSameMedicine(added));
  const takesDays = hasDoses(added.with({ setUpAt: localTime() }));
  const changed = coursesOf(plans).filter(
    (course) => takesDays && !isOver(course) && overlap(course.recurrence, added.recurrence),
  );
  const { next, present, end } = replaceToday(added, changed, takenOn(today(), plans));
  const isPresent = (plan: MedicationSchedule) => present.some((course) => course.plan === plan);
  const courses = coursesOf([...plans.map((plan) => (isPresent(plan) ? plan.with(end) : plan)), next]);
  const changes = [...new Set(changed.map((earlier) => changeOf(earlier, next.recurrence, courses)))].join(' ');
  if (changes && (await AlertPage.show(newCourse, changes, [continueText, cancel])) !== 0) return null;
  // What rang while she was asked belongs to the present course.
  const begun = next.with({ dateCreated: String(Date.now()), setUpAt: localTime() });
  if (!(await confirmSchedule(begun))) return false;
  const stop = (course: Course) =>
    end.isCancelled ? cancelMedication(course) : confirmSchedule(course.plan.with(end));
  return (await Promise.all(present.map(stop))).every(Boolean);
}
