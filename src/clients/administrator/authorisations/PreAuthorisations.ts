import { list, moment, nested, record, required, text } from '../../../core/records';

class Meta extends record({ versionId: text, lastUpdated: moment }) {}

class Identifier extends record({ system: text, value: text }) {}

class Coding extends record({ system: text, code: text }) {}

class ResourceType extends record({ coding: list(nested(Coding)) }) {}

class IdentifierType extends record({ text }) {}

class PatientIdentifier extends record({ type: nested(IdentifierType), value: text }) {}

class Patient extends record({ reference: text, identifier: nested(PatientIdentifier), display: text }) {}

class Resource extends record({
  resourceType: text,
  identifier: list(nested(Identifier)),
  status: text,
  type: nested(ResourceType),
  use: text,
  patient: nested(Patient),
}) {}

class Entry extends record({ resource: required(nested(Resource)) }) {}

/** The authorised hospital stays of one beneficiary. */
export class PreAuthorisations extends record({
  resourceType: text,
  meta: nested(Meta),
  type: text,
  entry: required(list(nested(Entry))),
}) {}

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
