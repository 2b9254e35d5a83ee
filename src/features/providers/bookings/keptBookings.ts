import { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { clockThere, momentThere } from '../../../clients/virtual-care/partnerTime';
import { Constants } from '../../../core/Constants';
import { DateUtil, type Day, localTime } from '../../../core/dates';
import { orNull } from '../../../core/log/orNull';
import type { Alarm } from '../../../core/platform/alarms';
import { storedList } from '../../../core/stores/storedList';
import { toSentenceCase } from '../../../core/utils';
import { pendingRequests } from '../../../forms/flow/pendingRequests';
import { spellDay } from '../../../forms/pickers/days';

const { minute, hour, day } = Constants;

export const keptBookings = storedList('bookings', Booking);

/** The kind of a pending booking. */
export const BOOKING = 'booking';

/** When an appointment begins. One without a time may be at any until the end of its day. */
export const startOf = ({ appointmentDate, appointmentTime }: Booking): number =>
  momentThere(`${appointmentDate}T${appointmentTime || '23:59'}`);

/** Adds whose clock it is, for a member whose own shows another time. */
export const withZone = (time: string, instant: number): string =>
  localTime(new Date(instant)).startsWith(clockThere(instant)) ? time : `${time}, South African time`;

/** "13 Jan 2027 at 09:30" */
export function timeInWords(booking: Booking): string {
  const { appointmentDate, appointmentTime } = booking;
  const date = spellDay(appointmentDate as Day);
  return appointmentTime ? withZone(`${date} at ${appointmentTime}`, startOf(booking)) : date;
}

/** "Amo, 13 Jan 2027 at 09:30, Blue Kettle Practice" */
export const inWords = (booking: Booking): string =>
  [booking.patientName, timeInWords(booking), toSentenceCase(booking.providerName)].filter(Boolean).join(', ');

/** The bookings that stand, in the order in which they were made. */
export interface Bookings {
  upcoming: Booking[];
  past: Booking[];
  /** Still ahead, and not confirmed by the partner: they may stand or not. */
  unconfirmed: Booking[];
  /** Whether there has ever been one, cancelled ones included. */
  hasAny: boolean;
}

const isSame = (one: Booking, other: Booking): boolean =>
  (['practitionerId', 'appointmentDate', 'appointmentTime', 'patientName'] as const).every(
    (field) => one[field] === other[field],
  );

/** Those that have begun are only left out, not removed: the phone's clock may be wrong. */
async function unconfirmedBookings(confirmed: readonly Booking[]): Promise<Booking[]> {
  const requests = await pendingRequests.about(BOOKING);
  const unconfirmed: Booking[] = [];
  for (const request of requests) {
    const booking = await orNull('pending_booking', () => Booking.fromMap(request.asked));
    if (!booking) continue;
    if (confirmed.some((other) => isSame(booking, other))) void pendingRequests.remove(request);
    else if (Date.now() < startOf(booking)) unconfirmed.push(booking);
  }
  return unconfirmed;
}

export async function getBookings(): Promise<Bookings> {
  const all = await keptBookings.all();
  // 0 is a cancellation too.
  const standing = all.filter(({ deleted }) => deleted === null);
  const isUpcoming = (booking: Booking) => Date.now() < startOf(booking);
  return {
    upcoming: standing.filter(isUpcoming),
    past: standing.filter((booking) => !isUpcoming(booking)),
    unconfirmed: await unconfirmedBookings(standing),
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
  const { upcoming, past, unconfirmed } = await getBookings();
  return [
    ...[...upcoming, ...past].flatMap((booking) => alarmsOf(booking)),
    ...unconfirmed.flatMap((booking) => alarmsOf(booking, ', which is not confirmed yet,')),
  ];
}
