import type { Choice } from '../../clients/product/banking/Banks';
import type { BankDetail } from '../../clients/product/banking/MemberBankAccountDetails';

export interface AccountAnswers {
  /** The member's current accounts. */
  accounts: readonly BankDetail[];
  /** The accounts to replace, or the one to link to the wallet. */
  chosen: readonly BankDetail[];
  bank: Choice | null;
  branch: Choice | null;
  accountType: Choice | null;
  /** The day of the debit order, such as "1st". */
  day: string;
  accountNumber: string;
}
