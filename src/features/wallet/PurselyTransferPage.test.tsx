import { act, fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { PurselyStatus, PurselyStatusAdaptor } from '../../clients/administrator/wallet/PurselyStatus';
import { Config } from '../../core/config/Config';
import { money } from '../../core/money';
import { Nav } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import { PurselyBloc } from './PurselyBloc';
import { PurselyTransferPage } from './PurselyTransferPage';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: () => {},
}));

const vaultWith = (availableVault: number) =>
  Object.assign(new PurselyStatusAdaptor({ purselyStatus: new PurselyStatus({ insurance: [] }) }), { availableVault });

test('offers no more than the vault holds, also once it holds less than was chosen', async () => {
  Variables.config = Config.fromMap(edition);
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  PurselyBloc.statusObserver.setValue(vaultWith(1800));
  await render(<PurselyTransferPage />);
  const slider = screen.getByRole('slider');
  for (const actionName of ['increment', 'increment'])
    await fireEvent(slider, 'accessibilityAction', { nativeEvent: { actionName } });
  expect(slider).toHaveAccessibilityValue({ text: money(1800) });
  await act(() => PurselyBloc.statusObserver.setValue(vaultWith(700)));
  await fireEvent.press(screen.getByRole('button', { name: 'Next step' }));
  expect(push).toHaveBeenCalledWith('/pursely-quotation', expect.objectContaining({ props: { amount: 700 } }));
});
