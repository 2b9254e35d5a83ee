import { flag, type Kind, list, named, nested, record, required, text, whole } from '../../../core/records';

/** An absent object reads as one whose values are all absent. */
const orEmpty = <R>(kind: Kind<R | null>, Empty: new () => R): Kind<R> => ({
  ...kind,
  read: (value, where) => kind.read(value, where) ?? new Empty(),
});

class Phone extends record({ mobile: text, work: text, home: text }) {}

class Email extends record({ home: text, work: text }) {}

class Contacts extends record({ phone: orEmpty(nested(Phone), Phone), email: orEmpty(nested(Email), Email) }) {}

/** An address without lines is refused; there are none only where there is no address. */
const lines: Kind<string[] | null> = required(list(text));

class Physical extends record({ line: lines, city: text, postalCode: text, district: text }) {}

class Address extends record({
  physical: orEmpty(nested(Physical), Physical),
  postal: orEmpty(nested(Physical), Physical),
}) {}

class Official extends record({ family: text, given: text, prefix: text }) {}

class Name extends record({ official: required(nested(Official)) }) {}

export class Beneficiary extends record({
  membershipNumber: named('MembershipNumber', text),
  /** Two digits; "00" is the principal member. */
  beneficiaryNumber: named('BeneficiaryNumber', text),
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

/** The family as the product back end knows it, with contacts and addresses. */
export class BeneficiariesV2 extends record({
  beneficiaries: required(list(nested(Beneficiary))),
  timestamp: whole,
}) {}
