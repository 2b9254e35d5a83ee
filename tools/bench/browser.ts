import { type BrowserContext, chromium, type Page } from '@playwright/test';

export const browser = await chromium.launch({ executablePath: process.env.BROWSER_PATH || undefined });

/** Slows a page's processor down from now on. */
export async function slowDown(page: Page, rate: number): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
}

/** Opens an address as a phone that was never there, and hands the page on. */
export async function visit<T>(url: string, slowdown: number, look: (page: Page) => Promise<T>): Promise<T> {
  const context: BrowserContext = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await slowDown(page, slowdown);
  await page.goto(url, { waitUntil: 'commit' });
  const seen = await look(page);
  await context.close();
  return seen;
}

/** When a text first stood on the page, counted from the start of its loading. */
export async function shownAt(page: Page, text: string): Promise<number> {
  const shown = await page.waitForFunction(
    (wanted) => document.body?.textContent.includes(wanted) && performance.now(),
    text,
  );
  return Number(await shown.jsonValue());
}

/** From the end of a reply until what it brings stands on the page. */
export async function timeSinceReply(page: Page, operation: string, brought: string): Promise<number> {
  const time = await page.waitForFunction(
    ([path, selector]) => {
      if (!document.querySelector(selector)) return null;
      const replies = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
      const reply = replies.findLast(({ name }) => name.endsWith(path));
      return reply && performance.now() - reply.responseEnd;
    },
    [operation, brought] as const,
  );
  return Number(await time.jsonValue());
}

export const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

/** From a first start to a sign-in page that wants only the tap on "Sign in". */
export async function fillSignIn(page: Page): Promise<void> {
  for (const name of ['Skip', 'Continue', 'Use existing account']) await tap(page, name);
  await page.getByLabel('Username').fill('naledi');
  await page.getByLabel('Dependant code').click();
  await page.getByText('00', { exact: true }).last().click();
  await page.getByLabel('Password', { exact: true }).fill('Protea-2027');
  // A page that has just opened takes no taps for a moment; that wait is not the home's.
  await page.getByRole('button', { name: 'Sign in', exact: true }).click({ trial: true });
}

export const HOME = 'What would you like to do?';

/** Signs in, and answers how long the home took. */
export async function timeToHome(page: Page): Promise<number> {
  await fillSignIn(page);
  const start = await page.evaluate(() => performance.now());
  await tap(page, 'Sign in');
  return (await shownAt(page, HOME)) - start;
}
