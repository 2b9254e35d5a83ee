import { useFields } from '../../../forms/flow/useFields';
import { FormFilePickerWidget } from '../../../forms/wizard/FormFilePickerWidget';
import type { PageProps } from './AddDependantStepPage';
import { steps } from './steps';
import { YesNoPage } from './YesNoPage';

export function AddDependantStudentPage({ bloc }: PageProps) {
  const { document } = useFields(bloc);
  return (
    <YesNoPage bloc={bloc} step={steps.student} heading="Is your dependant a student?">
      <FormFilePickerWidget {...document('enrollmentletter')} label="Proof of enrollment" />
    </YesNoPage>
  );
}
