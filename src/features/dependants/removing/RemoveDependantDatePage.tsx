import { Constants } from '../../../core/Constants';
import { MultipleChoiceWidget } from '../../../forms/blocks/MultipleChoiceWidget';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { useRerender } from '../../../kit/useRerender';
import { getDates, type Removal } from './submitRemoval';

export function RemoveDependantDatePage({ answers, choice }: StepProps<Removal>) {
  // At the end of a month the first day is no longer on offer.
  useRerender(Constants.minute);
  const dates = getDates();
  return (
    <StepPage
      heading="When would you like to remove the dependant?"
      description={answers.name}
      sends
      canGoOn={dates.some((date) => date === answers.date)}
      showHelpButton={false}
    >
      <MultipleChoiceWidget {...choice('date', dates)} />
    </StepPage>
  );
}
