import { useObserver } from '../../core/Observer';
import { useLoaded } from '../../kit/Load';
import { changes, MedicationManagerBloc } from './MedicationManagerBloc';
import type { MedicationSchedule } from './MedicationSchedule';

/** What is kept on this phone; it is read anew after each change. Answers the way to try again too. */
export const useMedicines = () => useLoaded(MedicationManagerBloc.getAllMedications, useObserver(changes));

/** A course as it stands now, since a page above may have stopped it, and what was done about doses; null until that is known. */
export function useCourse(schedule: MedicationSchedule) {
  const [medicines] = useMedicines();
  if (typeof medicines === 'string') return { course: schedule, reminders: null };
  return { course: medicines.courses.find(({ id }) => id === schedule.id) ?? schedule, reminders: medicines.reminders };
}
