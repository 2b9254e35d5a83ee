import { Constants } from '../../core/Constants';
import { localDay, twoDigits } from '../../core/dates';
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
  /** The dose: "2027-03-05T08:00" on the calendar and the clock where it was taken. */
  due: text,
}) {
  /** Earlier versions kept moments alone: of the dose, and of the midnight before it. */
  get dose(): string {
    const midnight = Number(this.midnightTimestamp);
    const minutes = Math.round((Number(this.reminderTimestamp) - midnight) / Constants.minute);
    // After a flight that midnight is another time of day. The day that lies nearest is still the one.
    const day = localDay(new Date(midnight + Constants.day / 2));
    return this.due ?? `${day}T${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`;
  }
}
