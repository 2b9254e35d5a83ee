import { daysBetween, type Recurrence } from './recurrence';

const WEEK = 7;
const MONTH = 30;

/** The length of a course, in the largest unit that fits. */
function formatLength(days: number): string {
  if (days < WEEK) return days === 1 ? 'For a day' : `For ${days} days`;
  if (days < 2 * WEEK) return 'For a week';
  if (days < MONTH) return `For ${Math.floor(days / WEEK)} weeks`;
  return days < 2 * MONTH ? 'For 1 month' : `For ${Math.floor(days / MONTH)} months`;
}

/** A course in words: how many reminders, how often and for how long. */
export function summariseMedicationSchedule({ times, everyDays, from, to }: Recurrence) {
  return {
    remindersPerDay: `${times.length} Reminder${times.length > 1 ? 's' : ''}`,
    frequency: everyDays === 1 ? 'Every day' : `Every ${everyDays} days`,
    course: formatLength(daysBetween(from, to) + 1),
  };
}
