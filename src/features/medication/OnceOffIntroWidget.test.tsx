import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SecureData } from '../../core/stores/SecureData';
import { OnceOffIntroWidget } from './OnceOffIntroWidget';

const visit = () =>
  render(
    <OnceOffIntroWidget storageKey="add_medication" intro={(onDone) => <Text onPress={onDone}>Welcome</Text>}>
      <Text>Add</Text>
    </OnceOffIntroWidget>,
  );

test('shows the introduction on the first visit only, even if the member left it early', async () => {
  const first = await visit();
  await fireEvent.press(await screen.findByText('Welcome'));
  expect(screen.getByText('Add')).toBeOnTheScreen();
  await first.unmount();

  await SecureData.clearData();
  const left = await visit();
  await screen.findByText('Welcome');
  await left.unmount();
  await visit();
  expect(await screen.findByText('Add')).toBeOnTheScreen();
});

test('skips the introduction if the storage is full', async () => {
  await SecureData.clearData();
  jest.spyOn(SecureData, 'saveData').mockRejectedValueOnce(new Error('full'));
  await visit();
  expect(await screen.findByText('Add')).toBeOnTheScreen();
});
