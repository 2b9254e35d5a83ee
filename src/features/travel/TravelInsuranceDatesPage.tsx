import { useId } from 'react';
import { FieldError } from '../../forms/FieldError';
import { useFields } from '../../forms/flow/useFields';
import { FormDatePickerWidget } from '../../forms/wizard/FormDatePickerWidget';
import { MultipleChoiceWidget } from '../../forms/wizard/MultipleChoiceWidget';
import { travelReasonMapping } from './TravelInsuranceBloc';
import { type PageProps, TravelInsuranceStepPage } from './TravelInsuranceStepPage';

export function TravelInsuranceDatesPage({ bloc }: PageProps) {
  const { date, choice } = useFields(bloc);
  const errorId = useId();
  const hasDates = Boolean(bloc.getData('departureDate') && bloc.getData('returnDate'));
  const areDatesInOrder = bloc.areDatesInOrder();
  return (
    <TravelInsuranceStepPage
      // Only the principal member has somebody else to choose.
      sends={!bloc.getData('isPrincipal')}
      step={2}
      heading="When would you like to travel?"
      canGoOn={hasDates && areDatesInOrder && bloc.getData('travelReason') !== undefined}
      onNext={() => bloc.next('travel-insurance-select-dates')}
    >
      <FormDatePickerWidget {...date('departureDate')} label="Departure date" />
      <FormDatePickerWidget {...date('returnDate')} label="Return date" />
      {hasDates && !areDatesInOrder && <FieldError id={errorId} text="Please check departure date and return date" />}
      <MultipleChoiceWidget
        {...choice('travelReason')}
        label="Reason for travel"
        options={Object.keys(travelReasonMapping)}
      />
    </TravelInsuranceStepPage>
  );
}
