import { useState } from 'react';
import { FacilityAuthorisationRequest } from '../../clients/administrator/authorisations/FacilityAuthorisationRequest';
import type { DependantCode } from '../../core/memberNumber';
import type { FormEntry } from '../../core/models/FormEntry';
import { StepTitleWidget } from '../../forms/blocks/StepTitleWidget';
import { CustomForm } from '../../forms/CustomForm';
import type { Answers } from '../../forms/checkFields';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { MedicalAidBloc } from '../member';
import { choosePractice } from './choosePractice';
import type { Draft, FormProps } from './FormProps';
import { Patient } from './Patient';
import { VeltFacilitySelector } from './VeltFacilitySelector';
import { VeltProviderSelector } from './VeltProviderSelector';

/** Allows today and later, up to the end of next year. */
const coming = { type: 'date', yearRange: [-1, 1], allowPastYears: false, allowFutureYears: true } as const;

/** Practices are picked on a search page. `keep` receives them whole, because the request needs their numbers. */
const fieldsFor = (keep: FormProps['keep']): FormEntry[] => [
  {
    type: 'freeText',
    label: 'Facility name',
    name: 'facilityName',
    hint: 'Ex. Wilgers',
    required: 'This field is required.',
    callback: () => choosePractice(VeltFacilitySelector.choose(), (facility) => keep({ facility })),
  },
  {
    type: 'freeText',
    label: 'Provider name',
    name: 'providerName',
    hint: 'Please enter the name of the doctor',
    required: 'Please enter the name of the doctor',
    callback: () => choosePractice(VeltProviderSelector.choose(), (provider) => keep({ provider })),
  },
  {
    type: 'freeText',
    label: 'Please enter Procedure codes and ICD-10 codes',
    name: 'issue',
    hint: 'Describe help needed',
  },
  {
    ...coming,
    label: 'Admission date',
    name: 'hospitalisationFromDate',
    hint: 'Admission date',
    required: 'This field is required.',
  },
  { ...coming, label: 'Discharge date', name: 'hospitalisationToDate', hint: 'Discharge date' },
  { ...coming, label: 'Date of procedure', name: 'treatmentDate', hint: 'Date of procedure' },
  { type: 'freeText', label: 'Additional notes', name: 'notes', hint: "Anything else you'd like to add?" },
];

const requestOf = (answers: Answers, { facility, provider }: Draft, beneficiaryNumber: DependantCode) =>
  new FacilityAuthorisationRequest({
    ...FacilityAuthorisationRequest.fromMap(Object.fromEntries(Object.entries(answers).filter(([, text]) => text))),
    memberNumber: MedicalAidBloc.memberNumber,
    beneficiaryNumber,
    facilityNumber: facility?.practiceNumber,
    facilityUMSId: facility?.umsId,
    providerPracticeNumber: provider?.practiceNumber,
    providerUMSId: provider?.umsId,
  });

interface Props extends FormProps {
  /** Resolves after the member has seen the result. */
  save: (stay: FacilityAuthorisationRequest) => Promise<unknown>;
}

export function FacilityAuthorisationForm({ beneficiaryNumber, draft, keep, draftNotice, save }: Props) {
  const [fields] = useState(() => fieldsFor(keep));
  const submit = (answers: Answers) => save(requestOf(answers, draft, beneficiaryNumber));
  return (
    <Page isForm appBar={<AppBarWidget title="Authorisations" />}>
      <StepTitleWidget step={0} title="Request facility authorisation" />
      <Patient code={beneficiaryNumber} space={15} />
      {draftNotice}
      <CustomForm
        fields={fields}
        initialValues={draft.answers}
        onDataChanged={(answers) => keep({ answers })}
        sends
        buttonText="Submit"
        callback={submit}
      />
    </Page>
  );
}
