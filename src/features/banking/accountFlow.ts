import type { Choice } from '../../clients/product/banking/Banks';
import type { BankDetail } from '../../clients/product/banking/MemberBankAccountDetails';
import type { Flow } from '../../forms/flow/Flow';

export interface AccountAnswers {
  /** The member's current accounts. */
  accounts: readonly BankDetail[];
  /** The accounts to replace. */
  chosen: readonly BankDetail[];
  bank: Choice | null;
  branch: Choice | null;
  accountType: Choice | null;
  /** The day of the debit order, such as "1st". */
  day: string;
  accountNumber: string;
}

export interface AccountPageProps<S extends string> {
  way: Flow<AccountAnswers, S>;
  /** The name of this step in the flow. */
  name: S;
}
