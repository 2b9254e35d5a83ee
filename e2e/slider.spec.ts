import { expect, naledi, test } from './world';

/** Where the member's own picture stands: left of the first news, which is in the middle. */
const PLACE = 90;

test('a tap opens the picture that it was meant for, also while the strip shows that it scrolls', async ({
  app,
  page,
}) => {
  await app.open();
  await app.signIn(naledi);
  const first = page.getByRole('button', { name: /^Naledi/ }).first();
  const box = async () => (await first.boundingBox()) ?? { x: PLACE, y: 0, width: 0, height: 0 };
  await expect
    .poll(async () => (await box()).x + (await box()).width / 2, { intervals: [20] })
    .toBeLessThan(PLACE - 15);
  // At its edge, where its neighbour is now.
  const { y, height } = await box();
  await page.mouse.click(PLACE + 40, y + height / 2);
  await expect(page.getByRole('button', { name: /^Logout/ })).toBeVisible();
});
