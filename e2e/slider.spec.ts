import { expect, naledi, test } from './world';

/** Where the member's own picture stands: left of the first news, which is in the middle. */
const PLACE = 90;

test.beforeEach(({ app }) => app.shape('config', { version: { mainPage: 'v1' } }));

test('a tap opens the picture that it was meant for, also while the strip shows that it scrolls', async ({
  app,
  page,
}) => {
  await app.open();
  await app.signIn(naledi);
  const first = page.getByRole('button', { name: /^Naledi/ }).first();
  // Looked at before every frame: the movement is short.
  const picture = await first.elementHandle();
  const moved = await page.waitForFunction(
    ([it, edge]) => {
      const { left = edge, width = 0, top = 0, height = 0 } = it?.getBoundingClientRect() ?? {};
      return left + width / 2 < edge && { middle: top + height / 2 };
    },
    [picture, PLACE - 15] as const,
  );
  // At its edge, where its neighbour is now.
  const { middle } = (await moved.jsonValue()) || { middle: 0 };
  await page.mouse.click(PLACE + 40, middle);
  await expect(page.getByRole('button', { name: /^Logout/ })).toBeVisible();
});

test('on a wide screen too the first news stands in the middle', async ({ app, page }) => {
  await page.setViewportSize({ width: 1280, height: 900 });
  await app.open();
  await app.signIn(naledi);
  const news = page.getByRole('button', { name: /^Your tax certificate/ }).first();
  const middle = async () => {
    const { x, width } = (await news.boundingBox()) ?? { x: 0, width: 0 };
    return Math.round(x + width / 2);
  };
  await expect.poll(middle).toBe(640);
});
