import { render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { PurselyStatus, PurselyStatusAdaptor } from '../../clients/administrator/wallet/PurselyStatus';
import { Config } from '../../core/config/Config';
import { money } from '../../core/money';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { PurselyBloc } from './PurselyBloc';
import { PurselyManagementPage } from './PurselyManagementPage';
import { PurselyWalletPage } from './PurselyWalletPage';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: () => {},
}));

const status = Object.assign(new PurselyStatusAdaptor({ purselyStatus: new PurselyStatus({ insurance: [] }) }), {
  totalVault: 6000,
  availableVault: 4800,
  nextInstalment: 300,
  walletBalance: 1200,
});

const wallet = <PurselyWalletPage appBar={<View />} />;
const vault = <PurselyManagementPage />;
test.each([
  ['the wallet, paid by debit order', wallet, true, [1200, 300]],
  ['the wallet, paid by the employer', wallet, false, [1200]],
  ['the vault, paid by debit order', vault, true, [4800, 300]],
  ['the vault, paid by the employer', vault, false, [4800]],
])('the page of %s shows its own amounts', async (_, page, isDPM, amounts) => {
  Variables.config = Config.fromMap(edition);
  MedicalAidBloc.isDPM = isDPM;
  PurselyBloc.statusObserver.setValue(status);
  await render(page);
  expect(screen.getAllByText(/^R\s/).map(({ props }) => props.children)).toEqual(amounts.map(money));
});

test.each([
  ['the wallet', wallet],
  ['the vault', vault],
])('the page of %s offers no dependant a transfer, which only the main member can make', async (_, page) => {
  Variables.config = Config.fromMap(edition);
  PurselyBloc.statusObserver.setValue(status);
  const offered = [];
  for (const code of ['00', '01'] as const) {
    identity.dependantCode = code;
    const { unmount } = await render(page);
    offered.push(screen.queryAllByRole('button', { name: /^(Add money|Move to my wallet)/ }).length > 0);
    await unmount();
  }
  expect(offered).toEqual([true, false]);
});
