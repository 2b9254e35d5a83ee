import { type Kind, list, moment, nested, record, required, text } from '../../core/records';

// What many of the administrator's records are made of.

export class Meta extends record({ versionId: text, lastUpdated: moment }) {}

class IdentifierType extends record({ text }) {}

/** A number, and what it is: "MembershipNumber", "AccountNumber". */
export class Identifier extends record({ type: nested(IdentifierType), value: text }) {}

/** A number, and the register that it is from. */
export class RegisteredNumber extends record({ system: text, value: text }) {}

/** A code, and the list that it is from. */
export class Coding extends record({ system: text, code: text }) {}

export class CodedType extends record({ coding: list(nested(Coding)) }) {}

export class CodingInWords extends record({ system: text, code: text, display: text }) {}

export class Patient extends record({ reference: text, identifier: nested(Identifier), display: text }) {}

/** The fields of a list. A reply without `entry` doesn't mean that there is nothing. */
export const listOf = <T>(entry: Kind<T>) => ({
  resourceType: text,
  meta: nested(Meta),
  type: text,
  entry: required(list(entry)),
});
