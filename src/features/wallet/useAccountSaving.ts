import { useState } from 'react';
import type { BankAcc } from '../../clients/administrator/banking/BankAccountDetails';
import { Observer } from '../../core/Observer';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { PurselyBloc } from './PurselyBloc';

/** Adds an account to the wallet, one at a time, while a `LoadingPage` shows it. A refusal leaves the page as it was. */
export function useAccountSaving() {
  const [loading] = useState(() => new Observer<string | null>(null));
  const save = async (account: BankAcc): Promise<boolean> => {
    if (loading.latest !== null) return false;
    loading.setValue('Saving account');
    const outcome = await PurselyBloc.addBankAccount(account);
    // Whoever has left the page meanwhile is no longer told.
    if (loading.latest === null) return false;
    loading.setValue(null);
    if (outcome.success) await AlertPage.show('Success', 'Account saved', [getString().ok]);
    else await AlertPage.showRefusal('Account not saved', outcome);
    return outcome.success;
  };
  return { loading, save };
}
