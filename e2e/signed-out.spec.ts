import { type App, expect, naledi, test, wednesday } from './world';

interface Way {
  /** The path whose request fails with 401. */
  path: string;
  /** Opens the page with the send button. */
  begin: (app: App) => Promise<void>;
  send: string[];
  done: string | RegExp;
}

const ways: Record<string, Way> = {
  'a transfer': {
    path: '/administrator/memberships/TSY/004127758/vault',
    begin: async (app) => {
      await app.openService('Savings wallet');
      await app.page
        .getByRole('button', { name: /^Add money/ })
        .last()
        .click();
      await app.tap('Next step');
    },
    send: ['Submit'],
    done: /successfully transfered/,
  },
  'a booking': {
    path: '/partner//api/v1/booking/confirm',
    begin: async (app) => {
      await app.openService('Book a doctor');
      await app.tap('General Practitioner');
      await app.page.getByRole('button', { name: /^Blue Kettle/ }).click();
      await app.page.getByRole('radio', { name: 'Check-up' }).click();
      await app.tap('Next');
      const { year, month, day } = wednesday(1);
      await app.tap(year, month, day, 'Next');
      await app.page.getByRole('radio', { name: '09:30' }).click();
      await app.tap('Next');
      await app.page.getByRole('button', { name: 'Amo Mokwena' }).click();
    },
    send: ['CONFIRM', 'Confirm'],
    done: 'Your booking is confirmed',
  },
  'a video call': {
    path: '/partner/queue/join',
    begin: (app) => app.openFromNotification('/provider-details?name=Lerato Dube&practiceNumber=0145678'),
    send: ['Start a video call Start a video call'],
    done: 'Video consultation',
  },
  'a claim by e-mail': {
    path: '/legacy/kelo/v2/email/send',
    begin: async (app) => {
      const { page } = app;
      await app.openService('One person’s claims');
      await page.getByRole('button', { name: /Naledi Mokwena/i }).click();
      await app.tap('New claim');
      await page.getByRole('switch', { name: 'I agree to the terms and conditions' }).click();
      await app.tap('Next Step');
      await page.getByRole('switch', { name: 'A claim (statement of account)' }).click();
      await app.tap('Confirm');
      await app.attach(/Tap to select a file/, 'account.pdf');
    },
    send: ['Submit'],
    done: /successfully submitted/,
  },
};

for (const [what, { path, begin, send, done }] of Object.entries(ways))
  test(`${what} keeps all choices after an expired session, and is sent on the next tap`, async ({ app, page }) => {
    const sent = async () =>
      (await app.requests()).filter((request) => request.method === 'POST' && request.path.startsWith(path)).length;
    await begin(app);
    const before = await sent();
    await app.shape('replies', {
      path: `${path}*`,
      method: 'POST',
      status: 401,
      body: { error: 'Token expired' },
      times: 1,
    });
    await app.tap(...send);
    await expect(page.getByRole('heading', { name: 'Please sign in again' })).toBeVisible();
    await app.isAccessible();
    await app.tap('Sign in');
    await app.tellWho(naledi);
    await expect(app.button(send[0] ?? '')).toBeVisible();
    // Signing in again sends nothing by itself.
    expect(await sent()).toBe(before + 1);
    await app.tap(...send);
    await expect(page.getByText(done)).toBeVisible();
  });

test('"back" works at once after signing in again', async ({ app, page }) => {
  const { path, begin } = ways['a transfer'] as Way;
  await begin(app);
  await app.shape('replies', { path: `${path}*`, method: 'POST', status: 401, times: 1 });
  await app.tap('Submit', 'Sign in');
  await app.tellWho(naledi);
  await expect(app.button('Submit')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Select transfer amount')).toBeVisible();
});
