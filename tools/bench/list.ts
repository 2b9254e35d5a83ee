import type { Page } from '@playwright/test';
import { tap } from './browser.ts';
import { longestFrame } from './frames.ts';
import { plan, repeated, signIn } from './member.ts';

const TURNS = 60;
const STEP = 600;

/** The longest frame while scrolling the gallery's list of 5,000 rows, in milliseconds. */
export async function frameOfScrolling(gallery: Page): Promise<number> {
  await gallery.getByRole('button', { name: 'RowList, 5,000 rows' }).click();
  await gallery.getByRole('button', { name: /Claim 1 / }).hover();
  return longestFrame(gallery, async () => {
    for (let turn = 0; turn < TURNS; turn++) await gallery.mouse.wheel(0, STEP);
    await gallery.waitForTimeout(200);
  });
}

const BROCHURES = '/product/v1/documents/library/tsy';
const SERVICES = '/product/v5/get/feed/tsy/servicesFeed';

/** Gives the scheme 500 brochures and 500 services. */
export async function planLongLists(url: string): Promise<void> {
  const ask = await signIn(url);
  const { feedMap, items } = await ask(SERVICES, '{}');
  const { children, ...page } = feedMap.servicesFeed;
  await plan(
    url,
    { path: BROCHURES, body: repeated(await ask(BROCHURES), 500) },
    { path: SERVICES, body: { items, feedMap: { servicesFeed: { ...page, children: repeated(children, 500) } } } },
  );
}

/** The longest frame while a list opens, for the slower of two kinds of list. Starts at the home. */
export async function frameOfOpening(page: Page): Promise<number> {
  const brochures = page.getByRole('button', { name: /^Brochures/ });
  const services = await longestFrame(page, async () => {
    await tap(page, 'All services');
    await brochures.first().waitFor();
  });
  const documents = await longestFrame(page, async () => {
    await brochures.first().click();
    await page
      .getByRole('button', { name: /^Benefit guide/ })
      .first()
      .waitFor();
  });
  return Math.max(services, documents);
}
