import { useState } from 'react';
import type { FormEntry } from '../../../core/models/FormEntry';
import { usePage } from '../../../core/Nav';
import { CustomForm } from '../../../forms/CustomForm';
import type { Answers } from '../../../forms/checkFields';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { Page } from '../../../kit/Page';

const fields: readonly FormEntry[] = [
  { label: 'Medicine name', name: 'medicationName', hint: 'Ex. Panado', type: 'freeText' },
  { label: 'Medicine strength', name: 'medicationStrength', hint: 'Ex. 500mg', type: 'freeText' },
  { label: 'Medicine frequency', name: 'medicationFrequency', hint: 'Ex. Twice Daily, before meals', type: 'freeText' },
];

/** One medicine of a request. Closes with what the member tells of it. */
export function MedicineAuthorisationDetailsPage() {
  const { close } = usePage();
  const [answers, setAnswers] = useState<Answers>({});
  const isComplete = fields.every(({ name }) => answers[name]);
  const save = () => {
    if (isComplete) close(answers);
  };
  return (
    <Page
      isForm
      appBar={<AppBarWidget title="Medicine Details" />}
      pinned={isComplete && <WideButtonPrimarySolid label="Save and continue" onPress={save} />}
    >
      <CustomForm autofocus fields={fields} callback={save} onDataChanged={setAnswers} />
    </Page>
  );
}
