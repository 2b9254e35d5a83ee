import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { toSentenceCase } from '../../../core/utils';
import { getString } from '../../../core/Variables';
import type { Outcome } from '../../../forms/flow/Outcome';
import { ResultPage } from '../../../forms/flow/ResultPage';
import { describeBooking } from './savedBookings';

interface Props {
  booking: Booking;
  send: () => Promise<Outcome>;
}

/** Sends the booking and shows the result. The member may change `CarescoutBloc.choices` in the meantime. */
export function BookingResultPage({ booking, send }: Props) {
  const { confirmBooking, confirmingBooking, bookingSuccessful, yourBookingWasPlaced } = getString();
  const { appointmentTime, providerName, providerContactNumber: phone } = booking;
  return (
    <ResultPage
      send={send}
      title={confirmBooking}
      text={confirmingBooking}
      accepted={(message) => ({
        heading: bookingSuccessful,
        description: `${describeBooking(booking)}\n\n${message ?? yourBookingWasPlaced}`,
      })}
      refused={(message) => ({
        heading: 'Booking failed',
        description: message || 'Please try again or contact support',
      })}
      unknown={{
        whether: `whether ${appointmentTime} is booked`,
        advice: `Please ask ${toSentenceCase(providerName)} before you book another time${phone ? `: ${phone}` : ''}.`,
      }}
    />
  );
}
