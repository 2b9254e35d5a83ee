import type { Medication } from '../../clients/legacy/Medication';
import { ManualMedicationPage } from './ManualMedicationPage';
import { startReminders } from './wizard/reminderWizard';

const [MIN_CODE, MAX_CODE] = [100_000_000, 900_000_000];

/**
 * Starts the reminders for a medicine that was found by name. Its barcode serves as its code; without one it gets a random
 * number.
 */
export async function addFound(medication: Medication): Promise<void> {
  medication.Barcode ??= String(MIN_CODE + Math.floor(Math.random() * (MAX_CODE - MIN_CODE)));
  medication.NAPPICode = medication.Barcode;
  await startReminders(medication);
}

/** The search as a page of its own, which goes on to the reminders. */
export const FindMedicationPage = () => <ManualMedicationPage onChosen={(medicine) => void addFound(medicine)} />;
