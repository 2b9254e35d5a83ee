import { today } from '../../../core/days';
import { useFields } from '../../../forms/flow/useFields';
import { FormDatePickerWidget } from '../../../forms/wizard/FormDatePickerWidget';
import { FormFilePickerWidget } from '../../../forms/wizard/FormFilePickerWidget';
import { FramedContainerWidget } from './FramedContainerWidget';
import { type RemovalProps, RemovalStepPage } from './RemovalStepPage';

const CONDOLENCES =
  'Please accept our condolences for the loss of your loved one. We wish you and your family strength during ths difficult time';

/** Asks for date and certificate of a death. */
export function AdditionalInformationPage({ bloc }: RemovalProps) {
  const { date, document } = useFields(bloc);
  return (
    <RemovalStepPage
      way={bloc}
      name="previous-medicalaid-details"
      heading="Additional information"
      sends
      canGoOn={Boolean(bloc.getData('dateOfDeath') && bloc.getData('deathCertificate'))}
    >
      <FramedContainerWidget title="Our condolences" text={CONDOLENCES} />
      <FormDatePickerWidget {...date('dateOfDeath')} label="Date of death" last={today()} />
      <FormFilePickerWidget required {...document('deathCertificate')} label="Death Certificate" />
    </RemovalStepPage>
  );
}
