import { addMonths, type Day, today } from '../../../core/days';
import type { DependantAnswers } from './DependantAnswers';
import type { Upload } from './documents';
import { type Proof, relationshipOf } from './relationships';

type Given = Partial<DependantAnswers>;
type Key = keyof DependantAnswers;

export interface AddingStep {
  /** The route name. The query tells apart steps that share a page. */
  name: string;
  /** Only for dependants whose relationship is proven by this document. */
  proof?: Proof;
  /** A "Yes" or "No" question. After a "No" the page's other answers are ignored. */
  question?: 'hasPreviousCover' | 'isTreated' | 'isMarried' | 'isStudent' | 'isDisabled';
  required?: readonly Key[];
  optional?: readonly Key[];
}

const upload = (document: Upload, ...optional: Key[]) => ({
  name: `add-dependant-upload-document-page?document=${document}`,
  required: [document],
  optional,
});

/** The pages in order. */
export const steps = {
  relationship: { name: 'add-dependant-relationship-with-dependant-page', required: ['relationshipType'] },
  expectedDocuments: { name: 'add-dependant-expected-documents-page' },
  terms: { name: 'add-dependant-terms-and-conditions-page' },
  personalDetails: {
    name: 'add-dependant-personal-details-page',
    required: ['idNumber', 'title', 'name', 'surname', 'race', 'gender', 'dateOfBirth', 'language'],
  },
  proofOfIdentity: upload('proofOfIdentity'),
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
    proof: 'marriageCertificate',
    question: 'isMarried',
    required: ['dateOfMarriage', 'marriageCertificate'],
  },
  divorceDetails: {
    name: 'add-dependant-divorce-details-page',
    proof: 'divorceDecree',
    required: ['dateOfDivorce', 'divorceDecree'],
  },
  birthCertificate: { ...upload('birthCertificate'), proof: 'birthCertificate' },
  proofOfAdoption: { ...upload('proofOfAdoption', 'dateOfAdoption'), proof: 'proofOfAdoption' },
  proofOfFosterCare: { ...upload('proofOfFosterCare'), proof: 'proofOfFosterCare' },
  affidavit: { ...upload('affidavit'), proof: 'affidavit' },
  preferredDoctor: { name: 'add-dependant-preferred-doctor-page', optional: ['primaryDoctor', 'secondaryDoctor'] },
  student: { name: 'add-dependant-student-status-page', question: 'isStudent', required: ['enrollmentletter'] },
  disability: { name: 'add-dependant-disability-page', question: 'isDisabled', required: ['proofOfDisability'] },
} as const satisfies Record<string, AddingStep>;

/** Whether a step belongs to the answers so far. */
export function isAsked(step: AddingStep, answers: Given): boolean {
  if (step === steps.preferredDoctor) return answers.asksForDoctor ?? false;
  return !step.proof || (relationshipOf(answers)?.proofs.includes(step.proof) ?? false);
}

/** The picker starts at today. If an adult seems to be younger than a year, nobody chose the date, and it is missing. */
export function birthDateOf(answers: Given): Day | undefined {
  const { dateOfBirth } = answers;
  const isBaby = dateOfBirth !== undefined && dateOfBirth > addMonths(today(), -12);
  return isBaby && !relationshipOf(answers)?.isChild ? undefined : dateOfBirth;
}

const withPostalAddress = (answers: Given): Given =>
  answers.isPostalSame
    ? { ...answers, postalTown: answers.physicalTown, postalAddressLine2: answers.physicalAddressLine2 }
    : answers;

const isFilled = (value: Given[Key]): boolean =>
  typeof value === 'string' ? value.trim() !== '' : Array.isArray(value) ? value.length > 0 : Boolean(value);

export function isComplete({ question, required = [] }: AddingStep, answers: Given): boolean {
  if (question && !answers[question]) return answers[question] === false;
  const all = { ...withPostalAddress(answers), dateOfBirth: birthDateOf(answers) };
  return required.every((key) => isFilled(all[key]));
}

/** Leaves out answers from pages of another relationship, and those below a "No". */
export function relevant(answers: Given): Given {
  const all = withPostalAddress(answers);
  const asked = Object.values<AddingStep>(steps).filter((step) => isAsked(step, answers));
  const keys = asked.flatMap(({ question, required = [], optional = [] }): readonly Key[] => {
    if (!question) return [...required, ...optional];
    return all[question] ? [question, ...required, ...optional] : [question];
  });
  return Object.fromEntries(keys.map((key) => [key, all[key]]));
}
