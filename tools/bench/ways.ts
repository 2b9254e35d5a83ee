import type { Page, Request } from '@playwright/test';
import { type LocalBackend, startLocalBackend } from '../../local-backend/index.ts';
import { webBuild } from '../build.mjs';
import { fillSignIn, HOME, shownAt, slowDown, tap, timeToHome, visit } from './browser.ts';
import { plan, signIn } from './member.ts';

/** Delay of each request in milliseconds: longer than anything else in the measurement. */
const CALL = 1_000;
const QUIET = 700;
const AT_ONCE = 3;
const SIGN_IN = 'Sign in';
/** Opens a partner's site outside the app. */
const OUTSIDE = '/link-wearable';

/** Measurements between a tap and the page that it opens. */
export interface Way {
  name: string;
  /** Requests in sequence before the page is complete. */
  calls: number;
  /** Duplicate requests. */
  repeated: number;
  /** Frames without any content below the app bar. */
  empty: number;
  /** Number of times that a spinner or skeleton appeared. */
  busy: number;
}

interface Call {
  question: string;
  start: number;
  end: number;
}

/** Records the requests of a page. */
function followCalls(page: Page): Map<Request, Call> {
  const calls = new Map<Request, Call>();
  const end = (request: Request) => {
    const call = calls.get(request);
    if (call) call.end = performance.now();
  };
  page.on('request', (request) => {
    if (request.resourceType() !== 'fetch') return;
    const question = `${request.method()} ${request.url()} ${request.postData()}`;
    calls.set(request, { question, start: performance.now(), end: Number.POSITIVE_INFINITY });
  });
  page.on('requestfinished', end);
  page.on('requestfailed', end);
  return calls;
}

/** The longest chain of requests in which each one started after the previous one had ended. */
function longestRow(calls: readonly Call[]): number {
  const rows = new Map<Call, number>();
  for (const call of calls) {
    const before = calls.filter(({ end }) => end <= call.start).map((other) => rows.get(other) ?? 0);
    rows.set(call, 1 + Math.max(0, ...before));
  }
  return Math.max(0, ...rows.values());
}

/** Records what each frame shows. */
const followScreen = (page: Page) =>
  page.evaluateHandle(() => {
    const seen = { empty: 0, busy: 0, standsFor: 0 };
    let changed = performance.now();
    /** End of the last loading state. */
    let stands = 0;
    let wasBusy = false;
    new MutationObserver(() => {
      changed = performance.now();
    }).observe(document.body, { subtree: true, childList: true, characterData: true });
    const follow = () => {
      const isSeen = (element: Element) => element.checkVisibility({ visibilityProperty: true });
      const isBusy = Array.from(document.querySelectorAll('[role=progressbar]')).some(isSeen);
      if (isBusy && !wasBusy) seen.busy += 1;
      const hasContent = Array.from(document.querySelectorAll('[role=main] *')).some(
        (element) =>
          (element.childElementCount === 0 && element.textContent !== '' && isSeen(element)) ||
          element.matches('iframe'),
      );
      if (!isBusy && !hasContent) seen.empty += 1;
      if (isBusy) stands = performance.now();
      wasBusy = isBusy;
      seen.standsFor = performance.now() - (stands || changed);
      requestAnimationFrame(follow);
    };
    requestAnimationFrame(follow);
    return seen;
  });

/** Resolves when no request is in flight. */
async function settled(page: Page, calls: Map<Request, Call>): Promise<void> {
  const isQuiet = () => [...calls.values()].every(({ end }) => end < performance.now() - QUIET);
  do await page.waitForTimeout(QUIET);
  while (!isQuiet());
}

async function follow(page: Page, name: string, act: () => Promise<unknown>): Promise<Way> {
  const calls = followCalls(page);
  const screen = await followScreen(page);
  await act();
  await settled(page, calls);
  const { empty, busy, standsFor } = await screen.jsonValue();
  const all = [...calls.values()];
  const standsSince = performance.now() - standsFor;
  return {
    name,
    calls: longestRow(all.filter(({ end }) => end <= standsSince)),
    repeated: all.length - new Set(all.map(({ question }) => question)).size,
    empty,
    busy,
  };
}

/** Scrolls to the row: the list renders only what is in view. */
async function reach(page: Page, name: string): Promise<void> {
  const row = page.getByRole('button', { name: new RegExp(`^${name}`) }).last();
  await page.mouse.move(195, 500);
  while (!(await row.isVisible())) await page.mouse.wheel(0, 300);
  await row.click({ trial: true });
}

async function wayTo(name: string): Promise<Way> {
  const backEnd: LocalBackend = await startLocalBackend({ app: webBuild });
  const way = await visit(backEnd.url, 1, async (page) => {
    if (name === SIGN_IN) await fillSignIn(page);
    else {
      await timeToHome(page);
      await tap(page, 'All services');
      // The home has rows with the same names.
      await page.getByRole('heading', { name: 'All services' }).waitFor();
      await reach(page, name);
    }
    await plan(backEnd.url, { path: '/*', delay: CALL });
    await slowDown(page, 4);
    return follow(page, name, async () => {
      await page
        .getByRole('button', { name: new RegExp(`^${name}`) })
        .last()
        .click();
      if (name === SIGN_IN) await shownAt(page, HOME);
    });
  });
  await backEnd.stop();
  return way;
}

/** Measures the way to the home, then to each page in "All services", with a throttled CPU and a slow connection. */
export async function waysFromHome(url: string): Promise<Way[]> {
  const { feedMap } = await (await signIn(url))('/product/v5/get/feed/tsy/servicesFeed', '{}');
  const rows: { title?: string; tap?: string }[] = feedMap.servicesFeed.children;
  const names = [SIGN_IN, ...rows.flatMap(({ title, tap }) => (title && tap && tap !== OUTSIDE ? title : []))];
  const ways: Way[] = [];
  const waiting = names.entries();
  const goOn = async () => {
    for (const [place, name] of waiting) ways[place] = await wayTo(name);
  };
  await Promise.all(Array.from({ length: AT_ONCE }, goOn));
  return ways;
}
