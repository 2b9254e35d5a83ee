import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import { type ComponentType, createContext, type ReactElement, useContext, useEffect, useMemo } from 'react';
import { Platform } from 'react-native';
import { injected } from './injected';
import { LogUtils } from './log/LogUtils';
import type { Routes } from './Routes';
import { forMember, onMemberChange } from './session';
import { startSpinnerDelay } from './spinnerDelay';
import { runTapAction, type TappedItem } from './tapActions';
import { goBack, isTapOnItsWay, prepare, takeBackTap } from './tapOnItsWay';
import { getParams, waitAtMost } from './utils';
import { whenIdle } from './whenIdle';

export type Args = Readonly<Record<string, string>>;

/** The names of the route table. `app/routes.ts` adds those of all features. @public */
export interface PageNames {
  '/': unknown;
}
export type PageName = keyof PageNames;
/** A page's name, with optional arguments: "/claims-page?from=feed". */
export type PagePath = PageName | `${PageName}?${string}`;
/** The name of an open page. A feed's page is named by the feed's path. */
export type OpenName = PageName | `v5/get/feed/${string}`;

interface OpenPage {
  readonly name: OpenName;
  readonly args: Args;
  /** A page pushed as an object; null for one of the route table. */
  readonly child: ReactElement | null;
  /** The words of the row that was tapped. */
  readonly tapped: string | null;
  /** Resolves to its result. */
  readonly closed: Promise<unknown>;
  readonly settle: (result: unknown) => void;
  result: unknown;
  /** The opening of a flow that it belongs to. */
  flow: object | null;
}

/** The one screen of the navigator. Its params must be strings; everything else is kept in `pages`. */
export type Screens = { page: { id: string; name: string } };
type Route = { name: 'page'; key?: string; params: Screens['page'] };

export const navigation = createNavigationContainerRef<Screens>();
const ROOT = '/';
/** Null until the first page is opened by its name. */
let table: Routes | null = null;
const pages = new Map<string, OpenPage>();
/** Pages of the route table whose code is loaded, by name. */
const ready = new Map<string, ComponentType>();
/** Settles with the last page that is being prefetched. */
let prefetched: Promise<unknown> = Promise.resolve();
// What is prefetched for a member who signs out never settles.
onMemberChange(() => {
  prefetched = Promise.resolve();
});
let lastId = 0;

const newRoute = (name: string): Route => {
  lastId += 1;
  return { name: 'page', params: { id: String(lastId), name } };
};

const openRoutes = (): Route[] => (navigation.isReady() ? (navigation.getRootState()?.routes ?? []) : []) as Route[];

/** Handlers for "back" within a page, the latest last: they close a dialog or go back one step. */
const backs = new Set<{ page: string | undefined; back: () => void }>();
/** True while the app changes the routes. Any other removal of a page is the member's "back". */
let isMoving = false;

/** Keeps the rest of the navigator's state, so that the browser's history follows. */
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
  table = await injected.loadRoutes();
  const load = Nav.knows(name) && table[name];
  if (!load) throw new Error(`No page is named ${name}`);
  const page = await load();
  ready.set(name, page);
  return page;
}

/**
 * Keeps the old page in view while the new one's code loads, until the spinner's delay is over. Fails for an unknown
 * page name.
 */
async function fetchInSight(name: string): Promise<void> {
  const { delay, end } = startSpinnerDelay();
  try {
    await waitAtMost(delay, Nav.load(name as PageName));
  } catch (error) {
    // The page itself shows any other error.
    if (table && !Nav.knows(name)) throw error;
  } finally {
    end();
  }
}

declare const answer: unique symbol;

/** The name of a page that closes with an answer. The page and its opener share it, so both know the answer's type. */
export type Asking<R> = string & { readonly [answer]: R };

/** A text from outside, such as a row's title, may name an illness, and the names of pages are logged. */
type OwnName<N> = string extends N ? 'a name that is written in the code' : N;

type AnswerTo<N> = N extends Asking<infer R> ? R | null : unknown;

interface Push {
  (path: PagePath, child?: null, tapped?: string | null): Promise<unknown>;
  <N extends string>(name: OwnName<N>, child: ReactElement, tapped?: string | null): Promise<AnswerTo<N>>;
}

/**
 * Opens a page on top of the others: one of the route table, or `child` under any free name. Resolves to the page's
 * result when it closes, and to null when the member goes back or taps twice. After a sign-out it never settles, so
 * that no follow-up page opens for the next member. A page without a title shows the `tapped` words.
 */
const push: Push = async (path: string, child: ReactElement | null = null, tapped: string | null = null) => {
  // Not parsed as a URL: names may contain spaces, "%" and other characters.
  const [given = ''] = path.split('?');
  // A web page without a title is named "/" too, and must not count as the first page.
  const name = (given === ROOT ? '/page' : given) as OpenName;
  const isReady = child !== null || ready.has(name);
  if (!isReady && (await prepare(() => fetchInSight(name))) === null) return null as never;
  takeBackTap();
  const { promise: closed, resolve } = Promise.withResolvers<never>();
  const settle = resolve as (result: unknown) => void;
  // Log no arguments: they may be private, such as the name of a doctor.
  void LogUtils.log('nav', given);
  const route = newRoute(name);
  pages.set(route.params.id, { name, args: getParams(path), child, tapped, closed, settle, result: null, flow: null });
  show([...openRoutes(), route]);
  return forMember(() => closed);
};

const reportUnknown = (error: unknown): unknown => LogUtils.log('dynamic_widgets_item > onClicked', error);

/** All moves between pages go through here. */
export const Nav = {
  /** Whether the route table has this page. False until the table is loaded. */
  knows: (name: string): name is PageName => Object.hasOwn(table ?? {}, name),

  push,
  prepare,

  /**
   * `push` for a name from a back end, a notification or the edition. If this version of the app lacks the page,
   * nothing opens and the error is reported.
   */
  open: (path: string, tapped: string | null = null, onUnknown = reportUnknown): Promise<unknown> =>
    Nav.push(path as PagePath, null, tapped).catch(onUnknown),

  /**
   * Runs the action of a tapped item from the back end: a call, an e-mail, a page, a site or the sign-out. Resolves
   * when the action has started. Never fails; an unknown action is reported.
   */
  navOnTap: (action: string, item: TappedItem = {}): Promise<void> =>
    runTapAction(action, item, (route) => Nav.open(route, item.words)),

  load: (name: PageName): Promise<ComponentType> => forMember(() => fetchCode(name)),

  /** Null until the page's code is loaded. */
  loaded: (name: string): ComponentType | null => ready.get(name) ?? null,

  /**
   * Prefetches the code of pages that a tap may open next, while the app is idle. It takes one page after another: on a
   * slow line, a page that the member opens would have to wait for all of them.
   */
  prefetch(paths: readonly PagePath[]): void {
    for (const path of paths) {
      const [name] = path.split('?') as [PageName];
      const load = () => new Promise<void>(whenIdle).then(() => Nav.load(name));
      prefetched = prefetched.then(load).catch(() => {});
    }
  },

  /**
   * Closes the pages with these ids, but never the first page. They needn't be on top: another page may have opened
   * meanwhile.
   */
  close(ids: string | readonly string[], result: unknown = null): void {
    const closed = [ids].flat();
    for (const id of closed) {
      const page = pages.get(id);
      if (page) page.result = result;
    }
    const open = openRoutes();
    const left = open.filter(({ params }, index) => index === 0 || !closed.includes(params.id));
    if (left.length === open.length) return;
    show(left);
    // At once: a page that opens next must not let the one beneath flash up.
    settleClosedPages();
  },

  /**
   * The ids of the pages above the topmost one of this name. Of several names the first that is open counts; if none is
   * open, all pages above the first page. With `below`, only pages under the one with that id.
   */
  pagesAbove(names: OpenName | readonly OpenName[], { below = '' } = {}): string[] {
    const open = openRoutes();
    const end = open.findIndex(({ params }) => params.id === below);
    const considered = end < 0 ? open : open.slice(0, end);
    const places = [names].flat().map((name) => considered.findLastIndex(({ params }) => params.name === name));
    const found = places.find((place) => place >= 0) ?? 0;
    return considered.slice(found + 1).map(({ params }) => params.id);
  },

  /** The same down to the pages of another flow: its answers are still needed. */
  wayHere(names: OpenName | readonly OpenName[] = ROOT, { below = '' } = {}): string[] {
    const way = Nav.pagesAbove(names, { below });
    const flows = way.map((id) => pages.get(id)?.flow ?? null);
    return way.slice(flows.findLastIndex((flow) => flow !== null && flow !== flows.at(-1)) + 1);
  },

  /** The pages that the flow of these ones has opened since. */
  openedSince(ids: readonly string[]): string[] {
    const flowOf = (id: string) => pages.get(id)?.flow ?? null;
    const isNext = (id: string) => !ids.includes(id) && flowOf(id) !== null && ids.map(flowOf).includes(flowOf(id));
    return openRoutes().flatMap(({ params: { id } }) => (isNext(id) ? id : []));
  },

  /** Ends a flow at this page, and closes its way. */
  async endAt(name: PageName, way: readonly string[] = Nav.wayHere()): Promise<void> {
    await Nav.load(name);
    void Nav.push(name);
    Nav.close(way);
  },

  closeDownTo: (names: OpenName | readonly OpenName[]): void => Nav.close(Nav.pagesAbove(names)),

  isOnTop: (id: string): boolean => openRoutes().at(-1)?.params.id === id,

  /** Whether other pages lie above this one. */
  isCovered: (id: string): boolean =>
    openRoutes()
      .slice(0, -1)
      .some(({ params }) => params.id === id),
};

/** Registers a "back" handler that runs instead of closing the page in view. Returns a function that removes it. */
export function addBackHandler(back: () => void): () => void {
  const entry = { page: pageInView(), back };
  backs.add(entry);
  return () => void backs.delete(entry);
}

/** The navigator calls it before it removes a page, so that a browser's "back" works like a phone's. */
export function runBackHandler(removal: { target?: string; preventDefault: () => void }): void {
  if (isMoving) return;
  const latest = [...backs].findLast(({ page }) => page === removal.target);
  // An iPhone has removed it already: there the swipe is disabled while a page has a "back" of its own.
  if ((isTapOnItsWay() || latest) && Platform.OS !== 'ios') removal.preventDefault();
  goBack(() => latest?.back());
}

/** Resolves `push` for each closed page. The navigator calls it after each change, also for "back". */
export function settleClosedPages(): void {
  const open = new Set(openRoutes().map((route) => route.params.id));
  for (const [id, page] of pages) {
    if (open.has(id)) continue;
    pages.delete(id);
    page.settle(page.result);
  }
}

/** Null when the page is gone, as after a reload of the browser. */
export const openPage = (id: string): OpenPage | null => pages.get(id) ?? null;

/** A key that no other page has, not even a later one of the same name. */
export const pageInView = (): string | undefined =>
  navigation.isReady() ? navigation.getCurrentRoute()?.key : undefined;

export const PageId = createContext('');

/** Makes this page a part of a flow. When another one ends above it, it stays open. */
export function usePartOf(flow: object): void {
  const page = pages.get(useContext(PageId));
  useEffect(() => {
    if (page) page.flow = flow;
  }, [page, flow]);
}

interface ThisPage<R> {
  args: Args;
  /** The words of the row that was tapped to open it. */
  tapped: string | null;
  close: (result?: R | null) => void;
}

/** A page that closes with an answer gives the name that it is opened by. */
export function usePage<R = null>(_name?: Asking<R>): ThisPage<R> {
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
