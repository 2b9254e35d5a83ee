import { render, screen } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { BookingReason } from '../../clients/virtual-care/bookings/BookingReason';
import { Provider } from '../../clients/virtual-care/bookings/Provider';
import { Config } from '../../core/config/Config';
import type { Day } from '../../core/days';
import { Variables } from '../../core/Variables';
import { BookingDatePage } from './bookings/BookingDatePage';
import { BookingReasonsPage } from './bookings/BookingReasonsPage';
import { BookingUserSelectorPage } from './bookings/BookingUserSelectorPage';
import { SlotsPage } from './bookings/SlotsPage';
import { CarescoutBloc } from './CarescoutBloc';
import { CarescoutBot } from './search/CarescoutBot';

jest.mock('../../clients/virtual-care/bookings');

test.each(Object.entries({ BookingReasonsPage, BookingDatePage, SlotsPage, BookingUserSelectorPage, CarescoutBot }))(
  'an edition gives %s a colour of its own',
  async (name, Page) => {
    const colors = { ...appConfig.style.colors, [name]: { color1: '0xFFAA0000' } };
    Variables.config = Config.fromMap({ ...appConfig, style: { colors } });
    CarescoutBloc.choose({
      selectedProvider: new Provider({ id: '0145678' }),
      selectedBookingReason: new BookingReason({ id: 'B1', name: 'Check-up' }),
      selectedDate: '2027-01-22' as Day,
      slots: [],
    });
    await render(<Page />);
    expect(JSON.stringify(screen.toJSON())).toContain('#aa0000ff');
  },
);
