import { permissions } from '../platform/permissions';
import type { KeyMap } from '../records';
import { healthData } from './healthData';
import { HealthPlatform, HealthProvider } from './healthRecords';
import { ReminderPlan, reminders } from './reminders';

/** What the phone does for the app, by the names of the messages that ask for it. */
export const methods: Readonly<Record<string, (argument: KeyMap) => Promise<unknown>>> = {
  ...permissions,
  schedule: (plan) => reminders.schedule(ReminderPlan.fromMap(plan)),
  clearMedicationNotifications: (plan) => reminders.clear(ReminderPlan.fromMap(plan)),
  ombrixPermissionRequest: () => healthData.requestPermission(),
  registerHealthKitProvider: (provider) => healthData.register(HealthProvider.fromMap(provider)),
  initOmbrix: (platform) => healthData.connect(HealthPlatform.fromMap(platform)),
  ombrixSyncData: (provider) => healthData.sync(HealthProvider.fromMap(provider)),
  openHealthApp: () => healthData.openApp(),
};
