import type { StepProps } from '../../../forms/flow/Flow';
import { MultipleChoiceWidget } from '../../../forms/wizard/MultipleChoiceWidget';
import { StepPage } from '../../../forms/wizard/StepPage';
import { getDates, type Removal } from './submitRemoval';

export function RemoveDependantDatePage({ answers, choice }: StepProps<Removal>) {
  return (
    <StepPage
      heading="When would you like to remove the dependant?"
      description={answers.name}
      sends
      canGoOn={Boolean(answers.date)}
      showHelpButton={false}
    >
      <MultipleChoiceWidget {...choice('date', getDates())} />
    </StepPage>
  );
}
