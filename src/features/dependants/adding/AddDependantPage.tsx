import { type ReactElement, useState } from 'react';
import { useFlowStart } from '../../../forms/flow/useFlowStart';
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
import { AddDependantResultsPage } from './AddDependantResultsPage';
import { AddDependantStudentPage } from './AddDependantStudentPage';
import { AddDependantTermsConditionsPage } from './AddDependantTermsConditionsPage';
import { AddDependantUploadDocumentPage } from './AddDependantUploadDocumentPage';
import { AddRemoveDependantBloc } from './AddRemoveDependantBloc';
import { steps, type Upload, type UploadName, uploads } from './steps';

/** One flow for each dependant: a message may open a second one above this one. */
function newWay(): AddRemoveDependantBloc {
  const uploadPages = Object.fromEntries(
    (Object.keys(uploads) as Upload[]).map((document) => [
      uploads[document].name,
      () => <AddDependantUploadDocumentPage bloc={bloc} document={document} />,
    ]),
  ) as Record<UploadName, () => ReactElement>;
  const bloc = new AddRemoveDependantBloc({
    [steps.relationship.name]: () => <AddDependantRelationshipWithDependantPage bloc={bloc} />,
    [steps.expectedDocuments.name]: () => <AddDependantExpectedDocumentsPage bloc={bloc} />,
    [steps.terms.name]: () => <AddDependantTermsConditionsPage bloc={bloc} />,
    [steps.personalDetails.name]: () => <AddDependantPersonalDetailsPage bloc={bloc} />,
    ...uploadPages,
    [steps.contactDetails.name]: () => <AddDependantContactDetailsPage bloc={bloc} />,
    [steps.previousMedicalAid.name]: () => <AddDependantPreviousMedicalAidDetailsPage bloc={bloc} />,
    [steps.medicalConditions.name]: () => <AddDependantMedicalConditionsPage bloc={bloc} />,
    [steps.maritalStatus.name]: () => <AddDependantMaritalStatusPage bloc={bloc} />,
    [steps.divorceDetails.name]: () => <AddDependantDivorceDetailsPage bloc={bloc} />,
    [steps.preferredDoctor.name]: () => <AddDependantPreferredDoctorPage bloc={bloc} />,
    [steps.student.name]: () => <AddDependantStudentPage bloc={bloc} />,
    [steps.disability.name]: () => <AddDependantDisabilityPage bloc={bloc} />,
    [steps.results.name]: () => <AddDependantResultsPage bloc={bloc} />,
  });
  return bloc;
}

/** Saves no draft: the next one may be for another dependant, with other illnesses. */
function NewDependant() {
  const [bloc] = useState(newWay);
  useFlowStart(bloc);
  return <AddDependantRelationshipWithDependantPage bloc={bloc} />;
}

export const AddDependantPage = () => (
  <PrincipalMemberWidget
    title="Add dependant"
    principalBuilder={() => <NewDependant />}
    dependantBuilder={() => <OnlyMainMember />}
  />
);
