import { render, screen } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { BookingReason } from '../../clients/virtual-care/bookings/BookingReason';
import { Provider } from '../../clients/virtual-care/bookings/Provider';
import { Config } from '../../core/config/Config';
import type { Day } from '../../core/days';
import { Variables } from '../../core/Variables';
import { OpenFlow } from '../../forms/flow/Flow';
import { BookingUserSelectorPage } from './bookings/BookingUserSelectorPage';
import { CarescoutBloc } from './bookings/CarescoutBloc';
import { CarescoutBot } from './search/CarescoutBot';

jest.mock('../../clients/virtual-care/bookings');

const booking = new OpenFlow(CarescoutBloc, {
  selectedProvider: new Provider({ id: '0145678' }),
  selectedBookingReason: new BookingReason({ id: 'B1', name: 'Check-up' }),
  selectedDate: '2027-01-22' as Day,
  slots: [],
});

test.each([
  ['BookingReasonsPage', booking.page('booking-reasons')],
  ['BookingDatePage', booking.page('booking-date')],
  ['SlotsPage', booking.page('slots')],
  ['BookingUserSelectorPage', <BookingUserSelectorPage key="user" />],
  ['CarescoutBot', <CarescoutBot key="bot" />],
])('an edition gives %s a colour of its own', async (name, page) => {
  const colors = { ...appConfig.style.colors, [name]: { color1: '0xFFAA0000' } };
  Variables.config = Config.fromMap({ ...appConfig, style: { colors } });
  await render(page);
  expect(JSON.stringify(screen.toJSON())).toContain('#aa0000ff');
});
