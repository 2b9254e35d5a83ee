import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { chromium, type Page } from '@playwright/test';
import { startLocalBackend } from '../../local-backend/index.ts';
import { webBuild } from '../build.mjs';
import { fail, root, run } from '../run.mjs';
import { changesOfScreen } from './changes.ts';
import { planManyClaims, timesOfParsing, timeToClaims } from './claims.ts';
import { timeForKey } from './form.ts';
import { worstFrame } from './list.ts';
import { usableAt } from './start.ts';

const TURNS = 15;
/** How long a call takes on a slow line, in milliseconds. */
const CALL = 300;
const opponentBuild = join(root, '.build/page-app');
const phoneBuild = join(root, '.build/phone');

interface Figure {
  name: string;
  unit: '' | 'ms' | 'KB' | 'times';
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

const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** From a first start to a sign-in page that wants only the tap on "Sign in". */
async function fillSignIn(page: Page): Promise<void> {
  for (const name of ['Skip', 'Continue', 'Use existing account']) await tap(page, name);
  await page.getByLabel('Username').fill('naledi');
  await page.getByLabel('Dependant code').click();
  await page.getByText('00', { exact: true }).last().click();
  await page.getByLabel('Password', { exact: true }).fill('Protea-2027');
  // A page that has just opened takes no taps for a moment; that wait is not the home's.
  await page.getByRole('button', { name: 'Sign in', exact: true }).click({ trial: true });
}

async function timeToHome(page: Page): Promise<number> {
  await fillSignIn(page);
  const start = await page.evaluate(() => performance.now());
  await tap(page, 'Sign in');
  return (await shownAt(page, 'For you today')) - start;
}

async function changesToHome(page: Page): Promise<number> {
  await fillSignIn(page);
  return changesOfScreen(page, async () => {
    await tap(page, 'Sign in');
    await page.getByRole('button', { name: 'Menu' }).click({ trial: true });
  });
}

/** How many modules a phone runs before its first page stands there. */
async function modulesOnPhone(): Promise<number> {
  await build('android', root, phoneBuild, ['--no-bytecode'], { EXPO_USE_METRO_REQUIRE: '1' });
  const scripts = join(phoneBuild, '_expo/static/js/android');
  const [bundle = ''] = readdirSync(scripts);
  const { code, output } = await run(
    'node',
    ['--no-warnings', 'tools/bench/phone.mjs', join(scripts, bundle), 'Skip'],
    {
      quiet: true,
    },
  );
  if (code !== 0) fail(output);
  return Number(output);
}

async function build(platform: string, cwd: string, to: string, options: string[] = [], env = {}): Promise<void> {
  const args = ['export', '--platform', platform, '--output-dir', to, ...options];
  const { code, output } = await run('expo', args, { quiet: true, cwd, env });
  if (code !== 0) fail(output);
}

await build('web', join(root, 'tools/bench/page-app'), opponentBuild);
const modules = await modulesOnPhone();

const app = await startLocalBackend({ app: webBuild });
const opponent = await startLocalBackend({ app: opponentBuild });
const ours: number[] = [];
const theirs: number[] = [];
const home: number[] = [];
const changes: number[] = [];
// Turn by turn, so that a busy moment of the machine meets both.
for (let turn = 0; turn < TURNS; turn++) {
  ours.push(await visit(app.url, 4, (page) => usableAt(page, 'Legal')));
  theirs.push(await visit(opponent.url, 4, (page) => usableAt(page, 'Skipped')));
  home.push(await visit(app.url, 1, timeToHome));
  changes.push(await visit(app.url, 4, changesToHome));
}
// As on a slow line: every call of the app waits, its own files do not.
await fetch(`${app.url}/local/replies`, { method: 'POST', body: JSON.stringify({ path: '/*', delay: CALL }) });
const slowHome: number[] = [];
for (let turn = 0; turn < TURNS; turn++) slowHome.push(await visit(app.url, 1, timeToHome));
await fetch(`${app.url}/local/replies`, { method: 'POST', body: '[]' });
await planManyClaims(app.url);
const manyClaims: number[] = [];
for (let turn = 0; turn < TURNS; turn++) {
  const look = (page: Page) => timeToHome(page).then(() => timeToClaims(page));
  manyClaims.push(await visit(app.url, 1, look));
}
await fetch(`${app.url}/local/replies`, { method: 'POST', body: '[]' });

const inGallery = (measure: (page: Page) => Promise<number>) => visit(`${app.url}/gallery`, 1, measure);
const firstScreen = median(ours);

const figures: Figure[] = [
  { name: 'first usable screen, processor 4 times slower', value: firstScreen, goal: 2500, unit: 'ms' },
  { name: 'the same against an app of one page', value: firstScreen / median(theirs), goal: 1.25, unit: 'times' },
  { name: 'modules that a phone runs before its first page', value: modules, goal: 600, unit: '' },
  { name: 'from "sign in" to the home', value: median(home), goal: 1000, unit: 'ms' },
  { name: `the same with each call taking ${CALL} ms`, value: median(slowHome), goal: 1500, unit: 'ms' },
  {
    name: 'changes of the whole screen from the tap on "sign in" to the usable home, processor 4 times slower',
    value: median(changes),
    goal: 1,
    unit: '',
  },
  { name: 'script for the first screen, compressed', value: await firstScreenScript(app.url), goal: 600, unit: 'KB' },
  {
    name: 'longest frame while a list of 5,000 rows scrolls',
    value: await inGallery(worstFrame),
    goal: 50,
    unit: 'ms',
  },
  { name: 'a letter typed into a form of 60 fields', value: await inGallery(timeForKey), goal: 16, unit: 'ms' },
  { name: 'from the reply with 1,000 claims to their list', value: median(manyClaims), goal: 300, unit: 'ms' },
  { name: 'reading 10,000 claims against parsing them', value: await timesOfParsing(app.url), goal: 2, unit: 'times' },
];
for (const { name, value, goal, unit } of figures) {
  const figure = (number: number) => `${number.toFixed(unit === 'times' ? 2 : 0)} ${unit}`.trim();
  console.log(`${name}: ${figure(value)}, goal ${figure(goal)}, ${value <= goal ? 'met' : 'missed'}`);
}

await Promise.all([browser.close(), app.stop(), opponent.stop()]);
