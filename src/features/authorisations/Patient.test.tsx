import { render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { getBeneficiaries } from '../../clients/administrator/membership';
import { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { Config } from '../../core/config/Config';
import { notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { Patient } from './Patient';

jest.mock('../../clients/administrator/membership');

const name = [{ given: ['Themba'], family: 'Mokwena' }];
const family = Beneficiaries.fromMap({ entry: [{ resource: { id: '01', active: true, name } }] });

test.each([
  ['also when the family has not been loaded yet', () => Promise.resolve(family), 'Patient: Themba Mokwena'],
  ['by beneficiary number when the family fails to load', () => Promise.reject(new Error('Down')), 'Patient: 01'],
])('shows the patient of a request, %s', async (_, ask, words) => {
  notifyMemberChange();
  Variables.config = Config.fromMap(edition);
  jest.mocked(getBeneficiaries).mockImplementation(ask);
  await render(<Patient code="01" />);
  expect(await screen.findByText(words)).toBeVisible();
});
