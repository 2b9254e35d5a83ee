import { memberNumber } from '../../../core/memberNumber';
import { day, flag, list, nested, record, required, text } from '../../../core/records';

class Provider extends record({
  practiceNo: text,
  /** "TREATING" is the doctor, "PLACE_OF_SERVICE" the facility. */
  type: text,
  name: text,
  disciplineCode: text,
  discipline: text,
  subDisciplineCode: text,
  subDiscipline: text,
}) {}

/** The authorisation of one treatment. */
export class AuthorisationV2 extends record({
  parNo: text,
  /** Assigned with the request. The authorisation number may follow later. */
  callerReferenceNumber: text,
  authorisationNumber: text,
  status: text,
  inOutPatientIndicator: text,
  fromDate: required(day),
  toDate: required(day),
  emergency: flag,
  pmb: flag,
  rfaCode: text,
  rfaSchema: text,
  /** The reason for the treatment, in words. */
  rfaDescription: text,
  providers: required(list(nested(Provider))),
  membershipNo: memberNumber,
  schemeCode: text,
  schemeName: text,
  schemeOptionCode: text,
  schemeOptionName: text,
  /** The patient's beneficiary number. */
  dependentCode: text,
  patientTitle: text,
  patientSurname: text,
  patientFirstName: text,
  patientRelationToPrincipal: text,
}) {}
