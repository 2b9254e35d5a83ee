import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import appConfig from '../../../../config/editions/kelo/appconfig.json';
import { getPlace, searchPlaces } from '../../../clients/product/places';
import { Address } from '../../../clients/product/places/Address';
import { Provider } from '../../../clients/virtual-care/bookings/Provider';
import { Config } from '../../../core/config/Config';
import { Specialty } from '../../../core/models/Specialty';
import { Nav } from '../../../core/Nav';
import { Variables } from '../../../core/Variables';
import { LocationSearchWidget } from './LocationSearchWidget';
import { LocationWidget } from './LocationWidget';
import { nearbyProviders } from './nearbyProviders';
import { ProviderResultsPage } from './ProviderResultsPage';

jest.mock('../../../clients/product/places');
jest.mock('./nearbyProviders');

const town = new Address({ latitude: -25.7, longitude: 28, name: 'Equestria' });
beforeAll(() => {
  Variables.config = Config.fromMap(appConfig);
});

test('calls back with a chosen place, and not at all when the member goes back', async () => {
  const callback = jest.fn();
  const opened = jest.spyOn(Nav, 'push').mockResolvedValueOnce(null).mockResolvedValue(town);
  await render(<LocationWidget label="Search in" place={town} callback={callback} />);
  const bar = screen.getByRole('button', { name: 'Search in Equestria' });
  await fireEvent.press(bar);
  expect(callback).not.toHaveBeenCalled();
  await fireEvent.press(bar);
  expect(callback.mock.calls).toEqual([[town]]);
  expect(opened).toHaveBeenCalledWith('/new-location');
});

test('says how far away a practice is only if that is known, and finds those in the network of her plan', async () => {
  const practices = { Dube: null, Botha: 0.4, Nkosi: 12 };
  const found = Object.entries(practices).map(([name, distance]) =>
    Object.assign(new Provider({ id: name, name, line2: 'Main Road' }), { distance, isInNetwork: name === 'Botha' }),
  );
  jest.mocked(nearbyProviders).mockResolvedValue(found);
  await render(<ProviderResultsPage specialty={new Specialty({ name: 'GP', code: '014' })} place={town} />);
  for (const words of ['Main Road', 'Main Road · less than 1 km', 'Main Road · 12.0 km'])
    expect(await screen.findByText(words)).toBeOnTheScreen();
  await userEvent.press(screen.getByText('In Network'));
  expect(screen.getAllByText(/^Main Road/)).toEqual([screen.getByText('Main Road · less than 1 km')]);
});

test('calls back with null when a place cannot be found, and not after the page was left', async () => {
  const item = { id: 'P1', text: 'Equestria, Pretoria', offset: 0, length: 5 };
  jest.mocked(searchPlaces).mockResolvedValue([item]);
  jest.mocked(getPlace).mockRejectedValueOnce(new Error('Down')).mockResolvedValue(town);
  const callback = jest.fn();
  await render(<LocationSearchWidget text="Eques" callback={callback} />);
  for (const _ of [1, 2]) await userEvent.press(await screen.findByRole('button', { name: item.text }));
  expect(callback.mock.calls).toEqual([[null], [town]]);

  const late = Promise.withResolvers<Address>();
  jest.mocked(getPlace).mockReturnValue(late.promise);
  await userEvent.press(await screen.findByRole('button', { name: item.text }));
  await screen.unmount();
  late.resolve(town);
  await late.promise;
  expect(callback).toHaveBeenCalledTimes(2);
});
