import { formatDay } from '../../core/days';
import { nullOnError } from '../../core/log/nullOnError';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { type Courses, coursesOf, startOf } from './courses';
import { dueAfter } from './doses';
import { MedicationManagerBloc } from './MedicationManagerBloc';
import { MedicationSchedule } from './MedicationSchedule';
import { nextDay } from './recurrence';

const { getAllMedications, confirmSchedule, cancelMedication } = MedicationManagerBloc;

/** Whether both are of the same person and medicine, and have days in common: that would double the dose. */
const overlap = (one: MedicationSchedule, other: MedicationSchedule): boolean =>
  one.isSameMedicine(other) && one.recurrence.from <= other.recurrence.to && other.recurrence.from <= one.recurrence.to;

/** What a new course makes of an earlier one, in words. `courses` are those that there will be. */
function changeOf({ id, recurrence: { to } }: MedicationSchedule, next: MedicationSchedule, courses: Courses): string {
  const present = `You have a course of this medicine until ${formatDay(to)}.`;
  const left = courses.find((course) => course.id === id)?.recurrence;
  if (!left && to <= next.recurrence.to) return getString().newCourseDescription;
  if (!left) return `${present} It ends today, and the new one takes its place.`;
  const day = nextDay(left, next.recurrence.to);
  return day <= left.to
    ? `${present} The new one takes its place, and the earlier one goes on from ${formatDay(day)}.`
    : `${present} It now ends on ${formatDay(left.to)}, and then the new one begins.`;
}

/** Stores a new course. Resolves to whether that worked, or null if the member does not want what it changes. */
export async function saveCourse(course: MedicationSchedule): Promise<boolean | null> {
  const { newCourse, continueText, cancel } = getString();
  const known = await nullOnError('get_medications', getAllMedications);
  if (!known) return false;
  const others = known.plans.filter(({ id }) => id !== course.id);
  const present = coursesOf(others, known.reminders).filter((other) => !other.isCancelled && overlap(other, course));
  // What she takes today ends when the new one begins today.
  const replaced = startOf(course) ? [] : present.filter((other) => !startOf(other));
  const left = others.filter(({ id }) => !replaced.some((other) => other.id === id));
  const courses = coursesOf([...left, course], known.reminders);
  const changes = [...new Set(present.map((other) => changeOf(other, course, courses)))].join(' ');
  if (changes && (await AlertPage.show(newCourse, changes, [continueText, cancel])) !== 0) return null;
  // What rang while she was asked belongs to the present course.
  const setUpAt = dueAfter(
    course,
    new Date(),
    others.filter((other) => other.isSameMedicine(course)),
    known.reminders,
  );
  const begun = new MedicationSchedule({ ...course, dateCreated: String(Date.now()), setUpAt });
  if (!(await confirmSchedule(begun))) return false;
  return (await Promise.all(replaced.map(cancelMedication))).every(Boolean);
}
