import { App, expect, naledi, test, themba } from './world';

const M = '/administrator/memberships/TSY/004127758';

/** Ways to change something, up to the tap that sends it. */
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
  // The insurer keeps no record that the app can read, and the family lists whoever leaves until the cover ends.
  const found = ['cover for a trip', 'a dependant who leaves'].includes(name) ? unknown : accepted;
  for (const [answer, reply, told] of [
    ['is lost', { works: true, drop: true }, found],
    ['is given up by a gateway', { works: true, status: 504 }, found],
    ['never comes, as nothing arrived', { drop: true }, unknown],
  ] as const) {
    test(`${name}: an answer that ${answer}`, async ({ app, page }) => {
      await begin(app);
      await app.shape('replies', { method: 'POST', path, times: 1, ...reply });
      await app.tap(send);
      await expect(page.getByText(told)).toBeVisible();
      await app.tap('Got it');
      await expect(app.button(send)).toBeHidden();
      expect(await count(app, path)).toBe(1);
    });
  }

  test(`${name}: whoever goes back while it is sent learns what became of it`, async ({ app, page }) => {
    await begin(app);
    await app.shape('replies', { path, delay: 2_000 });
    await app.tap(send);
    await expect.poll(() => count(app, path)).toBe(1);
    await page.goBack();
    await page.goBack();
    await expect(page.getByText(accepted)).toBeVisible();
    await app.tap('Got it');
    await expect(app.button(send)).toBeHidden();
    expect(await count(app, path)).toBe(1);
  });
}

test('a family list that hangs does not keep a dependant from leaving', async ({ app, page }) => {
  const { path, begin, send, accepted } = ways['a dependant who leaves'];
  await begin(app);
  await app.shape('replies', { path: `${M}/beneficiaries`, delay: 60_000 });
  await app.tap(send);
  await expect(page.getByText(accepted)).toBeVisible();
  expect(await count(app, path)).toBe(1);
});

test('a second quote moves no money while the first transfer runs', async ({ app, page }) => {
  const { path, begin, accepted } = ways['money for the wallet'];
  await begin(app);
  await app.shape('replies', { path, delay: 3_000 });
  await app.tap('Submit');
  await expect.poll(() => count(app, path)).toBe(1);
  await page.goBack();
  await page.goBack();
  await app.tap('Next step', 'Submit');
  await expect(page.getByText(accepted)).toBeVisible();
  expect(await count(app, path)).toBe(1);
});

test('a tap on what stood there before does not reach "Submit"', async ({ app, page }) => {
  await app.openFromNotification('/pursely-transfer-to-wallet-page');
  await app.shape('replies', { path: `${M}/vault/calculator`, delay: 1_500 });
  // In the very frame in which it comes, however slow the machine is.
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
  await tapped;
  await app.button('Submit').click({ trial: true });
  expect(await count(app, `${M}/vault`)).toBe(0);
});

test('whoever goes on tapping in one place moves no money unread', async ({ app, page }) => {
  await app.openFromNotification('/pursely-transfer-to-wallet-page');
  await app.tapInPlace(app.button('Next step'), { times: 8, every: 500 });
  await expect(app.button('Submit')).toBeVisible();
  expect(await count(app, `${M}/vault`)).toBe(0);

  await app.shape('replies', { path: `${M}/vault`, status: 400, times: 1 });
  await app.tap('Submit');
  await app.tapInPlace(app.button('Got it'), { times: 8, every: 500 });
  expect(await count(app, `${M}/vault`)).toBe(1);
  // Nor does she put away unread what became of it.
  await app.tapInPlace(app.button('Submit'), { times: 8, every: 300 });
  await expect(page.getByText(/successfully transfered/)).toBeVisible();
});

test('money that moves late is seen as soon as the wallet is looked at again', async ({ app, page }) => {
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

test('an account that is changed while another one is sent is neither lost nor called saved', async ({ app, page }) => {
  await app.openFromNotification('/pursely-link-account-page');
  await page.getByRole('button', { name: /^Refunds/ }).click();
  await app.shape('replies', { path: `${M}/accounts/validate`, delay: 3_000, times: 1 });
  await app.tap('Next step');
  await expect.poll(() => count(app, `${M}/accounts/validate`)).toBe(1);
  await page.goBack();
  await page.getByRole('button', { name: /^Contributions/ }).click();
  await expect(page.getByText('What you have changed since then was not sent.')).toBeVisible();
  await app.tap('Got it', 'Next step');
  await expect(page.getByText(/successfully linked/)).toBeVisible();
  expect(await count(app, `${M}/accounts`)).toBe(2);
});

test('an outcome that comes while she writes elsewhere waits for the end of the word, and leaves all as it is', async ({
  app,
  page,
}) => {
  const { path, begin, send, accepted } = ways['cover for a trip'];
  await begin(app);
  await app.shape('replies', { path, delay: 3_000 });
  await app.tap(send);
  await expect.poll(() => count(app, path)).toBe(1);
  for (const _ of ['outcome', 'dates', 'terms']) await page.goBack();
  await app.tap('Emergency', 'Add emergency contact');
  const name = page.getByLabel('First name');
  await name.pressSequentially('Nomvuyo Thandeka Zanele', { delay: 200 });
  await expect(page.getByText(accepted)).toBeVisible();
  await app.tap('Got it');
  await expect(name).toBeFocused();
  await page.keyboard.type('!');
  await expect(name).toHaveValue('Nomvuyo Thandeka Zanele!');
});

test('money that was on its way when the app was closed does not move twice unasked', async ({ app, page }) => {
  const { path, begin } = ways['money for the wallet'];
  await begin(app);
  await app.shape('replies', { method: 'POST', path, delay: 60_000, times: 1, drop: true });
  await app.tap('Submit');
  await expect.poll(() => count(app, path)).toBe(1);
  await page.reload();
  // It has not arrived, but it still may.
  await app.shape('replies', { method: 'POST', path, delay: 60_000, times: 1, works: true });
  await app.signInToNews(/We cannot say yet what became of your transfer of R\s600/);
  await app.isAccessible();
  await app.tap('OK', 'Something new', 'Next step', 'Submit');
  await expect.poll(() => count(app, path)).toBe(2);

  // This one has, and nobody was told: the vault tells.
  const other = new App(await page.context().newPage(), app.url);
  await other.page.goto(app.url);
  await other.signInToNews(/Your transfer of R\s600 has worked/);
  expect(await count(app, path)).toBe(2);
});

test('an outcome that came while she was away for an hour is told at her next home, once', async ({ app, page }) => {
  const { path, begin } = ways['money for the wallet'];
  await page.clock.install();
  await begin(app);
  await app.shape('replies', { method: 'POST', path, delay: 1_000 });
  await app.tap('Submit');
  await expect.poll(() => count(app, path)).toBe(1);
  await app.move('hidden');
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
