import { formatDay, today } from '../../core/days';
import type { MedicationSchedule } from './MedicationSchedule';
import { daysBetween } from './rhythm';

/** The state of a course, in words. */
export class MedicationScheduleStatus {
  /** Negative after the last day. */
  readonly daysLeft: number;
  readonly status: { readonly label: string; readonly value: string };

  constructor({ rhythm, isCancelled, isCompleted }: MedicationSchedule) {
    this.daysLeft = daysBetween(today(), rhythm.to);
    const left = ` ${this.daysLeft} day${this.daysLeft === 1 ? '' : 's'} left`;
    const value = isCompleted ? ` ${formatDay(rhythm.to)}` : left;
    this.status = {
      label: isCompleted && !isCancelled ? 'Completed: ' : 'Status: ',
      value: isCancelled ? ' Cancelled' : value,
    };
  }
}
