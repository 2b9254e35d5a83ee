import { useState } from 'react';
import type { FormEntry } from '../../../core/models/FormEntry';
import { Nav } from '../../../core/Nav';
import type { KeyMap } from '../../../core/records';
import { DeletableListWidget } from '../../../forms/blocks/DeletableListWidget';
import { CustomForm } from '../../../forms/CustomForm';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { WideButtonPrimaryOutline } from '../../../kit/buttons/WideButtonPrimaryOutline';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { Page } from '../../../kit/Page';
import { choosePractice } from '../choosePractice';
import type { FormProps } from '../FormProps';
import { Patient } from '../Patient';
import { VeltProviderSelector } from '../VeltProviderSelector';
import { MEDICINE_DETAILS, MedicineAuthorisationDetailsPage } from './MedicineAuthorisationDetailsPage';

/** The provider is picked on a search page. `keep` receives the whole practice. */
const fieldsFor = (keep: FormProps['keep']): FormEntry[] => [
  { label: 'Condition name', name: 'conditionName', hint: 'Enter the condition name', type: 'freeText' },
  { label: 'ICD-10', name: 'icd10', hint: 'ICD-10 or Diagnosis code', type: 'freeText' },
  {
    label: 'Provider name',
    name: 'providerName',
    hint: 'Please enter then name of the doctor',
    type: 'freeText',
    callback: () => choosePractice(VeltProviderSelector.choose(), (provider) => keep({ provider })),
  },
  {
    label: 'Additional information',
    name: 'additionalInformation',
    hint: "Anything else you'd like to add?",
    type: 'freeText',
  },
];

interface Props extends FormProps {
  /** Receives the finished request. Resolves after the member has seen the result. */
  onDone: (request: KeyMap) => Promise<void>;
}

export function MedicineAuthorisationRequestPage({ beneficiaryNumber, draft, keep, draftNotice, onDone }: Props) {
  const [fields] = useState(() => fieldsFor(keep));
  const { answers, medicines, provider } = draft;
  const { conditionName, icd10, providerName, additionalInformation } = answers;

  const add = async () => {
    const page = <MedicineAuthorisationDetailsPage beneficiaryNumber={beneficiaryNumber} />;
    const medicine = await Nav.push(MEDICINE_DETAILS, page);
    if (medicine) keep({ medicines: [...medicines, medicine] });
  };
  const done = () =>
    onDone({
      conditionName,
      diagnosisCode: icd10,
      prescriberName: providerName,
      prescriberPracticeNumber: provider?.practiceNumber ?? null,
      medication: medicines.map((medicine) => ({ ...medicine, additionalInformation: null })),
      additionalInformation,
    });
  return (
    <Page
      isForm
      appBar={<AppBarWidget title="Authorisations" />}
      pinned={
        conditionName &&
        icd10 &&
        providerName && (
          <>
            <WideButtonPrimaryOutline
              label={medicines.length > 0 ? 'Add another medicine' : 'Add medicine'}
              onPress={() => void add()}
            />
            {medicines.length > 0 && <WideButtonPrimarySolid sends label="Send request" onPress={() => void done()} />}
          </>
        )
      }
    >
      <Patient code={beneficiaryNumber} space={15} />
      {draftNotice}
      <CustomForm fields={fields} initialValues={answers} onDataChanged={(answers) => keep({ answers })} />
      <DeletableListWidget
        items={medicines.map(({ medicationName = '' }) => medicationName)}
        onDelete={(_, deleted) => keep({ medicines: medicines.filter((_medicine, index) => index !== deleted) })}
      />
    </Page>
  );
}
