import type { DependantCode } from '../../../core/memberNumber';
import type { FormEntry } from '../../../core/models/FormEntry';
import { type Asking, usePage } from '../../../core/Nav';
import { CustomForm } from '../../../forms/CustomForm';
import type { Answers } from '../../../forms/checkFields';
import { useDraft } from '../../../forms/useDraft';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { Page } from '../../../kit/Page';
import { Patient } from '../Patient';

export const MEDICINE_DETAILS = '/medicine-details' as Asking<Answers>;

const fields: readonly FormEntry[] = [
  { label: 'Medicine name', name: 'medicationName', hint: 'Ex. Panado', type: 'freeText' },
  { label: 'Medicine strength', name: 'medicationStrength', hint: 'Ex. 500mg', type: 'freeText' },
  { label: 'Medicine frequency', name: 'medicationFrequency', hint: 'Ex. Twice Daily, before meals', type: 'freeText' },
];

/** One medicine of a request. Closes with the answers. */
export function MedicineAuthorisationDetailsPage({ beneficiaryNumber }: { beneficiaryNumber: DependantCode }) {
  const { close } = usePage(MEDICINE_DETAILS);
  const { draft, keep, forget, formKey, draftNotice } = useDraft<Answers>(`medicine ${beneficiaryNumber}`, {});
  const isComplete = fields.every(({ name }) => draft[name]);
  const save = () => {
    if (!isComplete) return;
    forget();
    close(draft);
  };
  return (
    <Page
      isForm
      appBar={<AppBarWidget title="Medicine Details" />}
      pinned={isComplete && <WideButtonPrimarySolid label="Save and continue" onPress={save} />}
    >
      <Patient code={beneficiaryNumber} space={15} />
      {draftNotice}
      <CustomForm key={formKey} autofocus fields={fields} initialValues={draft} callback={save} onDataChanged={keep} />
    </Page>
  );
}
