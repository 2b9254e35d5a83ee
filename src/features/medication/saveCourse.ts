import { addDays, formatDay, today } from '../../core/days';
import { nullOnError } from '../../core/log/nullOnError';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { findOverlapping } from './courses';
import { MedicationManagerBloc } from './MedicationManagerBloc';
import type { MedicationSchedule } from './MedicationSchedule';

const { getAllMedications, confirmSchedule, cancelMedication } = MedicationManagerBloc;

/**
 * Stores a new course in place of those that overlap with it. Resolves to whether that worked, or null if the member cancels.
 */
export async function saveCourse(course: MedicationSchedule): Promise<boolean | null> {
  const { newCourse, newCourseDescription, continueText, cancel } = getString();
  const known = await nullOnError('get_medications', getAllMedications);
  if (!known) return false;
  // Two courses at once would double the dose. Ending the old one too early would leave days without medicine.
  const present = findOverlapping(known.courses, course);
  const { from } = course.recurrence;
  const isPlanned = from > today();
  const what =
    isPlanned && present.some(({ recurrence }) => recurrence.from < from)
      ? `You take this medicine already. That course goes on until ${formatDay(addDays(from, -1))}, and then the new one begins.`
      : newCourseDescription;
  if (present.length > 0 && (await AlertPage.show(newCourse, what, [continueText, cancel])) !== 0) return null;
  if (!(await confirmSchedule(course))) return false;
  if (isPlanned) return true;
  const taken = findOverlapping(known.plans, course).filter(({ recurrence }) => recurrence.from <= today());
  return (await Promise.all(taken.map(cancelMedication))).every(Boolean);
}
