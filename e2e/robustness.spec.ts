import type { Locator } from '@playwright/test';
import { type App, expect, letStoreFill, naledi, test } from './world';

/** A double tap by an unsteady finger. */
const tapTwice = (app: App, button: Locator) => app.tapInPlace(button, { times: 2, every: 50 });

test('signs the member out even if the full phone cannot delete her data', async ({ app, page }) => {
  await page.addInitScript(letStoreFill);
  await app.open();
  await app.signIn(naledi);
  await app.openProfile();
  await page.evaluate(() => sessionStorage.setItem('full', 'yes'));
  await page.getByRole('button', { name: /^Logout/ }).click();
  await app.tap('CONTINUE');
  await expect(page.getByText('Have we met before?')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Have we met before?')).toBeVisible();
});

test('signs in on a phone without free storage', async ({ app, page }) => {
  await page.addInitScript(letStoreFill);
  await page.addInitScript(() => sessionStorage.setItem('full', 'yes'));
  await app.open();
  await app.signIn(naledi);
  await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();
});

test("signs in after the browser has cleared the open app's data", async ({ app, page, context }) => {
  await app.open();
  const browser = await context.newCDPSession(page);
  await browser.send('Storage.clearDataForOrigin', { origin: app.url, storageTypes: 'all' });
  await app.signIn(naledi);
  await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();
});

test('the second tap of a double tap does nothing on the page that has just opened', async ({ app, page }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await page.goto(app.url);
  for (const step of ['Page 2 of 3', 'Page 3 of 3']) {
    await app.tap('Next');
    await expect(page.getByLabel(step)).toBeVisible();
  }
  await tapTwice(app, button('Next'));
  await app.tap('Continue');

  await app.signIn(naledi);
  await app.openProfile();
  await button(/^Logout/).click();
  await tapTwice(app, button('CANCEL'));
  await expect(button(/^Logout/)).toBeVisible();
  await tapTwice(app, button('Back'));
  await app.openProfile();
});

test('"back" takes back a tap whose code is on its way, and closes nothing', async ({ app, page }) => {
  await app.openFromNotification('/beneficiary-details');
  await expect(app.button('Share')).toBeVisible();
  const code = Promise.withResolvers<void>();
  await page.route('**/*.js', (request) => code.promise.then(() => request.continue()));
  const asked = page.waitForRequest('**/*.js');
  await app.tap('Share');
  await asked;
  await page.goBack();
  code.resolve();
  await app.tap('Share');
  await expect(page.locator('canvas').first()).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('button', { name: /View benefits$/ })).toHaveCount(3);
});

test('the menu can be cancelled while its code is on its way', async ({ app, page }) => {
  await app.open();
  await app.signIn(naledi);
  const code = Promise.withResolvers<void>();
  await page.route('**/*.js', (request) => code.promise.then(() => request.continue()));
  const asked = page.waitForRequest('**/*.js');
  await app.tap('Menu');
  const menu = await asked;
  await app.tap('Cancel');
  code.resolve();
  await (await menu.response())?.finished();
  await app.tap('All services');
  await expect(page.getByRole('heading', { name: 'All services' })).toBeVisible();
});

test('a page can be scrolled as soon as it shows', async ({ app, page }) => {
  await page.clock.install();
  await app.open();
  await app.signIn(naledi);
  const button = page.getByRole('button', { name: 'All services' });
  await expect(button).toBeVisible();
  // The moment in which a new page ignores taps now lasts. That of the home passes first.
  await app.stopTime();
  await page.clock.runFor(1_000);
  await button.click();
  await expect(page.getByRole('heading', { name: 'All services' })).toBeVisible();
  await expect(page.locator('body')).toHaveAttribute('data-taps-held');
  // The scroll view receives touches, its content doesn't yet.
  const overflow = await page.evaluate(() => {
    const touched = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
    return touched && getComputedStyle(touched).overflowY;
  });
  expect(overflow).toBe('auto');
});

test('a site can be scrolled by mouse and finger', async ({ app, page }) => {
  await app.open();
  await app.signIn(naledi);
  await page.getByRole('tab', { name: 'Claims' }).click();
  await page
    .getByRole('button', { name: /Claim number/ })
    .nth(1)
    .click();
  const site = page.frameLocator('iframe').locator('html');
  await expect(site).toContainText('paid to');
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 200);
    expect(await site.evaluate(() => window.scrollY)).toBeGreaterThan(0);
  }).toPass({ timeout: 5_000 });
});

test('a site without a title opens above the home', async ({ app, page }) => {
  await app.notify('How it works', `${app.url}/product/pages/tutorials?inapp=1`);
  await app.open();
  await app.signIn(naledi);
  await page.getByRole('button', { name: 'How it works' }).first().click();
  await expect(page.frameLocator('iframe').getByRole('heading').first()).toBeVisible();
});

test('a page opened by keyboard focuses its title, and closes its dialog with it', async ({ app, page }) => {
  await app.open();
  await app.signIn(naledi);
  await page.getByRole('button', { name: 'Menu' }).press('Enter');
  await page.getByRole('button', { name: 'Profile and settings', exact: true }).press('Enter');
  await expect(page.getByRole('heading', { level: 1, name: 'Profile' })).toBeFocused();
  await expect(page).toHaveTitle('Profile');

  await page.getByRole('button', { name: /^Logout/ }).press('Enter');
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a dialog traps the focus with reduced motion too', async ({ app, page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await app.open();
  await app.signIn(naledi);
  await page.getByRole('button', { name: 'Menu' }).press('Enter');
  await page.getByRole('button', { name: 'Profile and settings', exact: true }).press('Enter');
  await page.getByRole('button', { name: /^Logout/ }).press('Enter');
  const dialog = page.getByRole('dialog');
  await expect(dialog).toBeVisible();
  for (let presses = 0; presses < 4; presses++) {
    await page.keyboard.press('Tab');
    await expect(dialog.locator(':focus')).toBeVisible();
  }
});

test('a first start on a slow connection shows a spinner', async ({ app, page }) => {
  await app.shape('replies', { path: '/product/v2/config/*', hold: true });
  await page.goto(app.url);
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  await app.release();
  await expect(page.getByText('Your cover in one place')).toBeVisible();
});

for (const [held, viewport, letters] of [
  ['held sideways', { width: 667, height: 375 }, 16],
  ['with large letters', { width: 320, height: 640 }, 32],
] as const) {
  test(`${held}, a small phone shows the button of an error message`, async ({ app, page }) => {
    await app.setLetters(letters);
    await app.open();
    await page.setViewportSize(viewport);
    await app.signIn({ ...naledi, password: 'protea-2027' });
    await expect(page.getByRole('button', { name: 'OK' })).toBeInViewport({ ratio: 1 });
  });
}
