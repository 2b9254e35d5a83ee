import type { Choice } from '../../clients/product/banking/Banks';
import type { BankDetail } from '../../clients/product/banking/MemberBankAccountDetails';
import type { Flow } from '../../forms/flow/Flow';

/** What a member tells of a bank account, page by page. */
export interface AccountAnswers {
  /** The accounts that she has. */
  accounts: readonly BankDetail[];
  /** Those of them that this is about. */
  chosen: readonly BankDetail[];
  bank: Choice | null;
  branch: Choice | null;
  accountType: Choice | null;
  /** On which the debit order runs. */
  day: string;
  accountNumber: string;
}

/** A page that asks for a part of it. */
export interface AccountPageProps<S extends string> {
  way: Flow<AccountAnswers, S>;
  /** The page's own name there. */
  name: S;
}
