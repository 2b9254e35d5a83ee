import { App, expect, naledi, test, themba } from './world';

const M = '/administrator/memberships/TSY/004127758';

/** Changes in the back ends, each up to the button that sends it. */
const ways = {
  'money for the wallet': {
    path: `${M}/vault`,
    begin: async (app: App) => {
      await app.openFromNotification('/pursely-transfer-to-wallet-page');
      await app.tap('Next step');
    },
    send: 'Submit',
    accepted: /successfully transfered/,
    unknown: /whether R\s600 has moved/,
  },
  'an account for the wallet': {
    path: `${M}/accounts`,
    begin: async (app: App) => {
      await app.openFromNotification('/pursely-link-account-page');
      await app.press(app.page.getByRole('button', { name: /^Refunds/ }));
    },
    send: 'Next step',
    accepted: /successfully linked/,
    unknown: /whether your account was linked/,
  },
  'a dependant who leaves': {
    path: `${M}/beneficiaries/terminate`,
    begin: async (app: App) => {
      await app.openFromNotification('/manage-dependant');
      await app.page.getByRole('button', { name: 'Remove' }).first().click();
      await app.page.getByRole('switch').click();
      await app.tap('Next step', 'Other reason', 'Next step');
      await app.page
        .getByRole('button', { name: /^20\d\d-/ })
        .first()
        .click();
    },
    send: 'Submit',
    accepted: /successfully scheduled the removal/,
    unknown: /whether the dependant was removed/,
  },
  'cover for a trip': {
    path: '/product/v1/travel/insurance/confirm',
    begin: async (app: App) => {
      await app.openFromNotification('/travel-insurance-terms', themba);
      await app.page.getByRole('switch').click();
      await app.tap('Next step');
      await app.chooseToday('Departure date', 'Return date');
      await app.tap('Leisure');
    },
    send: 'Next step',
    accepted: /Travel insurance requested/,
    unknown: /whether your trip is insured/,
  },
};

const count = async (app: App, path: string): Promise<number> =>
  (await app.requests()).filter((request) => request.method === 'POST' && request.path === path).length;

for (const [name, { path, begin, send, accepted, unknown }] of Object.entries(ways)) {
  // These two can't be verified: the app can't read the insurer's records, and a removed dependant stays listed until
  // the cover ends.
  const found = ['cover for a trip', 'a dependant who leaves'].includes(name) ? unknown : accepted;
  for (const [answer, reply, told] of [
    ['that is lost', { works: true, drop: true }, found],
    ['that times out at a gateway', { works: true, status: 504 }, found],
    ['to a request that never arrived', { drop: true }, unknown],
  ] as const) {
    test(`${name}: a reply ${answer}`, async ({ app, page }) => {
      await begin(app);
      await app.shape('replies', { method: 'POST', path, times: 1, ...reply });
      await app.tap(send);
      await expect(page.getByText(told)).toBeVisible();
      await app.tap('Got it');
      await expect(app.button(send)).toBeHidden();
      expect(await count(app, path)).toBe(1);
    });
  }

  test(`${name}: reports the outcome even if the member goes back while sending`, async ({ app, page }) => {
    await begin(app);
    await app.shape('replies', { path, hold: true });
    await app.tap(send);
    await expect.poll(() => count(app, path)).toBe(1);
    await page.goBack();
    await page.goBack();
    await app.release();
    await expect(page.getByText(accepted)).toBeVisible();
    await app.tap('Got it');
    await expect(app.button(send)).toBeHidden();
    expect(await count(app, path)).toBe(1);
  });
}

test('removes a dependant while the list of the family is still loading', async ({ app, page }) => {
  const { path, begin, send, accepted } = ways['a dependant who leaves'];
  await begin(app);
  await app.shape('replies', { path: `${M}/beneficiaries`, hold: true });
  await app.tap(send);
  await expect(page.getByText(accepted)).toBeVisible();
  expect(await count(app, path)).toBe(1);
});

test('a second transfer sends nothing while the first one is in flight', async ({ app, page }) => {
  const { path, begin, accepted } = ways['money for the wallet'];
  await begin(app);
  await app.shape('replies', { path, hold: true });
  await app.tap('Submit');
  await expect.poll(() => count(app, path)).toBe(1);
  await page.goBack();
  await page.goBack();
  await app.tap('Next step', 'Submit');
  await app.release();
  await expect(page.getByText(accepted)).toBeVisible();
  // By the time a new one has moved, the second one would have too.
  await app.tap('Got it', 'Something new', 'Next step', 'Submit');
  await expect(page.getByText(accepted)).toBeVisible();
  expect(await count(app, path)).toBe(2);
});

test('a tap meant for the previous page never hits "Submit"', async ({ app, page }) => {
  await app.openFromNotification('/pursely-transfer-to-wallet-page');
  await app.shape('replies', { path: `${M}/vault/calculator`, hold: true });
  // Taps in the first frame that shows the button, however slow the machine is.
  const tapped = page.evaluate(
    () =>
      new Promise<void>((done) => {
        const tap = () => {
          const box = document.querySelector('[aria-label="Submit"]')?.getBoundingClientRect();
          if (!box) return void requestAnimationFrame(tap);
          const touched = document.elementFromPoint(box.x + box.width / 2, box.y + box.height / 2);
          (touched as HTMLElement).click();
          done();
        };
        tap();
      }),
  );
  await app.tap('Next step');
  // Taps are no longer ignored because the page is new.
  await expect(page.locator('body')).not.toHaveAttribute('data-taps-held');
  await app.release();
  await tapped;
  await app.button('Submit').click({ trial: true });
  expect(await count(app, `${M}/vault`)).toBe(0);
});

test('tapping on and on in one place never moves money', async ({ app, page }) => {
  await app.openFromNotification('/pursely-transfer-to-wallet-page');
  await app.tapInPlace(app.button('Next step'), { times: 8, every: 500 });
  await expect(app.button('Submit')).toBeVisible();
  expect(await count(app, `${M}/vault`)).toBe(0);

  await app.shape('replies', { path: `${M}/vault`, status: 400, times: 1 });
  await app.tap('Submit');
  await app.tapInPlace(app.button('Got it'), { times: 8, every: 500 });
  expect(await count(app, `${M}/vault`)).toBe(1);
  // Nor does it close the result before she can read it.
  await app.tapInPlace(app.button('Submit'), { times: 8, every: 300 });
  await expect(page.getByText(/successfully transfered/)).toBeVisible();
});

test('a transfer that arrives late shows the next time the wallet opens', async ({ app, page }) => {
  await app.openFromNotification('/pursely-page');
  await page
    .getByRole('button', { name: /^Add money/ })
    .last()
    .click();
  await app.tap('Next step');
  await app.shape('replies', { path: `${M}/vault`, drop: true, times: 1 });
  await app.tap('Submit');
  await expect(page.getByText(/We cannot say yet whether R\s600 has moved/)).toBeVisible();
  await app.tap('Got it');
  await expect(page.getByText('1\u00A0200')).toBeVisible();
  const order = (await app.requests()).findLast((request) => request.path === `${M}/vault`);
  await page.request.post(`${app.url}${M}/vault`, { headers: order?.headers, data: order?.body });
  await page.goBack();
  await page.getByRole('button', { name: 'Something new' }).first().click();
  await expect(page.getByText('1\u00A0800')).toBeVisible();
});

test("the wallet's feed shows no balance from before a transfer, even when it fails", async ({ app, page }) => {
  await app.openFromNotification('/pursely-main-page');
  await app.tap('Next step');
  await page.getByRole('switch').click();
  await app.tap('Next step');
  await page.getByRole('button', { name: /^Move money/ }).click();
  await app.tap('Next step');
  await app.shape('replies', { path: '/product/v5/get/feed/hlv/purselyFeed', status: 500 });
  await app.tap('Submit', 'Got it');
  await expect(page.getByText('Cannot get feed')).toBeVisible();
  await expect(page.getByText('R 1 200')).toBeHidden();
});

test('an account changed while another one is in flight is neither lost nor reported as saved', async ({
  app,
  page,
}) => {
  await app.openFromNotification('/pursely-link-account-page');
  await page.getByRole('button', { name: /^Refunds/ }).click();
  await app.shape('replies', { path: `${M}/accounts/validate`, hold: true, times: 1 });
  await app.tap('Next step');
  await expect.poll(() => count(app, `${M}/accounts/validate`)).toBe(1);
  await page.goBack();
  await page.getByRole('button', { name: /^Contributions/ }).click();
  await app.release();
  await expect(page.getByText('What you have changed since then was not sent.')).toBeVisible();
  await app.tap('Got it', 'Next step');
  await expect(page.getByText(/successfully linked/)).toBeVisible();
  expect(await count(app, `${M}/accounts`)).toBe(2);
});

test('a result that arrives while she types on another page waits for a pause, and keeps text and focus', async ({
  app,
  page,
}) => {
  const { path, begin, send, accepted } = ways['cover for a trip'];
  await begin(app);
  await app.shape('replies', { path, hold: true });
  await app.tap(send);
  await expect.poll(() => count(app, path)).toBe(1);
  for (const _ of ['outcome', 'dates', 'terms']) await page.goBack();
  await app.tap('Emergency', 'Add emergency contact');
  const name = page.getByLabel('First name');
  await name.pressSequentially('Nomvuyo ');
  const answered = page.waitForResponse(`**${path}`);
  await app.release();
  await answered;
  await name.pressSequentially('Thandeka Zanele', { delay: 100 });
  await expect(page.getByText(accepted)).toBeVisible();
  await app.tap('Got it');
  await expect(name).toBeFocused();
  await page.keyboard.type('!');
  await expect(name).toHaveValue('Nomvuyo Thandeka Zanele!');
});

test('a transfer in flight when the app is closed is never sent again by itself', async ({ app, page }) => {
  const { path, begin } = ways['money for the wallet'];
  await begin(app);
  await app.shape('replies', { method: 'POST', path, hold: true, times: 1, drop: true });
  await app.tap('Submit');
  await expect.poll(() => count(app, path)).toBe(1);
  await page.reload();
  // It has not arrived yet, but still may.
  await app.shape('replies', { method: 'POST', path, hold: true, times: 1, works: true });
  await app.signInToNews(/We cannot say yet what became of your transfer of R\s600/);
  await app.isAccessible();
  await app.tap('OK', 'Something new', 'Next step', 'Submit');
  await expect.poll(() => count(app, path)).toBe(2);

  // This one has arrived without a reply. The vault's balance proves it.
  const other = new App(await page.context().newPage(), app.url);
  await other.page.goto(app.url);
  await other.signInToNews(/Your transfer of R\s600 has worked/);
  expect(await count(app, path)).toBe(2);
});

test('a result that arrives in the background shows once after the next sign-in', async ({ app, page }) => {
  const { path, begin } = ways['money for the wallet'];
  await page.clock.install();
  await begin(app);
  await app.shape('replies', { method: 'POST', path, hold: true });
  await app.tap('Submit');
  await expect.poll(() => count(app, path)).toBe(1);
  await app.move('hidden');
  await app.release();
  await expect(page.getByText(/successfully transfered/)).toBeVisible();
  await page.clock.fastForward('01:01:00');
  await app.move('visible');
  await app.signInToNews(/Your transfer of R\s600 has worked/);
  await app.tap('Take me there');
  await expect(page.getByText('1\u00A0800')).toBeVisible();
  await page.reload();
  await app.signIn(naledi);
  await expect(app.button('Something new')).toBeVisible();
  await expect(page.getByText(/Your transfer of R\s600/)).toBeHidden();
});

test('a refusal that comes while she is asked whether to sign out is told on her next home', async ({ app, page }) => {
  const { path, begin } = ways['money for the wallet'];
  await begin(app);
  const refusal = { status: 422, stackTrace: 'Not today, please' };
  await app.shape('replies', { method: 'POST', path, hold: true, status: 400, body: { Response: refusal } });
  await app.tap('Submit');
  await expect.poll(() => count(app, path)).toBe(1);
  for (const _ of ['result', 'quote', 'amount']) await page.goBack();
  await app.openProfile();
  const answered = page.waitForResponse((response) => response.status() === 400);
  await app.press(page.getByRole('button', { name: /^Logout/ }));
  await expect(app.button('CONTINUE')).toBeVisible();
  await app.release();
  await answered;
  await app.tap('CONTINUE');
  await app.signInToNews(/Your transfer of R\s600 has not worked: you asked for it at .* Not today, please/);
});

test('a consent in flight when the app is closed is told on the next home, also where that is a feed', async ({
  app,
  page,
}) => {
  const path = '/administrator/consents/TSY/update';
  await app.shape('config', { version: { mainPage: 'v5/get/feed/TSY/mainFeed' } });
  await app.openFromNotification('/consent-manager');
  await page.getByRole('button', { name: /^News and offers/ }).click();
  await page.getByRole('radio', { name: 'Yes' }).click();
  await app.shape('replies', { path, hold: true, times: 1 });
  await app.tap('SAVE');
  await expect.poll(() => count(app, path)).toBe(1);
  await page.reload();
  await app.signInToNews(/We cannot say yet what became of your answer "Yes" about "News and offers"/);
});
