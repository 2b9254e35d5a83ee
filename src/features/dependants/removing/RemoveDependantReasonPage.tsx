import { type TerminationReason, terminationReasonMap } from '../../../clients/administrator/dependants/codes';
import { MultipleChoiceWidget } from '../../../forms/blocks/MultipleChoiceWidget';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import type { Removal } from './submitRemoval';

const reasons = Object.keys(terminationReasonMap) as TerminationReason[];

export function RemoveDependantReasonPage({ answers, choice }: StepProps<Removal>) {
  return (
    <StepPage
      heading="What is your reason for removing the dependant?"
      description={answers.name}
      canGoOn={Boolean(answers.terminationReason)}
      showHelpButton={false}
    >
      <MultipleChoiceWidget {...choice('terminationReason', reasons)} />
    </StepPage>
  );
}
