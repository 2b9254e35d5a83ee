import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addDays, today } from '../../../core/days';
import { getString } from '../../../core/Variables';
import { ChipsWidget } from '../../../forms/pickers/ChipsWidget';
import { DateSelector } from '../../../forms/pickers/DateSelector';
import { LoadingPage } from '../../../kit/loading/LoadingPage';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { useRequest } from '../useRequest';
import { BookingStepPage } from './BookingStepPage';
import type { Choices, StepAfter } from './Choices';
import { freeSlots } from './reserve';

/** Asks for the day, then loads its free times. */
export function BookingDatePage({
  answers: { selectedProvider, selectedBookingReason, selectedDate },
  keep,
  next,
}: StepAfter<'selectedProvider' | 'selectedBookingReason'>) {
  const { ask, waiting } = useRequest();
  const { bookingDate, whenWouldYouLikeToBook, gettingAvailableSlots, noSlots } = getString();
  // She may have thought about it past midnight.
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
    keep({ selectedDate: chosen.date });
    setStart({ day: chosen.date, taps: start.taps + 1 });
  };
  const findSlots = async (wanted: Choices['selectedDate']) => {
    const find = () => freeSlots({ selectedProvider, selectedBookingReason, selectedDate: wanted });
    const slots = await ask(find, { text: gettingAvailableSlots });
    if (!slots) return;
    if (slots.length === 0) return AlertPage.showFailure(noSlots, 'Please choose another day');
    keep({ slots });
    await next();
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
          callback={(chosen) => keep({ selectedDate: chosen })}
        />
      </BookingStepPage>
    </LoadingPage>
  );
}

const styles = StyleSheet.create({ near: { marginBottom: 10 } });
