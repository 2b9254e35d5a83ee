import type { NewDependant } from '../../../clients/administrator/dependants';
import { ConditionsDetails } from '../../../clients/administrator/dependants/ConditionsDetails';
import { PatientDetails } from '../../../clients/administrator/dependants/PatientDetails';
import { PreviousCoverDetails } from '../../../clients/administrator/dependants/PreviousCoverDetails';
import type { AddressKind } from '../../../clients/administrator/membership/BeneficiaryDetails';
import { withoutBlanks } from '../../../core/utils';
import { MedicalAidBloc } from '../../member';
import type { DependantAnswers } from './DependantAnswers';
import { relationshipOf } from './relationships';
import { startDate } from './startDate';
import { relevant } from './steps';

/** The administrator expects this exact text, cut off at the end. */
const question = {
  questionCode: '74',
  questionDisplayName:
    'Is there any other condition or symptoms not listed above,for which medical advice,diagnosis,care or treatment has been recommended or received,or could potentially result in a medical claim in the ne',
};

type TextKey = {
  [K in keyof DependantAnswers]: DependantAnswers[K] extends string ? K : never;
}[keyof DependantAnswers];

/** Missing answers are sent as "". */
const textsOf = <K extends TextKey>(answers: Partial<DependantAnswers>, ...keys: K[]) =>
  Object.fromEntries(keys.map((key) => [key, answers[key]?.trim() ?? ''])) as Record<K, string>;

function addressOf(kind: AddressKind, answers: Partial<DependantAnswers>) {
  const town = answers[`${kind}Town`];
  return {
    [`${kind}AddressLine1`]: town?.suburb ?? '',
    [`${kind}AddressLine2`]: answers[`${kind}AddressLine2`]?.trim() ?? '',
    [`${kind}AddressCity`]: town?.name ?? '',
    [`${kind}AddressPostalCode`]: town?.postalCode ?? '',
    [`${kind}AddressDistrict`]: String(town?.code ?? ''),
    [`${kind}AddressCountry`]: 'ZA',
  };
}

export function prepareData(answers: Partial<DependantAnswers>): NewDependant {
  const given = relevant(answers);
  const { title, primaryDoctor, secondaryDoctor, ...personal } = textsOf(
    given,
    ...(['title', 'name', 'surname', 'gender', 'idNumber', 'dateOfBirth', 'race', 'language'] as const),
    ...(['mobileNumber', 'workTelephoneNumber', 'emailAddress', 'relationshipType'] as const),
    ...(['dateOfMarriage', 'dateOfAdoption', 'primaryDoctor', 'secondaryDoctor'] as const),
  );
  return {
    previousCover: new PreviousCoverDetails(
      textsOf(given, 'previousCoverStartDate', 'previousCoverEndDate', 'previousScheme', 'previousMemberNumber'),
    ),
    patientDetails: new PatientDetails({
      ...personal,
      ...addressOf('physical', given),
      ...addressOf('postal', given),
      idNumber: withoutBlanks(personal.idNumber),
      mrMsDr: title,
      passportNumber: '',
      memberNumber: MedicalAidBloc.memberNumber,
      maritalStatus: given.isMarried === undefined ? '' : given.isMarried ? 'Married' : 'Single',
      startDate: startDate(given),
      homeTelephoneNumber: '',
      beneficiaryType: relationshipOf(given)?.isChild ? 'Child Dependant' : 'Adult Dependant',
      nominatedGPName: primaryDoctor,
      nominatedGPPractiveNumber: '',
      secondNominatedGPName: secondaryDoctor,
      secondNominatedGPPractiveNumber: '',
    }),
    conditionsDetails: [
      ConditionsDetails.fromMap({
        patientDisplayName: personal.name,
        clinicalStatus: 'active',
        dateOfLastTreatment: '',
        doctorOfLastTreatmentDisplayName: '',
        doctorOfLastTreatmentPracticeNumber: '',
        questions: [question],
        conditions: [{ conditionCode: '772', conditionDisplay: given.medicalConditions?.join(',') ?? '' }],
      }),
    ],
  };
}
