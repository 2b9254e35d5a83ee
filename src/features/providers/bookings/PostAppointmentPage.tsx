import { useEffect } from 'react';
import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { nullOnError } from '../../../core/log/nullOnError';
import { logPath } from '../../../core/log/usageLog';
import { Nav, usePage } from '../../../core/Nav';
import { getParams } from '../../../core/utils';
import { configuration, getString, Variables } from '../../../core/Variables';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { BotWidget } from '../../../kit/web/BotWidget';
import { sendRating } from '../sendRating';
import { asked, keepRated, ratingIdOf } from './savedBookings';

const NEXT = '/virtual-care';

/** Leads on from the home. A page that the member has come from, or has opened in the meantime, stays. */
async function leadOn(): Promise<void> {
  if (Nav.pagesAbove('/').length > 0) {
    await AlertPage.show('Thank you', 'Your rating was sent', [getString().ok], { success: true });
    return;
  }
  void logPath(NEXT);
  await Nav.push(NEXT);
}

/** Sends the rating, then opens the next page. */
async function rate(booking: Booking, data: string | undefined): Promise<void> {
  if (data === undefined) return;
  const ratingReferenceId = ratingIdOf(booking);
  const result = await sendRating(data, { ratingReferenceId, ratingType: 'physicalAppointment' });
  if (!result) return;
  if (result.status !== 'accepted') return void (await AlertPage.showRefusal('Your rating was not sent', result));
  keepRated(booking);
  await leadOn();
}

/** A bot asks for a rating of the appointment. */
export function PostAppointmentPage({ booking }: { booking: Booking }) {
  const { close } = usePage();
  useEffect(() => void asked.add(ratingIdOf(booking)), [booking]);
  const act = (action: string) => {
    const { data } = getParams(action);
    if (data !== undefined) close();
    // `pagesAbove` leaves out the home, which must stay open.
    if (action.includes('select-another-provider')) Nav.close(Nav.pagesAbove('/').slice(-1));
    else if (action.includes('virtualcare-home')) void nullOnError('rate_booking', () => rate(booking, data));
  };
  const { postcarescoutbot } = configuration();
  return <BotWidget url={`${postcarescoutbot}?uid=${Variables.primaryUser?.id}`} onAction={act} />;
}
