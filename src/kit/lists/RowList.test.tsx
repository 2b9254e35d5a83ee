import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { RowList } from './RowList';

test('each item keeps its own row, also where a back end gives a number twice or none', async () => {
  const warn = jest.spyOn(console, 'error');
  const items = [
    { number: '7', name: 'Dentist' },
    { number: '7', name: 'Optometrist' },
    { number: null, name: 'Pharmacy' },
    { number: null, name: 'Clinic' },
  ];
  await render(<RowList items={items} keyOf={({ number }) => number} row={({ name }) => <Text>{name}</Text>} />);
  expect(items.filter(({ name }) => !screen.queryByText(name))).toEqual([]);
  // React leaves out or repeats rows whose keys are alike.
  expect(warn).not.toHaveBeenCalled();
});
