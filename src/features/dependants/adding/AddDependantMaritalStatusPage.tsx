import { today } from '../../../core/days';
import { FormDatePickerWidget } from '../../../forms/blocks/FormDatePickerWidget';
import { FormFilePickerWidget } from '../../../forms/blocks/FormFilePickerWidget';
import { YesNo } from '../../../forms/blocks/YesNo';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import type { DependantAnswers } from './DependantAnswers';

export function AddDependantMaritalStatusPage({ answers, keep, date, document }: StepProps<DependantAnswers>) {
  return (
    <StepPage heading="Are you married?">
      <YesNo answer={answers.isMarried} onChanged={(isMarried) => keep({ isMarried })}>
        <FormDatePickerWidget {...date('dateOfMarriage')} label="Date of marriage" last={today()} />
        <FormFilePickerWidget {...document('marriageCertificate')} label="Proof of marriage" />
      </YesNo>
    </StepPage>
  );
}
