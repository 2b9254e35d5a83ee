import { DateUtil, type Day, instantOf, localTime } from '../../core/dates';
import { orNull } from '../../core/log/orNull';
import { Observer } from '../../core/Observer';
import type { Alarm } from '../../core/platform/alarms';
import { reminders as phone } from '../../core/reminders';
import { storedList } from '../../core/stores/storedList';
import { uuid } from '../../core/utils';
import { configuration, getString } from '../../core/Variables';
import { NotificationManager } from '../notifications';
import { getMedications, openDoses } from './courses';
import { actionsOn, type Dose, dosesFromToday, generateTimestamps } from './doses';
import { MedicationReminder } from './MedicationReminder';
import { MedicationSchedule } from './MedicationSchedule';

const PAGE = '/reminder-page';

/** All courses that were ever set up on this phone, and what was done about their doses. */
export interface Medicines {
  courses: readonly MedicationSchedule[];
  reminders: readonly MedicationReminder[];
}

const schedules = storedList('medicationSchedules', MedicationSchedule);
const actions = storedList('medicationReminders', MedicationReminder);

/** Counts the changes: pages that are open read anew. */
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

/** Courses of earlier versions know moments alone. They keep their days from now on, before a journey moves them. */
async function keepDays(courses: readonly MedicationSchedule[]): Promise<void> {
  for (const course of courses) {
    const { from: firstDay, to: lastDay, setUpAt } = course.rhythm;
    if (!course.firstDay && course.startDate && course.endDate)
      await schedules.save(new MedicationSchedule({ ...course, firstDay, lastDay, setUpAt }));
  }
}

/** The medicine that the member and her family take, and what reminds of it. */
export const MedicationManagerBloc = {
  /** Fails when the phone cannot read them: that is not the same as having none. */
  async getAllMedications(): Promise<Medicines> {
    const [courses, reminders] = await Promise.all([schedules.all(), actions.all()]);
    return { courses, reminders };
  },

  /** What the phone is to remind of. On a locked screen it names no medicine. */
  async medicineAlarms(): Promise<Alarm[]> {
    const title = `${configuration().appName} reminder`;
    const message = getString().takeYourMedication;
    const { courses, reminders } = await MedicationManagerBloc.getAllMedications();
    await keepDays(courses);
    return getMedications(courses).flatMap((course) => {
      const answered = actionsOn(course, reminders);
      // After a flight to the west a time of day comes twice.
      const left = dosesFromToday(course).filter(({ due }) => !answered.has(due));
      return left.map(({ timestamp: moment }) => ({ title, message, moment, isLocal: true }));
    });
  },

  /** Plans the phone's reminders anew, and may ask for them. Answers whether it shows them, null when nobody knows. */
  pushSchedule: (): Promise<boolean | null> => orNull('plan_reminders', () => phone.askAndPlan(PAGE)),

  /** Answers whether the phone kept the course. */
  async confirmSchedule(course: MedicationSchedule): Promise<boolean> {
    const isKept = await schedules.save(course);
    tellChange();
    return isKept;
  },

  /** Lets a course end on a day that is still to come, or today. Answers whether the phone kept that. */
  endOn: (course: MedicationSchedule, lastDay: Day): Promise<boolean> =>
    MedicationManagerBloc.confirmSchedule(
      new MedicationSchedule({ ...course, lastDay, endDate: String(instantOf(lastDay)) }),
    ),

  /** Stops a course. Answers whether the phone kept that; if not, it goes on. */
  async cancelMedication(course: MedicationSchedule): Promise<boolean> {
    const stopped = new MedicationSchedule({ ...course, isCancelled: true });
    if (!(await schedules.save(stopped))) return false;
    void orNull('plan_reminders', () => phone.plan(PAGE));
    const coming = generateTimestamps(Date.now(), [course]);
    // One at least, since it says when the course was stopped.
    const left = coming.length > 0 ? coming : [{ medicationSchedule: course, timestamp: Date.now(), due: localTime() }];
    await MedicationManagerBloc.actionReminders(new Map(left.map((dose) => [dose, 'cancelled'])));
    return true;
  },

  /** The doses that were due by now, and of which the member has said nothing yet. */
  async remindersForActionToday(): Promise<Dose[]> {
    const { courses, reminders } = await MedicationManagerBloc.getAllMedications();
    return openDoses(courses, reminders);
  },

  /** Tells the home what may have been missed. Answers whether there is anything. */
  async areTherePendingMedicationReminders(): Promise<boolean> {
    const due = await MedicationManagerBloc.remindersForActionToday();
    const last = due.at(-1);
    NotificationManager.clearNotificationByType('medicationReminder');
    if (!last) {
      // One that stays on the screen would have the member take her medicine twice.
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

  /** Notes what was done about each dose. Answers whether the phone kept all of it. */
  async actionReminders(answers: ReadonlyMap<Dose, Action>): Promise<boolean> {
    let areKept = true;
    for (const [dose, action] of answers) areKept &&= await actionReminder(dose, action);
    tellChange();
    void orNull('clear_reminders', MedicationManagerBloc.areTherePendingMedicationReminders);
    return areKept;
  },
};
