import { formatWeekday } from '../../../core/days';
import { usePage } from '../../../core/Nav';
import { getString } from '../../../core/Variables';
import { SelectorButtonsWidget } from '../../../forms/pickers/SelectorButtonsWidget';
import { LoadingPage } from '../../../kit/loading/LoadingPage';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { useRequest } from '../useRequest';
import { BookingStepPage } from './BookingStepPage';
import type { StepAfter } from './Choices';
import { choosePatient } from './choosePatient';
import { nextFree, reserve } from './reserve';
import { withZone } from './savedBookings';

/** Asks for the time, reserves it, then asks for the patient. */
export function SlotsPage({
  answers,
  keep,
  next,
}: StepAfter<'selectedProvider' | 'selectedBookingReason' | 'selectedDate' | 'slots'>) {
  const { slots, selectedDate, selectedSlot } = answers;
  const { close } = usePage();
  const { ask, waiting } = useRequest();
  const { bookingTime, whatTimeWouldYouLikeToBook, reservingSlot, reservationFailed } = getString();
  const chosen = selectedSlot && slots.find(({ start }) => start === selectedSlot.start);

  const goOn = async (slot: NonNullable<typeof chosen>) => {
    const answer = await ask(() => reserve(slot, answers), { text: reservingSlot, title: reservationFailed });
    if (!answer) return;
    keep(answer);
    if (answer.slots) {
      const free = nextFree(answer.slots, slot);
      const others = free ? `Still free: ${free}.` : 'There is no other time on this day.';
      await AlertPage.showFailure(reservationFailed, `${slot.time} is no longer free. ${others}`);
      if (!free) close();
      return;
    }
    const bookingUser = await choosePatient();
    if (!bookingUser) return;
    keep({ bookingUser });
    await next();
  };
  return (
    <LoadingPage {...waiting}>
      <BookingStepPage
        styleKey="SlotsPage"
        title={bookingTime}
        summary={withZone(formatWeekday(selectedDate), slots[0]?.start ?? Date.now())}
        question={whatTimeWouldYouLikeToBook}
        onNext={chosen && (() => goOn(chosen))}
      >
        <SelectorButtonsWidget
          // New times need a new list, without a selection.
          key={slots.map(({ time }) => time).join()}
          singleSelect
          areShort
          labels={slots.map(({ time }) => time)}
          initialSelected={chosen ? slots.indexOf(chosen) : -1}
          callback={(index) => keep({ selectedSlot: slots[index] })}
        />
      </BookingStepPage>
    </LoadingPage>
  );
}
