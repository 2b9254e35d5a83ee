import { fireEvent, render } from '@testing-library/react-native';
import edition from '../../../../config/editions/kelo/appconfig.json';
import { signedIn } from '../../../clients/administrator/__mocks__/signedIn';
import { BeneficiaryDetails } from '../../../clients/administrator/membership/BeneficiaryDetails';
import { Config } from '../../../core/config/Config';
import { Variables } from '../../../core/Variables';
import { MedicalAidBloc } from '../../member';
import { AddDependantPage } from './AddDependantPage';

jest.mock('../../../core/http/http');

beforeEach(() => {
  signedIn();
  Variables.config = Config.fromMap(edition);
  const identifier = [{ type: { text: 'BeneficiaryNumber' }, value: '00' }];
  MedicalAidBloc.currentBeneficiaryDetails = BeneficiaryDetails.fromMap({ identifier });
});

async function open() {
  const page = await render(<AddDependantPage />);
  return { ...page, next: () => page.getByRole('button', { name: 'Next step' }) };
}

test('a second wizard above the first starts empty, and keeps its answers when the first closes', async () => {
  const lower = await open();
  await fireEvent.press(lower.getByRole('button', { name: 'Parent' }));
  expect(lower.next()).toBeEnabled();
  const upper = await open();
  expect(upper.next()).toBeDisabled();
  await fireEvent.press(upper.getByRole('button', { name: 'Spouse' }));
  await lower.unmount();
  await upper.rerender(<AddDependantPage />);
  expect(upper.next()).toBeEnabled();
});

test("does not prefill the next dependant's form with the last one's answers", async () => {
  const child = await open();
  await fireEvent.press(child.getByRole('button', { name: 'Biological child' }));
  await child.unmount();
  expect((await open()).next()).toBeDisabled();
});
