import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { nullOnError } from '../../../core/log/nullOnError';
import { logPath } from '../../../core/log/usageLog';
import { Nav, usePage } from '../../../core/Nav';
import { getParams } from '../../../core/utils';
import { configuration, Variables } from '../../../core/Variables';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { BotWidget } from '../../../kit/web/BotWidget';
import { sendRating } from '../sendRating';

const NEXT = '/virtual-care';

/** Does nothing when the member has opened another page in the meantime. */
async function leadOn(): Promise<void> {
  if (Nav.pagesAbove('/').length > 0) return;
  void logPath(NEXT);
  await Nav.push(NEXT);
}

/** Sends the rating, then opens the next page. */
async function rate({ id, bookingId }: Booking, data: string | undefined): Promise<void> {
  if (data === undefined) return;
  const result = await sendRating(data, { ratingReferenceId: id ?? bookingId, ratingType: 'physicalAppointment' });
  if (!result) return;
  if (result.status === 'accepted') await leadOn();
  else await AlertPage.showRefusal('Your rating was not sent', result);
}

/** A bot asks for a rating of the appointment. */
export function PostAppointmentPage({ booking }: { booking: Booking }) {
  const { close } = usePage();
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
