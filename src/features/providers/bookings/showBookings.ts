import { Nav } from '../../../core/Nav';

const BOOKINGS = '/bookings';

/** Ends the way to a booking at the list of all bookings, with only the home beneath it. */
export async function showBookings(): Promise<void> {
  await Nav.load(BOOKINGS);
  const way = Nav.pagesAbove('/');
  void Nav.push(BOOKINGS);
  Nav.close(way);
}
