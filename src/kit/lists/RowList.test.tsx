import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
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
