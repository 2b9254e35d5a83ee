import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import appConfig from '../../config/editions/kelo/appconfig.json';
import { Config } from '../core/config/Config';
import { Variables } from '../core/Variables';
import { type SliderController, SliderWidget } from './SliderWidget';

beforeAll(() => {
  Variables.config = Config.fromMap(appConfig);
});

/** The width of one picture on the screen of these tests. */
const PLACE = 130;

const items = ['Card', 'Claims', 'Doctors'].map((title) => ({ title, description: `Your ${title.toLowerCase()}` }));

test('the button describes the picture in the middle, also after the list has become shorter', async () => {
  const changed = jest.fn();
  const tapped = jest.fn();
  const slider = (count: number) => (
    <SliderWidget items={items.slice(0, count)} onTap={tapped} onPageChanged={changed} showButton />
  );
  await render(slider(3));
  const strip = screen.getByTestId('strip');
  await fireEvent.scroll(strip, { nativeEvent: { contentOffset: { x: 9999, y: 0 } } });
  expect(changed.mock.calls).toEqual([[2]]);
  await fireEvent.press(screen.getByRole('button', { name: 'Your doctors' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Card' }));
  expect(tapped.mock.calls).toEqual([[items[2]], [items[0]]]);

  await screen.rerender(slider(1));
  expect(screen.getByRole('button', { name: 'Your card' })).toBeVisible();
});

test('reports pictures that the member brings to the middle, but not those that the controller does', async () => {
  const changed = jest.fn();
  const controller = createRef<SliderController>();
  await render(<SliderWidget items={items} onTap={() => {}} onPageChanged={changed} controller={controller} />);
  const strip = screen.getByTestId('strip');
  const scrollTo = (picture: number) =>
    fireEvent.scroll(strip, { nativeEvent: { contentOffset: { x: picture * PLACE, y: 0 } } });
  controller.current?.animateToPage(2);
  for (const picture of [1, 2]) await scrollTo(picture);
  expect(changed).not.toHaveBeenCalled();
  await scrollTo(1);
  expect(changed.mock.calls).toEqual([[1]]);
});
