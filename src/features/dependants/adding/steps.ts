import { dayOfMoment, today } from '../../../core/days';
import type { Answers } from './Answers';
import type { Upload } from './documents';
import { kindOf } from './relationships';

type Given = Partial<Answers>;
type Key = keyof Answers;

interface Questions {
  /** The route name. The query tells apart steps that share a page. */
  name: string;
  /** A "Yes" or "No" question. After a "No" the page's other answers are ignored. */
  question?: 'hasPreviousCover' | 'isTreated' | 'isMarried' | 'isStudent' | 'isDisabled';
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

export type UploadName = `add-dependant-upload-document-page?document=${Upload}`;
export type StepName = (typeof steps)[keyof typeof steps]['name'] | UploadName;

export interface Step extends Questions {
  name: StepName;
}

const upload = (document: Upload, ...optional: Key[]): Step => ({
  name: `add-dependant-upload-document-page?document=${document}`,
  required: [document],
  optional,
});

export const uploads: Readonly<Record<Upload, Step>> = {
  proofOfIdentity: upload('proofOfIdentity'),
  birthCertificate: upload('birthCertificate'),
  proofOfAdoption: upload('proofOfAdoption', 'dateOfAdoption'),
  proofOfFosterCare: upload('proofOfFosterCare'),
  affidavit: upload('affidavit'),
};

/** The pages that ask for proof of the relationship. */
const proofPages = { ...uploads, marriageCertificate: steps.maritalStatus, divorceDecree: steps.divorceDetails };

/** The pages in order. They depend on the relationship, and on whether the plan asks for the dependant's doctor. */
export const wayOf = (answers: Given, asksForDoctor = true): readonly Step[] => [
  steps.relationship,
  steps.expectedDocuments,
  steps.terms,
  steps.personalDetails,
  uploads.proofOfIdentity,
  steps.contactDetails,
  steps.previousMedicalAid,
  steps.medicalConditions,
  ...(kindOf(answers)?.proofs ?? []).map((proof) => proofPages[proof]),
  ...(asksForDoctor ? [steps.preferredDoctor] : []),
  steps.student,
  steps.disability,
  steps.results,
];

/** The date picker starts at today. For an adult that means that no date was chosen, so it counts as missing. */
export function birthDateOf(answers: Given): string {
  const { dateOfBirth = '' } = answers;
  return kindOf(answers)?.isChild || dayOfMoment(dateOfBirth) !== today() ? dateOfBirth : '';
}

const withPostalAddress = (answers: Given): Given =>
  answers.isPostalSame
    ? { ...answers, postalTown: answers.physicalTown, postalAddressLine2: answers.physicalAddressLine2 }
    : answers;

const isFilled = (value: Given[Key]): boolean =>
  typeof value === 'string' ? value.trim() !== '' : Array.isArray(value) ? value.length > 0 : Boolean(value);

export function isComplete({ question, required = [] }: Step, answers: Given): boolean {
  if (question && !answers[question]) return answers[question] === false;
  const all = { ...withPostalAddress(answers), dateOfBirth: birthDateOf(answers) };
  return required.every((key) => isFilled(all[key]));
}

/** Leaves out answers from pages of another relationship, and those below a "No". */
export function answersOn(way: readonly Step[], answers: Given): Given {
  const all = withPostalAddress(answers);
  const keys = way.flatMap(({ question, required = [], optional = [] }): readonly Key[] => {
    if (!question) return [...required, ...optional];
    return all[question] ? [question, ...required, ...optional] : [question];
  });
  return Object.fromEntries(keys.map((key) => [key, all[key]]));
}
