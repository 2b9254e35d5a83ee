import type { Alarm, Alarms } from './alarms';

/** A timer with a longer delay would fire at once. */
const LONGEST_WAIT = 2 ** 31 - 1;

const timers = new Map<string, ReturnType<typeof setTimeout>>();
const rung = new Map<string, Notification>();

let follow = (_name: string): void => {};

function ring(name: string, { title, message }: Alarm): void {
  try {
    const shown = new Notification(title ?? '', { body: message ?? '' });
    shown.onclick = () => {
      window.focus();
      follow(name);
    };
    rung.set(name, shown);
  } catch {
    // Some mobile browsers show notifications only for installed pages.
  }
}

function wait(name: string, alarm: Alarm): void {
  const due = new Date(alarm.moment);
  while (alarm.daily && due.getTime() <= Date.now()) due.setDate(due.getDate() + 1);
  const left = due.getTime() - Date.now();
  const wake = () => {
    if (left > LONGEST_WAIT) return wait(name, alarm);
    timers.delete(name);
    ring(name, alarm);
    if (alarm.daily) wait(name, alarm);
  };
  timers.set(name, setTimeout(wake, Math.min(left, LONGEST_WAIT)));
}

async function withdraw(name: string): Promise<void> {
  clearTimeout(timers.get(name));
  timers.delete(name);
}

async function dismiss(name: string): Promise<void> {
  rung.get(name)?.close();
  rung.delete(name);
}

/** In a browser alarms ring only while the page is open. */
export const alarms: Alarms = {
  pending: async () => [...timers.keys()],
  set: async (name, alarm) => {
    clearTimeout(timers.get(name));
    wait(name, alarm);
  },
  withdraw,
  clear: async () => void (await Promise.all([...[...timers.keys()].map(withdraw), ...[...rung.keys()].map(dismiss)])),
  shown: async () => [...rung.keys()],
  dismiss,
  isExact: async () => true,
  allowExact: async () => {},
  followTaps: (tapped) => {
    follow = tapped;
  },
};
