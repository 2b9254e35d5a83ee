import { useState } from 'react';
import { Nav } from '../../../core/Nav';
import { SPINNER_DELAY } from '../../../core/spinnerDelay';
import { waitAtMost } from '../../../core/utils';
import { getString } from '../../../core/Variables';
import { oneAtATime } from '../../../forms/oneAtATime';
import { OptionsWizardPage } from '../../../forms/pickers/OptionsWizardPage';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { MedicationManagerBloc } from '../MedicationManagerBloc';
import { saveCourse } from '../saveCourse';
import { type CourseAnswers, inOneSentence, newMedicationSchedule, summaryList } from './answers';
import { ReminderCreatedPage } from './ReminderCreatedPage';

interface Props {
  answers: Readonly<Partial<CourseAnswers>>;
  /** Opens the step that changes a row. */
  onEdit: (row: number) => void;
}

/** Shows the reminders, and stores them. */
export function AddMedsSummaryPage({ answers, onEdit }: Props) {
  const { edit, confirm } = getString();
  // Created only once, so that the stored plan is the one shown.
  const [plan] = useState(() => newMedicationSchedule(answers));
  const [once] = useState(oneAtATime);
  const save = async () => {
    const isKept = await saveCourse(plan, answers.user);
    if (isKept === false) await AlertPage.showFailure();
    if (!isKept) return;
    const isReminding = MedicationManagerBloc.pushSchedule('askAndPlan');
    // By then most phones have set them, and the page needn't change under her eyes.
    await waitAtMost(SPINNER_DELAY, isReminding);
    await Nav.push('/reminder-created', <ReminderCreatedPage plan={plan} isReminding={isReminding} />);
  };
  const sentence = inOneSentence(plan.recurrence);
  return (
    <OptionsWizardPage
      showButton
      title=""
      description={answers.medication?.LongDescription ?? ''}
      question={sentence.charAt(0).toUpperCase() + sentence.slice(1)}
      options={summaryList(answers)}
      rowActionText={edit}
      onSelect={onEdit}
      buttonText={confirm}
      onButton={() => void once(save)}
    />
  );
}
