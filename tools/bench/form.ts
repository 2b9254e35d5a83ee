import type { Page } from '@playwright/test';

/** How long a form of 60 fields works on a typed letter, in milliseconds: the slowest of twenty. Begins at the gallery. */
export async function timeForKey(page: Page): Promise<number> {
  await page.getByRole('button', { name: '60 fields', exact: true }).click();
  await page.getByLabel('Field 30', { exact: true }).focus();
  const times = await page.evaluateHandle(() => {
    const measured: number[] = [];
    let start = 0;
    const begin = () => {
      start = performance.now();
    };
    // The event comes by again once the form has drawn the letter. Reading a size makes the browser lay it out.
    const end = () => measured.push(document.body.offsetHeight && performance.now() - start);
    window.addEventListener('input', begin, true);
    window.addEventListener('input', end);
    return measured;
  });
  await page.keyboard.type('a form of sixty rows', { delay: 50 });
  return Math.max(...(await times.jsonValue()));
}
