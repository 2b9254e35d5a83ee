import { anything, day, list, moment, nested, plain, record, required, text } from '../../../core/records';

const detail = plain({
  benefit: text,
  remark: text,
  status: text,
  /** Which amount it is: "claimed", "tariff" or "vendor". */
  amounts: text,
  amount: anything,
});

const item = plain({ name: text, nappiCode: text, date: required(moment), details: required(list(detail)) });

/** A claim as the product back end tells it; the administrator's are in `ClaimsAdaptor`. */
export class Claim extends record({
  claimNumber: text,
  referenceNumber: text,
  paymentDate: required(day),
  /** The beneficiary's code, "00" being the principal member, and name. */
  patient: required(plain({ beneficiaryNumber: text, beneficiaryDisplay: text })),
  provider: required(plain({ practiceNumber: text, practiceDisplay: text })),
  items: required(list(item)),
}) {}

export class ClaimsReply extends record({ claims: required(list(nested(Claim))) }) {}
