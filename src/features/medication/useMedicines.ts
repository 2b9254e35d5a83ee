import { useObserver } from '../../core/Observer';
import { useLoaded } from '../../kit/Load';
import { changes, MedicationManagerBloc } from './MedicationManagerBloc';
import type { Course } from './MedicationSchedule';

/** The medicine stored on this phone, reloaded after each change. Also returns a function that retries. */
export const useMedicines = () => useLoaded(MedicationManagerBloc.getAllMedications, useObserver(changes));

/** The current state of a course, which another page may have changed. `unread` is missing while the medicine loads. */
export function useCourse(shown: Course): { course: Course; unread?: string | null } {
  const [medicines] = useMedicines();
  if (typeof medicines === 'string') return { course: shown };
  const { courses, unread } = medicines;
  return { course: courses.find(({ plan }) => plan.id === shown.plan.id) ?? shown, unread };
}
