import { fireEvent, render } from '@testing-library/react-native';
import edition from '../../../../config/editions/kelo/appconfig.json';
import { signedIn } from '../../../clients/administrator/__mocks__/signedIn';
import { BeneficiaryDetails } from '../../../clients/administrator/membership/BeneficiaryDetails';
import { TownInfo } from '../../../clients/administrator/membership/VeltLocation';
import { Config } from '../../../core/config/Config';
import { reply } from '../../../core/http/__mocks__/reply';
import { CallFailure, httpGet, httpPost } from '../../../core/http/http';
import { Variables } from '../../../core/Variables';
import { PickedFile } from '../../../forms/blocks/PickedFile';
import { OpenFlow } from '../../../forms/flow/Flow';
import { MedicalAidBloc } from '../../member';
import { AddDependantPage, AddRemoveDependantBloc } from './AddDependantPage';
import { steps } from './steps';

jest.mock('../../../core/http/http');

const identifier = [{ type: { text: 'BeneficiaryNumber' }, value: '00' }];

beforeEach(() => {
  signedIn();
  Variables.config = Config.fromMap(edition);
  MedicalAidBloc.currentBeneficiaryDetails = BeneficiaryDetails.fromMap({ identifier });
});

async function open() {
  const page = await render(<AddDependantPage />);
  await page.findByRole('button', { name: 'Next step' });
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

test('after a lost answer the answers are offered by name, in place of all others, until that dependant is added', async () => {
  jest.mocked(httpGet).mockResolvedValue(reply({ identifier, entry: [] }));
  const send = async (name: string) => {
    const request = new OpenFlow(AddRemoveDependantBloc, { relationshipType: 'Biological child', name }).send();
    const { status } = await request.answer;
    await request.told();
    return status;
  };
  jest.mocked(httpPost).mockRejectedValueOnce(new CallFailure('timed out'));
  expect(await send('Zinhle')).toBe('unknown');
  const again = await open();
  expect(again.next()).toBeDisabled();
  await again.unmount();

  const siphosPaper = new PickedFile('sipho-id.pdf', new Uint8Array());
  const sipho = new OpenFlow(AddRemoveDependantBloc, { name: 'Sipho', proofOfIdentity: siphosPaper });
  const [first = ''] = sipho.path;
  const begun = await render(sipho.page(first));
  await fireEvent.press(begun.getByRole('button', { name: 'Go on with Zinhle' }));
  expect(begun.getByRole('button', { name: 'Next step' })).toBeEnabled();
  expect(sipho.answers.latest).toEqual({ relationshipType: 'Biological child', name: 'Zinhle' });
  await begun.unmount();

  jest.mocked(httpPost).mockResolvedValue(reply({ Response: { status: 200, resultCode: 200 } }));
  for (const [name, offers] of [
    ['Thando', 1],
    ['Zinhle', 0],
  ] as const) {
    expect(await send(name)).toBe('accepted');
    const next = await open();
    expect(next.queryAllByText('Go on with Zinhle')).toHaveLength(offers);
    await next.unmount();
  }
});

test('says that a suburb typed in place of the chosen one still has to be searched for', async () => {
  const physicalTown = TownInfo.fromMap({ suburb: 'Equestria', postalCode: '0184' });
  const adding = new OpenFlow(AddRemoveDependantBloc, { physicalTown, isPostalSame: true });
  const page = await render(adding.page(steps.contactDetails.name));
  const hint = () => page.queryByText('Tap "Search" to choose the town');
  expect(hint()).toBeNull();
  await fireEvent.changeText(page.getByLabelText('Physical address'), 'Hatfield');
  expect(hint()).toBeVisible();
});
