import type { BookingReason } from '../../clients/virtual-care/bookings/BookingReason';
import type { Provider } from '../../clients/virtual-care/bookings/Provider';
import type { Slot } from '../../clients/virtual-care/bookings/Slot';
import type { Day } from '../../core/days';
import type { User } from '../../core/models/User';
import { Observer } from '../../core/Observer';
import { onMemberChange } from '../../core/session';

/** The choices for a booking, in the order of the pages. */
export interface Choices {
  selectedProvider: Provider;
  selectedBookingReason: BookingReason;
  selectedDate: Day;
  /** The free times of that day, in the partner's order. */
  slots: readonly Slot[];
  selectedSlot: Slot;
  /** The partner's id of the held time, until it is booked. */
  reservationId: string;
  bookingUser: User;
}

/** The partner holds a time for these choices. Changing one of them drops the reservation. */
const held = ['selectedProvider', 'selectedBookingReason', 'selectedDate', 'selectedSlot'] as const;

/** The choices, shared by the booking pages. They stay on "back", and are cleared when she signs out. */
export const CarescoutBloc = {
  choices: new Observer<Partial<Choices>>({}),

  choose(choice: Partial<Choices>): void {
    const { latest } = CarescoutBloc.choices;
    const reservationId = held.some((name) => name in choice) ? undefined : latest.reservationId;
    CarescoutBloc.choices.setValue({ ...latest, reservationId, ...choice });
  },

  /** Clears the reason and the time, which belong to a practice. The day stays. */
  setSelectedProvider(selectedProvider: Provider): void {
    CarescoutBloc.choose({ selectedProvider, selectedBookingReason: undefined, selectedSlot: undefined });
  },
};

onMemberChange(() => CarescoutBloc.choices.setValue({}));
