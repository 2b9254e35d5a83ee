import { useFields } from '../../../forms/flow/useFields';
import { FormDatePickerWidget } from '../../../forms/wizard/FormDatePickerWidget';
import { HospitalStepPage } from './HospitalStepPage';
import type { PageProps } from './RequestAuthorisationsBloc';

export function RequestAuthorisationsAdmissionDatePage({ bloc }: PageProps) {
  const { date } = useFields(bloc);
  return (
    <HospitalStepPage
      step={4}
      heading="Please provide the date of admission/scan"
      canGoOn={Boolean(bloc.getData('admissionDate'))}
      onNext={() => bloc.next('request-authorisations-admission-date')}
    >
      <FormDatePickerWidget {...date('admissionDate')} label="Admission/Scan date" />
    </HospitalStepPage>
  );
}
