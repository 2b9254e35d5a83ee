import { expect, test } from './world';

test('people are added, edited and removed', async ({ app, page }) => {
  await app.openFromNotification('/users');
  await page.getByRole('button', { name: /^Manage/ }).click();
  await expect(page.getByText('Themba')).toBeVisible();
  await expect(page.getByText('Naledi')).toBeHidden();
  await app.isAccessible();

  const search = page.getByLabel('Find a person');
  await search.fill('Gogo');
  await app.tap('New person');
  await expect(page.getByLabel('First name')).toHaveValue('Gogo');
  await app.tap('Continue');
  await expect(page.getByText('Enter last name').last()).toBeVisible();
  await page.getByLabel('Last name').fill('Dube');
  await page.getByLabel('Mobile number').fill('0820000009');
  await page.getByLabel('Email address').fill('gogo@example.co.za');
  await page.getByLabel('Gender').click();
  await page.getByText('Female', { exact: true }).click();
  await app.tap('Continue');

  await page.getByRole('button', { name: /^Edit details/ }).click();
  await page.getByLabel('Last name').fill('Nkosi');
  await app.tap('Save');
  await page.getByRole('button', { name: /^Add another person/ }).click();
  await search.fill('am');
  await app.tap('Add');
  await app.isAccessible();
  await page.goBack();
  await expect(app.page.getByRole('button', { name: 'Remove' })).toHaveCount(2);
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Gogo Nkosi' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Amo Mokwena' })).toBeVisible();

  await page.getByRole('button', { name: /^Manage/ }).click();
  await page.getByRole('button', { name: 'Remove' }).first().click();
  await expect(page.getByRole('button', { name: 'Remove' })).toHaveCount(1);
  expect((await app.requests()).filter(({ path }) => path.endsWith('/user/register'))).toEqual([]);
});

test('an emergency contact is kept on the phone, and called without the scheme', async ({ app, page }) => {
  await app.shape('replies', { path: '/product/v1/contacts/emergency/tsy', status: 500, body: {} });
  await app.openFromNotification('/emergency');
  await app.tap('Add emergency contact');
  await app.tap('Save');
  await expect(page.getByLabel('First name')).toBeFocused();
  await app.isAccessible();
  await page.getByLabel('First name').fill('Themba');
  await page.getByLabel('Last name').fill('Mokwena');
  await page.getByLabel('Mobile number').fill('0825550101');
  await page.getByLabel('Relationship').click();
  await page.getByText('Spouse', { exact: true }).click();
  await app.tap('Save');
  await app.isAccessible();
  await page.getByRole('button', { name: /^Themba Mokwena/ }).click();
  const calls = async () => (await app.requests()).filter(({ body }) => body.includes('tel:0825550101'));
  await expect.poll(calls).toHaveLength(1);
});
