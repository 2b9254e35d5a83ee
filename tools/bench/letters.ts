import type { Locator } from '@playwright/test';

/** The longest time, in milliseconds, from a letter typed into a field until the screen shows what it changes. */
export async function slowestLetter(field: Locator, text: string): Promise<number> {
  await field.focus();
  const seen = await field.evaluateHandle((element) => {
    const letters = { slowest: 0 };
    // The next frame is drawn once all that the letter changes is done.
    const follow = () => {
      const start = performance.now();
      requestAnimationFrame(() =>
        setTimeout(() => {
          letters.slowest = Math.max(letters.slowest, performance.now() - start);
        }),
      );
    };
    element.addEventListener('beforeinput', follow);
    return letters;
  });
  await field.pressSequentially(text, { delay: 250 });
  return (await seen.jsonValue()).slowest;
}
