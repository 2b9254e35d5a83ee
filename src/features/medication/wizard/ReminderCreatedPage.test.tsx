import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import edition from '../../../../config/editions/kelo/appconfig.json';
import { Config } from '../../../core/config/Config';
import { injected } from '../../../core/injected';
import { Nav } from '../../../core/Nav';
import { Variables } from '../../../core/Variables';
import { names, open } from '../../../forms/flow/__mocks__/pages';
import { type Flow, FlowStart } from '../../../forms/flow/Flow';
import { newMedicationSchedule } from './answers';
import { ReminderCreatedPage } from './ReminderCreatedPage';

test.each<[string, boolean | null | 'unknown', boolean]>([
  ['Setting your reminders', 'unknown', false],
  ['Your reminders are set', true, false],
  ['This phone stays silent', false, false],
  ['The reminders are not set yet', null, false],
  ['No reminder will come', true, true],
])('shows "%s" (phone shows reminders: %s, all times have passed: %s)', async (title, isShown, isOver) => {
  Variables.config = Config.fromMap(edition);
  const plan = newMedicationSchedule({ interval: 1, duration: 0 });
  // Its only time on the last day has passed.
  if (isOver) Object.assign(plan, { lastDay: plan.firstDay, times: '00:00' });
  const isReminding = isShown === 'unknown' ? new Promise<never>(() => {}) : Promise.resolve(isShown);
  await render(<ReminderCreatedPage plan={plan} isReminding={isReminding} />);
  expect(await screen.findByText(title)).toBeOnTheScreen();
});

test('new reminders lead to the medicine, and close no half-filled claim below', async () => {
  injected.loadRoutes = async () => ({ '/medication-manager': async () => () => null });
  const flow = (page: string): Flow<object> => ({ title: '', steps: { page: { page: () => <Text>{page}</Text> } } });
  await open();
  await act(async () => void Nav.push('/documents', <FlowStart flow={flow('documents')} />));
  await act(async () => void Nav.push('/medicine', <Text>medicine</Text>));
  await act(async () => void Nav.push('/add-reminders-summary', <FlowStart flow={flow('summary')} />));
  const plan = newMedicationSchedule({ interval: 1, duration: 0 });
  const created = <ReminderCreatedPage plan={plan} isReminding={Promise.resolve(true)} />;
  await act(async () => void Nav.push('/reminder-created', created));
  await fireEvent.press(screen.getByRole('button', { name: 'OK' }));
  await waitFor(() => expect(names()).toEqual(['/', '/documents', '/medication-manager']));
});
