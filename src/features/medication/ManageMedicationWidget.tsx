import { Medication } from '../../clients/legacy/Medication';
import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import type { Close } from '../../kit/prompts/PromptPage';
import { useAttempt } from '../../kit/useAttempt';
import { askToReplace } from './askToReplace';
import { MedicationManagerBloc } from './MedicationManagerBloc';
import type { MedicationSchedule } from './MedicationSchedule';
import { useCourse } from './useMedicines';
import { startReminders } from './wizard/reminderWizard';

interface Props {
  schedule: MedicationSchedule;
}

/** Begins a new course of a medicine, or stops the present one. */
export function ManageMedicationWidget({ schedule }: Props) {
  const attempt = useAttempt();
  const { course } = useCourse(schedule);
  const { manageMedications, startANewCourse, back, ...text } = getString();

  /** Answers whether it was stopped; if not, the member has been told. */
  const stop = async () => {
    const isStopped = await attempt.commit(() => MedicationManagerBloc.cancelMedication(schedule));
    if (!isStopped) await AlertPage.showFailure(text.tryAgain, text.tryAgainContactSupport);
    return isStopped;
  };
  const beginAnew = async () => {
    const { name, nappiCode } = schedule;
    // Whoever comes back from the new one has stopped it already.
    if (course.isCancelled || ((await askToReplace()) && (await stop())))
      await startReminders(new Medication({ LongDescription: name, NAPPICode: nappiCode }));
  };
  const remove = async () => {
    const answers = [text.continueText, text.cancel];
    const answer = await AlertPage.show(text.deleteMedication, text.deleteMedicationDescription, answers);
    if (answer === 0 && (await stop())) await Nav.endAt('/medication-manager');
  };
  const ways = [() => void beginAnew(), () => void remove(), (close: Close) => close()];
  return (
    <LoadingPage attempt={attempt}>
      <AlertPage
        title={schedule.name ?? ''}
        message={manageMedications}
        asset="add_medication"
        buttons={[startANewCourse, text.delete, back].map((label) => label.toUpperCase())}
        callback={(row, close) => ways[row]?.(close)}
      />
    </LoadingPage>
  );
}

ManageMedicationWidget.path = '/manage-medication';

ManageMedicationWidget.nav = (schedule: MedicationSchedule) =>
  Nav.push(ManageMedicationWidget.path, <ManageMedicationWidget schedule={schedule} />);
