import type { Locator } from '@playwright/test';

/** The longest time from a typed letter until the screen has updated, in milliseconds. */
export async function slowestLetter(field: Locator, text: string): Promise<number> {
  await field.focus();
  const seen = await field.evaluateHandle((element) => {
    const letters = { slowest: 0 };
    // The timeout runs after the frame with the changes is drawn.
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
