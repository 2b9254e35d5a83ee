import { useObserver } from '../../core/Observer';
import { useLoaded } from '../../kit/Load';
import { changes, MedicationManagerBloc, type Medicines } from './MedicationManagerBloc';
import type { MedicationSchedule } from './MedicationSchedule';

/** The medicine stored on this phone, reloaded after each change. Also returns a function that retries. */
export const useMedicines = () => useLoaded(MedicationManagerBloc.getAllMedications, useObserver(changes));

/** The current state of a course, which another page may have changed. The rest is missing while loading. */
export function useCourse(schedule: MedicationSchedule): { course: MedicationSchedule } & Partial<Medicines> {
  const [medicines] = useMedicines();
  if (typeof medicines === 'string') return { course: schedule };
  return { course: medicines.courses.find(({ id }) => id === schedule.id) ?? schedule, ...medicines };
}
