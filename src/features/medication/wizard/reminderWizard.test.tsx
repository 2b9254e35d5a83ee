import { act, fireEvent, screen } from '@testing-library/react-native';
import { Medication } from '../../../clients/legacy/Medication';
import { User } from '../../../core/models/User';
import { Nav, type OpenName } from '../../../core/Nav';
import { Variables } from '../../../core/Variables';
import { open } from '../../../forms/flow/__mocks__/pages';
import { startReminders } from './reminderWizard';

const begin = (LongDescription: string) => act(async () => void startReminders(new Medication({ LongDescription })));
const tap = (name: string | RegExp) =>
  fireEvent.press(screen.queryByRole('radio', { name }) ?? screen.getByRole('button', { name }));

test('the summary leads back to its own answers, though another medicine was begun since', async () => {
  jest.useFakeTimers();
  await open();
  Variables.primaryUser = new User({ firstName: 'Naledi' });
  await begin('Syrup');
  for (const name of ['One', 'Next', 'Next', 'Every day', 'Next', '1 Week', 'Next', /Naledi/]) await tap(name);
  await begin('Drops');
  await act(async () => Nav.closeDownTo('/add-reminders-summary' as OpenName));
  await tap(/^EDIT 1 Reminder/i);
  expect(screen.getByText('How many reminders would you like per day?')).toBeOnTheScreen();
  expect(screen.getByText('Syrup')).toBeOnTheScreen();
});
