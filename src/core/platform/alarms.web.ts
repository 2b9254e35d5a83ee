import type { Alarm, Alarms } from './alarms';

/** A timer that is set for longer runs out at once. */
const LONGEST_WAIT = 2 ** 31 - 1;

const timers = new Map<string, ReturnType<typeof setTimeout>>();

function ring({ title, message }: Alarm): void {
  try {
    new Notification(title ?? '', { body: message ?? '' });
  } catch {
    // Some phones' browsers take notifications from installed pages only.
  }
}

function wait(name: string, alarm: Alarm): void {
  const left = alarm.moment - Date.now();
  const wake = () => {
    if (left > LONGEST_WAIT) return wait(name, alarm);
    timers.delete(name);
    ring(alarm);
  };
  timers.set(name, setTimeout(wake, Math.min(left, LONGEST_WAIT)));
}

async function withdraw(name: string): Promise<void> {
  clearTimeout(timers.get(name));
  timers.delete(name);
}

/** They ring while the page is open. */
export const alarms: Alarms = {
  room: Number.POSITIVE_INFINITY,
  pending: async () => [...timers.keys()],
  set: async (name, alarm) => {
    clearTimeout(timers.get(name));
    wait(name, alarm);
  },
  withdraw,
  clear: async () => void (await Promise.all([...timers.keys()].map(withdraw))),
};
