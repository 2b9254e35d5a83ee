import { NavigationContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { BackHandler } from 'react-native';
import { injected } from '../core/injected';
import { Nav } from '../core/Nav';
import { useBack } from './useBack';

test('"back" undoes a step of the page on top, never one of a page beneath it', async () => {
  const isFocused = jest.fn();
  const setOptions = jest.fn();
  const screen = { isFocused, setOptions } as never;
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  const back = jest.fn();
  const { rerender } = await renderHook(useBack, {
    initialProps: back as (() => void) | undefined,
    wrapper: ({ children }: PropsWithChildren) => <NavigationContext value={screen}>{children}</NavigationContext>,
  });
  const press = listen.mock.lastCall?.[1] as unknown as () => boolean;

  isFocused.mockReturnValue(false);
  expect(press()).toBe(false);
  expect(back).not.toHaveBeenCalled();

  isFocused.mockReturnValue(true);
  expect(press()).toBe(true);
  expect(back).toHaveBeenCalledTimes(1);

  // The page of her last tap hasn't opened yet.
  injected.loadRoutes = () => new Promise(() => {});
  const tapped = Nav.push('/claims');
  expect(press()).toBe(true);
  expect(back).toHaveBeenCalledTimes(1);
  expect(await tapped).toBeNull();

  await rerender(undefined);
  expect(setOptions.mock.calls).toEqual([[{ gestureEnabled: false }], [{ gestureEnabled: true }]]);
});
