import { act, fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { PurselyStatus, PurselyStatusAdaptor } from '../../clients/administrator/wallet/PurselyStatus';
import { Config } from '../../core/config/Config';
import { money } from '../../core/money';
import { Nav, PageId } from '../../core/Nav';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { PurselyBloc } from './PurselyBloc';
import { PurselyTransferPage } from './PurselyTransferPage';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: () => {},
}));

const vaultWith = (availableVault: number) =>
  Object.assign(new PurselyStatusAdaptor({ purselyStatus: new PurselyStatus({ insurance: [] }) }), { availableVault });

const page = (
  <PageId value="7">
    <PurselyTransferPage />
  </PageId>
);

beforeEach(() => {
  signedIn();
  Variables.config = Config.fromMap(edition);
});

test('lets no dependant raise the debit order of the main member', async () => {
  identity.dependantCode = '01';
  PurselyBloc.statusObserver.setValue(vaultWith(1800));
  await render(page);
  expect(screen.getByText(/^Only the main member can move money/)).toBeVisible();
  expect(screen.queryByRole('slider')).toBeNull();
});

test('offers no more than the vault holds, also once it holds less than was chosen', async () => {
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  PurselyBloc.statusObserver.setValue(vaultWith(1800));
  await render(page);
  const slider = screen.getByRole('slider');
  for (const actionName of ['increment', 'increment'])
    await fireEvent(slider, 'accessibilityAction', { nativeEvent: { actionName } });
  expect(slider).toHaveAccessibilityValue({ text: money(1800) });
  await act(() => PurselyBloc.statusObserver.setValue(vaultWith(700)));
  await fireEvent.press(screen.getByRole('button', { name: 'Next step' }));
  expect(push).toHaveBeenCalledWith('/pursely-quotation', expect.objectContaining({ props: { amount: 700 } }));
});
