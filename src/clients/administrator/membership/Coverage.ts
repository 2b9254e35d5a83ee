import { type DependantCode, dependantCode } from '../../../core/memberNumber';
import { list, moment, nested, record, text } from '../../../core/records';
import { listOf, RegisteredNumber } from '../elements';

class Subscriber extends record({ reference: text, display: text }) {}

class Period extends record({ start: moment }) {}

class Payor extends record({ identifier: nested(RegisteredNumber), display: text }) {}

class Extension extends record({ url: text, valueString: text }) {}

class Grouping extends record({
  extension: list(nested(Extension)),
  group: text,
  groupDisplay: text,
  /** The plan's code; its name is `planDisplay`. */
  plan: text,
  planDisplay: text,
  class: text,
  classDisplay: text,
}) {}

class Resource extends record({
  resourceType: text,
  /** The beneficiary number; "00" is the principal member. */
  id: dependantCode,
  subscriber: nested(Subscriber),
  period: nested(Period),
  payor: list(nested(Payor)),
  grouping: nested(Grouping),
  dependent: text,
}) {}

export class Entry extends record({ resource: nested(Resource) }) {}

/** The family's cover: one entry for each beneficiary. */
export class Coverage extends record(listOf(nested(Entry))) {
  entryOf(beneficiaryNumber: DependantCode | null): Entry | null {
    return this.entry.find(({ resource }) => resource?.id === beneficiaryNumber) ?? null;
  }
}
