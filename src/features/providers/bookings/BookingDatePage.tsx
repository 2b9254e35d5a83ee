import { today } from '../../../core/days';
import { Nav } from '../../../core/Nav';
import { getString } from '../../../core/Variables';
import { DateSelector } from '../../../forms/pickers/DateSelector';
import { LoadingPage } from '../../../kit/loading/LoadingPage';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { CarescoutBloc, type Choices } from '../CarescoutBloc';
import { useRequest } from '../useRequest';
import { BookingStepPage } from './BookingStepPage';
import { RequireChoices } from './RequireChoices';
import { freeSlots } from './reserve';

/** Asks for the day, then loads its free times. */
export const BookingDatePage = () => (
  <RequireChoices needs={['selectedProvider', 'selectedBookingReason']}>
    {(choices) => <DatePage {...choices} />}
  </RequireChoices>
);

type Props = Pick<Choices, 'selectedProvider' | 'selectedBookingReason'> & Partial<Choices>;

function DatePage({ selectedProvider, selectedBookingReason, selectedDate }: Props) {
  const { ask, waiting } = useRequest();
  const { bookingDate, whenWouldYouLikeToBook, gettingAvailableSlots, noSlots } = getString();
  // The day chosen for an earlier booking may be past.
  const day = selectedDate && selectedDate >= today() ? selectedDate : undefined;
  const findSlots = async (wanted: Choices['selectedDate']) => {
    const find = () => freeSlots({ selectedProvider, selectedBookingReason, selectedDate: wanted });
    const slots = await ask(find, { text: gettingAvailableSlots });
    if (!slots) return;
    if (slots.length === 0) return AlertPage.showFailure(noSlots, 'Please choose another day');
    CarescoutBloc.choose({ slots });
    await Nav.push('/slots');
  };
  return (
    <LoadingPage {...waiting}>
      <BookingStepPage
        title={bookingDate}
        summary={selectedBookingReason.name}
        question={whenWouldYouLikeToBook}
        onNext={day && (() => findSlots(day))}
      >
        <DateSelector
          type="all"
          yearOffset={1}
          yearCount={5}
          reverseYears
          allowPast={false}
          allowFuture
          initialDate={day}
          callback={(chosen) => CarescoutBloc.choose({ selectedDate: chosen })}
        />
      </BookingStepPage>
    </LoadingPage>
  );
}
