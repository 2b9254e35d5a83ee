import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { toSentenceCase } from '../../../core/utils';
import { getString } from '../../../core/Variables';
import { ResultPage } from '../../../forms/flow/ResultPage';
import type { Submission } from '../../../forms/flow/Submission';
import { describeBooking } from './savedBookings';

interface Props {
  booking: Booking;
  request: Submission;
}

/** The result of a booking. The member may change her choices in the meantime. */
export function BookingResultPage({ booking, request }: Props) {
  const { confirmBooking, confirmingBooking, bookingSuccessful, yourBookingWasPlaced } = getString();
  const { appointmentTime, providerName, providerContactNumber: phone } = booking;
  return (
    <ResultPage
      request={request}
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
