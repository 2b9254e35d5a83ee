import { FormFilePickerWidget } from '../../../forms/blocks/FormFilePickerWidget';
import { YesNo } from '../../../forms/blocks/YesNo';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import type { DependantAnswers } from './DependantAnswers';

export function AddDependantDisabilityPage({ answers, keep, document }: StepProps<DependantAnswers>) {
  return (
    <StepPage heading="Does your dependant have any known disabilities?" sends>
      <YesNo answer={answers.isDisabled} onChanged={(isDisabled) => keep({ isDisabled })}>
        <FormFilePickerWidget {...document('proofOfDisability')} label="Proof of disability" />
      </YesNo>
    </StepPage>
  );
}
