import { formatDay, today } from '../../core/days';
import { nullOnError } from '../../core/log/nullOnError';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { coursesOf, findOverlapping } from './courses';
import { MedicationManagerBloc } from './MedicationManagerBloc';
import { MedicationSchedule } from './MedicationSchedule';

const { getAllMedications, confirmSchedule, cancelMedication } = MedicationManagerBloc;

/** What a new course makes of an earlier one, in words. `courses` are those that there will be. */
function changeOf(
  { id, recurrence: { from, to } }: MedicationSchedule,
  courses: readonly MedicationSchedule[],
): string {
  const left = courses.find((course) => course.id === id && !course.isCancelled)?.recurrence;
  if (!left) return getString().newCourseDescription;
  return left.from > from
    ? `You have planned a course of this medicine from ${formatDay(from)}. The new one comes first, and that one begins on ${formatDay(left.from)}.`
    : `You have a course of this medicine until ${formatDay(to)}. It now ends on ${formatDay(left.to)}, and then the new one begins.`;
}

const hasBegun = ({ recurrence }: MedicationSchedule): boolean => recurrence.from <= today();

/** Stores a new course. Resolves to whether that worked, or null if the member does not want what it changes. */
export async function saveCourse(course: MedicationSchedule): Promise<boolean | null> {
  const { newCourse, continueText, cancel } = getString();
  const known = await nullOnError('get_medications', getAllMedications);
  if (!known) return false;
  const others = known.plans.filter(({ id }) => id !== course.id);
  // Two courses at once would double the dose.
  const present = findOverlapping(coursesOf(others, known.reminders), course);
  const replaced = hasBegun(course) ? present.filter(hasBegun) : [];
  const isReplaced = ({ id }: MedicationSchedule) => replaced.some((other) => other.id === id);
  const plans = others.map((plan) =>
    isReplaced(plan) ? new MedicationSchedule({ ...plan, isCancelled: true }) : plan,
  );
  const courses = coursesOf([...plans, course], known.reminders);
  const changes = [...new Set(present.map((other) => changeOf(other, courses)))].join(' ');
  if (changes && (await AlertPage.show(newCourse, changes, [continueText, cancel])) !== 0) return null;
  if (!(await confirmSchedule(course))) return false;
  return (await Promise.all(replaced.map(cancelMedication))).every(Boolean);
}
