import { FormFilePickerWidget } from '../../../forms/blocks/FormFilePickerWidget';
import { YesNo } from '../../../forms/blocks/YesNo';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import type { StayAnswers } from './stayRequest';

export function RequestAuthorisationsSupportingDocPage({ answers, keep, documents }: StepProps<StayAnswers>) {
  const { hasDocuments, supportingDoc } = answers;
  return (
    <StepPage
      heading="Would you like to provide any supporting documentation?"
      description="Please provide documentation such as referral letters, pathology results or motivation for the admisssion/scan."
      sends
      canGoOn={hasDocuments ? Boolean(supportingDoc?.length) : hasDocuments === false}
    >
      <YesNo answer={hasDocuments} onChanged={(answer) => keep({ hasDocuments: answer })}>
        <FormFilePickerWidget {...documents('supportingDoc')} />
      </YesNo>
    </StepPage>
  );
}
