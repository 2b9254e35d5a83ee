import { injected } from './injected';
import { launchOutsideApp } from './launchOutsideApp';
import { debug } from './log/debug';
import { getParams } from './utils';

export interface TappedItem {
  title?: string | null;
  /** Its text on the screen. */
  words?: string | null;
  /** The feed that shows the item. */
  feedName?: string | null;
  /** A partner's page to show first. The member may turn back there. */
  transitionUrl?: string | null;
}

const functions = new Map([
  ['logout', () => injected.confirmLogout()],
  ['shareCard', () => injected.openMembershipCard()],
]);

/** The host of a link, which the path of a feed doesn't have. */
const SITE = /^https?:\/\/[^/]+\//;

function openFeed(link: string, { words }: TappedItem): void {
  injected.openFeed(link.replace(SITE, '').split('?')[0] ?? '', getParams(link), words ?? null);
}

function openSite(link: string, { title, words, feedName }: TappedItem): void {
  if (link.includes('inapp')) injected.openWebPage(words ?? '', link);
  else void launchOutsideApp({ title: feedName ? `${feedName}||${title || feedName}` : (title ?? '') }, link);
}

/** The kinds of actions. The first match wins: back ends rely on this order. */
const kinds: readonly [mark: RegExp, run: (action: string, item: TappedItem) => void][] = [
  [/\(\)/, (action) => functions.get(action.split('()')[0] ?? '')?.()],
  [/tel:/, (action) => void launchOutsideApp('tap-call', action)],
  [/mailto:/, (action) => void launchOutsideApp('tap-email', action)],
  [/get\/feed/, openFeed],
  [/virtualcare-call/, (action) => injected.startVideoCall(getParams(action).qid ?? null)],
  [/^https?:\/\//, openSite],
];

/** Runs a tap action from the back end. An action that matches no kind is the route of a page. */
export async function runTapAction(
  action: string,
  item: TappedItem,
  openPage: (route: string) => unknown,
): Promise<void> {
  debug('navOnTap', { action, ...item });
  const { transitionUrl, title, words } = item;
  if (transitionUrl && !(await injected.confirmTransition(transitionUrl, title || words || null))) return;
  const [, run] = kinds.find(([mark]) => mark.test(action)) ?? [];
  if (run) run(action, item);
  // Don't wait for it: the promise resolves only when the page is closed.
  else void openPage(action);
}
