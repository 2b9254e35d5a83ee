export { checkReminders } from './checkReminders';
export { MedicationManagerBloc } from './MedicationManagerBloc';
