import { type App, expect, naledi, test } from './world';

test.beforeEach(({ app }) => app.shape('config', { ssoConfig: { useSingleSignOn: true } }));

/** Pages below may have a field of the same name. */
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

test('a member without an account creates one by her member number', async ({ app, page }) => {
  await app.shape('config', { useV2WelcomePage: true });
  await app.start();
  await app.isAccessible();
  await page.getByRole('button', { name: /^Get started/ }).click();
  await fill(app, { 'Member number': '0000 412 7758' });
  await page.keyboard.press('Enter');
  const amo = page.getByRole('radio', { name: /A Mokwena/ });
  await expect(amo).toBeVisible();
  // Changing the number clears the list.
  await fill(app, { 'Member number': '0000 412 7759' });
  await expect(amo).toBeHidden();
  await fill(app, { 'Member number': '0000 412 7758' });
  await page.keyboard.press('Enter');
  await amo.click();
  await app.isAccessible();
  await app.tap('Submit');
  await app.tap('Create account');

  // The form is prefilled with the chosen person.
  await fill(app, { 'Enter email': 'amo@example.co.za', Password: 'Karoo-2027', 'Confirm password': 'Karoo-2027' });
  await app.tap('Continue');
  await expect(page.getByText('Email: amo@example.co.za')).toBeVisible();
  await fill(app, { 'Enter OTP': '54321' });
  await app.tap('Submit');
  await expect(page.getByText('This PIN is not right')).toBeVisible();
  await app.tap('OK');
  // The account exists, but the sign-in after it fails. She can then sign in from the start page.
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

test('resets a forgotten password, refuses the old one, and changes the e-mail address', async ({ app, page }) => {
  await app.start();
  const start = page.getByRole('button', { name: /^Get started/ });
  // A double tap opens one page only: one step back is the start again.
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
  // The reply is lost, but the sign-in with the new address works.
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

  // A returning user has to enter her member number here, and can correct it.
  await leave(app);
  await page.getByRole('button', { name: /^Welcome/ }).click();
  const passwords = { 'Enter new Password': 'Karoo-2028', 'Confirm Password': 'Karoo-2028' };
  await app.tap('Forgot password');
  await fill(app, { 'Member number': '123', ...passwords });
  await app.tap('Submit');
  await app.tap('OK');
  await expect(app.button('OK')).toBeHidden();
  await page.goBack();
  await app.tap('Forgot password');
  await fill(app, { 'Member number': '004127758', ...passwords });
  await app.tap('Submit');
  await expect(page.getByText('Email: mokwena@example.co.za')).toBeVisible();
  // Who has gone back by the time the answer comes is told all the same.
  await app.shape('replies', { path, hold: true, times: 1 });
  await fill(app, { 'Enter OTP': '12345' });
  await app.tap('Submit');
  await page.goBack();
  await app.release();
  await expect(page.getByText('Your password has changed.')).toBeVisible();

  const readable = (await app.stored()) + (await app.addresses());
  for (const secret of ['Karoo-2027', 'mokwena@', '8804120000000']) expect(readable.includes(secret)).toBe(false);
});

test('after an expired session the member returns to her page', async ({ app, page }) => {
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

test('a cancelled sign-in never completes later', async ({ app, page }) => {
  const begin = async () => {
    await page.getByRole('button', { name: /^Get started/ }).click();
    await fill(app, { 'Member number': '004127758' });
    await app.tap('Submit');
    await expect(page.getByRole('heading', { name: /^Hi Naledi/ })).toBeVisible();
  };
  await app.shape('replies', { path: '/identity/*', hold: true, times: 1 });
  await app.start();
  await begin();
  await signIn(app, naledi.email, naledi.password);
  await app.hasAsked('/identity/');
  await app.tap('Cancel');
  await app.release();
  await begin();
});

test('signs in by biometrics until the member switches it off', async ({ app, page }) => {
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
  // WebAuthn needs a host name, not an IP address.
  await app.start(app.url.replace('127.0.0.1', 'localhost'));
  await page.getByRole('button', { name: /^Get started/ }).click();
  await fill(app, { 'Member number': '004127758' });
  await app.tap('Submit');
  await signIn(app, naledi.email, naledi.password);
  await expect(page.getByRole('button', { name: 'Enable biometric login' })).toBeVisible();
  await app.isAccessible();
  await app.tap('Enable biometric login');
  await arrivesHome(app);

  // A server error keeps the stored credentials.
  await leave(app);
  await app.shape('replies', { path: '/product/v4/b2c/login', status: 502, body: '<h1>Bad gateway</h1>', times: 1 });
  await page.getByRole('button', { name: /^Welcome/ }).click();
  await app.tap('OK');
  await app.tap('Login with biometrics');
  await arrivesHome(app);

  await app.openProfile();
  const setting = page.getByRole('switch', { name: /^Enable biometric login/ });
  await computer.send('WebAuthn.setUserVerified', { authenticatorId, isUserVerified: false });
  // The switch doesn't show when the check is over.
  const refusal = page.evaluate(async () => {
    const { promise: isOver, resolve: end } = Promise.withResolvers<void>();
    const check = navigator.credentials.create.bind(navigator.credentials);
    navigator.credentials.create = (options) => check(options).finally(end);
    await isOver;
  });
  await setting.click();
  await refusal;
  await expect(setting).toBeChecked();
  await computer.send('WebAuthn.setUserVerified', { authenticatorId, isUserVerified: true });
  await setting.click();
  await expect(setting).not.toBeChecked();
  await setting.click();
  await fill(app, { Password: naledi.password });
  await app.tap('Continue');
  await expect(setting).toBeChecked();
});
