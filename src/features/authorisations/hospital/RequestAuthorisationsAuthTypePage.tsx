import { MultipleChoiceWidget } from '../../../forms/blocks/MultipleChoiceWidget';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { MEDICAL, type StayAnswers } from './stayRequest';

export function RequestAuthorisationsAuthTypePage({ answers, choice }: StepProps<StayAnswers>) {
  return (
    <StepPage heading="Please select the type of authorisation required" canGoOn={Boolean(answers.authType)}>
      <MultipleChoiceWidget
        {...choice('authType', [MEDICAL, 'Surgical admission:', 'Specialised radiology:'])}
        subLabels={[
          'Admission with no planned surgery',
          'Admission for a surgical procedure/operation to be performed',
          'MRI or CT scans',
        ]}
      />
    </StepPage>
  );
}
