import { environment } from '../../../core/platform/environment';
import { flag, list, moment, needed, nested, record, text, whole } from '../../../core/records';
import { CodedType, Coding, Identifier, Meta, Patient, RegisteredNumber } from '../elements';

/** Also used for a doctor. */
class Facility extends record({ identifier: nested(RegisteredNumber), display: text }) {}

class CareTeam extends record({ sequence: whole, provider: nested(Facility), role: nested(CodedType) }) {}

class Extension extends record({ url: text, valueBoolean: flag }) {}

class Information extends record({
  extension: list(nested(Extension)),
  sequence: whole,
  category: nested(CodedType),
  code: nested(CodedType),
}) {}

class Hospitalization extends record({ start: moment, end: moment }) {}

/** One authorised hospital stay. */
export class AuthorisationDetails extends record({
  resourceType: text,
  id: text,
  meta: nested(Meta),
  identifier: list(nested(Identifier)),
  status: text,
  type: nested(CodedType),
  subType: list(nested(CodedType)),
  use: text,
  patient: nested(Patient),
  created: moment,
  provider: nested(Facility),
  facility: nested(Facility),
  careTeam: list(nested(CareTeam)),
  information: list(nested(Information)),
  hospitalization: nested(Hospitalization),
  total: nested(Coding),
}) {}

/** The stay in the form that pages show. */
export class AuthorisationDetailsAdaptor {
  readonly externalRefNumber: string | null;
  readonly type: string | null;
  readonly dateCreated: string | null;
  readonly providerNumber: string | null;
  readonly providerName: string | null;
  readonly facilityName: string | null;
  readonly facilityNumber: string | null;
  readonly status: string | null;

  constructor(readonly details: AuthorisationDetails) {
    const provider = needed(details.provider, 'provider');
    const facility = needed(details.facility, 'facility');
    const external = details.identifier?.find(({ type }) => type?.text === 'ExternalRefNumber');
    this.externalRefNumber = external?.value ?? null;
    this.type = needed(details.subType?.[0]?.coding?.[0], 'subType').code;
    this.dateCreated = details.created;
    this.providerNumber = needed(provider.identifier, 'provider.identifier').value;
    this.providerName = provider.display;
    this.facilityName = facility.display;
    this.facilityNumber = needed(facility.identifier, 'facility.identifier').value;
    this.status = statusIn(needed(details.information, 'information'));
  }
}

/** If there are several, the last one counts. */
function statusIn(information: Information[]): string | null {
  const system = `${environment.adminExtensionBase}/preauth#status`;
  const statuses = information.flatMap(({ code }) => code?.coding?.find((coding) => coding.system === system) ?? []);
  return statuses.at(-1)?.code ?? null;
}
