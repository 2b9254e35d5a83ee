import type { Result } from '../../core/models/Result';
import type { BankAccountDetails } from './banking/BankAccountDetails';
import { BankingAccounts } from './banking/BankingAccounts';
import type { MemberBankAccount } from './banking/MemberBankAccount';
import { lookup, membershipAddress } from './requests';
import { write } from './write';

/** Asks whether the administrator would accept this account, without saving it. */
export const validateBankAccountDetails = (account: MemberBankAccount): Promise<Result> =>
  write(membershipAddress('accounts', 'validate'), account, {
    event: 'validate_bank_account_details',
    code: 'either',
  });

export const newBankAccountDetails = (account: MemberBankAccount): Promise<Result> =>
  write(membershipAddress('accounts'), account, {
    event: 'new_bank_account_details',
    code: 'resultCode',
  });

export const getBankAccounts = (): Promise<BankingAccounts> =>
  lookup(membershipAddress('accounts'), (body) => BankingAccounts.fromJson(body), {
    none: new BankingAccounts({ entry: [] }),
  });

/** Adds the account that pays into the savings vault. */
export const bankAccount = (details: BankAccountDetails): Promise<Result> =>
  write(membershipAddress('accounts'), details.toAccount(), {
    event: 'bank_account',
    code: 'either',
    needsStatus200: true,
    mayBeSilent: true,
    withoutReason: 'Error',
  });
