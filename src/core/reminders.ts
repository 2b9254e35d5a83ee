import { Constants } from './Constants';
import { DateUtil } from './dates';
import { orNull } from './log/orNull';
import { Nav } from './Nav';
import { type Alarm, alarms } from './platform/alarms';
import { listenToLifecycle } from './platform/lifecycle';
import { permissions } from './platform/permissions';
import { forMember } from './session';
import { slots } from './slots';
import { Queue } from './stores/Queue';
import { TempData } from './stores/TempData';
import { Variables } from './Variables';

/** What an iPhone keeps, of all kinds together. */
const MOST = 64;
/** One kind leaves some of it to the others. */
const SHARE = 50;

const timeAndWords = ({ moment, title, message }: Alarm): string =>
  [DateUtil.millisToTime(moment), title, message].join(' ');

/** Those still to come, the soonest first. Nobody hears the same twice at the same time. */
function comingOf(wanted: readonly Alarm[]): Alarm[] {
  const coming = wanted.filter(({ moment }) => moment > Date.now());
  const single = new Map(coming.map((alarm) => [alarm.moment + timeAndWords(alarm), alarm]));
  return [...single.values()].sort((one, other) => one.moment - other.moment);
}

/**
 * What has no room day by day rings every day until the app is opened again, the longest first: rather too often than not
 * at all.
 */
function withinRoom(coming: Alarm[], room: number): Alarm[] {
  if (coming.length <= room) return coming;
  const longest = longestDaily(coming);
  const [first] = longest;
  if (!first) return cutShort(coming, room);
  return withinRoom([{ ...first, daily: true }, ...coming.filter((alarm) => !longest.includes(alarm))], room);
}

/** Those that come at one time of every day from now on, for longer than any others. */
function longestDaily(coming: readonly Alarm[]): Alarm[] {
  const series = new Map<string, Alarm[]>();
  for (const alarm of coming) series.set(timeAndWords(alarm), [...(series.get(timeAndWords(alarm)) ?? []), alarm]);
  return [...series.values()].filter(isDaily).reduce((one, other) => (other.length > one.length ? other : one), []);
}

function isDaily(series: readonly Alarm[]): boolean {
  const [first = 0, last = 0] = [series[0]?.moment, series.at(-1)?.moment];
  const days = Math.round((last - first) / Constants.day);
  return days > 0 && days === series.length - 1 && first - Date.now() < Constants.day;
}

/** The rest is planned when the app is next opened. The last reminder asks for that. */
function cutShort(coming: readonly Alarm[], room: number): Alarm[] {
  const and = 'Please open the app too, so that we can go on reminding you.';
  const last = coming.slice(room - 1, room).map((alarm) => ({ ...alarm, message: `${alarm.message}. ${and}` }));
  return [...coming.slice(0, room - 1), ...last];
}

const ASKED = 'askedForExactReminders';

/** Newer Androids ring on the minute only when the member says so in their settings. She is asked once. */
async function askForTheMinute(): Promise<void> {
  if ((await alarms.isExact()) || (await TempData.get(ASKED)) !== null) return;
  await TempData.save(ASKED, 1);
  if (await slots.explainAlarms()) await alarms.allowExact();
}

const queue = new Queue();

type Source = () => Promise<readonly Alarm[]>;

/** All that there is to remind of, each time by itself, by the page that a tap opens. `app/wiring.ts` says who knows it. */
export const reminderSources = new Map<string, Source>();

function sourceOf(page: string): Source {
  const source = reminderSources.get(page);
  if (!source) throw new Error(`Nobody says what to remind of for ${page}`);
  return source;
}

/** Where the reminder leads that was tapped, until its page is opened. */
let tapped: string | null = null;

/** What the phone reminds the member of, also while the app is closed. */
export const reminders = {
  /**
   * Plans a kind anew and whole, as after each change of it. Answers whether the member allows reminders: it looks, and
   * never asks. Fails when the source does, and the earlier reminders ring on.
   */
  async plan(page: string, source: Source = sourceOf(page)): Promise<boolean> {
    const isAllowed = (await forMember(permissions.checkNotificationsPermission)) === 'granted';
    const wanted = isAllowed ? await source() : [];
    await queue.run('reminders', async () => {
      const pending = await alarms.pending();
      const own = pending.filter((name) => name.startsWith(`${page} `));
      const room = Math.min(SHARE, MOST - (pending.length - own.length));
      const coming = withinRoom(comingOf(wanted), room);
      const failures: unknown[] = [];
      // One that the phone refuses must not keep the others from being set.
      for (const [index, alarm] of coming.entries())
        await alarms.set(`${page} ${index}`, alarm).catch((failure) => failures.push(failure));
      const names = coming.map((_, index) => `${page} ${index}`);
      for (const name of own) if (!names.includes(name)) await alarms.withdraw(name);
      if (failures.length > 0) throw failures[0];
    });
    return isAllowed;
  },

  /** The same for what the member has just set. Only this asks her for what it takes, and not while nothing is to come. */
  async askAndPlan(page: string): Promise<boolean> {
    const isNeeded = comingOf(await sourceOf(page)()).length > 0;
    if (isNeeded) await forMember(permissions.requestNotificationsPermission);
    const isAllowed = await reminders.plan(page);
    if (isNeeded && isAllowed) void orNull('exact_reminders', askForTheMinute);
    return isAllowed;
  },

  /** For whoever has signed in, or comes back to the app: time has passed, and the clock may have been set. */
  async planAll(): Promise<void> {
    if (!Variables.primaryUser) return;
    for (const page of reminderSources.keys()) await orNull('plan_reminders', () => reminders.plan(page));
  },

  /** Takes those of a kind from the screen that have rung: what they ask for is done. */
  async dismiss(page: string): Promise<void> {
    for (const name of await alarms.shown()) if (name.startsWith(`${page} `)) await alarms.dismiss(name);
  },

  /** Medicine of one person must not ring for the next, nor a tap on it lead her anywhere. */
  clearAll(): Promise<void> {
    tapped = null;
    return queue.run('reminders', alarms.clear);
  },

  /** Opens the page of a tapped reminder. A tap that started the app waits until somebody has signed in. */
  async openTapped(): Promise<void> {
    if (!tapped || !Variables.primaryUser) return;
    const page = tapped;
    tapped = null;
    await Nav.open(page);
  },

  /** Before this none shows while the app is open, and a tap leads nowhere. */
  listen(): void {
    listenToLifecycle((to) => to === 'foreground' && void reminders.planAll());
    alarms.followTaps((name) => {
      const [page = ''] = name.split(' ');
      // Messages that the back ends send are tapped too.
      if (!page.startsWith('/')) return;
      tapped = page;
      void orNull('tapped_reminder', reminders.openTapped);
    });
  },
};
