import { AddMedicationPage } from '../AddMedicationPage';
import { pageOf, type ReminderStep } from './reminderWizard';

/** A step that was opened by its route. Without a medicine, the member first has to find one. */
export const opened = (step: ReminderStep) => () => pageOf(step) ?? <AddMedicationPage />;
