import { expect, test, themba } from './world';

const row = /View benefits$/;

test("the principal member sees everybody's balances, and shares the card", async ({ app, page }) => {
  await app.openService('Medical aid');
  await app.isAccessible();
  // The list never looks complete without the hospital.
  await app.shape('replies', { path: '/administrator/memberships/TSY/004127758/limits/*', status: 503, times: 1 });
  await page.getByRole('button', { name: /^Your benefits/ }).click();
  await expect(page.getByRole('img', { name: 'R 3 850 left of R 6 200' })).toBeVisible();
  await page.getByRole('button', { name: /^Some benefits are missing/ }).click();
  await expect(page.getByText('Hospital stays')).toBeVisible();
  await expect(page.getByRole('img', { name: '6 visits left of 8 visits' })).toBeVisible();
  await app.isAccessible();
  await page.getByRole('button', { name: 'Back' }).click();

  await page.getByRole('button', { name: /^Authorisations/ }).click();
  await page.getByRole('button', { name: /Themba/ }).click();
  await expect(page.getByRole('button', { name: /^Authorisation number.*Themba Mokwena/ }).first()).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();

  await page.getByRole('button', { name: /^Membership card/ }).click();
  await expect(page.getByText('004127758').last()).toBeVisible();
  await app.isAccessible();
  await page.getByRole('button', { name: row }).nth(1).click();
  await expect(page.getByRole('heading', { name: 'Themba Mokwena' })).toBeVisible();
  await expect(page.getByRole('img', { name: 'R 3 459 left of R 3 600' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByText('Amo Mokwena').click();
  await expect(page.getByRole('img', { name: 'R 4 705 left of R 6 200' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();

  await app.shape('replies', { path: '/product/v1/tsy/membership/card/*', status: 500, times: 1 });
  await app.tap('Share');
  await app.tap('Try again');
  await expect(page.locator('canvas')).toContainText('004127758');
});

test('a dependant sees only his own benefits, and they load once the connection is back', async ({
  app,
  page,
  context,
}) => {
  await app.shape('replies', {
    path: '/administrator/memberships/TSY/004127758/beneficiaries',
    hold: true,
    times: 1,
  });
  await app.openFromNotification('/beneficiary-details', themba);
  // The card shows at once for the doctor's reception, while the rest is loading.
  await expect(page.getByRole('heading', { name: 'Membership card' })).toBeVisible();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await page.getByText('004127758').last().click({ trial: true });
  await app.release();
  await expect(page.getByText('Amo Mokwena')).toBeVisible();
  await expect(page.getByRole('button', { name: row })).toHaveCount(1);
  await context.setOffline(true);
  await page.getByRole('button', { name: row }).click();
  await expect(page.getByText('No connection').last()).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText('Day-to-day visits')).toBeVisible();
});
