import type { Page } from '@playwright/test';

/**
 * Time from the start of loading until a tap on "Skip" works, in milliseconds. Taps before each frame until the text
 * `next` appears.
 */
export async function usableAt(page: Page, next: string): Promise<number> {
  const tap = await page.waitForFunction((wanted) => {
    const memory = window as { tappedAt?: number };
    if (document.body?.textContent.includes(wanted)) return memory.tappedAt;
    const skip = Array.from(document.querySelectorAll('[role=button], button')).find((it) => it.textContent === 'Skip');
    const { left = 0, top = 0, width = 0, height = 0 } = skip?.getBoundingClientRect() ?? {};
    // A tap reaches only the topmost element.
    const touched = document.elementFromPoint(left + width / 2, top + height / 2);
    if (!touched || !skip?.contains(touched)) return null;
    memory.tappedAt = performance.now();
    (touched as HTMLElement).click();
    return null;
  }, next);
  return Number(await tap.jsonValue());
}
