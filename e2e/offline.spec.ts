import { expect, naledi, test } from './world';

test('the home keeps working offline, and a page that failed to load opens once the connection is back', async ({
  app,
  page,
  context,
}) => {
  const codeOfProfile = '**/ProfileManagementPage*';
  await page.route(codeOfProfile, (request) => request.abort());
  await app.open();
  const cardIsThere = page.waitForResponse('**/medicalAidCardFeed');
  await app.signIn(naledi);
  const card = page.getByRole('button', { name: /^Claim money back/ });
  await expect(card).toBeVisible();
  await (await cardIsThere).finished();

  await context.setOffline(true);
  await expect(page.getByText('No connection')).toBeVisible();
  await expect(card).toBeVisible();
  await app.isAccessible();
  // A page without content shows the notice itself, so the banner is hidden.
  await page.getByRole('tab', { name: 'Claims' }).click();
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await expect(page.getByText('No connection')).toHaveCount(1);
  await page.getByRole('tab', { name: 'Home' }).click();
  // The card has to work offline, at the doctor's reception.
  await page.getByRole('button', { name: /^Hello Naledi/ }).click();
  await expect(page.getByText('Membership number')).toBeVisible();
  await page.goBack();
  await app.tap('Menu', 'Profile and settings');
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await expect(page.getByText('No connection').last()).toBeVisible();

  // It loads without a tap.
  await page.unroute(codeOfProfile);
  await context.setOffline(false);
  await expect(page.getByRole('button', { name: /^Logout/ })).toBeVisible();
  await page.goBack();
  // Each tab checks the connection itself.
  await expect(page.getByText('No connection').filter({ visible: true })).toHaveCount(0);
});

test('a member can sign out offline', async ({ app, page, context }) => {
  await app.open();
  const codeOfLogout = page.waitForResponse('**/confirmLogout*');
  await app.signIn(naledi);
  await app.openProfile();
  await (await codeOfLogout).finished();
  await page.goBack();
  await context.setOffline(true);
  await app.signOut();
});

test('a tap whose code fails to load shows an error, and works at the next try', async ({ app, page }) => {
  const codeOfLogout = '**/confirmLogout*';
  await page.route(codeOfLogout, (request) => request.abort());
  await app.openFromNotification('/profile');
  const logout = page.getByRole('button', { name: /^Logout/ });
  await logout.click();
  await expect(page.getByText('Please check your Internet connection and try again.')).toBeVisible();
  await page.unroute(codeOfLogout);
  await app.tap('OK');
  await logout.click();
  await app.tap('CONTINUE');
  await expect(page.getByText('Have we met before?')).toBeVisible();
});

test('keeps typed text while offline, and continues once the connection is back', async ({ app, page, context }) => {
  await app.openFromNotification('/contact-details');
  await page.getByRole('button', { name: /^Physical Address/ }).click();
  const [street, suburb] = [page.getByLabel('Street Address'), page.getByLabel('suburb')];
  await street.fill('3 Sering Street');
  await suburb.fill('Nowhere');
  await app.tap('Next');
  await app.tap('OK');

  await context.setOffline(true);
  await suburb.fill('Moreson');
  await app.tap('Next');
  await expect(page.getByText('No connection').last()).toBeVisible();
  await context.setOffline(false);
  await page
    .getByRole('button', { name: /^Môreson/ })
    .first()
    .click();
  await expect(page.getByText(/^3 Sering Street, /)).toBeVisible();
});
