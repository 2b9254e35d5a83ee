import type { Page } from '@playwright/test';
import { HOME, tap, timeSinceReply } from './browser.ts';
import { longestFrame } from './frames.ts';
import { plan, repeated, signIn } from './member.ts';

const CONSULTATIONS = '/product/v1/phr/data/consultations';
const ALWAYS = '{"dateFrom":"2000-01-01","dateTo":"2100-01-01"}';
const NEWS = 'All your consultations';
const TURNS = 60;

/** Gives the member 1,000 consultations, and a link to them on the home. */
export async function planLongHistory(url: string): Promise<void> {
  const { info, data } = await (await signIn(url))(CONSULTATIONS, ALWAYS);
  const children = [
    { kind: 'heading', text: HOME },
    { kind: 'entry', title: NEWS, tap: '/ConsultationHistory' },
  ];
  await plan(
    url,
    { path: CONSULTATIONS, body: { info, data: repeated(data, 1000) } },
    {
      path: '/product/v5/get/feed/TSY/mainFeed',
      body: { feedMap: { mainFeed: { kind: 'column', children } }, items: [] },
    },
  );
}

/** Time from the reply until the entries are readable. Starts at the home. */
export async function timeToHistory(page: Page): Promise<number> {
  await tap(page, NEWS);
  return timeSinceReply(page, '/consultations', '[aria-expanded]');
}

/** The longest frame while scrolling. Starts at the home. */
export async function frameOfHistory(page: Page): Promise<number> {
  await timeToHistory(page);
  await page.waitForTimeout(500);
  await page.mouse.move(195, 600);
  return longestFrame(page, async () => {
    for (let turn = 0; turn < TURNS; turn++) await page.mouse.wheel(0, 600);
    await page.waitForTimeout(200);
  });
}
