import { permissions } from '../platform/permissions';
import { type KeyMap, list, record, required, text, whole } from '../records';
import { reminders } from '../reminders';

/** Moments at which the phone is to show the same notification. */
class ReminderPlan extends record({ timestamps: required(list(whole)), message: text, title: text }) {}

/** Each moment is a kind of its own, so that a later plan of the same words takes none away. */
async function plan(given: KeyMap, isSet: boolean): Promise<void> {
  const { timestamps, title, message } = ReminderPlan.fromMap(given);
  for (const moment of timestamps)
    await reminders.plan(`${moment} ${title} ${message}`, async () => (isSet ? [{ title, message, moment }] : []));
}

/** What the phone does for the app, by the names of the messages that ask for it. */
export const methods: Readonly<Record<string, (argument: KeyMap) => Promise<unknown>>> = {
  ...permissions,
  schedule: (given) => plan(given, true),
  clearMedicationNotifications: (given) => plan(given, false),
};
