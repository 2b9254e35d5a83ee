import { expect, naledi, test } from './world';

test('the first start shows the introduction and the terms, later ones open the welcome page', async ({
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

test('a first start without the back end shows an error, and "Reload" retries', async ({ app, page }) => {
  await app.shape('replies', { path: '/product/v2/config/*', drop: true });
  await page.goto(app.url);
  await expect(page.getByText('Error loading app')).toBeVisible();
  await app.isAccessible();

  await app.shape('replies', []);
  await app.tap('Reload');
  await expect(page.getByText('Your cover in one place')).toBeVisible();
});

test('reloading any address opens the first page', async ({ app, page }) => {
  await app.open();
  await page.goto(`${app.url}/profile`);
  await expect(page.getByText('Have we met before?')).toBeVisible();
});

test('in a local build the address can name a page to open after the sign-in', async ({ app, page }) => {
  await app.start(`${app.url}/?page=/brochures`);
  await app.signIn(naledi);
  await expect(page.getByRole('button', { name: /^Benefit guide/ })).toBeVisible();
});

test('the app starts in browsers without requestIdleCallback', async ({ app, page }) => {
  await page.addInitScript(() => Reflect.deleteProperty(window, 'requestIdleCallback'));
  await app.open();
  await app.signIn(naledi);
  await expect(page.getByText('What would you like to do?')).toBeVisible();
});
