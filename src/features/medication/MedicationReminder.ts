import { Constants } from '../../core/Constants';
import { localDay, twoDigits } from '../../core/days';
import { record, text } from '../../core/records';

/** The answer for one dose: "taken", "skipped", or "cancelled" with its course. */
export class MedicationReminder extends record({
  id: text,
  notificationId: text,
  scheduleId: text,
  action: text,
  /** When the dose was due. */
  reminderTimestamp: text,
  /** The midnight at the start of that day. */
  midnightTimestamp: text,
  /** When the member answered. */
  actionDate: text,
  nappiCode: text,
  userId: text,
  /** Identifies the dose by its local time, such as "2027-03-05T08:00". */
  due: text,
}) {
  /** `due`, or its value worked out from the two timestamps that earlier versions stored. */
  get dose(): string {
    if (this.due !== null) return this.due;
    const midnight = Number(this.midnightTimestamp);
    const minutes = Math.round((Number(this.reminderTimestamp) - midnight) / Constants.minute);
    // In another time zone the stored midnight is another time of day, but noon is still on the same date.
    const day = localDay(new Date(midnight + Constants.day / 2));
    return `${day}T${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`;
  }
}
