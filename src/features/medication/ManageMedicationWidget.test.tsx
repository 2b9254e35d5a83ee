import { fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { Config } from '../../core/config/Config';
import { kv } from '../../core/platform/kv';
import { getString, Variables } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { alone } from './__mocks__/naledisMedicine';
import { ManageMedicationWidget } from './ManageMedicationWidget';
import { newMedicationSchedule } from './wizard/answers';

test('never says that the reminders of a medicine end while its other courses cannot be read', async () => {
  Variables.config = Config.fromMap(edition);
  jest.spyOn(kv, 'get').mockRejectedValue(new Error('busy'));
  const told = jest.spyOn(AlertPage, 'show').mockResolvedValue(null);
  await render(<ManageMedicationWidget course={alone(newMedicationSchedule({}))} />);
  await fireEvent.press(screen.getByRole('button', { name: 'DELETE' }));
  await new Promise(setImmediate);
  expect(told.mock.calls.map(([title]) => title)).toEqual([getString().tryAgain]);
});
