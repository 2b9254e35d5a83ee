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
 * Whether today stays with the present course, because the next one comes too late for some of its own doses: who moves one
 * from the evening to the morning, at noon, would have none.
 */
function keepsToday(present: MedicationSchedule, next: MedicationSchedule, taken: number): boolean {
  const left = (course: MedicationSchedule) => comingDoses(course, today()).length;
  return left(present) > left(next) && taken + left(next) < next.recurrence.times.length;
}

/** What she takes today ends when a new course begins today. Returns the new one and the others as they will be. */
function replaceToday(next: MedicationSchedule, present: Courses, taken: number) {
  const replaced = startOf(next) ? [] : present.filter((other) => !startOf(other));
  const end = (how: Partial<MedicationSchedule>) => replaced.map((other) => other.with(how));
  if (!replaced.some((other) => keepsToday(other, next, taken))) return { next, ended: end({ isCancelled: true }) };
  const firstDay = nextDay(next.recurrence, addDays(today(), 1));
  return { next: next.with({ firstDay }), ended: end({ lastDay: today() }) };
}

/** What a new course makes of an earlier one, in words. `courses` are those that there will be. */
function changeOf({ id, recurrence: { to } }: MedicationSchedule, next: MedicationSchedule, courses: Courses): string {
  const present = `You have a course of this medicine until ${formatDay(to)}.`;
  const left = courses.find((course) => course.id === id && !course.isCancelled)?.recurrence;
  if (!left && to <= next.recurrence.to) return getString().newCourseDescription;
  if (!left) return `${present} It ends today, and the new one takes its place.`;
  const day = nextDay(left, next.recurrence.to);
  if (day <= left.to)
    return `${present} The new one takes its place, and the earlier one goes on from ${formatDay(day)}.`;
  return `${present} ${left.to < to ? `It now ends on ${formatDay(left.to)}, and then` : 'Then'} the new one begins.`;
}

/** Stores a new course. Resolves to whether that worked, or null if the member does not want what it changes. */
export async function saveCourse(course: MedicationSchedule): Promise<boolean | null> {
  const { newCourse, continueText, cancel } = getString();
  const known = await nullOnError('get_medications', getAllMedications);
  if (!known) return false;
  const others = known.plans.filter((plan) => plan.id !== course.id && plan.isSameMedicine(course));
  const present = coursesOf(others).filter((other) => !other.isCancelled && overlap(other, course));
  const { next, ended } = replaceToday(course, present, takenOn(today(), others));
  const plans = others.map((plan) => ended.find(({ id }) => id === plan.id) ?? plan);
  const courses = coursesOf([...plans, next]);
  const changes = [...new Set(present.map((other) => changeOf(other, next, courses)))].join(' ');
  if (changes && (await AlertPage.show(newCourse, changes, [continueText, cancel])) !== 0) return null;
  // What rang while she was asked belongs to the present course.
  const begun = next.with({ dateCreated: String(Date.now()), setUpAt: localTime() });
  if (!(await confirmSchedule(begun))) return false;
  const end = (other: MedicationSchedule) => (other.isCancelled ? cancelMedication(other) : confirmSchedule(other));
  return (await Promise.all(ended.map(end))).every(Boolean);
}
