import { dependantCode, memberNumber } from '../../../core/memberNumber';
import { flag, type Kind, list, named, nested, or, record, required, text, whole } from '../../../core/records';

class Phone extends record({ mobile: text, work: text, home: text }) {}

class Email extends record({ home: text, work: text }) {}

/** If a part is missing, all its values are null. */
class Contacts extends record({ phone: or(nested(Phone), new Phone()), email: or(nested(Email), new Email()) }) {}

/** Lines are required in an address. They are null only when there is no address. */
const lines: Kind<string[] | null> = required(list(text));

class Physical extends record({ line: lines, city: text, postalCode: text, district: text }) {}

class Address extends record({
  physical: or(nested(Physical), new Physical()),
  postal: or(nested(Physical), new Physical()),
}) {}

class Official extends record({ family: text, given: text, prefix: text }) {}

class Name extends record({ official: required(nested(Official)) }) {}

export class Beneficiary extends record({
  membershipNumber: named('MembershipNumber', memberNumber),
  /** Two digits; "00" is the principal member. */
  beneficiaryNumber: named('BeneficiaryNumber', dependantCode),
  idNumber: named('IDNumber', text),
  internalNumber: named('InternalNumber', text),
  uniqueId: named('UniqueId', text),
  contacts: required(nested(Contacts)),
  address: required(nested(Address)),
  name: required(nested(Name)),
  active: flag,
  gender: text,
  birthDate: text,
}) {}

/** The family in the product back end's format, with contacts and addresses. */
export class BeneficiariesV2 extends record({
  beneficiaries: required(list(nested(Beneficiary))),
  timestamp: whole,
}) {}
