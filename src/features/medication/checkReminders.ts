import { Constants } from '../../core/Constants';
import { nullOnError } from '../../core/log/nullOnError';
import { updateGraph } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { poll } from '../../core/platform/lifecycle';
import { onMemberChange } from '../../core/session';
import { pause } from '../../core/utils';
import { untilUserIdle } from '../../kit/untilUserIdle';
import { MedicationManagerBloc } from './MedicationManagerBloc';

/** Lets the member see the home first, in milliseconds. */
const PAUSE = 3_000;

/** Reset when the member changes, because the next one may have missed medicine too. */
let reminderLaunched = false;
let isSeen = false;
let stopLooking = () => {};
onMemberChange(() => {
  stopLooking();
  reminderLaunched = false;
  isSeen = false;
});

/** Called when the reminder page opens, for example from a notification. It then no longer opens by itself. */
export function remindersAreSeen(): void {
  isSeen = true;
}

/** Opens the page for missed medicine, once per run of the app. */
export async function checkReminders(): Promise<void> {
  const { areTherePendingMedicationReminders } = MedicationManagerBloc;
  stopLooking();
  // Keeps the bell up to date while the app is open.
  stopLooking = poll(() => void nullOnError('missed_medicine', areTherePendingMedicationReminders), Constants.minute);
  const isPending = await areTherePendingMedicationReminders();
  updateGraph('hasPendingMedicationReminders', true);
  if (!isPending || reminderLaunched || isSeen) return;
  reminderLaunched = true;
  await pause(PAUSE);
  await untilUserIdle();
  if (!isSeen) await Nav.push('/reminder-page');
}
