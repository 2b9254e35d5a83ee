import type { BankAcc } from '../../clients/administrator/banking/BankAccountDetails';
import { RequestKind } from '../../forms/flow/RequestKind';
import { useSubmit } from '../../forms/flow/useSubmit';
import { PurselyBloc } from './PurselyBloc';

const vaultAccount = new RequestKind('bank account', PurselyBloc.addBankAccount);

/** Adds an account, one at a time. Pass `task` to the `LoadingPage`. After a refusal the page stays as it was. */
export function useAccountSaving() {
  const { task, send } = useSubmit(vaultAccount, {
    refusal: 'Account not saved',
    text: 'Saving account',
    success: () => ['Success', 'Account saved'],
  });
  const save = async (account: BankAcc): Promise<boolean> => (await send(account)) !== null;
  return { task, save };
}
