import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { nullOnError } from '../../../core/log/nullOnError';
import { reminders } from '../../../core/reminders';
import { toSentenceCase } from '../../../core/utils';
import { NotificationManager } from '../../notifications';
import { alarmsOf, savedBookings } from './savedBookings';

/** Stores a confirmed booking and plans its reminders. Returns false when the phone has no room for it. */
export async function saveBooking(booking: Booking): Promise<boolean> {
  const isKept = await savedBookings.save(booking);
  const where = ` at ${toSentenceCase(booking.providerName)}`;
  for (const { message, moment } of alarmsOf(booking, where))
    NotificationManager.addNotification({ message: message ?? '', timestamp: moment, type: 'bookingReminder' }, false);
  void nullOnError('plan_reminders', () => reminders.askAndPlan('/bookings'));
  return isKept;
}
