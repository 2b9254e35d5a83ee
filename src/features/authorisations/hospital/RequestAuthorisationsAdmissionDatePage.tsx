import { useFields } from '../../../forms/flow/useFields';
import { FormDatePickerWidget } from '../../../forms/wizard/FormDatePickerWidget';
import { LoadingPage } from '../../../kit/loading/LoadingPage';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { showError } from '../../../kit/prompts/showError';
import { useTask } from '../../../kit/useTask';
import { HospitalStepPage } from './HospitalStepPage';
import { lookUpAgain } from './lookUpAgain';
import type { PageProps } from './RequestAuthorisationsBloc';

export function RequestAuthorisationsAdmissionDatePage({ bloc }: PageProps) {
  const { date, keep } = useFields(bloc);
  const task = useTask();
  const goOn = async () => {
    try {
      const { found, unknown } = await task.run(() => lookUpAgain(bloc));
      keep(found);
      if (unknown.length > 0) {
        await AlertPage.showFailure('Not known on this day', `Please enter these again: ${unknown.join(', ')}`);
      }
    } catch (failure) {
      return showError(failure);
    }
    return bloc.next('request-authorisations-admission-date');
  };
  return (
    <LoadingPage task={task} cancellable>
      <HospitalStepPage
        way={bloc}
        name="request-authorisations-admission-date"
        heading="Please provide the date of admission/scan"
        canGoOn={Boolean(bloc.getData('admissionDate'))}
        onNext={goOn}
      >
        <FormDatePickerWidget {...date('admissionDate')} label="Admission/Scan date" />
      </HospitalStepPage>
    </LoadingPage>
  );
}
