import type { Page } from '@playwright/test';

/** The longest frame during `act`, in milliseconds. */
export async function longestFrame(page: Page, act: () => Promise<unknown>): Promise<number> {
  const seen = await page.evaluateHandle(() => {
    const frames = { longest: 0 };
    let last = performance.now();
    const follow = () => {
      const now = performance.now();
      frames.longest = Math.max(frames.longest, now - last);
      last = now;
      requestAnimationFrame(follow);
    };
    requestAnimationFrame(follow);
    return frames;
  });
  await act();
  return (await seen.jsonValue()).longest;
}
