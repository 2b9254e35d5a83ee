import { FormTextBoxWidget } from '../../../forms/blocks/FormTextBoxWidget';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import type { StayAnswers } from './stayRequest';

const LINES = 8;

export function RequestAuthorisationsAdditionalNotesPage({ text }: StepProps<StayAnswers>) {
  return (
    <StepPage heading="Please provide the below admission/scan details">
      <FormTextBoxWidget {...text('notes')} label="Additional notes" maxLines={LINES} height={LINES * 23} />
    </StepPage>
  );
}
