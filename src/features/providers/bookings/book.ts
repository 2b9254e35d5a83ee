import { refused, settle } from '../../../clients/settle';
import { confirmBooking, confirmReservation } from '../../../clients/virtual-care/bookings';
import type { Slot } from '../../../clients/virtual-care/bookings/Slot';
import { logData } from '../../../core/log/journey';
import type { Result } from '../../../core/models/Result';
import { configuration } from '../../../core/Variables';
import { type Outcome, onRecord } from '../../../forms/flow/Outcome';
import { CarescoutBloc, type Choices } from '../CarescoutBloc';
import { bookingOf } from './bookingOf';
import { freeSlots } from './reserve';
import { saveBooking } from './saveBooking';

export type Reserved = Omit<Choices, 'slots'>;

const accepted: Result = { success: true, message: null };

/** For whom the partner holds the time. */
const patientOf = ({ bookingUser: user, reservationId }: Reserved) => ({
  FirstName: user.firstName ?? user.username,
  LastName: user.lastName ?? user.username,
  CellNumber: user.mobileNumber,
  Email: user.emailAddress,
  Gender: user.gender,
  DateOfBirth: user.dob,
  SmsConsent: 'true',
  status: 'Reserved',
  note: `${configuration().appName} booking`,
  id: reservationId,
});

/** Makes the booking. Where the answer is lost, the practice's own diary tells: a time that is booked is no longer free. */
function confirm(choices: Reserved): Promise<Result> {
  const isFree = (slots: readonly Slot[]) => slots.some((slot) => slot.isSame(choices.selectedSlot));
  return onRecord({
    once: { reservationId: choices.reservationId },
    read: () => freeSlots(choices),
    isMade: (now, before) => isFree(before) && !isFree(now),
    send: () =>
      settle('confirm_booking', async () => {
        const { status } = await confirmBooking(choices.reservationId);
        return status === 'Confirmed' ? accepted : refused(null, '');
      }),
  });
}

/** Books the reserved time, and keeps the booking. */
export async function book(choices: Reserved): Promise<Outcome> {
  const named = await settle('confirm_reservation', async () => {
    await confirmReservation(patientOf(choices));
    return accepted;
  });
  // Nothing is booked by then: it can be asked for again.
  if (named.isUnknown) return refused(null, '');
  const outcome = named.success ? await confirm(choices) : named;
  if (outcome.isUnknown) return outcome;
  // A time that is booked or refused is not asked for again. Another one may be on its way already.
  const isLatest = CarescoutBloc.choices.latest.reservationId === choices.reservationId;
  if (isLatest) CarescoutBloc.choose({ reservationId: undefined });
  if (!outcome.success) return outcome;
  void logData('/booking-checkout', 'booking');
  if (await saveBooking(bookingOf(choices))) return outcome;
  const { time } = choices.selectedSlot;
  return {
    ...accepted,
    message: `This phone has no room to keep it. Please note: ${choices.selectedDate} at ${time}.`,
  };
}
