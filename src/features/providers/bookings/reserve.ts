import { getAvailableSlots, reserveSlot } from '../../../clients/virtual-care/bookings';
import type { Slot } from '../../../clients/virtual-care/bookings/Slot';
import { failureReasonIn } from '../../../core/http/errorMessage';
import { onMemberChange } from '../../../core/session';
import type { Choices } from './Choices';

type Wanted = Pick<Choices, 'selectedProvider' | 'selectedBookingReason' | 'selectedDate'>;

/** The free times of the chosen day. Each doctor of a practice has a diary of their own, so duplicates are removed. */
export async function freeSlots({ selectedProvider, selectedBookingReason, selectedDate }: Wanted): Promise<Slot[]> {
  const slots = await getAvailableSlots(selectedProvider.id, selectedBookingReason.id, selectedDate);
  return slots.filter((slot, index) => slots.findIndex(({ start }) => start === slot.start) === index);
}

/**
 * The times that the partner holds for the member, until they are booked. It refuses to hold one twice, and takes none back:
 * so they outlast the booking that she was making.
 */
const reservations = new Map<string, string>();
onMemberChange(() => reservations.clear());

/** What a time is held for. */
const purposeOf = ({ selectedProvider, selectedBookingReason, selectedSlot }: Partial<Choices>): string =>
  [selectedProvider?.id, selectedBookingReason?.id, selectedSlot?.start].join(' ');

/** The partner's id of the chosen time, if it holds that for the member. */
export const reservationOf = (choices: Partial<Choices>): string | undefined => reservations.get(purposeOf(choices));

/** Forgets a reservation that is booked or refused. */
export function release(reservationId: string | null): void {
  for (const [purpose, id] of reservations) if (id === reservationId) reservations.delete(purpose);
}

/** Reserves a time with any doctor who is free then. If it is taken, returns the times that are still free. */
export async function reserve(slot: Slot, wanted: Wanted): Promise<Partial<Choices>> {
  const chosen = { selectedSlot: slot };
  try {
    const { id } = await reserveSlot(slot);
    reservations.set(purposeOf({ ...wanted, ...chosen }), id);
    return chosen;
  } catch (failure) {
    if (failureReasonIn(failure) !== 'refused') throw failure;
    // The member may have reserved this time before: then it is held for her.
    if (reservationOf({ ...wanted, ...chosen })) return chosen;
    const slots = await freeSlots(wanted);
    const free = slots.find(({ start }) => start === slot.start);
    if (free?.isSame(slot)) throw failure;
    return free ? reserve(free, wanted) : { slots };
  }
}

const MAX_OFFERED = 3;

/** The next free times after one that is taken; null when the day has none left. */
export function nextFree(slots: readonly Slot[], gone: Slot): string | null {
  const times = slots.map(({ time }) => time).sort();
  const later = times.filter((time) => time > gone.time);
  const next = (later.length > 0 ? later : times).slice(0, MAX_OFFERED);
  return next.length > 0 ? next.join(', ') : null;
}
