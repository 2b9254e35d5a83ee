import { type ReactElement, useState } from 'react';
import type { Medication } from '../../../clients/legacy/Medication';
import type { Day } from '../../../core/days';
import type { User } from '../../../core/models/User';
import { Nav } from '../../../core/Nav';
import { getString } from '../../../core/Variables';
import { Flow, type Steps } from '../../../forms/flow/Flow';
import { useAnswers } from '../../../forms/flow/useAnswers';
import { DateRange } from '../../../forms/pickers/DateRange';
import { DateSelector } from '../../../forms/pickers/DateSelector';
import { OptionsWizardPage } from '../../../forms/wizard/OptionsWizardPage';
import { UserSelectorWidget } from '../../family/views';
import { AddMedsSummaryPage } from './AddMedsSummaryPage';
import { AddPhotosPage } from './AddPhotosPage';
import { type Answers, getTimesArray, timeOfDay } from './answers';
import { ChoiceStep } from './ChoiceStep';
import { NumberPicker } from './NumberPicker';
import { durationOptions, frequencyOptions, intervalOptions } from './reminderTables';
import { TimePicker } from './TimePicker';

export type Step =
  | 'add-reminders-intervals'
  | 'medication-reminder-times'
  | 'add-reminders-frequency'
  | 'add-reminders-duration'
  | 'add-reminders-user'
  | 'add-reminders-summary'
  | 'add-reminders-photos';

interface Told extends Answers {
  /** The step that the member opened from the summary, and which leads back there. */
  edited: Step;
}

const SUMMARY = 'add-reminders-summary';
const orSummary =
  (step: Step) =>
  ({ edited }: Partial<Told>): Step =>
    edited ? SUMMARY : step;

const steps = {
  'add-reminders-intervals': {
    page: () => <AddRemindersDailyIntervalPage />,
    next: () => 'medication-reminder-times',
  },
  'medication-reminder-times': { page: () => <EditReminderTimesPage />, next: orSummary('add-reminders-frequency') },
  'add-reminders-frequency': { page: () => <AddRemindersFrequencyPage />, next: orSummary('add-reminders-duration') },
  'add-reminders-duration': { page: () => <AddRemindersCourseDurationPage />, next: orSummary('add-reminders-user') },
  'add-reminders-photos': { page: () => <PhotosPage />, next: orSummary('add-reminders-user') },
  'add-reminders-user': { page: () => <GetUserPage />, next: () => SUMMARY },
  [SUMMARY]: { page: () => <SummaryPage />, next: ({ edited }) => edited ?? null },
} satisfies Steps<Told, Step>;

/** The reminders are only stored on this phone. */
const wizard = new Flow<Told, Step>('medicine reminders', steps);

/** Starts the wizard for a medicine. Resolves when the member comes back. */
export async function startReminders(medication: Medication): Promise<void> {
  wizard.reset();
  wizard.addData('medication', medication);
  await Nav.push('/add-reminders-intervals', <AddRemindersDailyIntervalPage />);
}

/** How many of the answers in `pageOf` a step needs. */
const answersBefore: Readonly<Record<Step, number>> = {
  'add-reminders-intervals': 0,
  'medication-reminder-times': 1,
  'add-reminders-frequency': 1,
  'add-reminders-duration': 2,
  'add-reminders-photos': 3,
  'add-reminders-user': 3,
  [SUMMARY]: 4,
};

/** Returns the page of a step, or the first page if an earlier answer is missing. Null without a medicine. */
export function pageOf(step: Step): ReactElement | null {
  const { medication, user, ...given } = wizard.given;
  if (!medication) return null;
  const answers = [
    given.interval ?? given.customInterval,
    given.frequency ?? given.customFrequency,
    given.duration ?? given.customDuration,
    user,
  ];
  const isOpen = answers.slice(0, answersBefore[step]).some((answer) => answer === null || answer === undefined);
  return steps[isOpen ? 'add-reminders-intervals' : step].page();
}

const medicine = (): string => wizard.getData('medication')?.LongDescription ?? '';

/** Null if the member goes back or leaves the number at 0. */
const askNumber = async (title: string, labelBuilder: (value: number) => string, max?: number) =>
  (await Nav.push<number>('/number', <NumberPicker title={title} labelBuilder={labelBuilder} max={max} />)) || null;

const MOST_A_DAY = 12;

function AddRemindersDailyIntervalPage() {
  const keep = useAnswers(wizard);
  const { interval, customInterval } = wizard.given;
  const format = (count: number) => (count === 0 ? '' : `${count} reminder${count === 1 ? '' : 's'}`);
  const askOwn = async () => {
    keep({ reminderTimes: null });
    const own = await askNumber(getString().remindersPerDay, format, MOST_A_DAY);
    if (own) keep({ customInterval: own, interval: null });
    return own !== null;
  };
  return (
    <ChoiceStep
      medicine={medicine()}
      question="How many reminders would you like per day?"
      options={intervalOptions}
      chosen={customInterval ? intervalOptions.length - 1 : (interval ?? 0) - 1}
      onChoose={(row) => keep({ interval: row + 1, customInterval: null, reminderTimes: null })}
      askOwn={askOwn}
      onNext={() => void wizard.next('add-reminders-intervals')}
    />
  );
}

function EditReminderTimesPage() {
  const keep = useAnswers(wizard);
  const { editReminderTimes, wouldYouLikeToEditReminders, edit, next } = getString();
  const times = getTimesArray(wizard.given);
  const change = async (row: number) => {
    const time = await Nav.push<string>('/time', <TimePicker time={times[row]} />);
    if (time) keep({ reminderTimes: times.with(row, timeOfDay(time)) });
  };
  return (
    <OptionsWizardPage
      showButton
      title={editReminderTimes}
      description={medicine()}
      question={wouldYouLikeToEditReminders}
      options={times}
      rowActionText={edit}
      onSelect={(row) => void change(row)}
      buttonText={next}
      onButton={() => void wizard.next('medication-reminder-times')}
    />
  );
}

function AddRemindersFrequencyPage() {
  const keep = useAnswers(wizard);
  const { howFrequentlyWouldYouLikeReminders, setFrequency, everyday } = getString();
  const { frequency, customFrequency } = wizard.given;
  const format = (days: number) => ['', everyday][days] ?? `Every ${days} days`;
  const askOwn = async () => {
    const own = await askNumber(setFrequency, format);
    if (own) keep({ customFrequency: own, frequency: null });
    return own !== null;
  };
  return (
    <ChoiceStep
      medicine={medicine()}
      question={howFrequentlyWouldYouLikeReminders}
      options={frequencyOptions}
      chosen={customFrequency ? frequencyOptions.length - 1 : (frequency ?? -1)}
      onChoose={(row) => keep({ frequency: row, customFrequency: null })}
      askOwn={askOwn}
      onNext={() => void wizard.next('add-reminders-frequency')}
    />
  );
}

/** From today to the end of next year. */
const askDay = (title: string) =>
  Nav.push<Day>(
    '/day',
    <DateSelector title={title} type="all" yearOffset={1} yearCount={1} allowPast={false} allowFuture reverseYears />,
  );

function AddRemindersCourseDurationPage() {
  const keep = useAnswers(wizard);
  const { howLongWouldYouLikeRemindersFor, startDate, endDate } = getString();
  const askOwn = async () => {
    const first = await askDay(startDate);
    const last = first && (await askDay(endDate));
    if (last) keep({ customDuration: new DateRange({ startDate: first, endDate: last }), duration: null });
    return last !== null;
  };
  return (
    <ChoiceStep
      medicine={medicine()}
      question={howLongWouldYouLikeRemindersFor}
      options={durationOptions}
      chosen={wizard.getData('duration') ?? -1}
      onChoose={(row) => keep({ duration: row, customDuration: null })}
      askOwn={askOwn}
      onNext={() => void wizard.next('add-reminders-duration')}
    />
  );
}

function GetUserPage() {
  const choose = (user: User, userName: string) => {
    wizard.addData('user', user);
    wizard.addData('userName', userName);
    void wizard.next('add-reminders-user');
  };
  return <UserSelectorWidget callback={choose} />;
}

function PhotosPage() {
  const keep = useAnswers(wizard);
  return (
    <AddPhotosPage
      medicine={medicine()}
      pictures={wizard.getData('pictures') ?? {}}
      onChanged={(pictures) => keep({ pictures })}
      onNext={() => void wizard.next('add-reminders-photos')}
    />
  );
}

/** The step that each row of the summary opens. */
const rows: readonly Step[] = [
  'add-reminders-user',
  'add-reminders-intervals',
  'add-reminders-frequency',
  'add-reminders-duration',
];

function SummaryPage() {
  const [answers] = useState(() => wizard.given);
  const edit = (row: number) => {
    wizard.addData('edited', rows[row] ?? SUMMARY);
    void wizard.next(SUMMARY);
  };
  return <AddMedsSummaryPage answers={answers} onEdit={edit} />;
}
