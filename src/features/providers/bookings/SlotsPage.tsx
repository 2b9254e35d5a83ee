import { formatWeekday } from '../../../core/days';
import { Nav, usePage } from '../../../core/Nav';
import { getString } from '../../../core/Variables';
import { SelectorButtonsWidget } from '../../../forms/pickers/SelectorButtonsWidget';
import { LoadingPage } from '../../../kit/loading/LoadingPage';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { CarescoutBloc, type Choices } from '../CarescoutBloc';
import { useRequest } from '../useRequest';
import { BookingStepPage } from './BookingStepPage';
import { choosePatient } from './choosePatient';
import { RequireChoices } from './RequireChoices';
import { nextFree, reserve } from './reserve';
import { withZone } from './savedBookings';

/** Asks for the time, reserves it, then asks for the patient. */
export const SlotsPage = () => (
  <RequireChoices needs={['selectedProvider', 'selectedBookingReason', 'selectedDate', 'slots']}>
    {(choices) => <Slots {...choices} />}
  </RequireChoices>
);

type Props = Pick<Choices, 'selectedProvider' | 'selectedBookingReason' | 'selectedDate' | 'slots'> & Partial<Choices>;

function Slots(choices: Props) {
  const { slots, selectedDate, selectedSlot } = choices;
  const { close } = usePage();
  const { ask, waiting } = useRequest();
  const { bookingTime, whatTimeWouldYouLikeToBook, reservingSlot, reservationFailed } = getString();
  const chosen = selectedSlot && slots.find(({ start }) => start === selectedSlot.start);

  const next = async (slot: NonNullable<typeof chosen>) => {
    const answer = await ask(() => reserve(slot, choices), { text: reservingSlot, title: reservationFailed });
    if (!answer) return;
    CarescoutBloc.choose(answer);
    if (answer.slots) {
      const free = nextFree(answer.slots, slot);
      const others = free ? `Still free: ${free}.` : 'There is no other time on this day.';
      await AlertPage.showFailure(reservationFailed, `${slot.time} is no longer free. ${others}`);
      if (!free) close();
      return;
    }
    const isNamed = await choosePatient();
    // After a double tap the reservation may be for another time by now.
    const isHeld = CarescoutBloc.choices.latest.reservationId === answer.reservationId;
    if (isNamed && isHeld) await Nav.push('/booking-checkout');
  };
  return (
    <LoadingPage {...waiting}>
      <BookingStepPage
        styleKey="SlotsPage"
        title={bookingTime}
        summary={withZone(formatWeekday(selectedDate), slots[0]?.start ?? Date.now())}
        question={whatTimeWouldYouLikeToBook}
        onNext={chosen && (() => next(chosen))}
      >
        <SelectorButtonsWidget
          // New times need a new list, without a selection.
          key={slots.map(({ time }) => time).join()}
          singleSelect
          areShort
          labels={slots.map(({ time }) => time)}
          initialSelected={chosen ? slots.indexOf(chosen) : -1}
          callback={(index) => CarescoutBloc.choose({ selectedSlot: slots[index] })}
        />
      </BookingStepPage>
    </LoadingPage>
  );
}
