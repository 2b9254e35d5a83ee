import { memberNumber } from '../../../core/memberNumber';
import { day, list, nested, record, required, text, whole } from '../../../core/records';

class Active extends record({ start: day }) {}

export class BankDetail extends record({
  membershipNumber: memberNumber,
  accountNumber: text,
  accountType: text,
  /** What the account pays for. */
  usageTypeCode: text,
  usageType: text,
  /** The account holder. */
  name: text,
  active: nested(Active),
  bank: text,
  bankShortName: text,
  bankBranch: text,
  bankBranchCode: text,
}) {}

/** The member's bank accounts. */
export class MemberBankAccountDetails extends record({
  bankDetails: required(list(nested(BankDetail))),
  timestamp: whole,
}) {}
