import { today } from '../../../core/days';
import { FormDatePickerWidget } from '../../../forms/blocks/FormDatePickerWidget';
import { FormFilePickerWidget } from '../../../forms/blocks/FormFilePickerWidget';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import type { DependantAnswers } from './DependantAnswers';

export function AddDependantDivorceDetailsPage({ date, document }: StepProps<DependantAnswers>) {
  return (
    <StepPage heading="Details of your divorce with the dependant">
      <FormDatePickerWidget {...date('dateOfDivorce')} label="Date of divorce" last={today()} />
      <FormFilePickerWidget {...document('divorceDecree')} label="Divorce decree" />
    </StepPage>
  );
}
