import { updateGraph } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { sameMember } from '../../core/session';
import { MedicationManagerBloc } from './MedicationManagerBloc';

const PATIENCE = 3_000;

/** Whether today's reminders have been in sight since the app started. */
let reminderLaunched = false;

/** They need not come by themselves any more. */
export function remindersAreShown(): void {
  reminderLaunched = true;
}

/** Takes the member to the medicine that she may have missed, once in a run of the app. */
export async function checkReminders(): Promise<void> {
  const isSameMember = sameMember();
  const isPending = await MedicationManagerBloc.areTherePendingMedicationReminders();
  updateGraph('hasPendingMedicationReminders', true);
  if (!isPending || reminderLaunched) return;
  reminderLaunched = true;
  await new Promise((wait) => setTimeout(wait, PATIENCE));
  if (isSameMember()) await Nav.push('/reminder-page');
}
