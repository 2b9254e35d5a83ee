import { localTime } from '../../../core/dates';
import type { MemberNumber } from '../../../core/memberNumber';
import { environment } from '../../../core/platform/environment';
import { uuid, withoutBlanks } from '../../../core/utils';

/** The details of a new bank account. */
export interface MemberBankAccountArgs {
  memberNumber: MemberNumber | null;
  accountNumber: string | null;
  bankName: string | null;
  bankCode: string | null;
  branchCode: string | null;
  /** The kind of account in words, and its code. */
  accountType?: string | null;
  accountTypeCode: string | null;
  /** The account holder. */
  displayName: string | null;
  /** The day of the month on which the debit order runs. */
  orderRun: number | null;
  startDate: string | null;
  /** What the account pays for. */
  usageTypeCode: string | null;
  usageTypeDisplay: string | null;
}

export type MemberBankAccount = ReturnType<typeof memberBankAccount>;

/** A new bank account in the administrator's format. Unknown values stay null. */
export function memberBankAccount(
  args: MemberBankAccountArgs,
  { branchesOf = args.bankCode, shownBank = args.bankName } = {},
) {
  const lists = `${environment.adminDataSystemBase}/services/online/data`;
  return {
    resourceType: 'Account',
    id: uuid(),
    meta: { versionId: '1.0', lastUpdated: localTime() },
    identifier: [
      { type: { text: 'MembershipNumber' }, value: args.memberNumber },
      { type: { text: 'AccountNumber' }, value: args.accountNumber && withoutBlanks(args.accountNumber) },
    ],
    type: {
      coding: [
        { system: `${lists}/accounttypes`, code: args.accountTypeCode, display: args.accountType },
        { system: `${lists}/usagetypes`, code: args.usageTypeCode, display: args.usageTypeDisplay },
      ],
    },
    name: args.displayName,
    active: {
      extension: [
        { url: `${environment.adminExtensionBase}/fhir/v3/account#debitOrderRun`, valueDecimal: args.orderRun },
      ],
      start: args.startDate,
    },
    owner: {
      extension: [
        {
          url: `${lists}/banks/${branchesOf ?? ''}/branches`,
          valueCodeableConcept: {
            coding: [{ code: args.branchCode && withoutBlanks(args.branchCode), display: args.bankName }],
          },
        },
      ],
      identifier: { system: `${lists}/banks`, value: args.bankCode },
      display: shownBank,
    },
  };
}
