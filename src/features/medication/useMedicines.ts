import { useObserver } from '../../core/Observer';
import { useLoaded } from '../../kit/Load';
import { changes, MedicationManagerBloc } from './MedicationManagerBloc';

/** What is kept on this phone; it is read anew after each change. Answers the way to try again too. */
export const useMedicines = () => useLoaded(MedicationManagerBloc.getAllMedications, useObserver(changes));
