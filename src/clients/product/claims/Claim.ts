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

/** A claim in the product back end's format. Those of the administrator are in `ClaimsAdaptor`. */
export class Claim extends record({
  claimNumber: text,
  referenceNumber: text,
  paymentDate: required(day),
  /** The patient's beneficiary number ("00" is the principal member) and name. */
  patient: required(plain({ beneficiaryNumber: text, beneficiaryDisplay: text })),
  provider: required(plain({ practiceNumber: text, practiceDisplay: text })),
  items: required(list(item)),
}) {}

export class ClaimsReply extends record({ claims: required(list(nested(Claim))) }) {}
