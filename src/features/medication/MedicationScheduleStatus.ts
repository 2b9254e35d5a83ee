import { formatDay, today } from '../../core/days';
import type { Course } from './MedicationSchedule';
import { daysBetween } from './recurrence';

/** The state of a course, in words. */
export class MedicationScheduleStatus {
  /** Negative after the last day. */
  readonly daysLeft: number;
  readonly status: { readonly label: string; readonly value: string };

  constructor({ plan: { isCancelled, isCompleted }, recurrence }: Course) {
    this.daysLeft = daysBetween(today(), recurrence.to);
    const isOver = isCompleted || this.daysLeft < 0;
    const left = ` ${this.daysLeft} day${this.daysLeft === 1 ? '' : 's'} left`;
    const value = isOver ? ` ${formatDay(recurrence.to)}` : left;
    this.status = {
      label: isOver && !isCancelled ? 'Completed: ' : 'Status: ',
      value: isCancelled ? ' Cancelled' : value,
    };
  }
}
