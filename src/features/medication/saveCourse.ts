import { localTime } from '../../core/dates';
import { addDays, formatDay, today } from '../../core/days';
import { nullOnError } from '../../core/log/nullOnError';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { type Courses, coursesOf, startOf } from './courses';
import { comingDoses, takenOn } from './doses';
import { MedicationManagerBloc } from './MedicationManagerBloc';
import type { MedicationSchedule } from './MedicationSchedule';
import { nextDay } from './recurrence';

const { getAllMedications, confirmSchedule, cancelMedication } = MedicationManagerBloc;

/** Whether two courses of a medicine have days in common: that would double the dose. */
const overlap = (one: MedicationSchedule, other: MedicationSchedule): boolean =>
  one.recurrence.from <= other.recurrence.to && other.recurrence.from <= one.recurrence.to;

/**
 * Whether she ends today with the present course. Who moves a dose from the evening to the morning, at noon, would otherwise
 * have none today. `taken` counts the doses that she has had.
 */
function keepsToday(present: MedicationSchedule, next: MedicationSchedule, taken: number): boolean {
  const left = (course: MedicationSchedule) => comingDoses(course, today()).length;
  return left(present) > left(next) && taken + left(next) < next.recurrence.times.length;
}

/**
 * If a new course begins today, the present one ends: at once, or with today's last dose, and then the new one begins on its
 * next day. Returns both as they are to be stored.
 */
function replaceToday(next: MedicationSchedule, courses: Courses, taken: number) {
  const present = startOf(next) ? [] : courses.filter((course) => !startOf(course));
  if (!present.some((course) => keepsToday(course, next, taken)))
    return { next, ended: present.map((course) => course.with({ isCancelled: true })) };
  const firstDay = nextDay(next.recurrence, addDays(today(), 1));
  return { next: next.with({ firstDay }), ended: present.map((course) => course.with({ lastDay: today() })) };
}

/** What a new course makes of an earlier one, in words. `courses` are those that there will be. */
function changeOf({ id, recurrence: { to } }: MedicationSchedule, next: MedicationSchedule, courses: Courses): string {
  const earlier = `You have a course of this medicine until ${formatDay(to)}.`;
  const left = courses.find((course) => course.id === id && !course.isCancelled)?.recurrence;
  if (!left && to <= next.recurrence.to) return getString().newCourseDescription;
  if (!left) return `${earlier} It ends today, and the new one takes its place.`;
  const day = nextDay(left, next.recurrence.to);
  if (day <= left.to)
    return `${earlier} The new one takes its place, and the earlier one goes on from ${formatDay(day)}.`;
  return `${earlier} ${left.to < to ? `It now ends on ${formatDay(left.to)}, and then` : 'Then'} the new one begins.`;
}

/** Stores a new course. Resolves to whether that worked, or null if the member does not want what it changes. */
export async function saveCourse(course: MedicationSchedule): Promise<boolean | null> {
  const { newCourse, continueText, cancel } = getString();
  const known = await nullOnError('get_medications', getAllMedications);
  if (!known) return false;
  const plans = known.plans.filter((plan) => plan.id !== course.id && plan.isSameMedicine(course));
  const changed = coursesOf(plans).filter((other) => !other.isCancelled && overlap(other, course));
  const { next, ended } = replaceToday(course, changed, takenOn(today(), plans));
  const courses = coursesOf([...plans.map((plan) => ended.find(({ id }) => id === plan.id) ?? plan), next]);
  const changes = [...new Set(changed.map((earlier) => changeOf(earlier, next, courses)))].join(' ');
  if (changes && (await AlertPage.show(newCourse, changes, [continueText, cancel])) !== 0) return null;
  // What rang while she was asked belongs to the present course.
  const begun = next.with({ dateCreated: String(Date.now()), setUpAt: localTime() });
  if (!(await confirmSchedule(begun))) return false;
  const end = (present: MedicationSchedule) =>
    present.isCancelled ? cancelMedication(present) : confirmSchedule(present);
  return (await Promise.all(ended.map(end))).every(Boolean);
}
