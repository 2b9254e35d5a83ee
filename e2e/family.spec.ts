import { type App, expect, naledi, test } from './world';

/** The rest of the form for a family member. */
async function describePerson({ page }: App, lastName: string): Promise<void> {
  await page.getByLabel('Last name').fill(lastName);
  await page.getByLabel('Mobile number').fill('0820000009');
  await page.getByLabel('Email address').fill('family@example.co.za');
  await page.getByLabel('Gender').click();
  await page.getByText('Female', { exact: true }).click();
}

test('adds, edits and removes people', async ({ app, page }) => {
  await app.openFromNotification('/community-member');
  await app.tap('Save');
  await expect(page.getByLabel('First name')).toBeFocused();
  await app.isAccessible();
  await page.getByLabel('First name').fill('Lesedi');
  await describePerson(app, 'Dube');
  await page.getByLabel('Date of birth').click();
  const child = String(new Date().getFullYear() - 1);
  await app.tap(child);
  await page.getByText('Jan', { exact: true }).click();
  await page.getByText('02', { exact: true }).click();
  await app.tap('Save');
  await expect(page.getByRole('button', { name: 'Lesedi Dube' }).first()).toBeVisible();

  await page.getByRole('button', { name: /^Manage/ }).click();
  await expect(page.getByText('Themba')).toBeVisible();
  await expect(page.getByText('Naledi', { exact: true })).toBeHidden();
  const search = page.getByLabel('Find a person');
  await search.fill('Gogo');
  await app.tap('New person');
  await expect(page.getByLabel('First name')).toHaveValue('Gogo');
  await describePerson(app, 'Dube');
  await app.tap('Continue');
  await page.getByRole('button', { name: /^Edit details/ }).click();
  await page.getByLabel('Last name').fill('Nkosi');
  await app.tap('Save');
  await page.getByRole('button', { name: /^Add another person/ }).click();
  await search.fill('th');
  await app.tap('Add Themba');
  await expect(page.getByRole('heading', { name: 'Themba' })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Remove' })).toHaveCount(3);
  await app.isAccessible();
  // Only this phone knows her.
  await app.tap('Remove Lesedi', 'Remove');
  await expect(page.getByRole('button', { name: 'Remove' })).toHaveCount(2);

  await page.goBack();
  await expect(page.getByRole('button', { name: 'Lesedi Dube' })).toBeHidden();
  await page.getByRole('button', { name: 'Gogo Nkosi' }).click();
  await expect(page.getByRole('button', { name: /Edit Gogo's details/ })).toBeInViewport();
  await page.getByRole('button', { name: 'Themba Mokwena, TM' }).click();
  await app.isAccessible();
  // The phone keeps only his name: the rest comes from the plan.
  await page.getByRole('button', { name: /Edit Themba's details/ }).click();
  await expect(page.getByLabel('Mobile number')).not.toHaveValue('');
  // These people are stored on the phone only, without an account.
  expect(await app.requests('/legacy/kelo/v2/user/register')).toEqual([]);
});

test("stores an emergency contact on the phone, and calls it while the scheme's numbers are down", async ({
  app,
  page,
}) => {
  await app.shape('replies', { path: '/product/v1/contacts/emergency/tsy', status: 500, body: {} });
  await app.openService('Emergency');
  await app.tap('Add emergency contact');
  await page.getByLabel('First name').fill('Themba');
  await page.getByLabel('Last name').fill('Mokwena');
  await page.getByLabel('Mobile number').fill('0825550101');
  await page.getByLabel('Relationship').click();
  await page.getByText('Spouse', { exact: true }).click();
  await app.isAccessible();
  await app.tap('Save');
  const contact = page.getByRole('button', { name: /^Themba Mokwena/ });
  await expect(contact).toBeVisible();
  await app.isAccessible();
  const browser = await page.context().newCDPSession(page);
  await browser.send('Page.enable');
  const call = new Promise((dial) => browser.on('Page.frameRequestedNavigation', ({ url }) => dial(url)));
  await contact.click();
  expect(await call).toBe('tel:0825550101');
  // The contact is never logged.
  expect((await app.requests()).filter(({ body }) => body.includes('0825550101'))).toEqual([]);
});

test('the emergency numbers are available offline', async ({ app, page }) => {
  const path = '/product/v1/contacts/emergency/tsy';
  await app.open();
  await app.signIn(naledi);
  await expect.poll(() => app.requests(path)).toHaveLength(1);
  await app.shape('replies', { path, drop: true });
  await page.getByRole('button', { name: /^Emergency/ }).click();
  await expect(page.getByRole('button', { name: /^Ambulance/ })).toBeVisible();
});
