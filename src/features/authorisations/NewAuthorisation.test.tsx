import { act, render } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { sendEmail } from '../../clients/legacy/sendEmail';
import { Config } from '../../core/config/Config';
import { openFileExplorer } from '../../core/files/openFileExplorer';
import { Variables } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { MedicineAuthorisationRequestPage } from './medicine/MedicineAuthorisationRequestPage';
import { NewAuthorisation } from './NewAuthorisation';

jest.mock('../../clients/legacy/sendEmail');
jest.mock('../../core/files/openFileExplorer');
jest.mock('./medicine/MedicineAuthorisationRequestPage', () => ({
  MedicineAuthorisationRequestPage: jest.fn(() => null),
}));

const prescription = { name: 'prescription.pdf', extension: 'pdf', bytes: new Uint8Array() };

test('sends no request when the prescription could not be read or was not chosen', async () => {
  Variables.config = Config.fromMap(edition);
  jest.mocked(sendEmail).mockResolvedValue({ status: 'accepted', message: null });
  jest
    .mocked(openFileExplorer)
    .mockRejectedValueOnce(new Error('In a cloud that does not answer'))
    .mockResolvedValueOnce(null)
    .mockResolvedValueOnce(prescription);
  const told = jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
  await render(<NewAuthorisation beneficiaryNumber="01" type="medication" />);
  const form = jest.mocked(MedicineAuthorisationRequestPage).mock.lastCall?.[0];
  await act(async () => form?.onDone({ conditionName: 'Asthma' }));
  expect(told.mock.calls.map(([title]) => title)).toEqual([
    'Add attachment',
    'Add a document',
    'File not read',
    'Add attachment',
    'Add a document',
    'Add attachment',
    'Add a document',
    'Success',
  ]);
  expect(jest.mocked(sendEmail).mock.calls.map(([{ file }]) => file)).toEqual([prescription]);
});
