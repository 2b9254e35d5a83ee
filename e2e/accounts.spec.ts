import { type App, expect, naledi, test, themba } from './world';

test('a server error is neither shown as a wrong password nor signs the member out', async ({ app, page }) => {
  const onceDown = { status: 502, body: '<h1>Bad gateway</h1>', times: 1 };
  const token = '/legacy/kelo/v2/user/token/validate';
  await app.shape('replies', { path: token, body: { error: 'Unknown token' }, times: 1 });
  await app.open();
  await app.signIn(naledi);
  await expect(page.getByText("We couldn't log you in")).toBeVisible();
  await app.tap('OK');

  await app.shape('replies', { path: '/legacy/kelo/v2/velt/user/auth', ...onceDown });
  await app.signIn(naledi);
  await expect(page.getByText("Please try again. If it still doesn't work, contact support.")).toBeVisible();
  await app.tap('OK');

  await app.shape('replies', { path: token, ...onceDown });
  await app.tap('Sign in');
  await app.tap('Reload');
  await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();
  await expect(page.getByRole('heading', { level: 1 })).toBeFocused();
});

test('an expired session leads to the sign-in, and back to the page', async ({ app, page }) => {
  await app.shape('replies', { path: '/administrator/*', status: 401, body: { error: 'Token expired' } });
  await app.openFromNotification('/claims-page');
  await expect(page.getByText('Please sign in again')).toBeVisible();
  await app.isAccessible();
  await app.tap('Sign in');
  await app.shape('replies', []);
  await app.tellWho(naledi);
  await expect(page.getByRole('heading', { name: 'Claims' })).toBeVisible();
  await expect(page.getByText('Please sign in again')).toBeHidden();
});

for (const [who, member] of Object.entries({ naledi, themba }))
  test(`after an expired session only the same member gets her typed text back: ${who} signs in`, async ({
    app,
    page,
  }) => {
    await page.clock.install();
    await app.openFromNotification('/contact-details');
    await page.getByRole('button', { name: /^Physical Address/ }).click();
    const street = page.getByLabel('Street Address');
    await street.fill('3 Sering Street');
    await page.getByLabel('suburb').fill('Moreson');
    const send = async () => {
      await app.tap('Next');
      await page
        .getByRole('button', { name: /^Môreson/ })
        .first()
        .click();
      await app.tap('OK');
    };
    const path = '/administrator/memberships/TSY/update';
    await app.shape('replies', { path, status: 401, body: { error: 'Token expired' }, times: 1 });
    await send();
    await expect(page.getByRole('heading', { name: 'Please sign in again' })).toBeVisible();
    // Who leaves within a second hasn't read it, and the phone keeps it for her.
    await page.clock.runFor(1_000);
    await app.tap('Sign in');
    await app.tellWho(member);
    if (member === themba) {
      await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();
      await expect(page.getByRole('button', { name: /^Hello Themba/ })).toBeVisible();
      return expect(street).toHaveCount(0);
    }
    await expect(street).toHaveValue('3 Sering Street');
    await send();
    await expect(page.getByText('Details updated')).toBeVisible();
  });

test('a long name of a scheme fits on a small phone', async ({ app, page }) => {
  await app.shape('config', { appName: 'Government Employees Scheme' });
  await page.setViewportSize({ width: 320, height: 568 });
  await app.open();
  await expect(page.getByRole('heading', { level: 1 })).toBeInViewport({ ratio: 1 });
});

test.describe('an edition with its own accounts', () => {
  test.beforeEach(async ({ app }) => {
    await app.shape('config', { veltConfig: { authMode: 'legacy' }, canLoginWithoutMemberNumber: true });
    await app.open();
  });

  test('creates an account, confirmed by a one-time PIN', async ({ app, page, context }) => {
    const fill = (label: string, text: string) => page.getByLabel(label, { exact: true }).fill(text);
    await app.tap('Create an account');
    await fill('Email address', 'amo@example.co.za');
    await fill('Password', 'Karoo-2027');
    await fill('Confirm password', 'Karoo-2027');
    // The buttons work while the list of partners is loading.
    const late = { status: 500, body: {}, hold: true, times: 1 };
    await app.shape('replies', { path: '/product/api/content/partners*', ...late });
    await app.tap('Next');
    await expect(page.getByRole('heading', { name: 'Connect to our partners' })).toBeVisible();
    await expect(app.button('Continue')).toBeVisible();
    await app.release();
    // A failed list offers a retry instead of an empty page.
    await app.tap('Try again');
    await expect(page.getByText('Umoya Clinics')).toBeVisible();
    await expect(page.getByText('Kelo Medical Scheme')).toBeHidden();
    await app.isAccessible();
    await app.tap('Continue');
    await fill('Medical aid number', '004127758');
    await fill('ID or passport number', '0001010000000');
    await app.tap('Next');
    await fill('Mobile number', '0840001234');
    // The ID number of the membership check wins over the one typed here.
    await fill('ID or passport number', '8804120000000');
    const refusal = { error: 'This number is barred' };
    await app.shape('replies', { path: '/legacy/kelo/v2/user/register', body: refusal, times: 1 });
    await app.tap('Next');
    await expect(page.getByText('This number is barred')).toBeVisible();
    await app.tap('OK');
    // The reply is lost, but the account exists and gets a PIN.
    await app.shape('replies', { path: '/legacy/kelo/v2/user/register', works: true, drop: true, times: 1 });
    await app.tap('Next');
    await expect(page.getByText('OTP sent to ******1234')).toBeVisible();
    const registrations = await app.requests('/legacy/kelo/v2/user/register');
    expect(registrations).toHaveLength(2);
    expect(registrations.at(-1)?.body).toContain('UserUUID=0001010000000');
    await fill('OTP', '54321');
    await app.tap('Next');
    await expect(page.getByText("We couldn't confirm your details")).toBeVisible();
    await app.tap('OK');
    await fill('OTP', '12345');
    await context.setOffline(true);
    await app.tap('Next');
    await expect(page.getByText('No connection')).toBeVisible();
    await app.tap('OK');
    await context.setOffline(false);
    // The reply is lost, but the sign-in with her password works.
    await app.shape('replies', { path: '/legacy/kelo/v2/user/activate', works: true, drop: true, times: 1 });
    await app.tap('Next');
    await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();
  });

  test('registers with the identity number in sight, and sends another PIN to who goes back', async ({ app, page }) => {
    const fill = (label: string, text: string) => page.getByLabel(label, { exact: true }).fill(text);
    await app.tap('Create an account');
    await fill('Email address', 'amo@example.co.za');
    await fill('Password', 'Karoo-2027');
    await fill('Confirm password', 'Karoo-2027');
    await app.tap('Next', 'Continue');
    await fill('Medical aid number', '004127758');
    await fill('ID or passport number', '8509305000000');
    await app.tap('Next');
    await expect(page.getByLabel('Mobile number')).toBeVisible();
    await app.tap('Back');
    await expect(page.getByLabel('Medical aid number')).toBeVisible();
    await app.tap('Back', 'Next', "I'm not a member");
    await fill('Mobile number', '0840001234');
    await fill('ID or passport number', '0001010000000');
    await app.tap('Next');
    await expect(page.getByText('OTP sent to ******1234')).toBeVisible();

    await app.tap('Back');
    await expect(page.getByLabel('Mobile number')).toBeVisible();
    const refusal = { error: 'You have an account already' };
    await app.shape('replies', { path: '/legacy/kelo/v2/user/register', body: refusal, times: 1 });
    await app.tap('Next');
    await expect(page.getByText('OTP sent to ******1234')).toBeVisible();
    const told = (await app.requests('/legacy/kelo/v2/user/register')).map(({ body }) => body);
    expect(told).toEqual(Array(2).fill(expect.stringContaining('UserUUID=0001010000000')));

    // Without a membership she is not led to pages that have nothing for her.
    await fill('OTP', '12345');
    await app.tap('Next');
    await page.getByRole('tab', { name: 'Claims' }).click();
    await expect(page.getByText('No claims found')).toBeVisible();
    await page.getByRole('tab', { name: 'Home' }).click();
    await expect(page.getByRole('button', { name: /^Claim money back/ })).toBeHidden();
    await app.tap('Menu');
    await expect(app.button('Profile and settings')).toBeVisible();
    await expect(app.button('Medical aid')).toBeHidden();
    await app.tap('Profile and settings');
    await expect(page.getByRole('button', { name: /^Logout/ })).toBeVisible();
    await expect(page.getByRole('button', { name: /^(Update your information|Consent)/ })).toBeHidden();
  });

  const sayWho = async (app: App) => {
    await app.tap('I forgot my details');
    await app.page.getByLabel('ID or passport number').fill('8804120000000');
    await app.page.getByLabel('Mobile number').fill('0820000000');
    await app.page.getByLabel('Email address').fill(naledi.email);
    await app.tap('Submit');
  };
  const choosePassword = async (app: App) => {
    await app.page.getByLabel('OTP').fill('12345');
    await app.isAccessible();
    await app.tap('Submit');
    await app.page.getByLabel('Password', { exact: true }).fill('Karoo-2027');
    await app.page.getByLabel('Confirm password').fill('Karoo-2027');
  };

  test('reports a slow change of the password on the home when she has left the page', async ({ app, page }) => {
    await page.clock.install();
    await sayWho(app);
    await choosePassword(app);
    await app.shape('replies', { path: '/legacy/kelo/v2/user/register', hold: true });
    await app.tap('Save');
    await page.clock.fastForward('00:10');
    await expect(page.getByText('we will tell you what became of it')).toBeVisible();
    await app.tap('Back');
    await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();
    expect(await app.stored()).not.toContain('Karoo');
    await app.release();
    await expect(page.getByText('Your account details have changed.')).toBeVisible();
  });

  test('resets a forgotten password, unless the member cancels', async ({ app, page }) => {
    const path = '/legacy/kelo/v2/otp/reset';
    await app.shape('replies', { path, hold: true, times: 1 });
    await sayWho(app);
    await app.hasAsked(path);
    await app.tap('Cancel');
    await app.release();
    await sayWho(app);
    await choosePassword(app);
    // The reply is lost, but the sign-in with the new password works.
    await app.shape('replies', { path: '/legacy/kelo/v2/user/register', works: true, drop: true, times: 1 });
    await app.tap('Save');
    await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();

    // Such an edition can't confirm her password, so it doesn't offer a change of her e-mail address.
    await app.openProfile();
    await app.choose('Update your information');
    await expect(page.getByRole('button', { name: /^Postal address/ })).toBeVisible();
    await expect(page.getByRole('button', { name: /^Email address/ })).toBeHidden();
    await page.goBack();
    await page.goBack();
    await app.signOut();
    await app.tap('Use existing account');
    await page.getByLabel('Email address').fill(naledi.email);
    await page.getByLabel('Password', { exact: true }).fill('Karoo-2027');
    await app.tap('Sign in');
    // A sign-in by e-mail address has to find out first that she is the principal member.
    await page.getByRole('tab', { name: 'Medical aid' }).click();
    await expect(page.getByRole('button', { name: /^Your family's benefits/ })).toBeVisible();
  });
});
