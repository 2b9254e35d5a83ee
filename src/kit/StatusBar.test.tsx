import { NavigationContext } from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import { StatusBar } from './StatusBar';

test.each([
  [true, 'light'],
  [false, 'dark'],
])("an iPhone's status bar is readable: on dark %s, %s", async (isOnDark, statusBarStyle) => {
  const setOptions = jest.fn();
  await render(
    <NavigationContext value={{ setOptions } as never}>
      <StatusBar isOnDark={isOnDark} />
    </NavigationContext>,
  );
  expect(setOptions).toHaveBeenCalledWith({ statusBarStyle });
});
