import { useState } from 'react';
import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { Constants } from '../../../core/Constants';
import { Nav } from '../../../core/Nav';
import { getColor } from '../../../core/style';
import { getString } from '../../../core/Variables';
import { submit } from '../../../forms/flow/submit';
import { StepTabs } from '../../../forms/pickers/StepTabs';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { Load } from '../../../kit/Load';
import { RowList } from '../../../kit/lists/RowList';
import { Page } from '../../../kit/Page';
import { EmptySection } from '../../../kit/prompts/EmptySection';
import { IncompleteNote } from '../../../kit/prompts/IncompleteNote';
import { useRerender } from '../../../kit/useRerender';
import { BookingCardWidget } from './BookingCardWidget';
import { BookingResultPage } from './BookingResultPage';
import { bookingInDoubt } from './book';
import { getBookings, isAskedAbout } from './savedBookings';

/** The bookings that are stored on this phone. */
export function BookingsPage() {
  const [tab, setTab] = useState(0);
  const text = getString();
  // A video consultation can be entered shortly before it starts.
  useRerender(Constants.minute);
  return (
    <Page
      flush
      scrolls={false}
      appBar={
        <AppBarWidget
          title={text.bookings}
          backgroundColor={getColor('BookingCardWidget', 'color1')}
          bottom={<StepTabs titles={[text.upcoming, text.history]} open={tab} onOpen={setTab} />}
        />
      }
      pinned={<WideButtonPrimarySolid label={text.makeABooking} onPress={() => void Nav.push('/provider')} />}
    >
      <Load how="fresh" from={getBookings}>
        {({ upcoming, past, unconfirmed, hasAny, isComplete }) =>
          tab === 0 ? (
            <List
              bookings={[...unconfirmed, ...upcoming, ...past.filter(isAskedAbout)]}
              unconfirmed={unconfirmed}
              isComplete={isComplete}
              nothing={hasAny ? text.youHaveNoUpcomingBookings : text.noMadeABookingsYet}
            />
          ) : (
            <List
              bookings={past}
              isComplete={isComplete}
              nothing={hasAny ? text.youHaveNoPastBookings : text.youHaveNotBookingsYet}
            />
          )
        }
      </Load>
    </Page>
  );
}

/** Asks the partner to confirm a booking again, then reloads the list. */
async function askOnce(booking: Booking): Promise<void> {
  const request = submit(bookingInDoubt, booking);
  const way = Nav.wayHere();
  await Nav.push('/booking-results', <BookingResultPage booking={booking} request={request} />);
  await Nav.endAt('/bookings', way);
}

interface ListProps {
  bookings: readonly Booking[];
  /** The unconfirmed ones among `bookings`. */
  unconfirmed?: readonly Booking[];
  isComplete: boolean;
  nothing: string;
}

const UNREAD = "Some of your bookings can't be read. To hear when they are, contact support.";

const List = ({ bookings, unconfirmed = [], isComplete, nothing }: ListProps) =>
  bookings.length === 0 ? (
    <EmptySection message={isComplete ? nothing : UNREAD} />
  ) : (
    <RowList
      items={bookings}
      keyOf={({ id }) => id}
      header={isComplete ? undefined : <IncompleteNote message={UNREAD} />}
      row={(booking) => {
        const onAsk = unconfirmed.includes(booking) ? () => void askOnce(booking) : undefined;
        return <BookingCardWidget booking={booking} onAsk={onAsk} />;
      }}
    />
  );
