import type { Page } from '@playwright/test';
import { startLocalBackend } from '../../local-backend/index.ts';
import { webBuild } from '../build.mjs';
import { browser, shownAt, timeToHome, visit } from './browser.ts';
import { frameAfterFiles } from './chat.ts';
import { openClaims, planManyClaims, timesOfParsing } from './claims.ts';
import { frameOfHistory, planLongHistory, timeToHistory } from './history.ts';
import { slowestLetter } from './letters.ts';
import { frameOfOpening, frameOfScrolling, planLongLists } from './list.ts';
import { plan } from './member.ts';
import { buildPageApp, timesOfPageApp } from './phone.ts';
import { middle, undisturbed } from './several.ts';
import { usableAt } from './start.ts';
import { type Way, waysFromHome } from './ways.ts';

/** Delay of each request on a slow connection, in milliseconds. */
const CALL = 300;
/** CPU throttling that simulates a phone. */
const SLOW = 4;

function report(name: string, value: number, goal: number, unit = ''): void {
  const figure = (number: number) => `${number.toFixed(unit === 'times' ? 2 : 0)} ${unit}`.trim();
  console.log(`${name}: ${figure(value)}, goal ${figure(goal)}, ${value <= goal ? 'met' : 'missed'}`);
}

/** Reports the worst page, with its name. */
function reportWorst(name: string, ways: Way[], figure: Exclude<keyof Way, 'name'>, goal: number): void {
  const worst = Math.max(...ways.map((way) => way[figure]));
  const where = ways.filter((way) => way[figure] === worst && worst > goal).map((way) => way.name);
  report([name, ...where].join(' · '), worst, goal);
}

async function firstScreenScript(url: string): Promise<number> {
  return visit('about:blank', 1, async (page) => {
    const sizes: Promise<number>[] = [];
    page.on('requestfinished', (request) => {
      if (request.resourceType() === 'script')
        sizes.push(request.sizes().then(({ responseBodySize }) => responseBodySize));
    });
    await page.goto(url);
    await shownAt(page, 'Skip');
    return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0) / 1024;
  });
}

const app = await startLocalBackend({ app: webBuild });

const fromHome = (slowdown: number, look: (page: Page) => Promise<number>) =>
  visit(app.url, slowdown, async (page) => {
    await timeToHome(page);
    return look(page);
  });

const inGallery = (look: (page: Page) => Promise<number>) => visit(`${app.url}/gallery`, 1, look);

async function measureStart(): Promise<void> {
  const pageApp = await startLocalBackend({ app: await buildPageApp() });
  const start = () => visit(app.url, SLOW, (page) => usableAt(page, 'Legal'));
  const startOfPageApp = () => visit(pageApp.url, SLOW, (page) => usableAt(page, 'Skipped'));
  report('first usable screen, slow processor', await undisturbed(start), 2500, 'ms');
  const times = await middle(async () => (await start()) / (await startOfPageApp()));
  report('the same against an app of one page', times, 1.15, 'times');
  await pageApp.stop();
  report('script for the first screen, compressed', await firstScreenScript(app.url), 250, 'KB');
  report("processor time of a phone's script, against an app of one page", await timesOfPageApp(), 1.35, 'times');
}

async function measureWays(): Promise<void> {
  const ways = await waysFromHome(app.url);
  const [signIn, ...pages] = ways;
  reportWorst('calls in sequence from "sign in" to the home', signIn ? [signIn] : [], 'calls', 2);
  reportWorst('calls in sequence from a tap to its page', pages, 'calls', 1);
  reportWorst('calls made twice', ways, 'repeated', 0);
  reportWorst('empty frames on the way', ways, 'empty', 0);
  reportWorst('busy views on the way', ways, 'busy', 1);
  // Delays requests to back ends, not the app's own files.
  await plan(app.url, { path: '/*', delay: CALL });
  const slowLine = await undisturbed(() => visit(app.url, 1, timeToHome));
  await plan(app.url);
  report(`from "sign in" to the home, each call taking ${CALL} ms`, slowLine, 800, 'ms');
}

async function measureLists(): Promise<void> {
  await planLongLists(app.url);
  const opening = await undisturbed(() => fromHome(SLOW, frameOfOpening));
  report('longest frame while a list of 500 rows opens, slow processor', opening, 150, 'ms');
  report(
    'longest frame while a list of 5,000 rows scrolls',
    await undisturbed(() => inGallery(frameOfScrolling)),
    50,
    'ms',
  );
  await plan(app.url);
}

async function measureClaims(): Promise<void> {
  await planManyClaims(app.url);
  let rows = 0;
  const opening = await undisturbed(() =>
    fromHome(1, async (page) => {
      const opened = await openClaims(page);
      rows = Math.max(rows, opened.rows);
      return opened.time;
    }),
  );
  report('from the reply with 1,000 claims to their list', opening, 100, 'ms');
  report('rows drawn for 1,000 claims, out of sight included', rows, 60);
  const letter = await undisturbed(() =>
    fromHome(SLOW, async (page) => {
      await openClaims(page);
      return slowestLetter(page.getByRole('searchbox'), 'doctor');
    }),
  );
  report('a letter typed into the search over 1,000 claims, slow processor', letter, 100, 'ms');
  await plan(app.url);
  const parsing = await middle(() => timesOfParsing(app.url));
  report('reading 10,000 claims against parsing them', parsing, 2, 'times');
}

async function measureHistory(): Promise<void> {
  await planLongHistory(app.url);
  const opening = await undisturbed(() => fromHome(1, timeToHistory));
  report('from the reply with 1,000 entries of the health record to their history', opening, 300, 'ms');
  const frame = await undisturbed(() => fromHome(1, frameOfHistory));
  report('longest frame while they are scrolled', frame, 50, 'ms');
  await plan(app.url);
}

async function measureForms(): Promise<void> {
  const letter = await undisturbed(() =>
    inGallery(async (page) => {
      await page.getByRole('button', { name: '60 fields', exact: true }).click();
      return slowestLetter(page.getByLabel('Field 30', { exact: true }), 'a form of sixty');
    }),
  );
  report('a letter typed into a form of 60 fields', letter, 32, 'ms');
  report(
    'longest frame of a chat message after three files of 5 MB',
    await undisturbed(() => fromHome(1, frameAfterFiles)),
    50,
    'ms',
  );
}

await measureStart();
await measureWays();
await measureLists();
await measureClaims();
await measureHistory();
await measureForms();
await Promise.all([browser.close(), app.stop()]);
