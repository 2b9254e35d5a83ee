import { expect, test, themba } from './world';

test('opens and shares a statement; shows a message for a missing one and without a connection', async ({
  app,
  page,
  context,
}) => {
  await app.openService('Documents');
  await app.isAccessible();
  await page.getByRole('button', { name: /^Monthly statements/ }).click();
  const year = new Date().getFullYear() - 1;
  await app.tap(String(year));
  await app.tap('Mar');
  await expect(page.getByRole('heading', { name: 'Statement' })).toBeVisible();
  await expect(page.locator('canvas')).toContainText('004127758');
  const shared = page.waitForEvent('download');
  await app.tap('Share');
  expect((await shared).suggestedFilename()).toBe(`${year}-3.pdf`);
  await page.getByRole('button', { name: 'Back' }).click();

  await app.shape('replies', { path: '/administrator/*', status: 404, times: 1 });
  await app.tap('Apr');
  await expect(page.getByText('Document not found')).toBeVisible();
  await app.tap('OK');
  await app.shape('replies', { path: '/administrator/*', status: 503, times: 1 });
  await app.tap('Apr');
  await expect(page.getByText("This didn't load")).toBeVisible();
  await app.tap('OK');
  await context.setOffline(true);
  await app.tap('Apr');
  await expect(page.getByText('No connection').last()).toBeVisible();
  await app.tap('OK');
  await context.setOffline(false);
  await app.tap('Apr');
  await expect(page.getByRole('heading', { name: 'Statement' })).toBeVisible();
});

test('a dependant sees no statements, and a cancelled brochure does not open later', async ({ app, page }) => {
  await app.openFromNotification('/document-library', themba);
  await expect(page.getByRole('button', { name: /^Other documents/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Monthly statements|^Tax/ })).toHaveCount(0);
  await page.getByRole('button', { name: /^Other documents/ }).click();
  await expect(page.getByRole('button', { name: /^Benefit guide/ })).toBeVisible();
  await app.isAccessible();
  await app.shape('replies', { path: '/product/files/*', hold: true, times: 1 });
  await page.getByRole('button', { name: /^Benefit guide/ }).click();
  await app.hasAsked('/product/files/');
  await app.tap('Cancel');
  await expect(page.getByRole('heading', { name: 'Brochures' })).toBeHidden();
  await app.release();
  // By the time another one is open, the cancelled one would be too.
  await page.getByRole('button', { name: /^Other documents/ }).click();
  await page.getByRole('button', { name: /^Benefit guide/ }).click();
  await expect(page.getByRole('heading', { name: 'Benefit guide' })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Brochures' })).toBeVisible();
});
