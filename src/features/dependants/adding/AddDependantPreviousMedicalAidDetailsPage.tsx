import { FormDatePickerWidget } from '../../../forms/blocks/FormDatePickerWidget';
import { FormTextBoxWidget } from '../../../forms/blocks/FormTextBoxWidget';
import { YesNo } from '../../../forms/blocks/YesNo';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import type { DependantAnswers } from './DependantAnswers';

const NAME = 'Medical Aid Name';
const NUMBER = 'Medical Aid Number';

export function AddDependantPreviousMedicalAidDetailsPage({ answers, keep, text, date }: StepProps<DependantAnswers>) {
  return (
    <StepPage heading="Previous medical aid details">
      <YesNo answer={answers.hasPreviousCover} onChanged={(hasPreviousCover) => keep({ hasPreviousCover })}>
        <FormTextBoxWidget required {...text('previousScheme')} label={NAME} hint={NAME} />
        <FormTextBoxWidget required {...text('previousMemberNumber')} label={NUMBER} hint={NUMBER} />
        <FormDatePickerWidget {...date('previousCoverStartDate')} label="Medical Aid StartDate" />
        <FormDatePickerWidget {...date('previousCoverEndDate')} label="Medical Aid EndDate" />
      </YesNo>
    </StepPage>
  );
}
