import { expect, naledi, test } from './world';

test('a first start leads through the introduction and the terms to the welcome page, a later one straight there', async ({
  app,
  page,
}) => {
  await page.goto(app.url);
  await expect(page.getByText('Your cover in one place')).toBeVisible();
  await app.isAccessible();
  for (const step of ['Page 1 of 3', 'Page 2 of 3', 'Page 3 of 3']) {
    await expect(page.getByLabel(step)).toBeVisible();
    await app.tap('Next');
  }

  await expect(page.frameLocator('iframe').getByRole('heading').first()).toBeVisible();
  await app.isAccessible();
  await app.tap('Continue');

  await expect(page.getByText('Have we met before?')).toBeVisible();
  await app.isAccessible();

  await page.reload();
  await expect(page.getByText('Have we met before?')).toBeVisible();
});

test('without the back end a first start says so, and "Reload" works once it is back', async ({ app, page }) => {
  await app.shape('replies', { path: '/product/v2/config/*', drop: true });
  await page.goto(app.url);
  await expect(page.getByText('Error loading app')).toBeVisible();
  await app.isAccessible();

  await app.shape('replies', []);
  await app.tap('Reload');
  await expect(page.getByText('Your cover in one place')).toBeVisible();
});

test('a page address opened afresh leads to the first page', async ({ app, page }) => {
  await app.open();
  await page.goto(`${app.url}/profile`);
  await expect(page.getByText('Have we met before?')).toBeVisible();
});

test('in a local build the address names a page to look at, once somebody has signed in', async ({ app, page }) => {
  await app.start(`${app.url}/?page=/brochures`);
  await app.signIn(naledi);
  await expect(page.getByRole('button', { name: /^Benefit guide/ })).toBeVisible();
});

test('the app starts where a browser cannot tell when it is idle', async ({ app, page }) => {
  await page.addInitScript(() => Reflect.deleteProperty(window, 'requestIdleCallback'));
  await app.open();
  await app.signIn(naledi);
  await expect(page.getByText('What would you like to do?')).toBeVisible();
});
