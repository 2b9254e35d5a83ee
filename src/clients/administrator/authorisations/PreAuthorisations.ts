import { list, nested, record, required, text } from '../../../core/records';
import { CodedType, listOf, Patient, RegisteredNumber } from '../elements';

class Resource extends record({
  resourceType: text,
  identifier: list(nested(RegisteredNumber)),
  status: text,
  type: nested(CodedType),
  use: text,
  patient: nested(Patient),
}) {}

class Entry extends record({ resource: required(nested(Resource)) }) {}

/** The authorised hospital stays of one beneficiary. */
export class PreAuthorisations extends record(listOf(nested(Entry))) {}

/** One row of the list. */
export interface Authorisation {
  /** The patient's name. */
  name: string | null;
  number: string | null;
  status: string | null;
}

const line = ({ resource: { identifier, patient, status } }: Entry): Authorisation => ({
  name: patient?.display ?? null,
  number: identifier?.find(({ system }) => system === 'AuthorisationNumber')?.value ?? null,
  status,
});

export class PreAuthorisationsAdaptor {
  readonly authorisations: Authorisation[];

  constructor(readonly preAuthorisations: PreAuthorisations) {
    this.authorisations = preAuthorisations.entry.map(line);
  }
}
