import { orNull } from '../../core/log/orNull';
import { getString } from '../../core/Variables';
import { addDays, spellDay, today } from '../../forms/pickers/days';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { findOverlapping } from './courses';
import { MedicationManagerBloc } from './MedicationManagerBloc';
import type { MedicationSchedule } from './MedicationSchedule';

const { getAllMedications, confirmSchedule, cancelMedication, endOn } = MedicationManagerBloc;

/** Answers whether the phone keeps the course; null when the member would rather go on with the one that she has. */
export async function keepCourse(course: MedicationSchedule): Promise<boolean | null> {
  const { newCourse, newCourseDescription, continueText, cancel } = getString();
  const known = await orNull('get_medications', getAllMedications);
  if (!known) return false;
  // Nobody is to take one medicine by two courses, nor by none until the new one begins.
  const present = findOverlapping(known.courses, course);
  const dayBefore = addDays(course.rhythm.from, -1);
  const goesOn = ({ rhythm }: MedicationSchedule) => rhythm.from <= dayBefore && today() <= dayBefore;
  const what = present.some(goesOn)
    ? `You take this medicine already. That course goes on until ${spellDay(dayBefore)}, and then the new one begins.`
    : newCourseDescription;
  if (present.length > 0 && (await AlertPage.show(newCourse, what, [continueText, cancel])) !== 0) return null;
  if (!(await confirmSchedule(course))) return false;
  const areEnded = present.map((other) => (goesOn(other) ? endOn(other, dayBefore) : cancelMedication(other)));
  return (await Promise.all(areEnded)).every(Boolean);
}
