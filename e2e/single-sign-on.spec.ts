import { type App, expect, naledi, test } from './world';

test.beforeEach(({ app }) => app.shape('config', { ssoConfig: { useSingleSignOn: true } }));

/** Pages beneath the present one may have a field of the same name. */
async function fill({ page }: App, answers: Record<string, string>): Promise<void> {
  for (const [name, text] of Object.entries(answers)) {
    await page.getByRole('textbox', { name, exact: true }).fill(text);
  }
}

async function signIn(app: App, email: string, password: string): Promise<void> {
  await fill(app, { 'Enter email': email, Password: password });
  await app.tap('Sign in');
}

const arrivesHome = ({ page }: App) =>
  expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();

async function leave(app: App): Promise<void> {
  await app.openProfile();
  await app.page.getByRole('button', { name: /^Logout/ }).click();
  await app.tap('CONTINUE');
}

test('a member without an account finds herself by her number, and gets one', async ({ app, page }) => {
  await app.shape('config', { useV2WelcomePage: true });
  await app.start();
  await app.isAccessible();
  await page.getByRole('button', { name: /^Get started/ }).click();
  await fill(app, { 'Member number': '0000 412 7758' });
  await page.keyboard.press('Enter');
  const amo = page.getByRole('radio', { name: /A Mokwena/ });
  await expect(amo).toBeVisible();
  // People of one number are not offered under another.
  await fill(app, { 'Member number': '0000 412 7759' });
  await expect(amo).toBeHidden();
  await fill(app, { 'Member number': '0000 412 7758' });
  await page.keyboard.press('Enter');
  await amo.click();
  await app.isAccessible();
  await app.tap('Submit');
  await app.tap('Create account');

  // Who she is has been said.
  await fill(app, { 'Enter email': 'amo@example.co.za', Password: 'Karoo-2027', 'Confirm password': 'Karoo-2027' });
  await app.tap('Continue');
  await expect(page.getByText('Email: amo@example.co.za')).toBeVisible();
  await fill(app, { 'Enter OTP': '54321' });
  await app.tap('Submit');
  await expect(page.getByText('This PIN is not right')).toBeVisible();
  await app.tap('OK');
  // The account is there, but the sign-in after it fails: she is led to it from the start.
  await app.shape('replies', { path: '/product/v4/b2c/login', body: {}, times: 1 });
  await fill(app, { 'Enter OTP': '12345' });
  await app.tap('Submit');
  await expect(page.getByText('Unable to login')).toBeVisible();
  await app.tap('OK');
  await app.tap('Submit');
  await expect(page.getByText('a****o@example.co.za')).toBeVisible();
  await signIn(app, 'amo@example.co.za', 'Karoo-2027');
  await arrivesHome(app);
});

test('a forgotten password, a wrong one, and a new address to sign in with', async ({ app, page }) => {
  await app.start();
  const start = page.getByRole('button', { name: /^Get started/ });
  // The second of two taps opens nothing: one step back is the start again.
  await start.dblclick();
  await expect(page.getByLabel('Member number')).toBeVisible();
  await page.goBack();
  await start.click();
  await fill(app, { 'Member number': '004127758' });
  await app.tap('Submit');
  await expect(page.getByRole('heading', { name: /^Hi Naledi/ })).toBeVisible();
  await app.tap('Forgot password');
  await fill(app, { 'Enter new Password': 'Karoo-2027', 'Confirm Password': 'Karoo-2027' });
  await app.tap('Submit');
  await fill(app, { 'Enter OTP': '12345' });
  const path = '/product/v3/b2c/resetpass/*';
  await app.shape('replies', { path, drop: true, times: 1 });
  await app.tap('Submit');
  await expect(page.getByText('We cannot say yet')).toBeVisible();
  await app.tap('OK');
  await app.tap('Submit');
  await fill(app, { 'Enter OTP': '12345' });
  await app.shape('replies', { path, works: true, drop: true, times: 1 });
  await app.tap('Submit');
  await expect(page.getByText('Password updated')).toBeVisible();
  await app.tap('OK');
  await signIn(app, naledi.email, naledi.password);
  await expect(page.getByText('Please check your e-mail address and password')).toBeVisible();
  await app.tap('OK');
  await app.notify('Change your address', '/edit-email-address');
  await signIn(app, naledi.email, 'Karoo-2027');
  await arrivesHome(app);

  await page.getByRole('button', { name: 'Change your address' }).first().click();
  await fill(app, { Password: 'Karoo-2027' });
  await app.tap('Continue');
  await fill(app, { 'Enter new email address': 'mokwena@example.co.za' });
  // The answer is lost, but the new address lets her in.
  await app.shape('replies', { path: '/product/v3/b2c/resetemail/*', works: true, drop: true, times: 1 });
  await app.tap('Submit');
  await expect(page.getByText('Email updated')).toBeVisible();
  await app.tap('OK');
  await leave(app);
  await page.getByRole('button', { name: /^Get started/ }).click();
  await fill(app, { 'Member number': '004127758' });
  await app.tap('Submit');
  await signIn(app, 'mokwena@example.co.za', 'Karoo-2027');
  await arrivesHome(app);

  // Whoever returns has not said who she is, and may say it wrong at first.
  await leave(app);
  await page.getByRole('button', { name: /^Welcome/ }).click();
  const passwords = { 'Enter new Password': 'Karoo-2028', 'Confirm Password': 'Karoo-2028' };
  await app.tap('Forgot password');
  await fill(app, { 'Member number': '123', ...passwords });
  await app.tap('Submit');
  await app.tap('OK');
  await page.goBack();
  await app.tap('Forgot password');
  await fill(app, { 'Member number': '004127758', ...passwords });
  await app.tap('Submit');
  await expect(page.getByText('Email: mokwena@example.co.za')).toBeVisible();

  const readable = (await app.stored()) + (await app.addresses());
  for (const secret of ['Karoo-2027', 'mokwena@', '8804120000000']) expect(readable.includes(secret)).toBe(false);
});

test('a member whose access has run out signs in above the page where she was', async ({ app, page }) => {
  await app.notify('See your claims', '/claims-page');
  await app.start();
  await page.getByRole('button', { name: /^Get started/ }).click();
  await fill(app, { 'Member number': '004127758' });
  await app.tap('Submit');
  await signIn(app, naledi.email, naledi.password);
  await app.shape('replies', { path: '/administrator/*', status: 401, body: {} });
  await app.tap('See your claims', 'Sign in');
  await app.shape('replies', []);
  await page.getByRole('button', { name: /Tap to/ }).click();
  await signIn(app, naledi.email, naledi.password);
  await expect(page.getByRole('heading', { name: 'Claims' })).toBeVisible();
  await expect(page.getByRole('button', { name: /Amo Mokwena/ })).toBeVisible();
});

test('a cancelled sign-in lets nobody in', async ({ app, page }) => {
  await app.shape('replies', { path: '/identity/*', delay: 3_000, times: 1 });
  await app.start();
  await page.getByRole('button', { name: /^Get started/ }).click();
  await fill(app, { 'Member number': '004127758' });
  await app.tap('Submit');
  await signIn(app, naledi.email, naledi.password);
  await app.tap('Cancel');
  await page.waitForTimeout(3_000);
  await expect(page.getByRole('button', { name: /^Get started/ })).toBeVisible();
});

test("the phone's owner signs in without a password, until she switches it off", async ({ app, page }) => {
  const computer = await page.context().newCDPSession(page);
  await computer.send('WebAuthn.enable');
  const { authenticatorId } = await computer.send('WebAuthn.addVirtualAuthenticator', {
    options: {
      protocol: 'ctap2',
      transport: 'internal',
      hasResidentKey: true,
      hasUserVerification: true,
      isUserVerified: true,
    },
  });
  // Browsers check nobody for a site that is a bare number.
  await app.start(app.url.replace('127.0.0.1', 'localhost'));
  await page.getByRole('button', { name: /^Get started/ }).click();
  await fill(app, { 'Member number': '004127758' });
  await app.tap('Submit');
  await signIn(app, naledi.email, naledi.password);
  await app.isAccessible();
  await app.tap('Enable biometric login');
  await arrivesHome(app);

  // A fault of the server does not speak against what the phone has stored.
  await leave(app);
  await app.shape('replies', { path: '/product/v4/b2c/login', status: 502, body: '<h1>Bad gateway</h1>', times: 1 });
  await page.getByRole('button', { name: /^Welcome/ }).click();
  await app.tap('OK');
  await app.tap('Login with biometrics');
  await arrivesHome(app);

  await app.openProfile();
  const setting = page.getByRole('switch', { name: /^Enable biometric login/ });
  await computer.send('WebAuthn.setUserVerified', { authenticatorId, isUserVerified: false });
  await setting.click();
  await expect(setting).toBeChecked();
  await computer.send('WebAuthn.setUserVerified', { authenticatorId, isUserVerified: true });
  await setting.click();
  await expect(setting).not.toBeChecked();
  await setting.click();
  await fill(app, { Password: naledi.password });
  await app.tap('Continue');
  await expect(setting).toBeChecked();
});
