import type { Page } from '@playwright/test';

/** How often something else fills the screen, until the promise ends. */
export async function changesOfScreen(page: Page, until: () => Promise<unknown>): Promise<number> {
  const changes = await page.evaluateHandle(() => {
    const count = { value: 0 };
    const fillsScreen = (element: Element) => {
      const { width, height } = element.getBoundingClientRect();
      return width === innerWidth && height === innerHeight;
    };
    const isPainted = (element: Element) => getComputedStyle(element).backgroundColor !== 'rgba(0, 0, 0, 0)';
    // Later views lie over earlier ones. One that begins with the same words looks the same.
    const beginning = () =>
      Array.from(document.querySelectorAll('#root *'))
        .findLast((element) => fillsScreen(element) && isPainted(element) && element.checkVisibility())
        ?.textContent.slice(0, 20);
    let seen = beginning();
    const follow = () => {
      const now = beginning();
      if (now !== seen) count.value += 1;
      seen = now;
      requestAnimationFrame(follow);
    };
    requestAnimationFrame(follow);
    return count;
  });
  await until();
  return (await changes.jsonValue()).value;
}
