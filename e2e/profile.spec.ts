import { readFileSync } from 'node:fs';
import { expect, naledi, test } from './world';

test.beforeEach(async ({ app }) => {
  await app.open();
  await app.signIn(naledi);
  await app.openProfile();
});

test('changes and removes the profile picture, and keeps it after a refusal', async ({ app, page }) => {
  const picture = page.getByRole('img', { name: 'Profile picture' });
  const choose = async () => {
    await app.tap('Change picture');
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Change picture' }).last().click();
    const buffer = readFileSync('assets/images/avatar.png');
    await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer });
    await app.tap('Continue');
    await app.tap('Save picture');
  };
  await app.isAccessible();
  await choose();
  const url = /\/product\/pictures\//;
  await expect(picture.locator('img')).toHaveAttribute('src', url);

  const path = '/product/v1/tsy/profilepic';
  await app.shape('replies', { path, status: 400, body: { error: 'This picture is too large' }, times: 1 });
  await choose();
  await expect(page.getByText('This picture is too large')).toBeVisible();
  // She need not choose and crop it again.
  await app.tap('OK', 'Save picture');
  await expect(picture.locator('img')).toHaveAttribute('src', url);

  await app.shape('replies', { path, drop: true, times: 1 });
  await choose();
  await expect(page.getByText('We cannot say yet')).toBeVisible();
  await app.tap('OK');

  await app.shape('replies', { path, works: true, drop: true, hold: true, times: 1 });
  await app.tap('Change picture');
  await app.tap('Remove picture');
  await page.goBack();
  await app.release();
  await expect(page.getByText('Your profile picture has changed.')).toBeVisible();
  await app.tap('OK');
  await app.openProfile();
  await expect(picture.locator('img')).not.toHaveAttribute('src', url);
});

test('changes an address after an unknown suburb, a lost request and a refusal', async ({ app, page }) => {
  await page.getByRole('button', { name: /^Update your information/ }).click();
  await app.isAccessible();
  await page.getByRole('button', { name: /^Physical Address/ }).click();
  const street = page.getByLabel('Street Address');
  await street.fill('3 Sering Street');
  await page.getByLabel('suburb').fill('Nowhere');
  await app.tap('Next');
  await expect(page.getByText('Address not recognised')).toBeVisible();
  await app.tap('OK');

  await page.getByLabel('suburb').fill('Moreson');
  await app.isAccessible();
  const send = async () => {
    await app.tap('Next');
    await page
      .getByRole('button', { name: /^Môreson/ })
      .first()
      .click();
    await expect(page.getByText(/^3 Sering Street, /)).toBeVisible();
    await app.tap('OK');
  };
  await app.shape('replies', { method: 'POST', path: '/administrator/memberships/*', drop: true });
  await send();
  await expect(page.getByText('We cannot say yet')).toBeVisible();
  await app.shape('replies', []);
  await app.tap('OK');
  await page.getByRole('button', { name: /^Physical Address/ }).click();
  await expect(street).toHaveValue('3 Sering Street');

  const refusal = { Response: { status: 422, stackTrace: 'This address is locked' } };
  await app.shape('replies', { method: 'POST', path: '/administrator/memberships/*', body: refusal, times: 1 });
  await send();
  await expect(page.getByText('This address is locked')).toBeVisible();
  await app.tap('OK');
  await expect(street).toHaveValue('3 Sering Street');
  await send();
  await expect(page.getByText('Details updated')).toBeVisible();
  await app.tap('OK');

  await page.getByRole('button', { name: /^Postal address/ }).click();
  const line = page.getByLabel('Line 1');
  await expect(line).toHaveValue('PO Box 12');
  await line.fill('PO Box 99');
  await page.getByLabel('Suburb').fill('Moreson');
  await app.tap('Next');
  await page
    .getByRole('button', { name: /^Môreson/ })
    .first()
    .click();
  await app.tap('OK', 'OK');
  await page.getByRole('button', { name: /^Physical Address/ }).click();
  await expect(street).toHaveValue('3 Sering Street');
  await page.goBack();
  await page.getByRole('button', { name: /^Postal address/ }).click();
  await expect(line).toHaveValue('PO Box 99');
});
