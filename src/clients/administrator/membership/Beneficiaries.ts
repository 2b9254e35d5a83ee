import { type DependantCode, dependantCode } from '../../../core/memberNumber';
import { flag, list, nested, record, required, text } from '../../../core/records';
import { listOf } from '../elements';
import { sentenceCase } from './sentenceCase';

class Name extends record({ family: sentenceCase, given: list(sentenceCase), prefix: list(text) }) {}

class Resource extends record({
  resourceType: text,
  /** The beneficiary number, two digits. */
  id: dependantCode,
  active: required(flag),
  name: list(nested(Name)),
}) {
  /** The first given name, which may have two words, and the surname. */
  get shortName(): string {
    const { given, family } = this.name?.[0] ?? {};
    return `${given?.[0] ?? ''} ${family ?? ''}`.trim();
  }
}

class Entry extends record({ fullUrl: text, resource: required(nested(Resource)) }) {}

/** The family with their names. */
export class Beneficiaries extends record(listOf(nested(Entry))) {
  /** Sorted by beneficiary number, the principal member first. This sorts `entry` itself. */
  getList(): Entry[] {
    const number = ({ resource }: Entry): number => Number(resource.id);
    return this.entry.sort((one, other) => number(one) - number(other));
  }

  resourceOf(beneficiaryNumber: DependantCode): Resource | null {
    return this.entry.find(({ resource }) => resource.id === beneficiaryNumber)?.resource ?? null;
  }
}
