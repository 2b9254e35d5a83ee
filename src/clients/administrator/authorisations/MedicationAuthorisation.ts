import { environment } from '../../../core/platform/environment';
import { day, list, moment, nested, record, required, text, whole } from '../../../core/records';
import { Coding, CodingInWords, RegisteredNumber } from '../elements';

class Meta extends record({ versionId: text, lastUpdated: required(moment) }) {}

class IdentifierType extends record({ text }) {}

class PatientIdentifier extends record({ type: required(nested(IdentifierType)), value: text }) {}

class Patient extends record({ reference: text, identifier: required(nested(PatientIdentifier)), display: text }) {}

class Provider extends record({ identifier: required(nested(RegisteredNumber)), display: text }) {}

class CodedType extends record({ coding: required(list(nested(Coding))) }) {}

class Service extends record({ coding: required(list(nested(CodingInWords))) }) {}

class Diagnosis extends record({ id: text, sequence: whole, type: required(list(nested(Service))) }) {}

class Quantity extends record({ value: whole, unit: text, system: text, code: text }) {}

class DetailQuantity extends record({ value: whole }) {}

class Detail extends record({ sequence: whole, quantity: required(nested(DetailQuantity)) }) {}

class Item extends record({
  sequence: whole,
  diagnosisLinkId: required(list(whole)),
  service: nested(Service),
  modifier: required(list(nested(CodedType))),
  programCode: required(list(nested(CodedType))),
  servicedDate: required(day),
  quantity: required(nested(Quantity)),
  detail: required(list(nested(Detail))),
}) {}

class Resource extends record({
  resourceType: text,
  meta: required(nested(Meta)),
  status: text,
  type: required(nested(CodedType)),
  use: text,
  patient: required(nested(Patient)),
  created: required(moment),
  provider: required(nested(Provider)),
  diagnosis: required(list(nested(Diagnosis))),
  item: required(list(nested(Item))),
}) {}

class Entry extends record({ resource: required(nested(Resource)) }) {}

const codingsOf = <C>(types: { coding: C[] }[]): C[] => types.flatMap(({ coding }) => coding);

/** The codes of one of the administrator's claim systems. */
const codesUnder = (system: string, types: CodedType[]): string[] =>
  codingsOf(types)
    .filter((coding) => coding.system === `${environment.adminExtensionBase}/fhir/v3/claim#${system}`)
    .flatMap(({ code }) => code ?? []);

const codeAndDisplay = ({ code, display }: CodingInWords) => ({ code, display });

/** One authorisation in the form that pages show. */
export type MedicationAuthorisationAdaptor = ReturnType<typeof flat>;

function flat({ item: items, ...resource }: Resource) {
  const programCodes = items.flatMap(({ programCode }) => programCode);
  const modifiers = items.flatMap(({ modifier }) => modifier);
  const services = items.flatMap(({ service }) => service ?? []);
  return {
    use: resource.use,
    dateCreated: resource.created,
    type: resource.type.coding.find(({ system }) => system?.endsWith('/fhir/ex-claimtype'))?.code ?? null,
    beneficiaryNumber: resource.patient.identifier.value,
    providerId: resource.provider.identifier.value,
    providerDisplay: resource.provider.display,
    diagnosis: codingsOf(resource.diagnosis.flatMap(({ type }) => type)).map(codeAndDisplay),
    quantity: items.map(({ quantity }) => quantity),
    payment: codesUnder('payment', programCodes),
    copayment: codesUnder('copayment', programCodes),
    medication: codingsOf(services)
      .filter(({ system }) => system?.endsWith('/fhir/sid/nappi'))
      .map(codeAndDisplay),
    serviceDate: items[0]?.servicedDate ?? null,
    status: codesUnder('status', modifiers).at(-1) ?? null,
  };
}

/** The authorised medicine of one beneficiary. */
export class MedicationAuthorisation extends record({
  resourceType: text,
  meta: required(nested(Meta)),
  type: text,
  entry: required(list(nested(Entry))),
}) {
  /** Leaves out authorisations without any items. */
  flatten(): MedicationAuthorisationAdaptor[] {
    return this.entry.filter(({ resource }) => resource.item.length > 0).map(({ resource }) => flat(resource));
  }
}
