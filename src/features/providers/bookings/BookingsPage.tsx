import { useState } from 'react';
import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { Nav } from '../../../core/Nav';
import { getColor } from '../../../core/style';
import { getString } from '../../../core/Variables';
import { StepTabs } from '../../../forms/pickers/StepTabs';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { Load } from '../../../kit/Load';
import { SimpleListWidget } from '../../../kit/lists/SimpleListWidget';
import { Page } from '../../../kit/Page';
import { Nothing } from '../../../kit/prompts/Nothing';
import { BookingCardWidget } from './BookingCardWidget';
import { getBookings } from './keptBookings';

/** The member's bookings, as this phone keeps them. */
export function BookingsPage() {
  const [tab, setTab] = useState(0);
  const text = getString();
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
      <Load fresh from={getBookings}>
        {({ upcoming, past, hasAny }) =>
          tab === 0 ? (
            <List bookings={upcoming} nothing={hasAny ? text.youHaveNoUpcomingBookings : text.noMadeABookingsYet} />
          ) : (
            <List bookings={past} nothing={hasAny ? text.youHaveNoPastBookings : text.youHaveNotBookingsYet} />
          )
        }
      </Load>
    </Page>
  );
}

const List = ({ bookings, nothing }: { bookings: readonly Booking[]; nothing: string }) =>
  bookings.length === 0 ? (
    <Nothing message={nothing} />
  ) : (
    <SimpleListWidget
      itemCount={bookings.length}
      rowBuilder={(index) => (bookings[index] ? <BookingCardWidget booking={bookings[index]} /> : null)}
    />
  );
