import { act, fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { saveConsent } from '../../clients/administrator/consents';
import { PurselyStatus, PurselyStatusAdaptor } from '../../clients/administrator/wallet/PurselyStatus';
import { Config } from '../../core/config/Config';
import type { DependantCode } from '../../core/memberNumber';
import { accepted } from '../../core/models/Result';
import { Nav, PageId } from '../../core/Nav';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { PurselyBloc } from './PurselyBloc';
import { PurselyPage } from './PurselyPage';

jest.mock('../../clients/administrator/consents');

const noVault = new PurselyStatusAdaptor({ purselyStatus: new PurselyStatus({ insurance: [] }) });

/** Opens the wallet without a consent. */
async function open(beneficiaryNumber: DependantCode, status: typeof PurselyBloc.statusObserver.latest) {
  signedIn();
  Variables.config = Config.fromMap(edition);
  identity.dependantCode = beneficiaryNumber;
  PurselyBloc.statusObserver.setValue(status);
  jest.spyOn(PurselyBloc, 'refresh').mockResolvedValue();
  jest.spyOn(PurselyBloc, 'consent').mockResolvedValue({ isGiven: false, isUnasked: true });
  await render(
    <PageId value="7">
      <PurselyPage />
    </PageId>,
  );
  await act(() => new Promise(setImmediate));
}

test.each([
  ['gives a consent that she was never asked for', true, 1],
  ['does not change what she has refused since it opened', false, 0],
])('a principal member who sets up the wallet, not who only opens it, %s', async (_, isUnasked, times) => {
  jest.spyOn(Nav, 'push').mockResolvedValue(null);
  const save = jest.mocked(saveConsent).mockReset().mockResolvedValue(accepted);
  await open('00', noVault);
  expect(save).not.toHaveBeenCalled();
  jest.spyOn(PurselyBloc, 'consent').mockResolvedValue({ isGiven: false, isUnasked });
  await fireEvent.press(screen.getByRole('button', { name: 'Link bank account' }));
  await act(() => new Promise((rest) => setTimeout(rest, 50)));
  expect(save).toHaveBeenCalledTimes(times);
});

test.each([
  ['sees the onboarding without a vault', noVault, 1],
  ['sees no onboarding while the vault cannot be read', 'failed', 0],
] as const)('a member without a consent %s', async (_, status, times) => {
  await open('00', status);
  expect(screen.queryAllByText('Step 1')).toHaveLength(times);
});
