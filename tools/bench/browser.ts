import { type BrowserContext, chromium, type Page } from '@playwright/test';

export const browser = await chromium.launch({ executablePath: process.env.BROWSER_PATH || undefined });

/** Throttles the CPU of a page. */
export async function slowDown(page: Page, rate: number): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate });
}

/** Opens an address with an empty cache, and passes the page to `look`. */
export async function visit<T>(url: string, slowdown: number, look: (page: Page) => Promise<T>): Promise<T> {
  const context: BrowserContext = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  // The app has more scripts than the 250 entries that a browser keeps, and `timeSinceReply` needs the latest.
  await page.addInitScript(() => performance.setResourceTimingBufferSize(5_000));
  await slowDown(page, slowdown);
  await page.goto(url, { waitUntil: 'commit' });
  const seen = await look(page);
  await context.close();
  return seen;
}

/** Time from the start of loading until a text appears. */
export async function shownAt(page: Page, text: string): Promise<number> {
  const shown = await page.waitForFunction(
    (wanted) => document.body?.textContent.includes(wanted) && performance.now(),
    text,
  );
  return Number(await shown.jsonValue());
}

/** Time from the end of a reply until the element `brought` appears. */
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

/** Fills in the sign-in page after a first start. Only the tap on "Sign in" is left. */
export async function fillSignIn(page: Page): Promise<void> {
  for (const name of ['Skip', 'Continue', 'Use existing account']) await tap(page, name);
  await page.getByLabel('Username').fill('naledi');
  await page.getByLabel('Dependant code').click();
  await page.getByText('00', { exact: true }).last().click();
  await page.getByLabel('Password', { exact: true }).fill('Protea-2027');
  // A new page ignores taps for a moment. That time is not part of the measurement.
  await page.getByRole('button', { name: 'Sign in', exact: true }).click({ trial: true });
}

export const HOME = 'What would you like to do?';

/** Signs in and returns the time until the home appears. */
export async function timeToHome(page: Page): Promise<number> {
  await fillSignIn(page);
  const start = await page.evaluate(() => performance.now());
  await tap(page, 'Sign in');
  return (await shownAt(page, HOME)) - start;
}
