import type { BookingReason } from '../../clients/virtual-care/bookings/BookingReason';
import type { Provider } from '../../clients/virtual-care/bookings/Provider';
import type { Slot } from '../../clients/virtual-care/bookings/Slot';
import type { Day } from '../../core/dates';
import type { User } from '../../core/models/User';
import { Observer } from '../../core/Observer';
import { onMemberChange } from '../../core/session';

/** What a booking is made of, in the order in which the pages ask for it. */
export interface Choices {
  selectedProvider: Provider;
  selectedBookingReason: BookingReason;
  selectedDate: Day;
  /** The free times of that day, in the partner's order. */
  slots: readonly Slot[];
  selectedSlot: Slot;
  /** Under this id the partner holds the time until it is booked. */
  reservationId: string;
  bookingUser: User;
}

/** What a time is held for. With another one of these it is held no more. */
const held = ['selectedProvider', 'selectedBookingReason', 'selectedDate', 'selectedSlot'] as const;

/** Carries what was chosen from page to page. "Back" finds all of it, the next member nothing. */
export const CarescoutBloc = {
  choices: new Observer<Partial<Choices>>({}),

  choose(choice: Partial<Choices>): void {
    const { latest } = CarescoutBloc.choices;
    const reservationId = held.some((name) => name in choice) ? undefined : latest.reservationId;
    CarescoutBloc.choices.setValue({ ...latest, reservationId, ...choice });
  },

  /** Another practice has reasons and times of its own. The day may well be the same. */
  setSelectedProvider(selectedProvider: Provider): void {
    CarescoutBloc.choose({ selectedProvider, selectedBookingReason: undefined, selectedSlot: undefined });
  },
};

onMemberChange(() => CarescoutBloc.choices.setValue({}));
