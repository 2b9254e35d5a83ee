import type { Medication } from '../../clients/legacy/Medication';
import { ManualMedicationPage } from './ManualMedicationPage';
import { startReminders } from './wizard/reminderWizard';

const [LEAST, MOST] = [100_000_000, 900_000_000];

/** Goes on with a medicine that was found by its name. Its barcode is what the app knows it by; one without gets a number. */
export async function addFound(medication: Medication): Promise<void> {
  medication.Barcode ??= String(LEAST + Math.floor(Math.random() * (MOST - LEAST)));
  medication.NAPPICode = medication.Barcode;
  await startReminders(medication);
}

/** Opened by its name alone, the search leads on by itself. */
export const FindMedicationPage = () => <ManualMedicationPage onChosen={(medicine) => void addFound(medicine)} />;
