import { type ReactElement, useState } from 'react';
import { useFlowStart } from '../../../forms/flow/useFlowStart';
import { LinkButton } from '../../../kit/buttons/LinkButton';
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
import { AddRemoveDependantBloc, answersInDoubt } from './AddRemoveDependantBloc';
import type { Upload } from './documents';
import { steps, type UploadName, uploads } from './steps';

const failed = {
  heading: 'Error',
  description: 'Could not add dependant, please \ncheck your details and try again',
};

/** One flow for each dependant: a message may open a second one above this one. */
function newWay(): AddRemoveDependantBloc {
  const uploadPages = Object.fromEntries(
    (Object.keys(uploads) as Upload[]).map((document) => [
      uploads[document].name,
      { page: () => <AddDependantUploadDocumentPage bloc={bloc} document={document} /> },
    ]),
  ) as Record<UploadName, { page: () => ReactElement }>;
  const bloc = new AddRemoveDependantBloc({
    [steps.relationship.name]: { page: () => <AddDependantRelationshipWithDependantPage bloc={bloc} /> },
    [steps.expectedDocuments.name]: { page: () => <AddDependantExpectedDocumentsPage bloc={bloc} /> },
    [steps.terms.name]: { page: () => <AddDependantTermsConditionsPage bloc={bloc} /> },
    [steps.personalDetails.name]: { page: () => <AddDependantPersonalDetailsPage bloc={bloc} /> },
    ...uploadPages,
    [steps.contactDetails.name]: { page: () => <AddDependantContactDetailsPage bloc={bloc} /> },
    [steps.previousMedicalAid.name]: { page: () => <AddDependantPreviousMedicalAidDetailsPage bloc={bloc} /> },
    [steps.medicalConditions.name]: { page: () => <AddDependantMedicalConditionsPage bloc={bloc} /> },
    [steps.maritalStatus.name]: { page: () => <AddDependantMaritalStatusPage bloc={bloc} /> },
    [steps.divorceDetails.name]: { page: () => <AddDependantDivorceDetailsPage bloc={bloc} /> },
    [steps.preferredDoctor.name]: { page: () => <AddDependantPreferredDoctorPage bloc={bloc} /> },
    [steps.student.name]: { page: () => <AddDependantStudentPage bloc={bloc} /> },
    [steps.disability.name]: { page: () => <AddDependantDisabilityPage bloc={bloc} /> },
    [steps.results.name]: {
      dependant: ({ name }) => name,
      accepted: (number) => ({
        heading: 'Success',
        reference: number ? { label: 'Reference number', number } : undefined,
        description: "You've successfully added a dependant.",
      }),
      unknown: {
        whether: 'whether your dependant was added',
        advice: 'Please look at your dependants before you try again. Your answers are kept, but not your documents.',
      },
      refused: (reason) => (reason === null ? failed : { title: 'Error', heading: reason, description: '' }),
    },
  });
  return bloc;
}

/** Earlier answers are only offered: this one may be for another dependant, with other illnesses. */
function NewDependant() {
  const [bloc] = useState(newWay);
  useFlowStart(bloc);
  const [earlier, setEarlier] = useState(answersInDoubt);
  const goOn = () => {
    bloc.reset();
    bloc.assume(earlier ?? {});
    setEarlier(null);
  };
  // The key fills the fields anew.
  return (
    <AddDependantRelationshipWithDependantPage key={earlier?.name} bloc={bloc}>
      {earlier && <LinkButton label={`Go on with ${earlier.name}`} onPress={goOn} />}
    </AddDependantRelationshipWithDependantPage>
  );
}

export const AddDependantPage = () => (
  <PrincipalMemberWidget
    title="Add dependant"
    principalBuilder={() => <NewDependant />}
    dependantBuilder={() => <OnlyMainMember />}
  />
);
