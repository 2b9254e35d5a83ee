import { FormDatePickerWidget } from '../../../forms/blocks/FormDatePickerWidget';
import type { StepProps } from '../../../forms/flow/Flow';
import { StepPage } from '../../../forms/flow/StepPage';
import { LoadingPage } from '../../../kit/loading/LoadingPage';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { showError } from '../../../kit/prompts/showError';
import { useTask } from '../../../kit/useTask';
import { lookUpAgain } from './lookUpAgain';
import type { StayAnswers } from './stayRequest';

export function RequestAuthorisationsAdmissionDatePage({ answers, keep, next, date }: StepProps<StayAnswers>) {
  const task = useTask();
  const goOn = async () => {
    try {
      const { found, unknown } = await task.run(() => lookUpAgain(answers));
      keep(found);
      if (unknown.length > 0) {
        await AlertPage.showFailure('Not known on this day', `Please enter these again: ${unknown.join(', ')}`);
      }
    } catch (failure) {
      return showError(failure);
    }
    return next();
  };
  return (
    <LoadingPage task={task} cancellable>
      <StepPage
        heading="Please provide the date of admission/scan"
        canGoOn={Boolean(answers.admissionDate)}
        onNext={goOn}
      >
        <FormDatePickerWidget {...date('admissionDate')} label="Admission/Scan date" />
      </StepPage>
    </LoadingPage>
  );
}
