import { toSentenceCase } from '../../../core/utils';
import { getString } from '../../../core/Variables';
import { ResultPage } from '../../../forms/flow/ResultPage';
import { submit } from '../../../forms/flow/submit';
import { book, type Reserved } from './book';

/** Books, and says what came of it. */
export function BookingResultPage({ choices }: { choices: Reserved }) {
  const { confirmBooking, confirmingBooking, bookingSuccessful, yourBookingWasPlaced } = getString();
  const { name, phoneNumber } = choices.selectedProvider;
  return (
    <ResultPage
      title={confirmBooking}
      text={confirmingBooking}
      send={() => submit('booking', choices, book)}
      accepted={(message) => ({ heading: bookingSuccessful, description: message ?? yourBookingWasPlaced })}
      refused={(message) => ({
        heading: 'Booking failed',
        description: message || 'Please try again or contact support',
      })}
      unknown={{
        whether: `whether ${choices.selectedSlot.time} is booked`,
        advice: `Please ask ${toSentenceCase(name)} before you book another time${phoneNumber ? `: ${phoneNumber}` : ''}.`,
      }}
    />
  );
}
