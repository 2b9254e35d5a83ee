import type { ComponentType } from 'react';
import { Nav, type OpenName } from '../../../core/Nav';
import { type Flow, FlowStart, type StepProps } from '../../../forms/flow/Flow';
import { PrincipalMemberWidget } from '../../member/views';
import { OnlyMainMember } from '../OnlyMainMember';
import { AddDependantContactDetailsPage } from './AddDependantContactDetailsPage';
import { AddDependantDisabilityPage } from './AddDependantDisabilityPage';
import { AddDependantDivorceDetailsPage } from './AddDependantDivorceDetailsPage';
import { AddDependantExpectedDocumentsPage } from './AddDependantExpectedDocumentsPage';
import { AddDependantMaritalStatusPage } from './AddDependantMaritalStatusPage';
import { AddDependantMedicalConditionsPage } from './AddDependantMedicalConditionsPage';
import { AddDependantPersonalDetailsPage } from './AddDependantPersonalDetailsPage';
import { AddDependantPreferredDoctorPage } from './AddDependantPreferredDoctorPage';
import { AddDependantPreviousMedicalAidDetailsPage } from './AddDependantPreviousMedicalAidDetailsPage';
import { AddDependantRelationshipWithDependantPage } from './AddDependantRelationshipWithDependantPage';
import { AddDependantStudentPage } from './AddDependantStudentPage';
import { AddDependantTermsConditionsPage } from './AddDependantTermsConditionsPage';
import { AddDependantUploadDocumentPage } from './AddDependantUploadDocumentPage';
import type { DependantAnswers } from './DependantAnswers';
import type { Upload } from './documents';
import { newDependant } from './newDependant';
import { type AddingStep, isAsked, isComplete, steps } from './steps';

/** The identity number, which most refusals are about, is many pages back. */
const otherWay = {
  label: 'Check the details',
  onPress: () => Nav.closeDownTo(`/${steps.personalDetails.name}` as OpenName),
};

const failed = {
  heading: 'Error',
  description: 'Could not add dependant, please \ncheck your details and try again',
};

const uploadPage = (paper: Upload) => (step: StepProps<DependantAnswers>) => (
  <AddDependantUploadDocumentPage {...step} paper={paper} />
);

const pages: Readonly<Record<keyof typeof steps, ComponentType<StepProps<DependantAnswers>>>> = {
  relationship: AddDependantRelationshipWithDependantPage,
  expectedDocuments: AddDependantExpectedDocumentsPage,
  terms: AddDependantTermsConditionsPage,
  personalDetails: AddDependantPersonalDetailsPage,
  proofOfIdentity: uploadPage('proofOfIdentity'),
  contactDetails: AddDependantContactDetailsPage,
  previousMedicalAid: AddDependantPreviousMedicalAidDetailsPage,
  medicalConditions: AddDependantMedicalConditionsPage,
  maritalStatus: AddDependantMaritalStatusPage,
  divorceDetails: AddDependantDivorceDetailsPage,
  birthCertificate: uploadPage('birthCertificate'),
  proofOfAdoption: uploadPage('proofOfAdoption'),
  proofOfFosterCare: uploadPage('proofOfFosterCare'),
  affidavit: uploadPage('affidavit'),
  preferredDoctor: AddDependantPreferredDoctorPage,
  student: AddDependantStudentPage,
  disability: AddDependantDisabilityPage,
};

/** What the table of steps says about a page. */
const pageOf = (step: AddingStep, page: ComponentType<StepProps<DependantAnswers>>) => ({
  page,
  when: (answers: Partial<DependantAnswers>) => isAsked(step, answers),
  isComplete: (answers: Partial<DependantAnswers>) => isComplete(step, answers),
});

export const AddRemoveDependantBloc: Flow<DependantAnswers> = {
  title: 'Add a dependant',
  isOpenEnded: true,
  request: newDependant,
  steps: {
    ...Object.fromEntries(
      Object.entries<AddingStep>(steps).map(([key, step]) => [
        step.name,
        pageOf(step, pages[key as keyof typeof steps]),
      ]),
    ),
    'add-dependant-results-page': {
      person: ({ name = '' }) => ({ label: 'Dependant:', value: name }),
      accepted: (number) => ({
        heading: 'Success',
        reference: number ? { label: 'Reference number', number } : undefined,
        description: "You've successfully added a dependant.",
      }),
      resending: 'Your dependant is on your membership now: to change something, please contact support.',
      unknown: {
        whether: 'whether your dependant was added',
        advice: 'Please look at your dependants before you try again. Your answers are kept, but not your documents.',
      },
      refused: (reason) => ({
        ...(reason === null ? failed : { title: 'Error', heading: reason, description: '' }),
        otherWay,
      }),
    },
  },
};

export const AddDependantPage = () => (
  <PrincipalMemberWidget
    title="Add dependant"
    principalBuilder={() => <FlowStart flow={AddRemoveDependantBloc} />}
    dependantBuilder={() => <OnlyMainMember />}
  />
);
