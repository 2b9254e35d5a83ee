import { orNull } from '../../core/log/orNull';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { findOverlapping } from './courses';
import { MedicationManagerBloc } from './MedicationManagerBloc';
import type { MedicationSchedule } from './MedicationSchedule';

const { getAllMedications, confirmSchedule, cancelMedication } = MedicationManagerBloc;

/** Whether a new course may end the present one. */
export async function askToReplace(): Promise<boolean> {
  const { newCourse, newCourseDescription, continueText, cancel } = getString();
  return (await AlertPage.show(newCourse, newCourseDescription, [continueText, cancel])) === 0;
}

/** Answers whether the phone keeps the course; null when the member would rather go on with the one that she has. */
export async function keepCourse(course: MedicationSchedule): Promise<boolean | null> {
  const known = await orNull('get_medications', getAllMedications);
  if (!known) return false;
  // Nobody is to take one medicine by two courses.
  const present = findOverlapping(known.courses, course);
  if (present.length > 0 && !(await askToReplace())) return null;
  if (!(await confirmSchedule(course))) return false;
  const areStopped = await Promise.all(present.map(cancelMedication));
  return areStopped.every(Boolean);
}
