import { Constants } from '../../core/Constants';
import type { MedicationSchedule } from './MedicationSchedule';

const { day } = Constants;
const WEEK = 7;
const MONTH = 30;

/** How long a course is, in the largest unit that fits. */
function spellLength(days: number): string {
  const whole = Math.floor(days);
  if (whole < WEEK) return whole === 1 ? 'For a day' : `For ${whole} days`;
  if (whole < 2 * WEEK) return 'For a week';
  if (whole < MONTH) return `For ${Math.floor(days / WEEK)} weeks`;
  return whole < 2 * MONTH ? 'For 1 month' : `For ${Math.floor(days / MONTH)} months`;
}

/** A course in words: how many reminders, how often and for how long. */
export function summariseMedicationSchedule({ rhythm: { times, everyDays }, startDate, end }: MedicationSchedule) {
  return {
    remindersPerDay: `${times.length} Reminder${times.length > 1 ? 's' : ''}`,
    frequency: everyDays === 1 ? 'Every day' : `Every ${everyDays} days`,
    course: spellLength((end - Number(startDate)) / day),
  };
}
