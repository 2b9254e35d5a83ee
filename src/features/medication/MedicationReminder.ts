import { record, text } from '../../core/records';

/** What was done about one dose: "taken", "skipped", or "cancelled" with its course. */
export class MedicationReminder extends record({
  id: text,
  notificationId: text,
  scheduleId: text,
  action: text,
  /** When the dose was due. */
  reminderTimestamp: text,
  /** When its day began. */
  midnightTimestamp: text,
  /** When the member said so. */
  actionDate: text,
  nappiCode: text,
  userId: text,
}) {}
