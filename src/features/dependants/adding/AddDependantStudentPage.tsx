import { FormFilePickerWidget } from '../../../forms/blocks/FormFilePickerWidget';
import { YesNo } from '../../../forms/blocks/YesNo';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import type { DependantAnswers } from './DependantAnswers';

export function AddDependantStudentPage({ answers, keep, document }: StepProps<DependantAnswers>) {
  return (
    <StepPage heading="Is your dependant a student?">
      <YesNo answer={answers.isStudent} onChanged={(isStudent) => keep({ isStudent })}>
        <FormFilePickerWidget {...document('enrollmentletter')} label="Proof of enrollment" />
      </YesNo>
    </StepPage>
  );
}
