import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { Constants } from '../../../core/Constants';
import { updateGraph } from '../../../core/models/User';
import { Nav } from '../../../core/Nav';
import { forMember, onMemberChange } from '../../../core/session';
import { pause } from '../../../core/utils';
import { configuration } from '../../../core/Variables';
import { untilUserIdle } from '../../../kit/untilUserIdle';
import { getBookings, startOf } from './savedBookings';

/** Minutes since the start; negative before it. */
const ageOf = (booking: Booking): number => Math.trunc((Date.now() - startOf(booking)) / Constants.minute);

/** The booking closest to now, from 15 minutes before its start until 75 minutes after it. */
async function pendingBookingsReminders(): Promise<Booking | undefined> {
  const { upcoming, past } = await getBookings();
  const isPending = (age: number) => age >= -15 && age <= 75;
  const near = [...upcoming, ...past].filter((booking) => isPending(ageOf(booking)));
  return near.sort((one, other) => Math.abs(ageOf(one)) - Math.abs(ageOf(other)))[0];
}

/** Pages that this run has opened already: each opens only once. */
const opened = new Set<string>();
onMemberChange(() => opened.clear());

/** Lets the member see the home first, in milliseconds. */
const PAUSE = 3_000;

/** Opens the practice's page shortly before an appointment, and asks for a rating afterwards. */
export async function checkReminders(): Promise<void> {
  const booking = await pendingBookingsReminders();
  if (!booking) return;
  const age = ageOf(booking);
  updateGraph('hasPendingBookingReminders', true);
  const isOver = age >= 60 && age <= 70;
  // Not every edition has a rating bot.
  if (isOver && !configuration().postcarescoutbot) return;
  const name = `${isOver} ${booking.bookingId}`;
  if (opened.has(name)) return;
  opened.add(name);
  await pause(PAUSE);
  const Page = await forMember(async () =>
    isOver
      ? (await import('./PostAppointmentPage')).PostAppointmentPage
      : (await import('./ProviderDetailsPage')).ProviderDetailsPage,
  );
  await untilUserIdle();
  await Nav.push('/provider-details', <Page booking={booking} />);
}
