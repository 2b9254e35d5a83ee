import type { Medication } from '../../../clients/legacy/Medication';
import { Constants } from '../../../core/Constants';
import { DateUtil, localTime, timestampOf } from '../../../core/dates';
import { addDays, type DateRange, type Day, formatDay, localDay, partsOf, today } from '../../../core/days';
import type { User } from '../../../core/models/User';
import { uuid } from '../../../core/utils';
import { startOf } from '../courses';
import { MedicationSchedule } from '../MedicationSchedule';
import { idOf } from '../people';
import type { Recurrence } from '../recurrence';
import {
  durationMap,
  durationOptions,
  frequencyInterval,
  frequencyOptions,
  intervalOptions,
  optionsMap,
  timeMap,
} from './reminderTables';

/** The answers of the wizard. In each pair, such as `interval` and `customInterval`, one is null. 0 is a valid answer. */
export interface CourseAnswers {
  medication: Medication;
  /** Reminders a day: 1 to 3, or a custom number. */
  interval: number | null;
  customInterval: number | null;
  /** Null means the default times for that number. */
  reminderTimes: readonly string[] | null;
  /** The index of an option, or a custom number of days between reminders. */
  frequency: number | null;
  customFrequency: number | null;
  /** The index of an option, or a custom first and last day. */
  duration: number | null;
  customDuration: DateRange | null;
  user: User;
  /** The first name, made distinct within the family. */
  userName: string;
  /** Photos of the medicine as data URLs, by photo key. */
  pictures: Readonly<Record<string, string>>;
}

type Given = Readonly<Partial<CourseAnswers>>;

/** The picker's hours go from 1 to 24. "24:00" stays, as the end of the day; "24:30" becomes "00:30". */
export const timeOfDay = (picked: string): string => picked.replace(/^24:(?!00)/, '00:');

/** More than ten a day start with the times for ten. */
export function getTimesArray({ reminderTimes, interval, customInterval }: Given): readonly string[] {
  const count = interval ?? customInterval ?? 1;
  return reminderTimes ?? timeMap[Math.min(count, timeMap.length) - 1] ?? [];
}

/** The chosen days in the right order, or a period that starts now. */
function periodOf({ duration, customDuration }: Given, now: number): [start: number, end: number] {
  if (customDuration) return [timestampOf(customDuration.from), timestampOf(customDuration.to)];
  return [now, now + (durationMap[duration ?? 0] ?? 0)];
}

/** Builds a plan from the answers, without storing it. */
export function newMedicationSchedule(answers: Given): MedicationSchedule {
  const { medication, frequency, customFrequency, user, userName } = answers;
  const now = Date.now();
  const [start, end] = periodOf(answers, now);
  const firstDay = localDay(new Date(start));
  const gap = customFrequency ? customFrequency * Constants.day : frequencyInterval[frequency ?? 0];
  return new MedicationSchedule({
    id: uuid(),
    name: medication?.LongDescription,
    // Only earlier versions read these two.
    dosage: 'null',
    notificationId: String(1000 + Math.floor(Math.random() * 99_000)),
    nappiCode: medication?.NAPPICode,
    frequency: String(gap),
    times: getTimesArray(answers).join(),
    startDate: String(start),
    endDate: String(end),
    userId: user ? idOf(user) : null,
    dateCreated: String(now),
    isCompleted: false,
    isCancelled: false,
    firstDay,
    // Rounded, because some days have 23 or 25 hours.
    lastDay: addDays(firstDay, Math.round((end - start) / Constants.day)),
    setUpAt: localTime(new Date(now)),
    userName,
  });
}

const worded = (options: readonly string[], row: number): string => optionsMap[options[row] ?? ''] ?? '';

function formatFrequency({ frequency, customFrequency }: Given): string {
  if (customFrequency) return customFrequency === 1 ? 'Every day' : `Every ${customFrequency} days`;
  return worded(frequencyOptions, frequency ?? -1);
}

function formatDuration({ duration, customDuration }: Given): string {
  if (customDuration) return `From ${formatDay(customDuration.from)} to ${formatDay(customDuration.to)}`;
  return worded(durationOptions, duration ?? -1);
}

/** For whom, how many times, how often and for how long. */
export const summaryList = (answers: Given): string[] => [
  `For ${answers.user?.username ?? answers.user?.firstName ?? ''}`,
  answers.customInterval ? `${answers.customInterval} reminders` : worded(intervalOptions, (answers.interval ?? 0) - 1),
  formatFrequency(answers),
  formatDuration(answers),
];

const joined = (times: readonly string[]): string =>
  [times.slice(0, -1).join(', '), times.at(-1)].filter(Boolean).join(' and ');

/** Writes "14 March", with the year if it is not this one. */
function formatShort(day: Day): string {
  const { year, month, date } = partsOf(day);
  const words = `${date} ${DateUtil.longMonthNames[month - 1]}`;
  return year === partsOf(today()).year ? words : `${words} ${year}`;
}

/** "at 08:00 and 20:00, until 14 March" */
export function inOneSentence(recurrence: Recurrence): string {
  const { times, everyDays, to } = recurrence;
  const often = everyDays === 1 ? '' : `every ${everyDays} days `;
  const start = startOf(recurrence);
  return `${often}at ${joined(times)}, ${start ? `from ${formatShort(start)} ` : ''}until ${formatShort(to)}`;
}
