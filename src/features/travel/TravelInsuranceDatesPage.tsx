import { useId } from 'react';
import { FormDatePickerWidget } from '../../forms/blocks/FormDatePickerWidget';
import { MultipleChoiceWidget } from '../../forms/blocks/MultipleChoiceWidget';
import { FieldError } from '../../forms/FieldError';
import type { StepProps } from '../../forms/flow/Flow';
import { StepPage } from '../../forms/flow/StepPage';
import { areDatesInOrder, type Trip } from './travelInsurance';

export function TravelInsuranceDatesPage({ answers, date, choice }: StepProps<Trip>) {
  const errorId = useId();
  const hasDates = Boolean(answers.departureDate && answers.returnDate);
  const isInOrder = areDatesInOrder(answers);
  return (
    <StepPage
      // For dependants this is the last step: they can't choose who travels.
      sends={!answers.isPrincipal}
      buttonText="Next step"
      heading="When would you like to travel?"
      canGoOn={hasDates && isInOrder && answers.travelReason !== undefined}
    >
      <FormDatePickerWidget {...date('departureDate')} label="Departure date" />
      <FormDatePickerWidget {...date('returnDate')} label="Return date" />
      {hasDates && !isInOrder && <FieldError id={errorId} text="Please check departure date and return date" />}
      <MultipleChoiceWidget {...choice('travelReason', ['Business', 'Leisure'])} label="Reason for travel" />
    </StepPage>
  );
}
