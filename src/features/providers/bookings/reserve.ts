import { getAvailableSlots, reserveSlot } from '../../../clients/virtual-care/bookings';
import type { Slot } from '../../../clients/virtual-care/bookings/Slot';
import { troubleIn } from '../../../kit/Load';
import type { Choices } from '../CarescoutBloc';

type Wanted = Pick<Choices, 'selectedProvider' | 'selectedBookingReason' | 'selectedDate'>;

/** The free times of the chosen day. */
export const freeSlots = ({ selectedProvider, selectedBookingReason, selectedDate }: Wanted): Promise<Slot[]> =>
  getAvailableSlots(selectedProvider.id, selectedBookingReason.id, selectedDate);

/** Has the partner hold a time for the member. Where somebody else was faster it answers what is free now. */
export async function reserve(slot: Slot, wanted: Wanted): Promise<Partial<Choices>> {
  try {
    const { id } = await reserveSlot(slot);
    return { selectedSlot: slot, reservationId: id };
  } catch (failure) {
    if (troubleIn(failure) !== 'refused') throw failure;
    const slots = await freeSlots(wanted);
    if (slots.some((free) => free.isSame(slot))) throw failure;
    return { slots };
  }
}

const MOST = 3;

/** The next free times after one that has gone, in words; null where the day has none left. */
export function nextFree(slots: readonly Slot[], gone: Slot): string | null {
  const times = slots.map(({ time }) => time).sort();
  const later = times.filter((time) => time > gone.time);
  const next = (later.length > 0 ? later : times).slice(0, MOST);
  return next.length > 0 ? next.join(', ') : null;
}
