import { expect, test } from './world';

test('a member links a device on the page of the platform, and comes back', async ({ app, page }) => {
  await app.openFromNotification('/link-wearable');
  const site = page.frameLocator('iframe');
  await expect(site.getByRole('heading', { name: 'Connect a device' })).toBeVisible();
  await app.isAccessible();
  await site.getByRole('link').click();
  await app.tap('Back to menu');
  await expect(page.getByText('For you today')).toBeVisible();
});

test('a member goes to the shop, which knows them; nobody does while it is out of reach', async ({ app, page }) => {
  await app.shape('replies', { path: '/product/zoz', status: 503, times: 1 });
  await app.openFromNotification('/shop-landing-page');
  await app.tap('Go to the shop');
  await app.tap('OK');

  await app.tap('Go to the shop');
  await expect(page.getByText('Ready to save BIG?')).toBeVisible();
  await app.isAccessible();
  const shop = page.context().waitForEvent('page');
  await page.getByRole('button', { name: 'Go to the shop' }).last().click();
  expect((await shop).url()).toContain('/product/pages/store');
  const asked = (await app.requests()).findLast(({ path }) => path === '/product/zoz');
  expect(JSON.parse(asked?.body ?? '').data).toMatchObject({
    memberNumber: '004127758',
    address: { city: 'Pretoria' },
  });
});
