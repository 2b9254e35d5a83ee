import { useId } from 'react';
import { FieldError } from '../../forms/FieldError';
import { useFields } from '../../forms/flow/useFields';
import { today } from '../../forms/pickers/days';
import { FormDatePickerWidget } from '../../forms/wizard/FormDatePickerWidget';
import { MultipleChoiceWidget } from '../../forms/wizard/MultipleChoiceWidget';
import { travelReasonMapping } from './TravelInsuranceBloc';
import { type PageProps, TravelInsuranceStepPage } from './TravelInsuranceStepPage';

export function TravelInsuranceDatesPage({ bloc }: PageProps) {
  const { date, choice } = useFields(bloc, { departureDate: today(), returnDate: today() });
  const errorId = useId();
  const areDatesInOrder = bloc.areDatesInOrder();
  return (
    <TravelInsuranceStepPage
      step={2}
      heading="When would you like to travel?"
      canGoOn={areDatesInOrder && bloc.getData('travelReason') !== undefined}
      onNext={() => bloc.next('travel-insurance-select-dates')}
    >
      <FormDatePickerWidget {...date('departureDate')} label="Departure date" />
      <FormDatePickerWidget {...date('returnDate')} label="Return date" />
      {!areDatesInOrder && <FieldError id={errorId} text="Please check departure date and return date" />}
      <MultipleChoiceWidget
        {...choice('travelReason')}
        label="Reason for travel"
        options={Object.keys(travelReasonMapping)}
      />
    </TravelInsuranceStepPage>
  );
}
