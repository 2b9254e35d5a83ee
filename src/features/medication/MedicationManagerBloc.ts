import { DateUtil, localTime } from '../../core/dates';
import { today } from '../../core/days';
import { nullOnError } from '../../core/log/nullOnError';
import { Observer } from '../../core/Observer';
import type { Alarm } from '../../core/platform/alarms';
import { reminders as phone } from '../../core/reminders';
import { storedList } from '../../core/stores/storedList';
import { uuid } from '../../core/utils';
import { configuration, getString } from '../../core/Variables';
import { NotificationManager } from '../notifications';
import { coursesOf, getMedications, openDoses } from './courses';
import { comingDoses, type Dose, generateTimestamps } from './doses';
import { MedicationReminder } from './MedicationReminder';
import { type Course, MedicationSchedule } from './MedicationSchedule';

const PAGE = '/reminder-page';

/** All courses set up on this phone, and the answers about their doses. */
export interface Medicines {
  plans: readonly MedicationSchedule[];
  courses: readonly Course[];
  /** What this phone stores but can't read, in words. Null if there is no such thing. */
  unread: string | null;
}

const UNREAD_PLANS =
  "Some of your medicines can't be read, and we can't remind you of them. Add them again, or contact support.";
const UNREAD_ANSWERS = "Some of your answers can't be read. A dose that looks missed may have been taken.";

const schedules = storedList('medicationSchedules', MedicationSchedule);
const actions = storedList('medicationReminders', MedicationReminder);

/** Counts changes, so that open pages reload. */
export const changes = new Observer(0);
const tellChange = (): void => changes.setValue(changes.latest + 1);

type Action = 'taken' | 'skipped' | 'cancelled';

const actionReminder = ({ medicationSchedule: { id, nappiCode, userId }, timestamp, due }: Dose, action: Action) =>
  actions.save(
    new MedicationReminder({
      id: uuid(),
      scheduleId: id,
      action,
      reminderTimestamp: String(timestamp),
      midnightTimestamp: String(DateUtil.getMidnight(timestamp).getTime()),
      actionDate: String(Date.now()),
      nappiCode,
      userId,
      due,
    }),
  );

/**
 * Plans of earlier versions only have timestamps, which fall on other days in another time zone. So their days are stored
 * now.
 */
async function keepDays(plans: readonly MedicationSchedule[]): Promise<void> {
  for (const plan of plans) {
    const { from: firstDay, to: lastDay, setUpAt } = plan.recurrence;
    if (!plan.firstDay && plan.startDate && plan.endDate)
      await schedules.save(plan.with({ firstDay, lastDay, setUpAt }));
  }
}

/**
 * Stores the medicine of the member and her family, plans its alarms, and shows missed doses on the bell, in this order. The
 * medicine is only stored on this phone.
 */
export const MedicationManagerBloc = {
  /** Rejects if the store can't be read: that does not mean that there are none. */
  async getAllMedications(): Promise<Medicines> {
    const [kept, said] = await Promise.all([schedules.all(), actions.all()]);
    const plans = kept.items.map((plan) =>
      plan.with({ answers: said.items.filter(({ scheduleId }) => scheduleId === plan.id) }),
    );
    const unread =
      [!kept.isComplete && UNREAD_PLANS, !said.isComplete && UNREAD_ANSWERS].filter(Boolean).join(' ') || null;
    return { plans, courses: coursesOf(plans), unread };
  },

  /** Resolves to whether the course was stored. */
  async confirmSchedule(plan: MedicationSchedule): Promise<boolean> {
    const isKept = await schedules.save(plan);
    tellChange();
    return isKept;
  },

  /**
   * Stops a course, or removes one that has not begun. Resolves to whether that was stored; if not, the course continues.
   */
  async cancelMedication(course: Course): Promise<boolean> {
    const { plan } = course;
    // Another course may have taken its first doses.
    const hasBegun = plan.recurrence.from <= today();
    const stopped = plan.with({ isCancelled: true });
    if (!(await (hasBegun ? schedules.save(stopped) : schedules.remove(String(plan.id))))) return false;
    // The first entry records when it was stopped.
    const left = [{ medicationSchedule: plan, timestamp: Date.now(), due: localTime() }, ...generateTimestamps(course)];
    await MedicationManagerBloc.actionReminders(new Map(hasBegun ? left.map((dose) => [dose, 'cancelled']) : []));
    return true;
  },

  /** Stores the answers one by one, until one can't be stored. Resolves to whether all were. */
  async actionReminders(answers: ReadonlyMap<Dose, Action>): Promise<boolean> {
    let areKept = true;
    for (const [dose, action] of answers) areKept &&= await actionReminder(dose, action);
    tellChange();
    void MedicationManagerBloc.pushSchedule('plan');
    void nullOnError('clear_reminders', MedicationManagerBloc.areTherePendingMedicationReminders);
    return areKept;
  },

  /** The alarms of all coming doses. They don't name the medicine, because they show on the locked screen. */
  async medicineAlarms(): Promise<Alarm[]> {
    const title = `${configuration().appName} reminder`;
    const message = getString().takeYourMedication;
    const { plans, courses } = await MedicationManagerBloc.getAllMedications();
    // Here, because this runs each time the app opens.
    await keepDays(plans);
    const coming = getMedications(courses).flatMap((course) => comingDoses(course));
    return coming.map(({ timestamp: moment }) => ({ title, message, moment, isLocal: true }));
  },

  /** Plans the phone's reminders again. Resolves to whether the phone shows them, or null if that is unknown. */
  pushSchedule: (way: 'plan' | 'askAndPlan'): Promise<boolean | null> =>
    nullOnError('plan_reminders', () => phone[way](PAGE)),

  /** Doses that were due and are not marked yet. */
  async remindersForActionToday(): Promise<Dose[]> {
    const { courses } = await MedicationManagerBloc.getAllMedications();
    return openDoses(courses);
  },

  /** Adds missed doses to the notifications. Resolves to whether there are any. */
  async areTherePendingMedicationReminders(): Promise<boolean> {
    const due = await MedicationManagerBloc.remindersForActionToday();
    const last = due.at(-1);
    NotificationManager.clearNotificationByType('medicationReminder');
    if (!last) {
      // A reminder left on the screen could make her take the medicine twice.
      await phone.dismiss(PAGE);
      return false;
    }
    const message =
      due.length > 1
        ? 'You may have missed reminders'
        : `You may have missed a reminder at ${DateUtil.millisToTime(last.timestamp)}`;
    NotificationManager.addNotification({ type: 'medicationReminder', timestamp: last.timestamp, message }, false);
    return true;
  },
};
