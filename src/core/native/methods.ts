import { permissions } from '../platform/permissions';
import { type KeyMap, list, record, required, text, whole } from '../records';
import { reminders } from '../reminders';

/** Times at which the phone shows the same notification. */
class ReminderPlan extends record({ timestamps: required(list(whole)), message: text, title: text }) {}

/** Each time is a kind of reminder of its own, so that a later plan with the same texts doesn't replace it. */
async function plan(given: KeyMap, isSet: boolean): Promise<void> {
  const { timestamps, title, message } = ReminderPlan.fromMap(given);
  for (const moment of timestamps)
    await reminders.plan(`${moment} ${title} ${message}`, async () => (isSet ? [{ title, message, moment }] : []));
}

/** The phone's functions, by the names that callers use. */
export const methods: Readonly<Record<string, (argument: KeyMap) => Promise<unknown>>> = {
  ...permissions,
  schedule: (given) => plan(given, true),
  clearMedicationNotifications: (given) => plan(given, false),
};
