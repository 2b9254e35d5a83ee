import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { bankAccount, getBankAccounts } from '../../clients/administrator/banking';
import { BankingAccounts } from '../../clients/administrator/banking/BankingAccounts';
import { Config } from '../../core/config/Config';
import { invalidate } from '../../core/invalidate';
import { accepted } from '../../core/models/Result';
import { PageId } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { PurselyAddBankAccountPage } from './PurselyAddBankAccountPage';

jest.mock('../../clients/administrator/banking');

const accounts = (...numbers: string[]) =>
  BankingAccounts.fromMap({
    entry: numbers.map((value) => ({ resource: { identifier: [{ type: { text: 'AccountNumber' }, value }] } })),
  });

test('links the account that the page shows as chosen, though the list has changed elsewhere', async () => {
  signedIn();
  Variables.config = Config.fromMap(edition);
  jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
  jest.mocked(getBankAccounts).mockResolvedValue(accounts('62000000015'));
  jest.mocked(bankAccount).mockResolvedValue(accepted);
  await render(
    <PageId value="7">
      <PurselyAddBankAccountPage />
    </PageId>,
  );
  await fireEvent.press(await screen.findByRole('radio'));
  jest.mocked(getBankAccounts).mockResolvedValue(accounts('62000000777'));
  await act(async () => invalidate());
  const chosen = screen.getByRole('radio', { checked: true });
  await act(() => new Promise((rest) => setTimeout(rest, 1_000)));
  await fireEvent.press(screen.getByRole('button', { name: 'Next' }));
  await waitFor(() => expect(bankAccount).toHaveBeenCalledTimes(1));
  expect(chosen).toHaveTextContent(/015$/);
  expect(JSON.stringify(jest.mocked(bankAccount).mock.lastCall)).toContain('62000000015');
});
