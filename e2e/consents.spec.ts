import { type App, expect, naledi, test } from './world';

/** A home with one way: to a page that asks for consents. */
async function signIn(app: App, moduleConsents: Record<string, string>): Promise<void> {
  const feedMap = { way: { kind: 'page', title: 'Home', children: [{ kind: 'button', text: 'Add', tap: '/add' }] } };
  await app.shape('config', { scheme_locked: true, moduleConsents, version: { mainPage: 'v5/get/feed/tsy/way' } });
  await app.shape('replies', { path: '/product/v5/get/feed/tsy/way', body: { feedMap, items: [] } });
  await app.open();
  await app.signIn(naledi);
  await app.tap('Add');
}

test('a page asks for a consent once; a refused one can be sent again', async ({ app, page }) => {
  await signIn(app, { add: 'GYM' });
  await expect(page.getByText('Please note that changes')).toBeVisible();
  await app.isAccessible();
  await page.getByRole('button', { name: /Tap to give consent/ }).click();
  for (const yes of await page.getByRole('radio', { name: 'Yes' }).all()) await yes.click();

  const refused = { Response: { resultCode: 422, stackTrace: 'Not today' } };
  await app.shape('replies', { path: '/administrator/consents/TSY/update', status: 400, body: refused, times: 1 });
  await app.tap('SAVE');
  await expect(page.getByText('Not today')).toBeVisible();
  await app.tap('OK');
  await app.tap('SAVE');
  await expect(page.getByRole('heading', { name: 'Add new' })).toBeVisible();
});

test('a consent that can wait is put off for good', async ({ app, page }) => {
  await signIn(app, { add: '(DIRECT MARKETING)' });
  await app.tap('Dismiss');
  await expect(page.getByRole('heading', { name: 'Add new' })).toBeVisible();
  const asked = (await app.requests()).filter(({ path }) => path.includes('/consents/')).length;
  expect(asked).toBeGreaterThan(0);
});
