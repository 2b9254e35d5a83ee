import { today } from '../../../core/days';
import { useFields } from '../../../forms/flow/useFields';
import { FormDatePickerWidget } from '../../../forms/wizard/FormDatePickerWidget';
import { FormFilePickerWidget } from '../../../forms/wizard/FormFilePickerWidget';
import type { PageProps } from './AddDependantStepPage';
import { steps } from './steps';
import { YesNoPage } from './YesNoPage';

export function AddDependantMaritalStatusPage({ bloc }: PageProps) {
  const { date, document } = useFields(bloc);
  return (
    <YesNoPage bloc={bloc} step={steps.maritalStatus} heading="Are you married?">
      <FormDatePickerWidget {...date('dateOfMarriage')} label="Date of marriage" last={today()} />
      <FormFilePickerWidget {...document('marriageCertificate')} label="Proof of marriage" />
    </YesNoPage>
  );
}
