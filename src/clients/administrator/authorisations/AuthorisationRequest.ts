import { type DependantCode, type MemberNumber, PRINCIPAL } from '../../../core/memberNumber';
import type { BeneficiariesV2 } from '../../product/membership/BeneficiariesV2';
import type { SchemeOption } from '../../product/membership/SchemeOption';
import type { ProcedureCode } from '../lookups/ProcedureCode';
import type { TreatingFacility, TreatingProvider } from '../lookups/TreatingProvider';

/** The member's answers in the request form. */
export interface TreatmentAnswers {
  memberNumber: MemberNumber | null;
  /** The patient's code. */
  dependantCode: DependantCode;
  /** "YYYY-MM-DD" */
  admissionDate: string;
  /** Null when there is no operation or scan. */
  procedure: Pick<ProcedureCode, 'code' | 'schema'> | null;
  diagnosis: string;
  additionalCodes: readonly string[];
  treatingProvider: TreatingProvider;
  treatingFacility: TreatingFacility;
  notes: string;
}

export type AuthorisationRequest = ReturnType<typeof authorisationRequest>;

/** The request in the administrator's format. Unknown values stay null. */
export function authorisationRequest(
  answers: TreatmentAnswers,
  { beneficiaries }: BeneficiariesV2,
  { planDetails }: SchemeOption,
) {
  const person = (code: DependantCode) => {
    const found = beneficiaries.find(({ beneficiaryNumber }) => beneficiaryNumber === code);
    if (!found) throw new Error(`Nobody of the family has the code ${code}`);
    return found;
  };
  const principal = person(PRINCIPAL).name.official;
  const patient = person(answers.dependantCode);
  const { official } = patient.name;
  const { mobile, home, work } = patient.contacts.phone;
  const { email } = patient.contacts;
  const { postal } = patient.address;
  const isMale = patient.gender?.toLowerCase() === 'male';

  return {
    creator: 'dorv_user',
    originatorCode: 'P',
    sourceCode: 'W',
    contactPerson: [principal.given, principal.family].filter(Boolean).join(' '),
    contactDetail: mobile ?? work ?? '',
    admissionDate: answers.admissionDate,
    schemeCode: planDetails.schemeCode,
    optionCode: planDetails.code,
    membershipNo: answers.memberNumber,
    dependentCode: answers.dependantCode,
    postalLine1: postal.line?.[0] ?? '',
    postalLine2: postal.line?.[1] ?? '',
    postalLine3: postal.district ?? '',
    postalLine4: '',
    postalCity: postal.city ?? '',
    postalCode: postal.postalCode ?? '',
    officeHoursPhoneNumber: work ?? mobile ?? home ?? '',
    afterHoursPhoneNumber: home ?? mobile ?? work ?? '',
    mobilePhoneNumber: mobile ?? home ?? work ?? '',
    faxNumber: '',
    emailAddress: email.home ?? email.work ?? '',
    title: official.prefix ?? (isMale ? 'MR' : 'MISS'),
    isDummyBeneficiary: false,
    dateOfBirth: patient.birthDate,
    gender: isMale ? 'M' : 'F',
    firstName: official.given,
    surname: official.family,
    IDNumber: patient.idNumber,
    languageCode: '2',
    isInPatient: false,
    admissionNumber: '',
    isMaternity: false,
    is3rdParty: false,
    isHighCost: false,
    isUrgent: false,
    isAfterHours: false,
    isEmergency: false,
    noteText: answers.notes,
    duplicateOverride: false,
    duplicateOverrideReason: '',
    interactionReason: 'Client query',
    providers: [answers.treatingProvider, answers.treatingFacility].map(provider),
    clinicalCodes: clinicalCodes(answers),
  };
}

type Practice = TreatingProvider | TreatingFacility;

const provider = ({ practiceNumber, role, name, discipline, subDiscipline }: Practice) => ({
  practiceNo: practiceNumber,
  role,
  name,
  discipline,
  subDiscipline,
});

/** The primary code is the procedure, or the diagnosis if there is no procedure. */
function clinicalCodes({ admissionDate, procedure, diagnosis, additionalCodes }: TreatmentAnswers) {
  const entry = (code: string, schema: string | null, isPrimary: boolean | null) => ({
    code,
    schema,
    startDate: admissionDate,
    preOpDays: 0,
    modifier: '',
    toothNumber: '',
    isPrimary,
  });
  const { code = null, schema = null } = procedure ?? {};
  return [
    ...(code === null ? [] : [entry(code, schema, true)]),
    entry(diagnosis, 'ICD', code === null),
    ...additionalCodes.map((further) => entry(further, 'ICD', null)),
  ];
}
