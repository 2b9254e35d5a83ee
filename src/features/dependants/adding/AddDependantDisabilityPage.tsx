import type { StepProps } from '../../../forms/flow/Flow';
import { FormFilePickerWidget } from '../../../forms/wizard/FormFilePickerWidget';
import { StepPage } from '../../../forms/wizard/StepPage';
import { YesNo } from '../../../forms/wizard/YesNo';
import type { Answers } from './Answers';

export function AddDependantDisabilityPage({ answers, keep, document }: StepProps<Answers>) {
  return (
    <StepPage heading="Does your dependant have any known disabilities?" sends>
      <YesNo answer={answers.isDisabled} onChanged={(isDisabled) => keep({ isDisabled })}>
        <FormFilePickerWidget {...document('proofOfDisability')} label="Proof of disability" />
      </YesNo>
    </StepPage>
  );
}
