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
  /** The partner's id of the chosen time, if it holds that for the member. */
  reservationId: string;
  bookingUser: User;
}

/** The reservations of the times that the partner holds, until they are booked. It refuses to hold a time twice. */
const reservations = new Map<string, string>();

/** What a time is held for. */
const purposeOf = (choices: Partial<Choices>): string =>
  [
    choices.selectedProvider?.id,
    choices.selectedBookingReason?.id,
    choices.selectedDate,
    choices.selectedSlot?.start,
  ].join(' ');

/** The choices, shared by the booking pages. They stay on "back", and are cleared when she signs out. */
export const CarescoutBloc = {
  choices: new Observer<Partial<Choices>>({}),

  choose(choice: Partial<Choices>): void {
    const choices = { ...CarescoutBloc.choices.latest, ...choice };
    const purpose = purposeOf(choices);
    if (choice.reservationId) reservations.set(purpose, choice.reservationId);
    CarescoutBloc.choices.setValue({ ...choices, reservationId: reservations.get(purpose) });
  },

  /** Forgets a reservation that is booked or refused. */
  release(reservationId: string | null): void {
    for (const [purpose, id] of reservations) if (id === reservationId) reservations.delete(purpose);
    CarescoutBloc.choose({});
  },

  /** Clears the reason and the time, which belong to a practice. The day stays. */
  setSelectedProvider(selectedProvider: Provider): void {
    CarescoutBloc.choose({ selectedProvider, selectedBookingReason: undefined, selectedSlot: undefined });
  },
};

onMemberChange(() => {
  reservations.clear();
  CarescoutBloc.choices.setValue({});
});
