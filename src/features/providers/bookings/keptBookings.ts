import { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { Constants } from '../../../core/Constants';
import { DateUtil, type Day } from '../../../core/dates';
import type { Alarm } from '../../../core/platform/alarms';
import { storedList } from '../../../core/stores/storedList';
import { spellDay } from '../../../forms/pickers/days';

const { minute, hour, day } = Constants;

export const keptBookings = storedList('bookings', Booking);

/** The practices are in southern Africa, wherever the member is. It has one zone, and no summer time. */
const ZONE = '+02:00';

/** When an appointment begins. One without a time may be at any until the end of its day. */
export const startOf = ({ appointmentDate, appointmentTime }: Booking): number =>
  Date.parse(`${appointmentDate}T${appointmentTime || '23:59'}:00${ZONE}`);

/** "13 Jan 2027 at 09:30" */
export const timeInWords = ({ appointmentDate, appointmentTime }: Booking): string =>
  [spellDay(appointmentDate as Day), appointmentTime].filter(Boolean).join(' at ');

/** The bookings that stand, in the order in which they were made. */
export interface Bookings {
  upcoming: Booking[];
  past: Booking[];
  /** Whether there has ever been one, cancelled ones included. */
  hasAny: boolean;
}

export async function getBookings(): Promise<Bookings> {
  const all = await keptBookings.all();
  // 0 is a cancellation too.
  const standing = all.filter(({ deleted }) => deleted === null);
  const isUpcoming = (booking: Booking) => Date.now() < startOf(booking);
  return {
    upcoming: standing.filter(isUpcoming),
    past: standing.filter((booking) => !isUpcoming(booking)),
    hasAny: all.length > 0,
  };
}

/** When to remind of a booking. What has passed by then is left out. `where` may say at which practice it is. */
export function alarmsOf(booking: Booking, where = ''): Alarm[] {
  const start = startOf(booking);
  const title = 'Booking reminder';
  const due = (lead: number): Alarm => ({
    title,
    message: `Your appointment${where} is due in ${DateUtil.humanDuration(lead)}`,
    moment: start - lead,
  });
  const all = [due(15 * minute), due(day), { title, message: 'How did your booking go?', moment: start + hour }];
  return all.filter(({ moment }) => moment >= Date.now());
}

/** What the phone has to remind of. On a locked screen it names no practice, which might tell an illness. */
export async function bookingAlarms(): Promise<Alarm[]> {
  const { upcoming, past } = await getBookings();
  return [...upcoming, ...past].flatMap((booking) => alarmsOf(booking));
}
