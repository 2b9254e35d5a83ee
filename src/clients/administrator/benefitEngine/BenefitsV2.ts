import { nested, oneOf, record, required, text, whole } from '../../../core/records';

/** In whole rand. */
class EdMoney extends record({ value: whole, unit: text }) {}

/** One benefit of a beneficiary: its limit, what is used of it, and what is left. */
export class BenefitsV2 extends record({
  scheme: oneOf('TSY'),
  plan: oneOf('PL240'),
  benefit: text,
  category: text,
  /** Whether it is the family's benefit or the beneficiary's own. */
  unitDetail: text,
  unit: text,
  allowedMoney: required(nested(EdMoney)),
  usedMoney: required(nested(EdMoney)),
  availableAmount: required(nested(EdMoney)),
}) {}
