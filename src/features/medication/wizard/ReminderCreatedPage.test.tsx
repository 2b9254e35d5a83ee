import { render, screen } from '@testing-library/react-native';
import edition from '../../../../config/editions/kelo/appconfig.json';
import { Config } from '../../../core/config/Config';
import { Variables } from '../../../core/Variables';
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
