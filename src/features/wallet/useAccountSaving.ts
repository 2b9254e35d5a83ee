import type { BankAcc } from '../../clients/administrator/banking/BankAccountDetails';
import { getString } from '../../core/Variables';
import { RequestKind } from '../../forms/flow/RequestKind';
import { useSubmit } from '../../forms/flow/useSubmit';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { PurselyBloc } from './PurselyBloc';

const vaultAccount = new RequestKind('bank account', PurselyBloc.addBankAccount);

/** Adds an account, one at a time. Pass `task` to the `LoadingPage`. After a refusal the page stays as it was. */
export function useAccountSaving() {
  const { task, send } = useSubmit(vaultAccount, { refusal: 'Account not saved', text: 'Saving account' });
  const save = async (account: BankAcc): Promise<boolean> => {
    if (!(await send(account))) return false;
    await AlertPage.show('Success', 'Account saved', [getString().ok]);
    return true;
  };
  return { task, save };
}
