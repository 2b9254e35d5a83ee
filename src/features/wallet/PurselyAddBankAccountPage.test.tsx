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

/** Accounts with their uses, such as "62000000015 C". */
const accounts = (...listed: string[]) =>
  BankingAccounts.fromMap({
    entry: listed.map((account) => {
      const [value, code] = account.split(' ');
      const type = { coding: [{ system: 'https://data/services/online/data/usagetypes', code, display: code }] };
      return { resource: { identifier: [{ type: { text: 'AccountNumber' }, value }], type } };
    }),
  });

async function open(...listed: string[]): Promise<void> {
  signedIn();
  Variables.config = Config.fromMap(edition);
  jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
  jest.mocked(getBankAccounts).mockResolvedValue(accounts(...listed));
  jest.mocked(bankAccount).mockReset().mockResolvedValue(accepted);
  await render(
    <PageId value="7">
      <PurselyAddBankAccountPage />
    </PageId>,
  );
  await fireEvent.press(await screen.findByText('C'));
}

/** The button is disabled for a second. */
async function goOn(): Promise<void> {
  await act(() => new Promise((rest) => setTimeout(rest, 1_000)));
  await fireEvent.press(screen.getByRole('button', { name: 'Next' }));
}

test('links the account that the page shows as chosen, though the list has changed elsewhere', async () => {
  await open('62000000015 C');
  jest.mocked(getBankAccounts).mockResolvedValue(accounts('62000000777 C'));
  await act(async () => invalidate());
  const chosen = screen.getByRole('radio', { checked: true });
  await goOn();
  await waitFor(() => expect(bankAccount).toHaveBeenCalledTimes(1));
  expect(chosen).toHaveTextContent(/015C$/);
  expect(JSON.stringify(jest.mocked(bankAccount).mock.lastCall)).toContain('62000000015');
});

test('sends nothing for an account that already fills the vault, whichever of its uses she taps', async () => {
  await open('62000000015 C', '62000000015 V');
  await goOn();
  await act(() => new Promise((rest) => setTimeout(rest, 50)));
  expect(bankAccount).not.toHaveBeenCalled();
});
