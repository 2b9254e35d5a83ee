import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addDays, today } from '../../../core/days';
import { Nav } from '../../../core/Nav';
import { getString } from '../../../core/Variables';
import { ChipsWidget } from '../../../forms/pickers/ChipsWidget';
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
  const near = [
    { title: 'Today', date: today() },
    { title: 'Tomorrow', date: addDays(today(), 1) },
  ];
  // Each tap on a chip starts a new selector, which shows that day.
  const [start, setStart] = useState({ day, taps: 0 });
  const chooseNear = (titles: string[]) => {
    const chosen = near.find(({ title, date }) => titles.includes(title) && date !== day);
    if (!chosen) return;
    CarescoutBloc.choose({ selectedDate: chosen.date });
    setStart({ day: chosen.date, taps: start.taps + 1 });
  };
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
        styleKey="BookingDatePage"
        title={bookingDate}
        summary={selectedBookingReason.name}
        question={whenWouldYouLikeToBook}
        onNext={day && (() => findSlots(day))}
      >
        <View style={styles.near}>
          <ChipsWidget
            items={near}
            selected={near.flatMap(({ title, date }) => (date === day ? title : []))}
            onChanged={chooseNear}
          />
        </View>
        <DateSelector
          key={start.taps}
          type="all"
          yearOffset={1}
          yearCount={5}
          reverseYears
          allowPast={false}
          allowFuture
          initialDate={start.day}
          callback={(chosen) => CarescoutBloc.choose({ selectedDate: chosen })}
        />
      </BookingStepPage>
    </LoadingPage>
  );
}

const styles = StyleSheet.create({ near: { marginBottom: 10 } });
