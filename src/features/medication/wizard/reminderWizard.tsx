import { type ReactElement, useState } from 'react';
import type { Medication } from '../../../clients/legacy/Medication';
import { DateRange, type Day } from '../../../core/days';
import type { User } from '../../../core/models/User';
import { type Asking, Nav } from '../../../core/Nav';
import { onMemberChange } from '../../../core/session';
import { getString } from '../../../core/Variables';
import { type Flow, OpenFlow, type StepProps } from '../../../forms/flow/Flow';
import { DateSelector } from '../../../forms/pickers/DateSelector';
import { OptionsWizardPage } from '../../../forms/pickers/OptionsWizardPage';
import { UserSelectorWidget } from '../../family/views';
import { AddMedsSummaryPage } from './AddMedsSummaryPage';
import { AddPhotosPage } from './AddPhotosPage';
import { type CourseAnswers, getTimesArray, timeOfDay } from './answers';
import { ChoiceStep } from './ChoiceStep';
import { NUMBER, NumberPicker } from './NumberPicker';
import { durationOptions, frequencyOptions, intervalOptions } from './reminderTables';
import { TIME, TimePicker } from './TimePicker';

export type ReminderStep =
  | 'add-reminders-intervals'
  | 'medication-reminder-times'
  | 'add-reminders-frequency'
  | 'add-reminders-duration'
  | 'add-reminders-user'
  | 'add-reminders-summary'
  | 'add-reminders-photos';

interface WizardAnswers extends CourseAnswers {
  /** The member has opened a step from the summary. It leads back there. */
  isEditing: boolean;
}

const isFirstTime = ({ isEditing = false }: Partial<WizardAnswers>): boolean => !isEditing;

/** The reminders are only stored on this phone. */
const newReminders: Flow<WizardAnswers> = {
  title: '',
  steps: {
    'add-reminders-intervals': { page: AddRemindersDailyIntervalPage },
    'medication-reminder-times': { page: EditReminderTimesPage },
    'add-reminders-frequency': { page: AddRemindersFrequencyPage, when: isFirstTime },
    'add-reminders-duration': { page: AddRemindersCourseDurationPage, when: isFirstTime },
    // Only a link leads to it.
    'add-reminders-photos': { page: AddPhotosPage, when: () => false },
    'add-reminders-user': { page: GetUserPage, when: isFirstTime },
    'add-reminders-summary': { page: SummaryPage },
  } satisfies Record<ReminderStep, unknown>,
};

/** The latest wizard: a link can open one of its steps. */
let wizard: OpenFlow<WizardAnswers> | null = null;
onMemberChange(() => {
  wizard = null;
});

/** Starts the wizard for a medicine. Resolves when the member comes back. */
export async function startReminders(medication: Medication): Promise<void> {
  wizard = new OpenFlow(newReminders, { medication });
  await Nav.push('/add-reminders-intervals', wizard.page('add-reminders-intervals'));
}

/** How many of the answers in `pageOf` a step needs. */
const answersBefore: Readonly<Record<ReminderStep, number>> = {
  'add-reminders-intervals': 0,
  'medication-reminder-times': 1,
  'add-reminders-frequency': 1,
  'add-reminders-duration': 2,
  'add-reminders-photos': 3,
  'add-reminders-user': 3,
  'add-reminders-summary': 4,
};

/** Returns the page of a step, or the first page if an earlier answer is missing. Null without a medicine. */
export function pageOf(step: ReminderStep): ReactElement | null {
  if (!wizard) return null;
  const { latest } = wizard.answers;
  const answers = [
    latest.interval ?? latest.customInterval,
    latest.frequency ?? latest.customFrequency,
    latest.duration ?? latest.customDuration,
    latest.user,
  ];
  const isOpen = answers.slice(0, answersBefore[step]).some((answer) => answer === null || answer === undefined);
  return wizard.page(isOpen ? 'add-reminders-intervals' : step);
}

const medicineIn = ({ medication }: Partial<WizardAnswers>): string => medication?.LongDescription ?? '';

/** Null if the member goes back or leaves the number at 0. */
const askNumber = async (title: string, labelBuilder: (value: number) => string, max?: number) =>
  (await Nav.push(NUMBER, <NumberPicker title={title} labelBuilder={labelBuilder} max={max} />)) || null;

const MAX_A_DAY = 12;

function AddRemindersDailyIntervalPage({ answers, keep, next }: StepProps<WizardAnswers>) {
  const { interval, customInterval } = answers;
  const format = (count: number) => (count === 0 ? '' : `${count} reminder${count === 1 ? '' : 's'}`);
  const askOwn = async () => {
    keep({ reminderTimes: null });
    const own = await askNumber(getString().remindersPerDay, format, MAX_A_DAY);
    if (own) keep({ customInterval: own, interval: null });
    return own !== null;
  };
  return (
    <ChoiceStep
      medicine={medicineIn(answers)}
      question="How many reminders would you like per day?"
      options={intervalOptions}
      chosen={customInterval ? intervalOptions.length - 1 : (interval ?? 0) - 1}
      onChoose={(row) => keep({ interval: row + 1, customInterval: null, reminderTimes: null })}
      askOwn={askOwn}
      onNext={() => void next()}
    />
  );
}

function EditReminderTimesPage({ answers, keep, next }: StepProps<WizardAnswers>) {
  const { editReminderTimes, wouldYouLikeToEditReminders, edit, next: nextLabel } = getString();
  const times = getTimesArray(answers);
  const change = async (row: number) => {
    const time = await Nav.push(TIME, <TimePicker time={times[row]} />);
    if (time) keep({ reminderTimes: times.with(row, timeOfDay(time)) });
  };
  return (
    <OptionsWizardPage
      showButton
      title={editReminderTimes}
      description={medicineIn(answers)}
      question={wouldYouLikeToEditReminders}
      options={times}
      rowActionText={edit}
      onSelect={(row) => void change(row)}
      buttonText={nextLabel}
      onButton={() => void next()}
    />
  );
}

function AddRemindersFrequencyPage({ answers, keep, next }: StepProps<WizardAnswers>) {
  const { howFrequentlyWouldYouLikeReminders, setFrequency, everyday } = getString();
  const { frequency, customFrequency } = answers;
  const format = (days: number) => ['', everyday][days] ?? `Every ${days} days`;
  const askOwn = async () => {
    const own = await askNumber(setFrequency, format);
    if (own) keep({ customFrequency: own, frequency: null });
    return own !== null;
  };
  return (
    <ChoiceStep
      medicine={medicineIn(answers)}
      question={howFrequentlyWouldYouLikeReminders}
      options={frequencyOptions}
      chosen={customFrequency ? frequencyOptions.length - 1 : (frequency ?? -1)}
      onChoose={(row) => keep({ frequency: row, customFrequency: null })}
      askOwn={askOwn}
      onNext={() => void next()}
    />
  );
}

/** From today to the end of next year. */
const askDay = (title: string) =>
  Nav.push(
    '/day' as Asking<Day>,
    <DateSelector title={title} type="all" yearOffset={1} yearCount={1} allowPast={false} allowFuture reverseYears />,
  );

function AddRemindersCourseDurationPage({ answers, keep, next }: StepProps<WizardAnswers>) {
  const { howLongWouldYouLikeRemindersFor, startDate, endDate } = getString();
  const askOwn = async () => {
    const first = await askDay(startDate);
    const last = first && (await askDay(endDate));
    if (last) keep({ customDuration: DateRange.order(first, last), duration: null });
    return last !== null;
  };
  return (
    <ChoiceStep
      medicine={medicineIn(answers)}
      question={howLongWouldYouLikeRemindersFor}
      options={durationOptions}
      chosen={answers.duration ?? -1}
      onChoose={(row) => keep({ duration: row, customDuration: null })}
      askOwn={askOwn}
      onNext={() => void next()}
    />
  );
}

function GetUserPage({ keep, next }: StepProps<WizardAnswers>) {
  const choose = (user: User, userName: string) => {
    keep({ user, userName });
    void next();
  };
  return <UserSelectorWidget callback={choose} />;
}

/** The step that each row of the summary opens. */
const rows: readonly ReminderStep[] = [
  'add-reminders-user',
  'add-reminders-intervals',
  'add-reminders-frequency',
  'add-reminders-duration',
];

function SummaryPage({ answers, keep, show }: StepProps<WizardAnswers>) {
  // As they were when the page opened: changes open a new summary.
  const [shown] = useState(answers);
  const edit = (row: number) => {
    keep({ isEditing: true });
    show(rows[row] as ReminderStep);
  };
  return <AddMedsSummaryPage answers={shown} onEdit={edit} />;
}
