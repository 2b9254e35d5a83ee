import { render, screen, userEvent } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import edition from '../../../../config/appconfig.json';
import { Config } from '../../../core/config/Config';
import { Nav } from '../../../core/Nav';
import { Variables } from '../../../core/Variables';
import { RequestChronicAuthorisationsPage } from './RequestChronicAuthorisationsPage';

let mockPatient = '';

jest.mock('../../member', () => ({
  MedicalAidBloc: { instance: { displayName: (code: string) => `Member ${code}` } },
  PerBeneficiary: ({ page }: { page: (code: string) => ReactElement }) => page(mockPatient),
}));

test('a request that is opened above another one changes neither its patient nor its answers', async () => {
  Variables.config = Config.fromMap(edition);
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  const begin = async (patient: string) => {
    mockPatient = patient;
    await render(<RequestChronicAuthorisationsPage />);
    await userEvent.press(screen.getByRole('switch'));
    await userEvent.press(screen.getByRole('button', { name: 'Next step' }));
    return push.mock.lastCall?.[1] as ReactElement;
  };
  const details = await begin('01');
  await render(details);
  await userEvent.type(screen.getByLabelText('Condition Name*'), 'Asthma');

  await begin('02');
  await render(details);
  expect(screen.getByText(/Member 01/)).toBeTruthy();
  expect(screen.getByDisplayValue('Asthma')).toBeTruthy();
});
