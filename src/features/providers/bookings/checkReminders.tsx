import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { updateGraph } from '../../../core/models/User';
import { Nav } from '../../../core/Nav';
import { forMember, onMemberChange } from '../../../core/session';
import { pause } from '../../../core/utils';
import { untilUserIdle } from '../../../kit/untilUserIdle';
import { ageOf, asked, canRate, isDue, isOver, openBookings, ratingIdOf, updateBell } from './savedBookings';

const isNear = (booking: Booking): boolean => isDue(booking) && ageOf(booking) <= 75;
const isToRate = (booking: Booking): boolean => isOver(booking) && ageOf(booking) <= 70;

/** Pages that this run has opened already: each opens only once. */
const opened = new Set<string>();
onMemberChange(() => opened.clear());

const nameOf = (booking: Booking): string => `${isToRate(booking)} ${booking.bookingId}`;
const hasPage = (booking: Booking): boolean => !opened.has(nameOf(booking)) && (!isToRate(booking) || canRate(booking));

/** Lets the member see the home first, in milliseconds. */
const PAUSE = 3_000;

/** Opens the practice's page shortly before an appointment, and asks for a rating afterwards. The closest comes first. */
export async function checkReminders(): Promise<void> {
  await updateBell();
  const near = (await openBookings()).filter(isNear);
  if (near.length > 0) updateGraph('hasPendingBookingReminders', true);
  const [booking] = near.filter(hasPage).sort((one, other) => Math.abs(ageOf(one)) - Math.abs(ageOf(other)));
  if (!booking) return;
  const isRating = isToRate(booking);
  opened.add(nameOf(booking));
  await pause(PAUSE);
  const Page = await forMember(async () =>
    isRating
      ? (await import('./PostAppointmentPage')).PostAppointmentPage
      : (await import('./ProviderDetailsPage')).ProviderDetailsPage,
  );
  await untilUserIdle();
  // Meanwhile she may have rated her video call, or opened the question from the list.
  if (asked.has(ratingIdOf(booking))) return;
  await Nav.push('/provider-details', <Page booking={booking} />);
}
