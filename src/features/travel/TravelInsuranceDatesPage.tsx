import { useId } from 'react';
import { FieldError } from '../../forms/FieldError';
import { useFields } from '../../forms/flow/useFields';
import { FormDatePickerWidget } from '../../forms/wizard/FormDatePickerWidget';
import { MultipleChoiceWidget } from '../../forms/wizard/MultipleChoiceWidget';
import { StepPage } from '../../forms/wizard/StepPage';
import { type PageProps, travelReasonMapping } from './TravelInsuranceBloc';

export function TravelInsuranceDatesPage({ bloc }: PageProps) {
  const { date, choice } = useFields(bloc);
  const errorId = useId();
  const hasDates = Boolean(bloc.getData('departureDate') && bloc.getData('returnDate'));
  const areDatesInOrder = bloc.areDatesInOrder();
  return (
    <StepPage
      way={bloc}
      name="travel-insurance-select-dates"
      // For dependants this is the last step: they can't choose who travels.
      sends={!bloc.getData('isPrincipal')}
      buttonText="Next step"
      heading="When would you like to travel?"
      canGoOn={hasDates && areDatesInOrder && bloc.getData('travelReason') !== undefined}
    >
      <FormDatePickerWidget {...date('departureDate')} label="Departure date" />
      <FormDatePickerWidget {...date('returnDate')} label="Return date" />
      {hasDates && !areDatesInOrder && <FieldError id={errorId} text="Please check departure date and return date" />}
      <MultipleChoiceWidget
        {...choice('travelReason')}
        label="Reason for travel"
        options={Object.keys(travelReasonMapping)}
      />
    </StepPage>
  );
}
