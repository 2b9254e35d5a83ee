import { Constants } from '../../core/Constants';
import { orNull } from '../../core/log/orNull';
import { updateGraph } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { repeat } from '../../core/platform/lifecycle';
import { onMemberChange } from '../../core/session';
import { pause } from '../../core/utils';
import { untilAtRest } from '../../kit/untilAtRest';
import { MedicationManagerBloc } from './MedicationManagerBloc';

const PATIENCE = 3_000;

/** Both hold for a run of the app. Another member may have missed medicine too. */
let reminderLaunched = false;
let isSeen = false;
let stopLooking = () => {};
onMemberChange(() => {
  stopLooking();
  reminderLaunched = false;
  isSeen = false;
});

/** The member has found today's reminders, as by a tap on one: they need not come by themselves any more. */
export function remindersAreSeen(): void {
  isSeen = true;
}

/** Takes the member to the medicine that she may have missed, once in a run of the app. */
export async function checkReminders(): Promise<void> {
  const { areTherePendingMedicationReminders } = MedicationManagerBloc;
  stopLooking();
  // The bell is to tell of a dose that falls due while the app is open, too.
  stopLooking = repeat(() => void orNull('missed_medicine', areTherePendingMedicationReminders), Constants.minute);
  const isPending = await areTherePendingMedicationReminders();
  updateGraph('hasPendingMedicationReminders', true);
  if (!isPending || reminderLaunched || isSeen) return;
  reminderLaunched = true;
  await pause(PATIENCE);
  await untilAtRest();
  if (!isSeen) await Nav.push('/reminder-page');
}
