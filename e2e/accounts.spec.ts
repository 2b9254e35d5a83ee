import { expect, naledi, test } from './world';

test('a fault of the server is not blamed on the member, nor does it sign her out', async ({ app, page }) => {
  const onceDown = { status: 502, body: '<h1>Bad gateway</h1>', times: 1 };
  await app.shape('replies', { path: '/legacy/kelo/v2/velt/user/auth', ...onceDown });
  await app.open();
  await app.signIn(naledi);
  await expect(page.getByText("Please try again. If it still doesn't work, contact support.")).toBeVisible();
  await app.tap('OK');

  await app.shape('replies', { path: '/legacy/kelo/v2/user/token/validate', ...onceDown });
  await app.tap('Sign in');
  await app.tap('Reload');
  await expect(page.getByRole('heading', { name: 'My services' })).toBeVisible();
  await expect(page.getByRole('heading', { level: 1 })).toBeFocused();
});

test('the long name of a scheme stays on a small phone', async ({ app, page }) => {
  await app.shape('config', { appName: 'Government Employees Scheme' });
  await page.setViewportSize({ width: 320, height: 568 });
  await app.open();
  await expect(page.getByRole('heading', { level: 1 })).toBeInViewport({ ratio: 1 });
});
