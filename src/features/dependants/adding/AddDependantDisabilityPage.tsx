import { useFields } from '../../../forms/flow/useFields';
import { FormFilePickerWidget } from '../../../forms/wizard/FormFilePickerWidget';
import type { PageProps } from './AddDependantStepPage';
import { steps } from './steps';
import { YesNoPage } from './YesNoPage';

export function AddDependantDisabilityPage({ bloc }: PageProps) {
  const { document } = useFields(bloc);
  return (
    <YesNoPage bloc={bloc} step={steps.disability} heading="Does your dependant have any known disabilities?" sends>
      <FormFilePickerWidget {...document('proofOfDisability')} label="Proof of disability" />
    </YesNoPage>
  );
}
