import edition from '../../../../config/editions/kelo/appconfig.json';
import { Medication } from '../../../clients/legacy/Medication';
import { Config } from '../../../core/config/Config';
import { timestampOf } from '../../../core/dates';
import { DateRange, type Day } from '../../../core/days';
import { User } from '../../../core/models/User';
import type { Alarm } from '../../../core/platform/alarms';
import { reminderSources } from '../../../core/reminders';
import { SecureData } from '../../../core/stores/SecureData';
import { Variables } from '../../../core/Variables';
import { MedicationManagerBloc } from '../MedicationManagerBloc';
import type { Course, MedicationSchedule } from '../MedicationSchedule';
import { type CourseAnswers, newMedicationSchedule } from '../wizard/answers';

const naledi = new User({ id: 42, firstName: 'Naledi' });

/** What the phone will ring. */
export const { set: rings } = jest.requireMock('../../../core/platform/alarms') as { set: Map<string, Alarm> };

export const goTo = (moment: string) => jest.setSystemTime(timestampOf(moment));

/** It is 5 March 2027, 10:00, and Naledi takes no medicine yet. */
export async function begin(): Promise<void> {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  goTo('2027-03-05T10:00');
  Variables.config = Config.fromMap(edition);
  Variables.primaryUser = naledi;
  reminderSources.set('/reminder-page', MedicationManagerBloc.medicineAlarms);
  await SecureData.clearData();
  rings.clear();
}

/** A week of her cough syrup at 08:00 and 20:00. */
export const answers = (given: Partial<CourseAnswers> = {}): Partial<CourseAnswers> => ({
  medication: new Medication({ LongDescription: 'Cough syrup' }),
  interval: 2,
  frequency: 0,
  duration: 0,
  user: naledi,
  userName: 'Naledi',
  ...given,
});

export const called = (LongDescription: string) => ({ medication: new Medication({ LongDescription }) });

export const days = (startDate: string, endDate: string) => ({
  duration: null,
  customDuration: DateRange.order(startDate as Day, endDate as Day),
});

export async function setUp(given?: Partial<CourseAnswers>): Promise<MedicationSchedule> {
  const course = newMedicationSchedule(answers(given));
  expect(await MedicationManagerBloc.confirmSchedule(course)).toBe(true);
  return course;
}

/** The course of a plan that is the only one for its medicine. */
export const alone = (plan: MedicationSchedule): Course => ({ plan, recurrence: plan.recurrence });

/** Stops a course, as its page does. */
export async function stop({ id }: MedicationSchedule): Promise<boolean> {
  const { courses } = await MedicationManagerBloc.getAllMedications();
  const course = courses.find(({ plan }) => plan.id === id);
  if (!course) throw new Error('There is no such course');
  return MedicationManagerBloc.cancelMedication(course);
}
