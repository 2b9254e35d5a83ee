import { expect, naledi, test, themba } from './world';

test('signs in, opens a service, and leaves no data on the page after signing out', async ({ app, page }) => {
  await app.open();
  await app.tap('Use existing account');
  await expect(page.getByLabel('Username')).toBeVisible();
  await app.isAccessible();
  await page.goBack();
  await app.signIn(naledi);

  await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Hello Naledi/ })).toBeVisible();
  await app.isAccessible();

  await page.getByRole('tab', { name: 'Medical aid' }).click();
  await expect(page.getByRole('heading', { name: 'Medical aid' })).toBeVisible();
  await page.getByRole('tab', { name: 'Home' }).click();

  await app.openProfile();
  await app.isAccessible();
  await page.goBack();
  await app.signOut();

  await page.goBack();
  await expect(page.getByText('What would you like to do?')).toBeHidden();
  expect(await page.content()).not.toContain('Mokwena');
});

test('an edition with its own accounts signs in by e-mail address', async ({ app, page }) => {
  await app.shape('config', { veltConfig: { authMode: 'legacy' } });
  await app.open();
  await app.tap('Use existing account');
  await page.getByLabel('Email address').fill(naledi.email);
  await page.getByLabel('Password', { exact: true }).fill(naledi.password);
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();
});

test('a chat bot as the welcome page can open the sign-in', async ({ app, page }) => {
  const talk = "parent.postMessage({ channel: 'App' + location.hash, data: 'action:?path=login' }, '*')";
  const bot = { path: '/product/bot/hello', headers: { 'content-type': 'text/html' } };
  await app.shape('replies', { ...bot, body: `<button onclick="${talk}">I have an account</button>` });
  await app.shape('config', { content: { loginbot: app.url + bot.path } });
  await app.start();
  await page.frameLocator('iframe').getByRole('button').click();
  await expect(page.getByRole('heading', { name: 'Welcome back' })).toBeVisible();
});

test('an edition can use a feed as its home', async ({ app, page }) => {
  await app.shape('config', { version: { mainPage: 'v5/get/feed/tsy/nammedMainFeed' } });
  await app.open();
  await app.signIn(naledi);
  await expect(page.getByRole('heading', { name: 'Hello Naledi' })).toBeVisible();
  await app.isAccessible();
  await page.getByRole('button', { name: /^Profile and settings/ }).click();
  await expect(page.getByRole('button', { name: /^Logout/ })).toBeVisible();
});

test('refuses a wrong password and keeps the form', async ({ app, page }) => {
  await app.open();
  await app.signIn({ ...naledi, password: 'protea-2027' });
  await expect(page.getByText("We couldn't log you in")).toBeVisible();
  await expect(page.getByText('Please check your user name and password')).toBeVisible();
  await app.isAccessible();

  await app.tap('OK');
  await expect(page.getByLabel('Username')).toHaveValue('naledi');
  await expect(page.getByLabel('Password', { exact: true })).toBeFocused();
  await page.getByLabel('Password', { exact: true }).fill(naledi.password);
  await app.tap('Sign in');
  await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();
});

test('the next member on the phone sees nothing of the previous one', async ({ app, page }) => {
  await app.open();
  await app.signIn(naledi);
  await app.tap('Notifications');
  await expect(page.getByRole('heading', { name: 'Notifications' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Your tax certificate/ })).toBeVisible();
  await page.goBack();
  await app.signOut();

  await app.signIn(themba);
  await app.tap('Notifications');
  await expect(page.getByRole('heading', { name: 'Notifications' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Your benefit guide/ })).toBeVisible();
  expect(await page.content()).not.toContain('tax certificate');
});

test("never writes the member's identity to unencrypted storage or into an address", async ({ app, page }) => {
  await app.open();
  await app.signIn(naledi);
  await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();

  const stored = await app.stored();
  expect(stored.includes('Kelo')).toBe(true);
  const addresses = await app.addresses();
  for (const secret of [naledi.email, '8804120000000']) {
    expect([stored.includes(secret), addresses.includes(secret)]).toEqual([false, false]);
  }
});
