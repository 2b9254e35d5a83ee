import { AddMedicationPage } from '../AddMedicationPage';
import { pageOf, type Step } from './reminderWizard';

/** The page of a step that is opened by its name alone: without a medicine there is nothing to ask about yet. */
export const opened = (step: Step) => () => pageOf(step) ?? <AddMedicationPage />;
