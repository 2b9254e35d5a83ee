import { expect, naledi, test } from './world';

/** Position of the member's own picture, left of the centred first story. */
const PLACE = 90;

test.beforeEach(({ app }) => app.shape('config', { version: { mainPage: 'v1' } }));

test('a tap opens the right picture even while the strip is moving', async ({ app, page }) => {
  await app.open();
  await app.signIn(naledi);
  const first = page.getByRole('button', { name: /^Naledi/ }).first();
  // Checked in every frame, because the movement is short.
  const picture = await first.elementHandle();
  const moved = await page.waitForFunction(
    ([it, edge]) => {
      const { left = edge, width = 0, top = 0, height = 0 } = it?.getBoundingClientRect() ?? {};
      return left + width / 2 < edge && { middle: top + height / 2 };
    },
    [picture, PLACE - 15] as const,
  );
  // At the edge, where the next picture is now.
  const { middle } = (await moved.jsonValue()) || { middle: 0 };
  await page.mouse.click(PLACE + 40, middle);
  await expect(page.getByRole('button', { name: /^Logout/ })).toBeVisible();
});

test('centres the first story on a wide screen too', async ({ app, page }) => {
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

test.describe('by touch', () => {
  test.use({ hasTouch: true, viewport: { width: 320, height: 568 } });

  test('scrolling over height and weight keeps their values; a tap or a sideways swipe sets them', async ({
    app,
    page,
  }) => {
    await app.start(`${app.url}/?page=/bmi-page`);
    await app.signIn(naledi);
    const height = page.getByRole('slider', { name: 'Your height' });
    const weight = page.getByRole('spinbutton', { name: 'Your Weight' });
    const says = async (centimetres: number, kilograms: number) => {
      await expect(height).toHaveAttribute('aria-valuetext', `${centimetres} cm`);
      await expect(weight).toHaveAttribute('aria-valuetext', `${kilograms} kg`);
    };
    const top = async () => (await height.boundingBox())?.y ?? 0;
    await says(170, 70);

    const before = await top();
    // A new page ignores touches for a moment.
    await expect(async () => {
      await app.stroke(height, [200, 20], [12, -150]);
      await expect.poll(top, { timeout: 1_000 }).toBeLessThan(before - 50);
    }).toPass();
    await app.stroke(weight, [80, 40], [60, 150]);
    await expect.poll(top).toBe(before);
    await says(170, 70);

    await app.stroke(height, [14, 20], [0, 0]);
    await says(0, 70);
    await app.stroke(height, [14, 20], [100, 30]);
    await app.stroke(weight, [80, 40], [-60, 10]);
    await says(113, 71);
  });
});
