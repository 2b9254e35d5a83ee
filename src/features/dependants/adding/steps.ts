import { dayOfMoment, today } from '../../../forms/pickers/days';
import type { Answers, Relationship } from './Answers';

type Given = Partial<Answers>;
type Key = keyof Answers;

/** What one page of the wizard asks. */
interface Questions {
  /** The name of its route. What stands behind "?" tells pages of one name apart. */
  name: string;
  /** "Yes" or "No". After a "No" nothing else on the page counts. */
  question?: 'hasPreviousCover' | 'isTreated' | 'isMarried' | 'isStudent' | 'isDisabled';
  /** What has to be there before the member goes on. */
  required?: readonly Key[];
  optional?: readonly Key[];
}

export const steps = {
  relationship: { name: 'add-dependant-relationship-with-dependant-page', required: ['relationshipType'] },
  expectedDocuments: { name: 'add-dependant-expected-documents-page' },
  terms: { name: 'add-dependant-terms-and-conditions-page' },
  personalDetails: {
    name: 'add-dependant-personal-details-page',
    required: ['idNumber', 'title', 'name', 'surname', 'race', 'gender', 'dateOfBirth', 'language'],
  },
  contactDetails: {
    name: 'add-dependant-contact-details-page',
    required: [
      'emailAddress',
      'mobileNumber',
      'physicalTown',
      'physicalAddressLine2',
      'postalTown',
      'postalAddressLine2',
    ],
    optional: ['workEmail', 'workTelephoneNumber'],
  },
  previousMedicalAid: {
    name: 'add-dependant-previous-medical-aid-page',
    question: 'hasPreviousCover',
    required: ['previousScheme', 'previousMemberNumber', 'previousCoverStartDate', 'previousCoverEndDate'],
  },
  medicalConditions: {
    name: 'add-dependant-medical-conditions-page',
    question: 'isTreated',
    required: ['medicalConditions'],
  },
  maritalStatus: {
    name: 'add-dependant-marital-status-page',
    question: 'isMarried',
    required: ['dateOfMarriage', 'marriageCertificate'],
  },
  divorceDetails: { name: 'add-dependant-divorce-details-page', required: ['dateOfDivorce', 'divorceDecree'] },
  preferredDoctor: {
    name: 'add-dependant-preferred-doctor-page',
    optional: ['primaryDoctor', 'secondaryDoctor'],
  },
  student: { name: 'add-dependant-student-status-page', question: 'isStudent', required: ['enrollmentletter'] },
  disability: { name: 'add-dependant-disability-page', question: 'isDisabled', required: ['proofOfDisability'] },
  results: { name: 'add-dependant-results-page' },
} as const satisfies Record<string, Questions>;

/** The documents that have a page of their own. */
export type Upload = 'proofOfIdentity' | 'birthCertificate' | 'proofOfAdoption' | 'proofOfFosterCare' | 'affidavit';
export type UploadName = `add-dependant-upload-document-page?document=${Upload}`;
export type StepName = (typeof steps)[keyof typeof steps]['name'] | UploadName;

/** One page of the wizard. */
export interface Step extends Questions {
  name: StepName;
}

const upload = (document: Upload, ...optional: Key[]): Step => ({
  name: `add-dependant-upload-document-page?document=${document}`,
  required: [document],
  optional,
});

/** The pages that each ask for one document. */
export const uploads: Readonly<Record<Upload, Step>> = {
  proofOfIdentity: upload('proofOfIdentity'),
  birthCertificate: upload('birthCertificate'),
  proofOfAdoption: upload('proofOfAdoption', 'dateOfAdoption'),
  proofOfFosterCare: upload('proofOfFosterCare'),
  affidavit: upload('affidavit'),
};

/** What proves the relationship. */
const proofs: Partial<Record<Relationship, readonly Step[]>> = {
  Spouse: [steps.maritalStatus],
  'Divorced spouse': [steps.divorceDetails],
  'Biological child': [uploads.birthCertificate],
  Stepchild: [uploads.birthCertificate],
  'Foster child': [uploads.birthCertificate, uploads.proofOfFosterCare],
  'Legally adopted child': [uploads.birthCertificate, uploads.proofOfAdoption],
  'Sibling (Child)': [uploads.birthCertificate],
  Grandchild: [uploads.birthCertificate, uploads.proofOfAdoption],
  'Other Dependant or Relative (Child)': [uploads.birthCertificate, uploads.affidavit],
};

/** The pages that a member sees, as far as the answers tell. */
export const wayOf = ({ relationshipType, gpNomination }: Given): readonly Step[] => [
  steps.relationship,
  steps.expectedDocuments,
  steps.terms,
  steps.personalDetails,
  uploads.proofOfIdentity,
  steps.contactDetails,
  steps.previousMedicalAid,
  steps.medicalConditions,
  ...((relationshipType && proofs[relationshipType]) ?? [uploads.affidavit]),
  ...(gpNomination ? [steps.preferredDoctor] : []),
  steps.student,
  steps.disability,
  steps.results,
];

export const isChild = (relationship: Relationship | undefined): boolean =>
  relationship?.toLowerCase().includes('child') ?? false;

/** A child may have been born today. No adult was: there the day counts as overlooked. */
export const birthDateOf = ({ relationshipType, dateOfBirth = '' }: Given): string =>
  isChild(relationshipType) || dayOfMoment(dateOfBirth) !== today() ? dateOfBirth : '';

const withPostalAddress = (answers: Given): Given =>
  answers.isPostalSame
    ? { ...answers, postalTown: answers.physicalTown, postalAddressLine2: answers.physicalAddressLine2 }
    : answers;

const isFilled = (value: Given[Key]): boolean =>
  typeof value === 'string' ? value.trim() !== '' : Array.isArray(value) ? value.length > 0 : Boolean(value);

/** Whether the page has all that it needs. */
export function isComplete({ question, required = [] }: Step, answers: Given): boolean {
  if (question && !answers[question]) return answers[question] === false;
  const all = { ...withPostalAddress(answers), dateOfBirth: birthDateOf(answers) };
  return required.every((key) => isFilled(all[key]));
}

/** The answers that count: none from a page that another relationship led to, and none behind a "No". */
export function answersOn(way: readonly Step[], answers: Given): Given {
  const all = withPostalAddress(answers);
  const keys = way.flatMap(({ question, required = [], optional = [] }): readonly Key[] => {
    if (!question) return [...required, ...optional];
    return all[question] ? [question, ...required, ...optional] : [question];
  });
  return Object.fromEntries(keys.map((key) => [key, all[key]]));
}
