import { getAvailableSlots, reserveSlot } from '../../../clients/virtual-care/bookings';
import type { Slot } from '../../../clients/virtual-care/bookings/Slot';
import { failureReasonIn } from '../../../core/http/errorMessage';
import type { Choices } from '../CarescoutBloc';

type Wanted = Pick<Choices, 'selectedProvider' | 'selectedBookingReason' | 'selectedDate'>;

/** The free times of the chosen day. Each doctor of a practice has a diary of their own, so duplicates are removed. */
export async function freeSlots({ selectedProvider, selectedBookingReason, selectedDate }: Wanted): Promise<Slot[]> {
  const slots = await getAvailableSlots(selectedProvider.id, selectedBookingReason.id, selectedDate);
  return slots.filter((slot, index) => slots.findIndex(({ start }) => start === slot.start) === index);
}

/** Reserves a time with any doctor who is free then. If it is taken, returns the times that are still free. */
export async function reserve(slot: Slot, wanted: Wanted & Partial<Choices>): Promise<Partial<Choices>> {
  try {
    const { id } = await reserveSlot(slot);
    return { selectedSlot: slot, reservationId: id };
  } catch (failure) {
    if (failureReasonIn(failure) !== 'refused') throw failure;
    // The member may have reserved this time before: then it is held for her.
    if (wanted.reservationId) return { selectedSlot: slot, reservationId: wanted.reservationId };
    const slots = await freeSlots(wanted);
    const free = slots.find(({ start }) => start === slot.start);
    if (free?.isSame(slot)) throw failure;
    return free ? reserve(free, wanted) : { slots };
  }
}

const MOST = 3;

/** The next free times after one that is taken; null when the day has none left. */
export function nextFree(slots: readonly Slot[], gone: Slot): string | null {
  const times = slots.map(({ time }) => time).sort();
  const later = times.filter((time) => time > gone.time);
  const next = (later.length > 0 ? later : times).slice(0, MOST);
  return next.length > 0 ? next.join(', ') : null;
}
