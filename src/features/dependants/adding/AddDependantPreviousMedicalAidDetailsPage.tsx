import { useFields } from '../../../forms/flow/useFields';
import { FormDatePickerWidget } from '../../../forms/wizard/FormDatePickerWidget';
import { FormTextBoxWidget } from '../../../forms/wizard/FormTextBoxWidget';
import type { PageProps } from './AddDependantStepPage';
import { steps } from './steps';
import { YesNoPage } from './YesNoPage';

const NAME = 'Medical Aid Name';
const NUMBER = 'Medical Aid Number';

export function AddDependantPreviousMedicalAidDetailsPage({ bloc }: PageProps) {
  const { text, date } = useFields(bloc);
  return (
    <YesNoPage bloc={bloc} step={steps.previousMedicalAid} heading="Previous medical aid details">
      <FormTextBoxWidget required {...text('previousScheme')} label={NAME} hint={NAME} inputType="text" />
      <FormTextBoxWidget required {...text('previousMemberNumber')} label={NUMBER} hint={NUMBER} inputType="text" />
      <FormDatePickerWidget {...date('previousCoverStartDate')} label="Medical Aid StartDate" />
      <FormDatePickerWidget {...date('previousCoverEndDate')} label="Medical Aid EndDate" />
    </YesNoPage>
  );
}
