import { today } from '../../../core/days';
import { FormDatePickerWidget } from '../../../forms/blocks/FormDatePickerWidget';
import { FormFilePickerWidget } from '../../../forms/blocks/FormFilePickerWidget';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { FramedContainerWidget } from './FramedContainerWidget';
import type { Removal } from './submitRemoval';

const CONDOLENCES =
  'Please accept our condolences for the loss of your loved one. We wish you and your family strength during ths difficult time';

/** Asks for date and certificate of a death. */
export function AdditionalInformationPage({ answers, date, document }: StepProps<Removal>) {
  return (
    <StepPage
      heading="Additional information"
      description={answers.name}
      sends
      canGoOn={Boolean(answers.dateOfDeath && answers.deathCertificate)}
    >
      <FramedContainerWidget title="Our condolences" text={CONDOLENCES} />
      <FormDatePickerWidget {...date('dateOfDeath')} label="Date of death" last={today()} />
      <FormFilePickerWidget required {...document('deathCertificate')} label="Death Certificate" />
    </StepPage>
  );
}
