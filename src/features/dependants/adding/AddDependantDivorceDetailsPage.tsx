import { today } from '../../../core/days';
import { useFields } from '../../../forms/flow/useFields';
import { FormDatePickerWidget } from '../../../forms/wizard/FormDatePickerWidget';
import { FormFilePickerWidget } from '../../../forms/wizard/FormFilePickerWidget';
import { AddDependantStepPage, type PageProps } from './AddDependantStepPage';
import { steps } from './steps';

export function AddDependantDivorceDetailsPage({ bloc }: PageProps) {
  const { date, document } = useFields(bloc);
  return (
    <AddDependantStepPage bloc={bloc} step={steps.divorceDetails} heading="Details of your divorce with the dependant">
      <FormDatePickerWidget {...date('dateOfDivorce')} label="Date of divorce" last={today()} />
      <FormFilePickerWidget {...document('divorceDecree')} label="Divorce decree" />
    </AddDependantStepPage>
  );
}
