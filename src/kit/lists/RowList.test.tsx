import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { Variables } from '../../core/Variables';
import { noteTouch } from '../TapGuard';
import { Touchable } from '../Touchable';
import { RowList } from './RowList';

test('each item has its own row, even if a back end repeats or omits its number', async () => {
  const warn = jest.spyOn(console, 'error');
  const items = [
    { number: '7', name: 'Dentist' },
    { number: '7', name: 'Optometrist' },
    { number: null, name: 'Pharmacy' },
    { number: null, name: 'Clinic' },
  ];
  await render(<RowList items={items} keyOf={({ number }) => number} row={({ name }) => <Text>{name}</Text>} />);
  expect(items.filter(({ name }) => !screen.queryByText(name))).toEqual([]);
  // React drops or repeats rows with equal keys.
  expect(warn).not.toHaveBeenCalled();
});

test('a tap that is on its way as another row takes the place is ignored; rows that come below stop none', async () => {
  Variables.config = Config.fromMap(edition);
  jest.useFakeTimers();
  const choose = jest.fn();
  const list = (names: string[]) => (
    <RowList
      items={names}
      keyOf={(name) => name}
      row={(name) => (
        <Touchable label={name} onPress={() => choose(name)}>
          <Text>{name}</Text>
        </Touchable>
      )}
    />
  );
  const tap = async (name: string) => {
    noteTouch();
    await fireEvent.press(screen.getByRole('button', { name }));
  };
  await render(list(['Naledi', 'Lesedi']));
  await tap('Lesedi');
  await screen.rerender(list(['Naledi', 'Lesedi', 'Amo']));
  await tap('Lesedi');
  expect(choose).toHaveBeenCalledTimes(2);
  await screen.rerender(list(['Naledi', 'Themba', 'Lesedi', 'Amo']));
  await tap('Themba');
  expect(choose).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
