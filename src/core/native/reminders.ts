import { alarms } from '../platform/alarms';
import { list, record, required, text, whole } from '../records';
import { Queue } from '../stores/Queue';

/** Moments at which the phone is to show the same notification. */
export class ReminderPlan extends record({ timestamps: required(list(whole)), message: text, title: text }) {}

const queue = new Queue();

/** A notification is known by its moment and its words, so a plan that comes again sets none twice. */
const names = ({ timestamps, title, message }: ReminderPlan): string[] =>
  timestamps.map((moment) => `${moment} ${title} ${message}`);

const momentOf = (name: string): number => Number.parseInt(name, 10);

/** The phone's reminders: those that are due soonest, as many as it keeps. */
export const reminders = {
  schedule: (plan: ReminderPlan): Promise<void> =>
    queue.run('reminders', async () => {
      const pending = await alarms.pending();
      const planned = names(plan).filter((name) => momentOf(name) > Date.now());
      const soonest = [...new Set([...pending, ...planned])].sort((one, other) => momentOf(one) - momentOf(other));
      const kept = soonest.slice(0, alarms.room);
      for (const name of pending) if (!kept.includes(name)) await alarms.withdraw(name);
      for (const name of kept) if (!pending.includes(name)) await alarms.set(name, { ...plan, moment: momentOf(name) });
    }),

  clear: (plan: ReminderPlan): Promise<void> =>
    queue.run('reminders', async () => {
      for (const name of names(plan)) await alarms.withdraw(name);
    }),

  /** Medicine of one person must not ring for the next. */
  clearAll: (): Promise<void> => queue.run('reminders', alarms.clear),
};
