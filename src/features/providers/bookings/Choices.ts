import type { BookingReason } from '../../../clients/virtual-care/bookings/BookingReason';
import type { Provider } from '../../../clients/virtual-care/bookings/Provider';
import type { Slot } from '../../../clients/virtual-care/bookings/Slot';
import type { Day } from '../../../core/days';
import type { User } from '../../../core/models/User';
import type { StepProps } from '../../../forms/flow/Flow';

/** The choices for a booking, in the order of the pages. */
export interface Choices {
  selectedProvider: Provider;
  selectedBookingReason: BookingReason;
  selectedDate: Day;
  /** The free times of that day, in the partner's order. */
  slots: readonly Slot[];
  selectedSlot: Slot;
  bookingUser: User;
}

/** The props of a page that opens after these choices. */
export interface StepAfter<K extends keyof Choices> extends Omit<StepProps<Choices>, 'answers'> {
  answers: Partial<Choices> & Pick<Choices, K>;
}
