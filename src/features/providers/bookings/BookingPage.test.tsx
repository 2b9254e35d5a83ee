import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { confirmBooking, confirmReservation, reserveSlot } from '../../../clients/virtual-care/bookings';
import { BookingReason } from '../../../clients/virtual-care/bookings/BookingReason';
import { Provider } from '../../../clients/virtual-care/bookings/Provider';
import { Slot } from '../../../clients/virtual-care/bookings/Slot';
import type { Day } from '../../../core/days';
import { injected } from '../../../core/injected';
import { User } from '../../../core/models/User';
import { Nav } from '../../../core/Nav';
import { names, open } from '../../../forms/flow/__mocks__/pages';
import { type Flow, FlowStart, type StepProps } from '../../../forms/flow/Flow';
import { BookingPage } from './BookingPage';
import type { Choices, StepAfter } from './Choices';
import { reserve } from './reserve';

jest.mock('../../../clients/virtual-care/bookings');

const claim: Flow<object> = { title: 'Add a claim', steps: { documents: { page: () => <Text>documents</Text> } } };
const booking: Flow<Choices> = {
  title: 'Booking',
  steps: { 'booking-checkout': { page: (props) => <BookingPage {...(props as StepAfter<keyof Choices>)} /> } },
};
const SlotsPage = ({ next }: StepProps<Choices>) => <Text onPress={() => void next()}>free times</Text>;
const selectedSlot = Slot.fromMap({ startDate: '2027-01-22T09:30:00', endDate: '2027-01-22T09:45:00' });
const choices = {
  selectedProvider: new Provider({ id: '0145678', name: 'DR DUBE' }),
  selectedBookingReason: new BookingReason({ id: 'B1', name: 'Check-up' }),
  selectedDate: '2027-01-22' as Day,
  selectedSlot,
  bookingUser: new User({ firstName: 'Amo' }),
};

beforeEach(() => {
  injected.loadRoutes = async () => ({ '/bookings': async () => () => null });
  jest.mocked(reserveSlot).mockResolvedValue({ id: 'RES1' } as Awaited<ReturnType<typeof reserveSlot>>);
  jest.mocked(confirmReservation).mockResolvedValue({ id: 'RES1' });
});

test.each([
  ['is booked', 'Confirmed', ['CONFIRM', 'Confirm', 'Got it']],
  ['is refused', 'Expired', ['CONFIRM', 'Confirm', 'Got it']],
  ['is cancelled', '', ['CANCEL', 'Yes']],
])('an appointment that %s leads to the bookings, and closes no half-filled claim below', async (_, status, taps) => {
  jest.mocked(confirmBooking).mockResolvedValue({ status } as Awaited<ReturnType<typeof confirmBooking>>);
  await open();
  await reserve(selectedSlot, choices);
  await act(async () => void Nav.push('/documents', <FlowStart flow={claim} />));
  await act(async () => void Nav.push('/provider-results', <Text>doctors</Text>));
  await act(async () => void Nav.push('/booking-checkout', <FlowStart flow={booking} known={choices} />));
  for (const name of taps) await fireEvent.press(await screen.findByRole('button', { name }));
  await waitFor(() => expect(names()).toEqual(['/', '/documents', '/bookings']));
});

test('"EDIT" leads to the free times though an earlier confirmation has arrived since', async () => {
  const confirmed = Promise.withResolvers<Awaited<ReturnType<typeof confirmBooking>>>();
  jest.mocked(confirmBooking).mockReturnValue(confirmed.promise);
  await open();
  await reserve(selectedSlot, choices);
  const fromSlots = { ...booking, steps: { slots: { page: SlotsPage }, ...booking.steps } };
  await act(async () => void Nav.push('/slots', <FlowStart flow={fromSlots} known={choices} />));
  await fireEvent.press(screen.getByText('free times'));
  for (const name of ['CONFIRM', 'Confirm']) await fireEvent.press(await screen.findByRole('button', { name }));
  await act(async () => Nav.closeDownTo('/slots'));
  await fireEvent.press(screen.getByText('free times'));
  await act(async () => confirmed.resolve({ status: 'Confirmed' } as never));
  for (const name of ['Got it', /^EDIT 09:30/]) await fireEvent.press(await screen.findByRole('button', { name }));
  expect(names()).toEqual(['/', '/slots']);
});

test('nothing covers a refusal that comes while she is on another page', async () => {
  const confirmed = Promise.withResolvers<Awaited<ReturnType<typeof confirmBooking>>>();
  jest.mocked(confirmBooking).mockReturnValue(confirmed.promise);
  await open();
  await reserve(selectedSlot, choices);
  await act(async () => void Nav.push('/booking-checkout', <FlowStart flow={booking} known={choices} />));
  for (const name of ['CONFIRM', 'Confirm']) await fireEvent.press(await screen.findByRole('button', { name }));
  await act(async () => void Nav.push('/support', <Text>support</Text>));
  await act(async () => confirmed.resolve({ status: 'Expired' } as never));
  await waitFor(() => expect(names()).toEqual(['/', '/booking-checkout', '/support', '/booking-results']));
});
