import { expect, naledi, test } from './world';

/** Position of the member's own picture, left of the centred first story. */
const PLACE = 90;

test.beforeEach(({ app }) => app.shape('config', { version: { mainPage: 'v1' } }));

test('a tap opens the right picture even while the strip is moving', async ({ app, page }) => {
  await page.clock.install();
  await app.open();
  await app.signIn(naledi);
  // The strip moves once, for a second.
  await app.stopTime();
  const picture = page.getByRole('button', { name: /^Naledi/ }).first();
  const middle = async () => {
    const { x, y, width, height } = (await picture.boundingBox()) ?? { x: PLACE, y: 0, width: 0, height: 0 };
    return { x: x + width / 2, y: y + height / 2 };
  };
  const lookLater = async () => {
    await page.clock.runFor(50);
    return (await middle()).x;
  };
  await expect.poll(lookLater, { intervals: [0] }).toBeLessThan(PLACE - 15);
  // At the edge, where the next picture is now.
  await page.mouse.click(PLACE + 40, (await middle()).y);
  await page.clock.resume();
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
