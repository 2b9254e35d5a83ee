import type { MemberNumber } from '../../core/memberNumber';
import type { Result } from '../../core/models/Result';
import type { BankAccountDetails } from './banking/BankAccountDetails';
import { BankingAccounts } from './banking/BankingAccounts';
import type { MemberBankAccount } from './banking/MemberBankAccount';
import { lookup, membershipAddress } from './requests';
import { write } from './write';

/** Asks whether the administrator would accept this account, without saving it. */
export const validateBankAccountDetails = (
  account: MemberBankAccount,
  memberNumber: MemberNumber | null,
): Promise<Result> =>
  write(membershipAddress(memberNumber, 'accounts', 'validate'), account, {
    event: 'validate_bank_account_details',
    code: 'either',
    message: 'description',
  });

export const newBankAccountDetails = (account: MemberBankAccount, memberNumber: MemberNumber | null): Promise<Result> =>
  write(membershipAddress(memberNumber, 'accounts'), account, {
    event: 'new_bank_account_details',
    code: 'resultCode',
    message: 'description',
  });

export const getBankAccounts = (memberNumber: MemberNumber | null): Promise<BankingAccounts> =>
  lookup(membershipAddress(memberNumber, 'accounts'), (body) => BankingAccounts.fromJson(body), {
    none: new BankingAccounts({ entry: [] }),
  });

/** Adds the account that pays into the savings vault. */
export const bankAccount = (details: BankAccountDetails, memberNumber: MemberNumber | null): Promise<Result> =>
  write(membershipAddress(memberNumber, 'accounts'), details.toAccount(memberNumber), {
    event: 'bank_account',
    code: 'either',
    message: 'description',
    needsStatus200: true,
    mayBeSilent: true,
    withoutReason: 'Error',
  });
