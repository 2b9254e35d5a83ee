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

/** An iPhone keeps 64 in all. What is left is for the other kinds. */
const MOST = 50;

const timeAndWords = ({ moment, title, message }: Alarm): string =>
  [DateUtil.millisToTime(moment), title, message].join(' ');

/** Those still to come, the soonest first. Nobody hears the same twice at the same time. */
function comingOf(wanted: readonly Alarm[]): Alarm[] {
  const everyDay = new Set(wanted.filter(({ daily }) => daily).map(timeAndWords));
  const coming = wanted.filter(
    (alarm) => alarm.daily || (alarm.moment > Date.now() && !everyDay.has(timeAndWords(alarm))),
  );
  const single = new Map(coming.map((alarm) => [alarm.moment + timeAndWords(alarm), alarm]));
  return withinRoom([...single.values()].sort((one, other) => one.moment - other.moment));
}

/**
 * What has no room day by day rings every day until the app is opened again, the longest first: rather too often than not
 * at all.
 */
function withinRoom(coming: Alarm[]): Alarm[] {
  if (coming.length <= MOST) return coming;
  const longest = longestDaily(coming);
  const [first] = longest;
  if (!first) return cutShort(coming);
  return withinRoom([{ ...first, daily: true }, ...coming.filter((alarm) => !longest.includes(alarm))]);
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
function cutShort(coming: readonly Alarm[]): Alarm[] {
  const and = 'Please open the app too, so that we can go on reminding you.';
  const last = coming.slice(MOST - 1, MOST).map((alarm) => ({ ...alarm, message: `${alarm.message}. ${and}` }));
  return [...coming.slice(0, MOST - 1), ...last];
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

/** All that there is to remind of, by the page that a tap opens. `app/wiring.ts` says who knows it. */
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
   * Plans a kind anew and whole, as after each change of it. Answers whether the member allows it. Fails when the source
   * does, and the earlier reminders ring on.
   */
  async plan(page: string, source: Source = sourceOf(page)): Promise<boolean> {
    const isNeeded = (await source()).length > 0;
    const isAllowed = !isNeeded || (await forMember(permissions.requestNotificationsPermission)) === 'granted';
    // While the member was being asked they may have changed.
    const coming = comingOf(isAllowed ? await source() : []);
    await queue.run('reminders', async () => {
      const failures: unknown[] = [];
      // One that the phone refuses must not keep the others from being set.
      for (const [index, alarm] of coming.entries())
        await alarms.set(`${page} ${index}`, alarm).catch((failure) => failures.push(failure));
      const names = coming.map((_, index) => `${page} ${index}`);
      for (const name of await alarms.pending())
        if (name.startsWith(`${page} `) && !names.includes(name)) await alarms.withdraw(name);
      if (failures.length > 0) throw failures[0];
    });
    if (coming.length > 0) void orNull('exact_reminders', askForTheMinute);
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
    await Nav.push(page);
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
