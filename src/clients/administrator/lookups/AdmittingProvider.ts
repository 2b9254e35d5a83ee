import { environment } from '../../../core/platform/environment';
import { flag, type Kind, list, moment, nested, record, required, text } from '../../../core/records';
import { RegisteredNumber } from '../elements';

class Meta extends record({ versionId: text, lastUpdated: required(moment) }) {}

class Name extends record({ text }) {}

/** A hospital's name is a text; a doctor's is the first of a list. */
const name: Kind<string | null> = {
  read: (value, where) =>
    Array.isArray(value) ? (list(nested(Name)).read(value, where)?.[0]?.text ?? null) : text.read(value, where),
};

class Resource extends record({
  resourceType: text,
  identifier: required(list(nested(RegisteredNumber))),
  active: flag,
  name,
}) {
  /** The number in the register of practitioners. */
  get practiceNumber(): string | null {
    return this.numberUnder(`${environment.practitionerRegisterBase}/iregister`);
  }

  /** The administrator's own number. */
  get umsId(): string | null {
    return this.numberUnder(`${environment.adminExtensionBase}/ums#id`);
  }

  private numberUnder(system: string): string | null {
    return this.identifier.find((identifier) => identifier.system === system)?.value ?? null;
  }
}

export class Doctor extends Resource {
  readonly kind = 'provider';
}

export class Hospital extends Resource {
  readonly kind = 'facility';
}

const found = <R>(resource: Kind<R>) => ({
  resourceType: text,
  meta: required(nested(Meta)),
  type: text,
  entry: required(list(nested(class extends record({ resource: required(resource) }) {}))),
});

/** Doctors that were found by name. */
export class AdmittingProvider extends record(found(nested(Doctor))) {}

/** Hospitals that were found by name. */
export class AdmittingFacility extends record(found(nested(Hospital))) {}
