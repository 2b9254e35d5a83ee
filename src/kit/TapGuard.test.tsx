import { act, fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../config/editions/kelo/appconfig.json';
import { Config } from '../core/config/Config';
import { Nav } from '../core/Nav';
import { Variables } from '../core/Variables';
import { WideButtonPrimarySolid } from './buttons/WideButtonPrimarySolid';
import { ignoreDoubleTap, noteTouch, useRowGuard } from './TapGuard';
import { Text } from './Text';
import { Touchable } from './Touchable';

const later = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const isAwake = () => screen.queryByRole('button', { name: 'Submit', disabled: false }) !== null;
const page = (refusal: boolean) => (
  <>
    <WideButtonPrimarySolid sends label="Submit" onPress={() => {}} />
    {refusal && <WideButtonPrimarySolid label="Got it" onPress={() => {}} />}
  </>
);

test('a button that sends ignores taps for a second after it has appeared, also after an error page has closed above it', async () => {
  jest.useFakeTimers();
  Variables.config = Config.fromMap(edition);
  noteTouch();
  const { rerender } = await render(page(false));
  await later(900);
  expect(isAwake()).toBe(false);
  await later(200);
  expect(isAwake()).toBe(true);

  await rerender(page(true));
  await later(2_000);
  noteTouch();
  await rerender(page(false));
  await later(900);
  expect(isAwake()).toBe(false);
  await later(200);
  expect(isAwake()).toBe(true);
  jest.useRealTimers();
});

test('after a page has changed by itself, taps are ignored for a moment', async () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  await render(
    <Touchable label={null} onPress={onPress}>
      <Text>Claims</Text>
    </Touchable>,
  );
  const tap = () => {
    noteTouch();
    return fireEvent.press(screen.getByRole('button'));
  };
  await tap();
  await later(5_000);
  await tap();
  expect(onPress).toHaveBeenCalledTimes(2);
  ignoreDoubleTap();
  await tap();
  expect(onPress).toHaveBeenCalledTimes(2);
  // Keyboards and screen readers are not affected.
  await fireEvent(screen.getByRole('button'), 'click', { nativeEvent: {} });
  expect(onPress).toHaveBeenCalledTimes(3);
  await later(400);
  await tap();
  expect(onPress).toHaveBeenCalledTimes(4);
  jest.useRealTimers();
});

function Rows({ names }: { names: readonly string[] }) {
  useRowGuard(names);
  return names.map((name) => <Text key={name}>{name}</Text>);
}

test('a row that moves takes no tap that was meant for another, and lets all others through', async () => {
  const isCovered = jest.spyOn(Nav, 'isCovered').mockReturnValue(true);
  jest.useFakeTimers();
  const onPress = jest.fn();
  const view = (...names: string[]) => (
    <>
      <Rows names={names} />
      <Touchable label={null} onPress={onPress}>
        <Text>Claims</Text>
      </Touchable>
    </>
  );
  const { rerender } = await render(view('Amo'));
  const moveAndTap = async (...names: string[]) => {
    await later(5_000);
    noteTouch();
    await rerender(view(...names));
    noteTouch();
    await fireEvent.press(screen.getByRole('button'));
  };
  await moveAndTap('Themba', 'Amo');
  expect(onPress).toHaveBeenCalledTimes(1);
  isCovered.mockReturnValue(false);
  await moveAndTap('Amo', 'Themba');
  expect(onPress).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
