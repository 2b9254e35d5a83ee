import { Constants } from './Constants';
import { DateUtil } from './dates';
import { isAndroid } from './getOS';
import { injected } from './injected';
import { nullOnError } from './log/nullOnError';
import { Nav } from './Nav';
import { type Alarm, alarms } from './platform/alarms';
import { listenToLifecycle } from './platform/lifecycle';
import { permissions } from './platform/permissions';
import { forMember } from './session';
import { Queue } from './stores/Queue';
import { TempData } from './stores/TempData';
import { Variables } from './Variables';

/** iOS keeps at most 64 scheduled notifications for an app. Android keeps 500, but each takes time to set. */
const MOST = isAndroid ? 200 : 64;
/** The limit for one kind, which leaves room for the others. */
const SHARE = MOST - 14;

const timeAndWords = ({ moment, title, message }: Alarm): string =>
  [DateUtil.millisToTime(moment), title, message].join(' ');

/** The reminders still to come, the soonest first, without duplicates. */
function comingOf(wanted: readonly Alarm[]): Alarm[] {
  const coming = wanted.filter(({ moment }) => moment > Date.now());
  const single = new Map(coming.map((alarm) => [alarm.moment + timeAndWords(alarm), alarm]));
  return [...single.values()].sort((one, other) => one.moment - other.moment);
}

/**
 * If there are too many, the longest daily series becomes one alarm that repeats every day until the app is opened
 * again. It may ring too often, but no reminder is missed.
 */
function withinRoom(coming: Alarm[], room: number): Alarm[] {
  if (coming.length <= room) return coming;
  const longest = longestDaily(coming, coming[room - 1]?.moment ?? 0);
  const [first] = longest;
  if (!first) return cutShort(coming, room);
  return withinRoom([{ ...first, daily: true }, ...coming.filter((alarm) => !longest.includes(alarm))], room);
}

/** The longest series that rings at the same time every day from now on, and after `until`. */
function longestDaily(coming: readonly Alarm[], until: number): Alarm[] {
  const series = new Map<string, Alarm[]>();
  for (const alarm of coming) series.set(timeAndWords(alarm), [...(series.get(timeAndWords(alarm)) ?? []), alarm]);
  const endless = [...series.values()].filter((each) => isDaily(each, until));
  return endless.reduce((one, other) => (other.length > one.length ? other : one), []);
}

function isDaily(series: readonly Alarm[], until: number): boolean {
  // What comes later may have a pause: it is planned anew whenever the app is opened.
  const near = series.slice(0, series.findIndex(({ moment }) => moment > until) + 1);
  const [first = 0, last = 0] = [near[0]?.moment, near.at(-1)?.moment];
  const days = Math.round((last - first) / Constants.day);
  return days > 0 && days === near.length - 1 && first - Date.now() < Constants.day;
}

/** How many of the last reminders ask her to open the app: she may overlook one. */
const REQUESTS = 5;

/**
 * What has no room is planned when the app is next opened. A series that soon has a pause ends up here, because no phone can
 * begin or end a daily alarm on a later day.
 */
function cutShort(coming: readonly Alarm[], room: number): Alarm[] {
  const request = 'Please open the app too, so that we can go on reminding you.';
  return coming
    .slice(0, room)
    .map((alarm, index) => (index < room - REQUESTS ? alarm : { ...alarm, message: `${alarm.message}. ${request}` }));
}

const ASKED = 'askedForExactReminders';

/** Newer Android versions ring on the minute only if the member allows it in the settings. She is asked once. */
async function askForTheMinute(): Promise<void> {
  if ((await alarms.isExact()) || (await TempData.get(ASKED)) !== null) return;
  await TempData.save(ASKED, 1);
  if (await injected.explainAlarms()) await alarms.allowExact();
}

const queue = new Queue();

type Source = () => Promise<readonly Alarm[]>;

/** Functions that return every reminder of one kind, by the page that a tap opens. `app/wiring.ts` registers them. */
export const reminderSources = new Map<string, Source>();

function sourceOf(page: string): Source {
  const source = reminderSources.get(page);
  if (!source) throw new Error(`Nobody says what to remind of for ${page}`);
  return source;
}

/** The page that a reminder opens. Null for a push message and, on Android, for whatever another app has faked. */
function pageOf(name: string): string | null {
  const [page = ''] = name.split(' ');
  return reminderSources.has(page) ? page : null;
}

/** The page of a tapped reminder, until it is opened. */
let tapped: string | null = null;

/** Reminders that ring even while the app is closed. */
export const reminders = {
  /**
   * Replaces all reminders of one kind. Returns whether the member allows notifications: it checks, but never asks. If
   * the source fails, this fails too, and the earlier reminders stay.
   */
  async plan(page: string): Promise<boolean> {
    const isAllowed = (await forMember(permissions.checkNotificationsPermission)) === 'granted';
    const wanted = isAllowed ? await sourceOf(page)() : [];
    await queue.run('reminders', async () => {
      const pending = await alarms.pending();
      const own = pending.filter((name) => name.startsWith(`${page} `));
      const room = Math.min(SHARE, MOST - (pending.length - own.length));
      const coming = withinRoom(comingOf(wanted), room);
      const failures: unknown[] = [];
      // If the phone refuses one, the others must still be set.
      for (const [index, alarm] of coming.entries())
        await alarms.set(`${page} ${index}`, alarm).catch((failure) => failures.push(failure));
      const names = coming.map((_, index) => `${page} ${index}`);
      for (const name of own) if (!names.includes(name)) await alarms.withdraw(name);
      if (failures.length > 0) throw failures[0];
    });
    return isAllowed;
  },

  /**
   * Like `plan`, after the member has changed a reminder. Only this asks for permission, and only if one is still to
   * come.
   */
  async askAndPlan(page: string): Promise<boolean> {
    const isNeeded = comingOf(await sourceOf(page)()).length > 0;
    if (isNeeded) await forMember(permissions.requestNotificationsPermission);
    const isAllowed = await reminders.plan(page);
    if (isNeeded && isAllowed) void nullOnError('exact_reminders', askForTheMinute);
    return isAllowed;
  },

  /** Runs after a sign-in and when the member returns to the app: time has passed, and the clock may have changed. */
  async planAll(): Promise<void> {
    if (!Variables.primaryUser) return;
    for (const page of reminderSources.keys()) await nullOnError('plan_reminders', () => reminders.plan(page));
  },

  /** Removes the reminders of one kind that are on the screen: the member has done what they ask for. */
  async dismiss(page: string): Promise<void> {
    for (const name of await alarms.shown()) if (pageOf(name) === page) await alarms.dismiss(name);
  },

  /** Removes the back ends' messages from the screen, which may name what they are about. Reminders stay. */
  async dismissMessages(): Promise<void> {
    for (const name of await alarms.shown()) if (!pageOf(name)) await alarms.dismiss(name);
  },

  /** One member's medicine must not ring for the next, nor may a tap on it open a page. */
  clearAll(): Promise<void> {
    tapped = null;
    return queue.run('reminders', alarms.clear);
  },

  /** Opens the page of a tapped reminder. A tap that started the app waits for the sign-in. */
  async openTapped(): Promise<void> {
    if (!tapped || !Variables.primaryUser) return;
    const page = tapped;
    tapped = null;
    await Nav.open(page);
  },

  /** Call it at start-up. Without it no reminder shows while the app is open, and taps do nothing. */
  listen(): void {
    listenToLifecycle((to) => to === 'foreground' && void reminders.planAll());
    alarms.followTaps((name) => {
      const page = pageOf(name);
      if (!page) return;
      tapped = page;
      void nullOnError('tapped_reminder', reminders.openTapped);
    });
  },
};
