import type { ComponentType } from 'react';
import type { Flow, StepProps } from '../../../forms/flow/Flow';
import { BookingDatePage } from './BookingDatePage';
import { BookingPage } from './BookingPage';
import { BookingReasonsPage } from './BookingReasonsPage';
import type { Choices, StepAfter } from './Choices';
import { SlotsPage } from './SlotsPage';

/** The order of the pages sees to it that the choices are there. */
const step = <K extends keyof Choices>(Page: ComponentType<StepAfter<K>>) => ({
  page: Page as ComponentType<StepProps<Choices>>,
});

/** A booking with the provider that it starts with. The summary sends it by itself, and shows what became of it. */
export const CarescoutBloc: Flow<Choices> = {
  title: 'Booking',
  steps: {
    'booking-reasons': step(BookingReasonsPage),
    'booking-date': step(BookingDatePage),
    slots: step(SlotsPage),
    'booking-checkout': step(BookingPage),
  },
};
