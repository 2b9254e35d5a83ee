import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, test } from './world';

test("links a device on the platform's page, and returns to the app", async ({ app, page }) => {
  await app.openService('Watch or phone');
  await expect(page.getByText(/we tell it your identity number/)).toBeVisible();
  await app.isAccessible();
  const told = () => app.requests('/partner/api/v1/OmbrixActivity');
  expect(await told()).toEqual([]);
  await app.tap('Choose a device');
  const site = page.frameLocator('iframe');
  await expect(site.getByRole('heading', { name: 'Connect a device' })).toBeVisible();
  await app.isAccessible();
  await site.getByRole('link').click();
  await expect(app.button('Back to menu')).toBeVisible();
  await app.isAccessible();
  await app.tap('Back to menu');
  await expect(page.getByRole('heading', { name: 'All services' })).toBeVisible();
});

test("a partner's redirect to our own address gets no access to the app", async ({ app, page }) => {
  const ours = `${app.url}/product/pages/terms`;
  const partner = createServer((_, response) => response.writeHead(302, { location: ours }).end()).listen(0);
  await app.openFromNotification(`http://127.0.0.1:${(partner.address() as AddressInfo).port}/?inapp=1`);
  await expect.poll(() => page.frames().at(-1)?.url()).toBe(ours);
  expect(await page.frames().at(-1)?.evaluate('self.origin')).toBe('null');
  partner.close().closeAllConnections();
});

test('tells the shop who she is only after her tap, and not while her consents are unknown', async ({ app, page }) => {
  const told = async () => (await app.requests('/product/zoz')).length;
  await app.openFromNotification('/zoz-store');
  await expect(page.getByText(/we tell it who you are/)).toBeVisible();
  expect(await told()).toBe(0);
  await app.shape('replies', { path: '/administrator/consents/TSY/004127758/*', status: 503 });
  await app.tap('Go to the shop');
  await expect(page.getByText(/contact support/)).toBeVisible();
  expect(await told()).toBe(0);
});

test('opens the shop with a personal link, and shows an error while it is down', async ({ app, page }) => {
  await app.shape('replies', { path: '/product/zoz', status: 503, times: 1 });
  await app.openService('Shop');
  await app.tap('Go to the shop');
  await app.tap('OK');

  await app.tap('Go to the shop');
  await expect(page.getByText('Ready to save BIG?')).toBeVisible();
  await app.isAccessible();
  const shop = page.context().waitForEvent('page');
  await page.getByRole('button', { name: 'Go to the shop' }).last().click();
  expect((await shop).url()).toContain('/product/pages/store');
  const asked = (await app.requests('/product/zoz')).at(-1);
  expect(JSON.parse(asked?.body ?? '').data).toMatchObject({
    memberNumber: '004127758',
    address: { city: 'Pretoria' },
  });
});
