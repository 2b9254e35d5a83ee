import { Constants } from '../../core/Constants';
import { DateUtil, type Day, localDay } from '../../core/dates';
import { addDays, today } from '../../forms/pickers/days';
import type { MedicationReminder } from './MedicationReminder';
import type { MedicationSchedule } from './MedicationSchedule';
import { momentsOf } from './rhythm';

/** One time at which a medicine is due. */
export interface Dose {
  medicationSchedule: MedicationSchedule;
  timestamp: number;
}

/** How many more days are looked at after the first. */
const WINDOW = 4;

const dayOf = (moment: number): Day => localDay(new Date(moment));

const later = (one: Day, other: Day): Day => (one > other ? one : other);

/** What is due after a moment, within five days of each course. */
export const generateTimestamps = (from: number, schedules: readonly MedicationSchedule[]): Dose[] =>
  schedules.flatMap((medicationSchedule) => {
    const { rhythm } = medicationSchedule;
    const since = later(rhythm.from, dayOf(from));
    return momentsOf(rhythm, since, addDays(since, WINDOW))
      .filter((timestamp) => timestamp > from)
      .map((timestamp) => ({ medicationSchedule, timestamp }));
  });

/** Whether a course has ended with this dose. */
export const isLast = ({ medicationSchedule: { rhythm }, timestamp }: Dose): boolean =>
  !momentsOf(rhythm, dayOf(timestamp)).some((moment) => moment > timestamp);

/** When a medicine is due next; this very moment counts. Infinity when nothing is left of its course. */
export function nextTimestamp({ rhythm }: MedicationSchedule): number {
  const now = Date.now();
  const since = later(rhythm.from, today());
  const coming = momentsOf(rhythm, since, addDays(since, rhythm.everyDays)).filter((moment) => moment >= now);
  return Math.min(...coming);
}

/** A dose is known by its day and its time, wherever the member was when she answered: a flight must not ask for it again. */
const nameOf = (moment: number, midnight: number): string =>
  `${localDay(new Date(midnight + Constants.day / 2))} ${moment - midnight}`;

export const doseName = (moment: number): string => nameOf(moment, DateUtil.getMidnight(moment).getTime());

/** What was done about the doses of a course, by their names. */
export function actionsOn({ id }: MedicationSchedule, reminders: readonly MedicationReminder[]): Map<string, string> {
  const own = reminders.filter(({ scheduleId }) => scheduleId === id);
  return new Map(
    own.map(({ reminderTimestamp, midnightTimestamp, action }) => [
      nameOf(Number(reminderTimestamp), Number(midnightTimestamp)),
      action ?? '',
    ]),
  );
}

/** What became of a dose. Today's may still be answered; an earlier one that nobody has answered was missed. */
export type Outcome = 'taken' | 'skipped' | 'missed' | 'open';

/** What became of each dose so far, the latest first. */
export function pastDoses(schedule: MedicationSchedule, reminders: readonly MedicationReminder[]) {
  const { rhythm, dateCreated, id } = schedule;
  const actions = actionsOn(schedule, reminders);
  const stops = reminders.filter(({ scheduleId, action }) => scheduleId === id && action === 'cancelled');
  const until = Math.min(Date.now(), ...stops.map(({ actionDate }) => Number(actionDate)));
  const midnight = DateUtil.getMidnight(Date.now()).getTime();

  const outcomeOf = (moment: number): Outcome => {
    const action = actions.get(doseName(moment));
    if (action === 'taken' || action === 'skipped') return action;
    return moment >= midnight ? 'open' : 'missed';
  };
  return momentsOf(rhythm, rhythm.from, dayOf(until))
    .filter((moment) => moment > Number(dateCreated) && moment <= until)
    .map((moment) => ({ moment, outcome: outcomeOf(moment) }))
    .sort((one, other) => other.moment - one.moment);
}
