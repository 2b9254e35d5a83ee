import { join } from 'node:path';
import { chromium, type Page } from '@playwright/test';
import { startLocalBackend } from '../../local-backend/index.ts';
import { webBuild } from '../build.mjs';
import { fail, root, run } from '../run.mjs';
import { timesOfParsing } from './claims.ts';
import { timeForKey } from './form.ts';
import { worstFrame } from './list.ts';

const RUNS = 5;
const emptyBuild = join(root, '.build/empty');

interface Figure {
  name: string;
  unit: 'ms' | 'KB' | 'times';
  goal: number;
  value: number;
}

const median = (values: number[]): number => values.sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

/** When a text first stood on the page, counted from the start of its loading. */
const shownAt = async (page: Page, text: string): Promise<number> => {
  const shown = await page.waitForFunction(
    (wanted) => document.body?.textContent.includes(wanted) && performance.now(),
    text,
  );
  return Number(await shown.jsonValue());
};

const browser = await chromium.launch({ executablePath: process.env.BROWSER_PATH || undefined });

/** Opens an address as a phone that was never there, and hands the page on. */
async function visit<T>(url: string, slowdown: number, look: (page: Page) => Promise<T>): Promise<T> {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.goto(url, { waitUntil: 'commit' });
  const seen = await look(page);
  await context.close();
  return seen;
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

const timeToHome = (url: string): Promise<number> =>
  visit(url, 1, async (page) => {
    const tap = (name: string) => page.getByRole('button', { name, exact: true }).click();
    for (const name of ['Skip', 'Continue', 'Use existing account']) await tap(name);
    await page.getByLabel('Username').fill('naledi');
    await page.getByLabel('Password', { exact: true }).fill('Protea-2027');
    // A page that has just opened takes no taps for a moment; that wait is not the home's.
    await page.getByRole('button', { name: 'Sign in', exact: true }).click({ trial: true });
    const start = await page.evaluate(() => performance.now());
    await tap('Sign in');
    return (await shownAt(page, 'My services')) - start;
  });

const { code, output } = await run('expo', ['export', '--platform', 'web', '--output-dir', emptyBuild], {
  quiet: true,
  cwd: join(root, 'tools/bench/empty-app'),
});
if (code !== 0) fail(output);

const app = await startLocalBackend({ app: webBuild });
const empty = await startLocalBackend({ app: emptyBuild });
const ours: number[] = [];
const theirs: number[] = [];
const home: number[] = [];
// Turn by turn, so that a busy moment of the machine meets both.
for (let turn = 0; turn < RUNS; turn++) {
  ours.push(await visit(app.url, 4, (page) => shownAt(page, 'Skip')));
  theirs.push(await visit(empty.url, 4, (page) => shownAt(page, 'Empty')));
  home.push(await timeToHome(app.url));
}
const inGallery = (measure: (page: Page) => Promise<number>) => visit(`${app.url}/gallery`, 1, measure);
const [firstScreen, emptyScreen] = [median(ours), median(theirs)];

const figures: Figure[] = [
  { name: 'first usable screen, processor 4 times slower', value: firstScreen, goal: 2500, unit: 'ms' },
  { name: 'the same against an empty app', value: firstScreen / emptyScreen, goal: 1.5, unit: 'times' },
  { name: 'from "sign in" to the home', value: median(home), goal: 1000, unit: 'ms' },
  { name: 'script for the first screen, compressed', value: await firstScreenScript(app.url), goal: 600, unit: 'KB' },
  {
    name: 'longest frame while a list of 5,000 rows scrolls',
    value: await inGallery(worstFrame),
    goal: 50,
    unit: 'ms',
  },
  { name: 'a letter typed into a form of 60 fields', value: await inGallery(timeForKey), goal: 16, unit: 'ms' },
  { name: 'reading 10,000 claims against parsing them', value: await timesOfParsing(app.url), goal: 2, unit: 'times' },
];
for (const { name, value, goal, unit } of figures) {
  const shown = value.toFixed(unit === 'times' ? 2 : 0);
  console.log(`${name}: ${shown} ${unit}, goal ${goal} ${unit}, ${value <= goal ? 'met' : 'missed'}`);
}

await Promise.all([browser.close(), app.stop(), empty.stop()]);
