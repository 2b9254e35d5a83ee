import { Medication } from '../../clients/legacy/Medication';
import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { today } from '../../forms/pickers/days';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import type { Close } from '../../kit/prompts/PromptPage';
import { useAttempt } from '../../kit/useAttempt';
import { askToReplace } from './keepCourse';
import { MedicationManagerBloc } from './MedicationManagerBloc';
import type { MedicationSchedule } from './MedicationSchedule';
import { medicineOf } from './people';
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
  // Whoever comes back from a new course has stopped this one already.
  const isOver = course.isCancelled || course.rhythm.to < today();

  /** Answers whether it was stopped; if not, the member has been told. */
  const stop = async () => {
    const isStopped = await attempt.commit(() => MedicationManagerBloc.cancelMedication(schedule));
    if (!isStopped) await AlertPage.showFailure(text.tryAgain, text.tryAgainContactSupport);
    return isStopped;
  };
  const beginAnew = async () => {
    const { name, nappiCode } = schedule;
    if (isOver || ((await askToReplace()) && (await stop())))
      await startReminders(new Medication({ LongDescription: name, NAPPICode: nappiCode }));
  };
  const remove = async () => {
    const answers = [text.continueText, text.cancel];
    const answer = await AlertPage.show(text.deleteMedication, text.deleteMedicationDescription, answers);
    if (answer === 0 && (await stop())) await Nav.endAt('/medication-manager');
  };
  const ways: [label: string, go: (close: Close) => void][] = [
    [startANewCourse, () => void beginAnew()],
    [text.delete, () => void remove()],
    [back, (close) => close()],
  ];
  const offered = isOver ? ways.toSpliced(1, 1) : ways;
  return (
    <LoadingPage attempt={attempt}>
      <AlertPage
        title={medicineOf(schedule)}
        message={manageMedications}
        asset="add_medication"
        buttons={offered.map(([label]) => label.toUpperCase())}
        callback={(row, close) => offered[row]?.[1](close)}
      />
    </LoadingPage>
  );
}

ManageMedicationWidget.path = '/manage-medication';

ManageMedicationWidget.nav = (schedule: MedicationSchedule) =>
  Nav.push(ManageMedicationWidget.path, <ManageMedicationWidget schedule={schedule} />);
