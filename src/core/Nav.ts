import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import { type ComponentType, createContext, type ReactElement, useContext, useMemo } from 'react';
import { LogUtils } from './log/LogUtils';
import { beginWait } from './patience';
import { forMember, onMemberChange } from './session';
import { slots } from './slots';
import { runTapAction, type TappedItem } from './tapActions';
import { getParams, waitAtMost } from './utils';
import { whenIdle } from './whenIdle';

export type Args = Readonly<Record<string, string>>;

/** Route name to page. A page's code is fetched when the page is first opened. */
export type Routes = Readonly<Record<string, () => Promise<ComponentType>>>;

/** The names of the route table. `app/routes.ts` adds those of all features. @public */
export interface PageNames {
  '/': unknown;
}
export type PageName = keyof PageNames;
/** A page's name, with its arguments if it has any: "/claims-page?from=feed". */
export type PagePath = PageName | `${PageName}?${string}`;
/** What a page that may be open is called: the page of a feed has the feed's path as its name. */
export type OpenName = PageName | `v5/get/feed/${string}`;

interface OpenPage {
  readonly name: string;
  readonly args: Args;
  /** A page pushed as an object; null for one of the route table. */
  readonly child: ReactElement | null;
  /** What the member has tapped to get here, in its own words. */
  readonly tapped: string | null;
  readonly settle: (result: unknown) => void;
  /** What it is closed with. */
  result: unknown;
}

/** The one screen of the navigator. Its parameters are texts; what they cannot hold lies in `pages`. */
export type Screens = { page: { id: string; name: string } };
type Route = { name: 'page'; key?: string; params: Screens['page'] };

export const navigation = createNavigationContainerRef<Screens>();
const ROOT = '/';
/** The route table, once the first page that is opened by its name has brought it. */
let table: Routes | null = null;
const pages = new Map<string, OpenPage>();
/** Pages of the route table whose code is here, by name. */
const ready = new Map<string, ComponentType>();
/** The names of those that have been asked for and are not open yet. */
const coming = new Set<string>();
onMemberChange(() => coming.clear());
let lastId = 0;

const newRoute = (name: string): Route => {
  lastId += 1;
  return { name: 'page', params: { id: String(lastId), name } };
};

const openRoutes = (): Route[] => (navigation.isReady() ? (navigation.getRootState()?.routes ?? []) : []) as Route[];

/** What "back" does while its page stays, the latest last: it closes a box over the page, or takes back a step within it. */
const backs = new Set<{ page: string | undefined; back: () => void }>();
/** While the app itself moves between pages. All else is somebody's "back". */
let isMoving = false;

/** Keeps the navigator's own state around the routes, so that the browser's history follows. */
function show(routes: Route[]): void {
  isMoving = true;
  try {
    const state = { ...navigation.getRootState(), index: routes.length - 1, routes };
    navigation.dispatch(CommonActions.reset(state as never));
  } finally {
    isMoving = false;
  }
}

async function fetchCode(name: string): Promise<ComponentType> {
  table = await slots.loadRoutes();
  const load = Nav.knows(name) && table[name];
  if (!load) throw new Error(`No page is named ${name}`);
  const page = await load();
  ready.set(name, page);
  return page;
}

/**
 * The old page stays while the code of the new one is fetched, unless that takes long enough to say so. Fails for a name
 * that no page has.
 */
async function fetchInSight(name: string): Promise<void> {
  coming.add(name);
  const { patience, end } = beginWait();
  try {
    await waitAtMost(patience, Nav.load(name as PageName));
  } catch (error) {
    // What keeps a page from coming it says itself.
    if (table && !Nav.knows(name)) throw error;
  } finally {
    end();
    coming.delete(name);
  }
}

interface Push {
  <R = unknown>(path: PagePath, child?: null, tapped?: string | null): Promise<R | null>;
  <R = unknown>(name: string, child: ReactElement, tapped?: string | null): Promise<R | null>;
}

/**
 * Opens a page above the current ones: one of the route table, or `child` under any free name.
 * Answers what the page is closed with, null when the member goes back, and at once for the second tap of two. A page
 * whose code comes after a sign-out stays closed. Where a sign-out closes it, it answers nothing: what was to follow, such
 * as the list of her bookings, would open for whoever holds the phone. One that has no title bears the words of the row
 * that was `tapped`.
 */
const push: Push = <R>(path: string, child: ReactElement | null = null, tapped: string | null = null) => {
  // No web address: names hold blanks, "%" and anything else.
  const [given = ''] = path.split('?');
  // A site without a title must not pass for the first page.
  const name = given === ROOT ? '/page' : given;
  if (coming.has(name)) return Promise.resolve(null);
  const { promise: closed, resolve, reject } = Promise.withResolvers<R | null>();
  const settle = resolve as (result: unknown) => void;
  const open = () => {
    // What a page is told, such as the name of a doctor, is nobody's business.
    void LogUtils.log('nav', given);
    const route = newRoute(name);
    pages.set(route.params.id, { name, args: getParams(path), child, tapped, settle, result: null });
    show([...openRoutes(), route]);
  };
  if (child || ready.has(name)) open();
  else void fetchInSight(name).then(open, reject);
  return forMember(() => closed);
};

const reportUnknown = (error: unknown): unknown => LogUtils.log('dynamic_widgets_item > onClicked', error);

/** The single way to move between pages. */
export const Nav = {
  /** Whether a page of the route table has this name. Whoever asks was led here by one of them. */
  knows: (name: string): name is PageName => Object.hasOwn(table ?? {}, name),

  push,

  /**
   * `push` for a name that comes from a back end, a notification or the edition. This version of the app may lack that page:
   * nothing opens then, and the error is reported.
   */
  open: (path: string, tapped: string | null = null, onUnknown = reportUnknown): Promise<unknown> =>
    Nav.push(path as PagePath, null, tapped).catch(onUnknown),

  /**
   * Does what a tap on content of the back end asks for: calls, writes, opens a page or a site, or signs out.
   * Ends when that has begun. Never fails; an action that nothing knows is reported.
   */
  navOnTap: (action: string, item: TappedItem = {}): Promise<void> =>
    runTapAction(action, item, (route) => Nav.open(route, item.words)),

  /** Fetches the code of a page of the route table. */
  load: (name: PageName): Promise<ComponentType> => forMember(() => fetchCode(name)),

  /** The page, if its code is here. */
  loaded: (name: string): ComponentType | null => ready.get(name) ?? null,

  /** Fetches the code of pages that a tap may open next, once there is nothing better to do. */
  fetchAhead(paths: readonly PagePath[]): void {
    for (const path of paths) {
      const [name] = path.split('?') as [PageName];
      whenIdle(() => void Nav.load(name).catch(() => {}));
    }
  },

  /** Closes the pages with these ids, wherever they lie: the top page may by now be another one. */
  close(ids: string | readonly string[], result: unknown = null): void {
    const closed = [ids].flat();
    for (const id of closed) {
      const page = pages.get(id);
      if (page) page.result = result;
    }
    const open = openRoutes();
    const left = open.filter(({ params }) => !closed.includes(params.id));
    if (left.length > 0 && left.length < open.length) show(left);
  },

  /**
   * The ids of the pages above the topmost one of this name, or of the first of several names that is open; above the
   * first page when none is. With `below` only those under the page with that id.
   */
  pagesAbove(names: OpenName | readonly OpenName[], { below = '' } = {}): string[] {
    const open = openRoutes();
    const end = open.findIndex(({ params }) => params.id === below);
    const considered = end < 0 ? open : open.slice(0, end);
    const places = [names].flat().map((name) => considered.findLastIndex(({ params }) => params.name === name));
    const found = places.find((place) => place >= 0) ?? 0;
    return considered.slice(found + 1).map(({ params }) => params.id);
  },

  /** Ends a way through several pages at this one, with only the first page beneath it. */
  async endAt(name: PageName): Promise<void> {
    const way = Nav.pagesAbove(ROOT);
    await Nav.load(name);
    void Nav.push(name);
    Nav.close(way);
  },

  closeDownTo: (names: OpenName | readonly OpenName[]): void => Nav.close(Nav.pagesAbove(names)),

  isOnTop: (id: string): boolean => openRoutes().at(-1)?.params.id === id,
};

/** Says what "back" does in place of closing the page in view. Answers the way to take that back. */
export function noteBack(back: () => void): () => void {
  const entry = { page: pageInView(), back };
  backs.add(entry);
  return () => void backs.delete(entry);
}

/** The navigator asks it before a page goes: a browser's "back" does what a phone's does. */
export function goBackWithin(removal: { target?: string; preventDefault: () => void }): void {
  const latest = [...backs].findLast(({ page }) => page === removal.target);
  if (isMoving || !latest) return;
  removal.preventDefault();
  latest.back();
}

/** Tells those who wait for a page that has gone, once the one beneath is in sight. The navigator calls it after each change. */
export function settleClosedPages(): void {
  const open = new Set(openRoutes().map((route) => route.params.id));
  for (const [id, page] of pages) {
    if (open.has(id)) continue;
    pages.delete(id);
    page.settle(page.result);
  }
}

/** The page behind an entry of the navigator; null when it has gone, as after a reload of the browser. */
export const openPage = (id: string): OpenPage | null => pages.get(id) ?? null;

/** Tells the page in view from all others that were ever open. */
export const pageInView = (): string | undefined =>
  navigation.isReady() ? navigation.getCurrentRoute()?.key : undefined;

export const PageId = createContext('');

interface ThisPage {
  args: Args;
  /** The words that were tapped to open it. */
  tapped: string | null;
  close: (result?: unknown) => void;
}

/** What a page knows of itself. */
export function usePage(): ThisPage {
  const id = useContext(PageId);
  return useMemo(() => {
    const { args = {}, tapped = null } = pages.get(id) ?? {};
    return {
      args,
      tapped,
      close: (result) => Nav.close(id, result),
    };
  }, [id]);
}
