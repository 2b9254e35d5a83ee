import { Medication } from '../../clients/legacy/Medication';
import { formatDay } from '../../core/days';
import { nullOnError } from '../../core/log/nullOnError';
import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import type { Close } from '../../kit/prompts/PromptPage';
import { useTask } from '../../kit/useTask';
import { isOver, nextWithout, startOf } from './courses';
import { formatNext } from './formatNext';
import { MedicationManagerBloc } from './MedicationManagerBloc';
import type { Course } from './MedicationSchedule';
import { medicineOf } from './people';
import { useCourse } from './useMedicines';
import { startReminders } from './wizard/reminderWizard';

interface Props {
  course: Course;
}

const loadPlans = async () =>
  (await nullOnError('get_medications', MedicationManagerBloc.getAllMedications))?.plans ?? 'failed';

/** Tells a course from the others of its medicine: "from 10 Mar 2027" or "until 12 Mar 2027". */
function daysOf({ recurrence }: Course): string {
  const start = startOf(recurrence);
  return start ? `from ${formatDay(start)}` : `until ${formatDay(recurrence.to)}`;
}

/** Starts a new course of a medicine, or stops the current one. */
export function ManageMedicationWidget(props: Props) {
  const task = useTask();
  const { course } = useCourse(props.course);
  const { plan } = course;
  const { manageMedications, startANewCourse, back, ...text } = getString();

  // The current course continues until the new one is confirmed.
  const startNewCourse = () =>
    startReminders(new Medication({ LongDescription: plan.name, NAPPICode: plan.nappiCode }));
  const remove = async () => {
    const plans = await Nav.prepare(loadPlans);
    if (plans === null) return;
    if (plans === 'failed') return AlertPage.showFailure();
    const answers = [text.continueText, text.cancel];
    const next = nextWithout(plan, plans);
    const what =
      next < Infinity
        ? `This deletes only the course ${daysOf(course)}. We go on reminding you of this medicine, next at ${formatNext(next)}.`
        : text.deleteMedicationDescription;
    const answer = await AlertPage.show(text.deleteMedication, what, answers);
    if (answer !== 0) return;
    if (await task.commit(() => MedicationManagerBloc.cancelMedication(course))) await Nav.endAt('/medication-manager');
    else await AlertPage.showFailure();
  };
  const ways: [label: string, go: (close: Close) => void][] = [
    [startANewCourse, () => void startNewCourse()],
    [text.delete, () => void remove()],
    [back, (close) => close()],
  ];
  // A new course may have replaced this one while the page was open.
  const offered = isOver(course) ? ways.toSpliced(1, 1) : ways;
  return (
    <LoadingPage task={task}>
      <AlertPage
        title={medicineOf(plan)}
        message={manageMedications}
        asset="add_medication"
        buttons={offered.map(([label]) => label.toUpperCase())}
        callback={(row, close) => offered[row]?.[1](close)}
      />
    </LoadingPage>
  );
}

ManageMedicationWidget.nav = (course: Course) =>
  Nav.push('/manage-medication', <ManageMedicationWidget course={course} />);
