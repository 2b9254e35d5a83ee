import { permissions } from '../platform/permissions';
import type { KeyMap } from '../records';
import { ReminderPlan, reminders } from './reminders';

/** What the phone does for the app, by the names of the messages that ask for it. */
export const methods: Readonly<Record<string, (argument: KeyMap) => Promise<unknown>>> = {
  ...permissions,
  schedule: (plan) => reminders.schedule(ReminderPlan.fromMap(plan)),
  clearMedicationNotifications: (plan) => reminders.clear(ReminderPlan.fromMap(plan)),
};
