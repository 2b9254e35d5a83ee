import { useState } from 'react';
import { orNull } from '../../../core/log/orNull';
import { Nav } from '../../../core/Nav';
import { getString } from '../../../core/Variables';
import { oneAtATime } from '../../../forms/oneAtATime';
import { OptionsWizardPage } from '../../../forms/wizard/OptionsWizardPage';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { askToReplace } from '../askToReplace';
import { findOverlapping } from '../courses';
import { MedicationManagerBloc } from '../MedicationManagerBloc';
import type { MedicationSchedule } from '../MedicationSchedule';
import { type Answers, inOneSentence, newMedicationSchedule, summaryList } from './answers';
import { ReminderCreatedPage } from './ReminderCreatedPage';

const { getAllMedications, confirmSchedule, cancelMedication, pushSchedule } = MedicationManagerBloc;

/** Answers whether the phone keeps the course; null when the member would rather go on with the one that she has. */
async function keep(course: MedicationSchedule): Promise<boolean | null> {
  const known = await orNull('get_medications', getAllMedications);
  if (!known) return false;
  // Nobody is to take one medicine by two courses.
  const present = findOverlapping(known.courses, course);
  if (present.length > 0 && !(await askToReplace())) return null;
  if (!(await confirmSchedule(course))) return false;
  const areStopped = await Promise.all(present.map(cancelMedication));
  return areStopped.every(Boolean);
}

interface Props {
  answers: Readonly<Partial<Answers>>;
  /** Leads to the step that answers a row. */
  onEdit: (row: number) => void;
}

/** Says what the reminders will be, and sets them. */
export function AddMedsSummaryPage({ answers, onEdit }: Props) {
  const { edit, confirm, tryAgain, tryAgainContactSupport } = getString();
  // What is shown is what is kept.
  const [course] = useState(() => newMedicationSchedule(answers));
  const [once] = useState(oneAtATime);
  const save = async () => {
    const isKept = await keep(course);
    if (isKept)
      await Nav.push('/reminder-created', <ReminderCreatedPage course={course} isReminding={pushSchedule()} />);
    else if (isKept === false) await AlertPage.showFailure(tryAgain, tryAgainContactSupport);
  };
  const sentence = inOneSentence(course);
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
