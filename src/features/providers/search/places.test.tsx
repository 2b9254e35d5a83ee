import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import appConfig from '../../../../config/editions/kelo/appconfig.json';
import { getPlace, searchPlaces } from '../../../clients/product/places';
import { Address } from '../../../clients/product/places/Address';
import { Config } from '../../../core/config/Config';
import { Nav } from '../../../core/Nav';
import { Variables } from '../../../core/Variables';
import { LocationSearchWidget } from './LocationSearchWidget';
import { LocationWidget } from './LocationWidget';

jest.mock('../../../clients/product/places');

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
