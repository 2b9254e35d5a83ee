import { localTime } from '../../../core/dates';
import { type MemberNumber, memberNumber } from '../../../core/memberNumber';
import { moment, record, text } from '../../../core/records';
import { type MemberBankAccount, memberBankAccount } from './MemberBankAccount';

/** The account that pays into the savings vault. */
export class BankAccountDetails extends record({
  memberNumber,
  /** When it was added. The debit order starts then. */
  fromDate: moment,
  accountNumber: text,
  /** A code, such as "SAVINGS". */
  accountType: text,
  accountUsageDescription: text,
  /** The account holder. */
  name: text,
  branchCode: text,
  /** Also sent as the bank's code. */
  bankName: text,
  bankDisplayName: text,
}) {
  toAccount(): MemberBankAccount {
    const { memberNumber, accountNumber, bankName, branchCode } = this;
    return memberBankAccount(
      {
        memberNumber,
        accountNumber,
        bankName,
        bankCode: bankName,
        branchCode,
        accountTypeCode: this.accountType,
        displayName: this.name,
        orderRun: 1,
        startDate: this.fromDate,
        usageTypeCode: 'V',
        usageTypeDisplay: 'All Contributions for the Hlv Vault',
      },
      { branchesOf: bankName?.toUpperCase(), shownBank: this.bankDisplayName },
    );
  }
}

/** A new account as the member entered it. */
export class BankAcc extends record({
  bankName: text,
  accountHolderName: text,
  accountNumber: text,
  /** A code, such as "SAVINGS". */
  accountType: text,
  branchCode: text,
  accountDescription: text,
}) {
  toDetails(memberNumber: MemberNumber | null): BankAccountDetails {
    return new BankAccountDetails({
      memberNumber,
      fromDate: localTime(),
      accountNumber: this.accountNumber,
      accountType: this.accountType,
      accountUsageDescription: this.accountDescription,
      name: this.accountHolderName,
      branchCode: this.branchCode,
      bankName: this.bankName,
      bankDisplayName: this.bankName,
    });
  }
}
