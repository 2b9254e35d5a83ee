import type { Page } from '@playwright/test';

const TURNS = 60;
const STEP = 600;

/** The longest wait for a frame, in milliseconds, while the gallery's list of 5,000 rows is scrolled. */
export async function worstFrame(gallery: Page): Promise<number> {
  await gallery.getByRole('button', { name: 'SimpleListWidget, 5,000 rows' }).click();
  await gallery.getByRole('button', { name: /Claim 1 / }).hover();
  const worst = gallery.evaluate(async (milliseconds) => {
    const nextFrame = () => new Promise<number>(requestAnimationFrame);
    const start = await nextFrame();
    let longest = 0;
    for (let last = start; last - start < milliseconds; ) {
      const now = await nextFrame();
      longest = Math.max(longest, now - last);
      last = now;
    }
    return longest;
  }, TURNS * 20);
  for (let turn = 0; turn < TURNS; turn++) await gallery.mouse.wheel(0, STEP);
  return worst;
}
