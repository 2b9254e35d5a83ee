import type { DependantCode, MemberNumber } from '../../../core/memberNumber';
import { day, flag, list, nested, record, text } from '../../../core/records';
import { CodingInWords, Identifier, Meta } from '../elements';
import { sentenceCase, writtenInSentenceCase } from './sentenceCase';

class Extension extends record({ url: text, valueString: text }) {}

class Name extends record({
  use: writtenInSentenceCase,
  family: sentenceCase,
  given: list(writtenInSentenceCase),
  prefix: list(text),
}) {}

class Telecom extends record({ system: text, value: text, use: text }) {}

class Address extends record({
  extension: list(nested(Extension)),
  use: text,
  type: text,
  line: list(text),
  city: text,
  district: text,
  postalCode: text,
}) {}

class MaritalStatus extends record({ coding: list(nested(CodingInWords)) }) {}

class Contact extends record({ relationship: list(nested(MaritalStatus)) }) {}

export type AddressKind = 'physical' | 'postal';

interface Identifiers {
  MembershipNumber: MemberNumber;
  BeneficiaryNumber: DependantCode;
  IDNumber: string;
}

/** The administrator's record of one beneficiary: the principal member or a dependant. */
export class BeneficiaryDetails extends record({
  resourceType: text,
  id: text,
  meta: nested(Meta),
  extension: list(nested(Extension)),
  identifier: list(nested(Identifier)),
  active: flag,
  name: list(nested(Name)),
  telecom: list(nested(Telecom)),
  gender: text,
  birthDate: day,
  deceasedBoolean: flag,
  address: list(nested(Address)),
  maritalStatus: nested(MaritalStatus),
  contact: list(nested(Contact)),
}) {
  getBeneficiaryIdentifier<T extends keyof Identifiers>(type: T): Identifiers[T] | null {
    const found = this.identifier?.find((identifier) => identifier.type?.text === type);
    return (found?.value ?? null) as Identifiers[T] | null;
  }

  getAddress(type: AddressKind): Address | null {
    return this.address?.find((address) => address.type === type) ?? null;
  }

  getEmail(use: 'home' | 'work'): string | null {
    return this.reach('email', use);
  }

  getPhone(use: 'mobile' | 'home' | 'work'): string | null {
    return this.reach('phone', use);
  }

  getMobileNumber(): string | null {
    return this.getPhone('mobile');
  }

  /** The first e-mail address, whatever its use. */
  getEmailAddress(): string | null {
    return this.telecom?.find(({ system }) => system === 'email')?.value ?? null;
  }

  /** The person's title, or the usual one if none is recorded. */
  getPrefix(): string {
    const prefixes = this.name?.find(({ prefix }) => prefix)?.prefix;
    if (prefixes) return prefixes[0] ?? '';
    switch (this.gender?.toLowerCase()) {
      case 'male':
        return 'Mr';
      case 'female':
        return this.maritalStatus?.coding?.[0]?.display?.toLowerCase() === 'married' ? 'Mrs' : 'Miss';
      default:
        return '';
    }
  }

  private reach(system: 'email' | 'phone', use: string): string | null {
    return this.telecom?.find((telecom) => telecom.system === system && telecom.use === use)?.value ?? null;
  }
}
