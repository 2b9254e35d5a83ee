import { environment } from '../../../core/platform/environment';
import { list, moment, nested, record, text } from '../../../core/records';
import { CodingInWords, Identifier, listOf, Meta, RegisteredNumber } from '../elements';
import { BankAcc } from './BankAccountDetails';

class ResourceType extends record({ coding: list(nested(CodingInWords)) }) {}

class Active extends record({ start: moment }) {}

class Coding extends record({ code: text, display: text }) {}

class ValueCodeableConcept extends record({ coding: list(nested(Coding)) }) {}

class Extension extends record({ url: text, valueCodeableConcept: nested(ValueCodeableConcept) }) {}

/** The bank. Its branch is in the extension. */
class Owner extends record({
  extension: list(nested(Extension)),
  identifier: nested(RegisteredNumber),
  display: text,
}) {}

class Resource extends record({
  resourceType: text,
  id: text,
  meta: nested(Meta),
  identifier: list(nested(Identifier)),
  type: nested(ResourceType),
  /** The account holder. */
  name: text,
  active: nested(Active),
  owner: nested(Owner),
}) {
  get accountNumber(): Identifier | null {
    return this.identifier?.find(({ type }) => type?.text === 'AccountNumber') ?? null;
  }
}

export class Entry extends record({ resource: nested(Resource) }) {
  /** What the account pays for, in words. */
  get usage(): string | null {
    return this.typeIn('usagetypes')?.display ?? null;
  }

  /** Whether the account already pays into the savings vault. */
  get fillsVault(): boolean {
    return this.isFor('V');
  }

  /** Whether the account has this use, given as a code. */
  isFor(usage: string | null): boolean {
    return this.typeIn('usagetypes')?.code === usage;
  }

  /** The same account, to add it for another use. */
  toBankAcc(): BankAcc {
    const { name, owner, accountNumber } = this.resource ?? {};
    return new BankAcc({
      bankName: owner?.display,
      accountHolderName: name,
      accountNumber: accountNumber?.value,
      accountType: this.typeIn('accounttypes')?.code,
      branchCode: owner?.extension?.[0]?.valueCodeableConcept?.coding?.[0]?.code,
    });
  }

  private typeIn(list: string): CodingInWords | null {
    const system = `${environment.adminDataSystemBase}/services/online/data/${list}`;
    return this.resource?.type?.coding?.find((coding) => coding.system === system) ?? null;
  }
}

/** The bank accounts of a membership. */
export class BankingAccounts extends record(listOf(nested(Entry))) {}
