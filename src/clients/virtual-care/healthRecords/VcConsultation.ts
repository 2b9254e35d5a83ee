import { memberNumber } from '../../../core/memberNumber';
import { flag, list, nested, record, required, text, whole } from '../../../core/records';
import { partnerTime } from '../partnerTime';

class Address extends record({ address: text, suburb: text, postalCode: text, postCodeID: whole }) {}

class Patient extends record({
  id: text,
  title: text,
  initials: text,
  firstName: text,
  surname: text,
  gender: text,
  idNumber: text,
  passportNumber: text,
  dateOfBirth: partnerTime,
  cellNumber: text,
  homeNumber: text,
  officeNumber: text,
  faxNumber: text,
  emailAddress: text,
  medicalAid: text,
  medicalAidScheme: text,
  memberNumber,
  /** A number here, not the two digits of the medical aid. */
  dependantCode: whole,
  relationship: text,
  language: text,
  status: text,
  titleId: whole,
  languageId: whole,
  relationshipId: whole,
  genderId: whole,
  relationshipCode: text,
  isMainMemberScheme: flag,
  accountNumber: text,
  fileNumber: text,
  homeAddress: nested(Address),
  postalAddress: nested(Address),
  dataConsent: flag,
  smsConsent: flag,
  emailConsent: flag,
}) {}

class Branch extends record({
  id: text,
  name: text,
  officeNumber: text,
  email: text,
  address: text,
  suburb: text,
  city: text,
  province: text,
  country: text,
  postalCode: text,
}) {}

class ChronicMedication extends record({
  id: text,
  drug: text,
  dosage: whole,
  units: text,
  mode: text,
  nappiCode: text,
}) {}

class SurgicalHistory extends record({ id: text, procedure: text, date: partnerTime }) {}

class AllergiesOther extends record({ id: text, description: text, type: text }) {}

class ObstetricHistory extends record({ id: text, icd10Code: text }) {}

class ObstetricSurgicalHistory extends record({
  id: text,
  cptCode: text,
  cptDescription: text,
  surgeryDate: partnerTime,
}) {}

class AdditionalPatientNote extends record({ id: text, additionalInfo: text, para: whole, gravida: whole }) {}

class FamilyHistory extends record({
  id: text,
  relationship: text,
  age: whole,
  description: text,
  deceased: flag,
}) {}

class PatientHistory extends record({
  id: text,
  chronicConditions: text,
  chronicMedication: list(nested(ChronicMedication)),
  surgicalHistory: list(nested(SurgicalHistory)),
  allergiesOther: list(nested(AllergiesOther)),
  allergiesSingleDrug: text,
  allergiesTherapeuticClass: text,
  obstetricHistory: list(nested(ObstetricHistory)),
  obstetricSurgicalHistory: list(nested(ObstetricSurgicalHistory)),
  additionalPatientNotes: list(nested(AdditionalPatientNote)),
  socialHistory: text,
  familyHistory: list(nested(FamilyHistory)),
}) {}

class Vital extends record({ id: text, vitalDescription: text, vitalValue: text }) {}

class Question extends record({ id: text, answerValue: text, questionDescription: text }) {}

class ConsultationService extends record({
  id: text,
  serviceName: text,
  serviceCode: text,
  questions: list(nested(Question)),
}) {}

class Consultation extends record({
  id: text,
  patientId: text,
  branch: nested(Branch),
  patientHistory: nested(PatientHistory),
  vitals: list(nested(Vital)),
  organizationName: text,
  /** The partner's own spelling. */
  consulationId: whole,
  consultationStatusId: whole,
  consultationStartDateTime: partnerTime,
  consultationNo: text,
  consultationServices: list(nested(ConsultationService)),
  examinerFirstName: text,
  examinerSurname: text,
  /** The examiner's number at the board of healthcare funders. */
  examinerBhf: text,
  examinerUsername: text,
  submitted: partnerTime,
  practiceNumber: text,
}) {}

/** A document of a consultation. */
export class SavedFile extends record({
  id: text,
  consultationId: text,
  /** The file's name. */
  fileType: text,
  mimeType: text,
  /** The id for downloading its contents. */
  contentId: text,
}) {}

/** One video consultation. */
export class VcConsultation extends record({
  patient: nested(Patient),
  consultation: nested(Consultation),
  savedFiles: list(nested(SavedFile)),
}) {}

/** The contents of a document. */
export class VcDocumentData extends record({
  /** In base64. */
  data: required(text),
}) {}
