import { refused, settle, unknown } from '../../../clients/settle';
import { confirmBooking, confirmReservation } from '../../../clients/virtual-care/bookings';
import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { nullOnError } from '../../../core/log/nullOnError';
import { logData } from '../../../core/log/usageLog';
import { accepted, mayBeDone, type Result } from '../../../core/models/Result';
import { reminders } from '../../../core/reminders';
import { configuration, Variables } from '../../../core/Variables';
import { RequestKind } from '../../../forms/flow/RequestKind';
import type { Submission } from '../../../forms/flow/Submission';
import { bookingOf } from './bookingOf';
import type { Choices } from './Choices';
import { release } from './reserve';
import { BOOKING, describeBooking, savedBookings, updateBell } from './savedBookings';

/** The choices for a booking, with the partner's id of the time that it holds. */
export interface Reserved extends Omit<Choices, 'slots'> {
  reservationId: string;
}

const PAGE = '/bookings';

/** A child often has no number or address. Then the practice reaches the member. */
const patientOf = ({ bookingUser: user, reservationId }: Reserved) => ({
  FirstName: user.firstName ?? user.username,
  LastName: user.lastName ?? user.username,
  CellNumber: user.mobileNumber || Variables.primaryUser?.mobileNumber,
  Email: user.emailAddress || Variables.primaryUser?.emailAddress,
  Gender: user.gender,
  DateOfBirth: user.dob,
  SmsConsent: 'true',
  status: 'Reserved',
  note: `${configuration().appName} booking`,
  id: reservationId,
});

const confirm = ({ bookingId }: Booking): Promise<Result> =>
  settle('confirm_booking', async () => {
    const { status } = await confirmBooking(bookingId);
    return status === 'Confirmed' ? accepted : refused(null, '');
  });

const inWords = (booking: Booking): string => `booking for ${describeBooking(booking)}`;

/** Stores the booking for the list, the reminders and the bell. */
async function keep(booking: Booking): Promise<Result> {
  void logData('/booking-checkout', 'booking');
  const isKept = await savedBookings.save(booking);
  void nullOnError('bookings', updateBell);
  return isKept ? accepted : { ...accepted, message: 'This phone has no room to keep it: please write it down.' };
}

/**
 * Books a reserved time. Only the status "Confirmed" proves it: a time that is no longer free may have gone to another
 * patient. Confirming is idempotent, so a lost reply is retried.
 */
async function make(booking: Booking, request: Submission): Promise<Result> {
  const result = await request.send({
    what: inWords(booking),
    id: booking.bookingId,
    page: PAGE,
    asked: booking.toMap(),
    call: async () => {
      const first = await confirm(booking);
      const { status } = first.status === 'unknown' ? await confirm(booking) : first;
      // Kept while she signs in again, so that she can retry.
      if (first.status !== 'signed out') release(booking.bookingId);
      return status === 'accepted' ? keep(booking) : first;
    },
  });
  // Without an answer too: she may have an appointment.
  if (mayBeDone(result)) void nullOnError('plan_reminders', () => reminders.askAndPlan(PAGE));
  return result;
}

/** Sends the patient's details, then books the reserved time. */
export async function book(choices: Reserved, request: Submission): Promise<Result> {
  const booking = bookingOf(choices);
  request.begin(inWords(booking));
  const named = await settle('confirm_reservation', async () => {
    await confirmReservation(patientOf(choices));
    return accepted;
  });
  if (named.status === 'accepted') return make(booking, request);
  // Nothing is booked yet, so the member can safely try again.
  if (named.status === 'unknown') return refused(null, '');
  if (named.status !== 'signed out') release(choices.reservationId);
  return named;
}

/** Retries an unconfirmed booking. A refusal stays "unknown": the partner may refuse because it is booked already. */
export async function askAgain(booking: Booking, request: Submission): Promise<Result> {
  const result = await make(booking, request);
  return result.status === 'accepted' || result.status === 'signed out' ? result : unknown;
}

export const newBooking = new RequestKind(BOOKING, book);
export const bookingInDoubt = new RequestKind(BOOKING, askAgain);
