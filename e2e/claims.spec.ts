import { expect, naledi, test, themba } from './world';

test('finds and opens a claim; sends one with two documents and retries only the failed one', async ({ app, page }) => {
  await app.openService('One person’s claims');
  await page.getByRole('button', { name: /Naledi Mokwena/i }).click();
  const rows = page.getByRole('button', { name: /items approved/ });
  await expect(rows.first()).toBeVisible();
  await app.isAccessible();

  const all = await rows.count();
  await page.getByRole('searchbox').fill('moon');
  await expect.poll(() => rows.count()).toBeLessThan(all);
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(390);
  await rows.first().click();
  await expect(page.getByText('Amount charged').first()).toBeVisible();
  await app.isAccessible();
  await page.getByRole('button', { name: 'Back' }).click();

  const agreed = page.getByRole('switch', { name: 'I agree to the terms and conditions' });
  await app.tap('New claim');
  await agreed.click();
  await page.getByRole('button', { name: 'Back' }).click();
  await app.shape('replies', { path: '/product/pages/disclaimer-claim*', status: 503 });
  await app.tap('New claim');
  await expect(page.getByText(/^The terms didn't load/)).toBeVisible();
  await expect(agreed).not.toBeChecked();
  await agreed.click();
  await app.tap('Next Step');
  await page.getByRole('switch', { name: 'A claim (statement of account)' }).click();
  await app.tap('Confirm');
  await app.attach(/Tap to select a file/, 'account.pdf', 'payment.pdf');
  const mail = '/legacy/kelo/v2/email/send';
  await app.shape('replies', [
    { path: mail, body: { response: 'sent' }, times: 1 },
    { path: mail, body: { error: 'Message not sent' }, times: 1 },
  ]);
  await app.tap('Submit');
  await expect(page.getByText('Message not sent')).toBeVisible();
  await app.tap('Got it');
  await app.tap('Submit');
  await expect(page.getByText(/successfully submitted/)).toBeVisible();
  const names = (await app.requests(mail)).map(({ body }) => new URLSearchParams(body).get('fileName'));
  expect(names).toEqual(['account.pdf', 'payment.pdf', 'payment.pdf']);
});

test("lists the family's claims by date, and exports them by e-mail", async ({ app, page }) => {
  await app.openFromNotification('/claims', themba);
  await expect(page.getByRole('button', { name: /Themba Mokwena.*Claim number/ }).first()).toBeVisible();
  await app.isAccessible();
  await page
    .getByRole('button', { name: /Claim number/ })
    .first()
    .click();
  await expect(page.frameLocator('iframe').getByText('Themba Mokwena')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: /\d\d \w{3} \d{4}/ }).click();
  await expect(page.getByText(/^\d{4}-\d\d-\d\d$/)).toHaveCount(2);
  await app.tap('OK');
  await app.tap('Export');
  await expect(page.getByText('Claims sent to themba@example.co.za')).toBeVisible();
  await app.tap('OK');

  for (const [reply, words] of [
    [{ status: 500 }, 'Request not submitted. Please check'],
    [{ drop: true }, 'Please check your Internet connection'],
  ] as const) {
    await app.shape('replies', { path: '/product/csv', times: 1, ...reply });
    await app.tap('Export');
    await expect(page.getByText(words)).toBeVisible();
    await app.tap('OK');
  }

  await app.shape('replies', { path: '/legacy/kelo/v2/email/send', works: true, drop: true, times: 1 });
  await app.tap('Export');
  await expect(page.getByText('Please look whether your claims are at themba@example.co.za.')).toBeVisible();
  await app.tap('OK');

  // What has changed while the member was away shows on her return.
  await app.shape('replies', { path: '/administrator/memberships/TSY/004127758/claims/*', body: { entry: [] } });
  await app.move('hidden');
  await app.move('visible');
  await expect(page.getByText('No claims found')).toBeVisible();
});

test('a photo of an account becomes a claim, and the home shows its progress', async ({ app, page }) => {
  // The home must scroll back to the new claim.
  await page.setViewportSize({ width: 360, height: 640 });
  await app.open();
  await app.signIn(naledi);
  await page.getByRole('tab', { name: 'Claims' }).click();
  await page.getByRole('button', { name: /^Paper Moon Pharmacy.* R 428.10 Paid$/ }).click();
  await expect(page.frameLocator('iframe').getByText('paid to Paper Moon Pharmacy')).toBeVisible();
  await expect(page.frameLocator('iframe').getByText('R 204.25 is left for you to pay.')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: /^Lantern Lane Optometry.* Rejected$/ }).click();
  await expect(page.frameLocator('iframe').getByText('We could not pay this claim')).toBeVisible();
  await expect(page.frameLocator('iframe').getByText('R 2 449.99 is left for you to pay.')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('button', { name: /^Claim money back/ }).click();
  const mail = '/legacy/kelo/v2/email/send';
  await app.shape('replies', { path: mail, body: { error: 'Message not sent' }, times: 1 });
  await app.tap('Continue');
  await page.getByRole('button', { name: 'Amo Mokwena' }).click();
  await app.attach('OK', 'account.JPG');
  await expect(page.getByText('Message not sent')).toBeVisible();
  await app.tap('OK', 'Continue');
  await expect(page.getByText('For Amo Mokwena: account.JPG')).toBeVisible();
  await app.tap('Cancel', 'Continue', 'Send again');
  await expect(page.getByText('Claim submitted')).toBeVisible();
  await app.tap('OK');
  const progress = page.getByRole('button', { name: /^Amo’s claim The account you sent.* Received, 2 of 3$/ });
  await expect(progress).toBeInViewport();
  await progress.click();
  await app.isAccessible();
  await page.getByRole('button', { name: /^The account you sent Amo Mokwena today.* Received$/ }).click();
  await expect(page.frameLocator('iframe').getByText('We have your claim')).toBeVisible();
  // Pages that were open before show the new claim too.
  await app.tap('Back', 'Back');
  await page.getByRole('tab', { name: 'Claims' }).click();
  await expect(page.getByRole('button', { name: /^The account you sent/ })).toBeVisible();
  const sent = (await app.requests(mail)).map(({ body }) => new URLSearchParams(body));
  expect(sent.map((form) => form.get('mime'))).toEqual(['image/jpeg', 'image/jpeg']);
  expect(JSON.parse(sent[1]?.get('payload') ?? '')).toMatchObject({ name: 'Amo', memberNumber: '004127758' });
});

test('a claim in flight when the app is closed is never sent again by itself', async ({ app, page }) => {
  const mail = '/legacy/kelo/v2/email/send';
  const sent = async () => (await app.requests(mail)).length;
  const send = async () => {
    await app.tap('New claim', 'Continue');
    await page.getByRole('button', { name: 'Amo Mokwena' }).click();
    await app.attach('OK', 'account.JPG');
  };
  await app.shape('replies', [
    { path: mail, works: true, hold: true, times: 1 },
    // Also without its terms a claim can be sent.
    { path: '/product/pages/claim-terms*', status: 503 },
  ]);
  await app.openFromNotification('/claims');
  await send();
  await expect.poll(sent).toBe(1);
  await page.reload();
  await app.signInToNews(/We cannot say yet what became of your claim "account.JPG"/);
  expect(await sent()).toBe(1);
  await app.tap('OK', 'Something new');
  await send();
  await expect(page.getByText('Claim submitted')).toBeVisible();
});

test('names the documents of a claim that were not sent, and never sends the others twice', async ({ app, page }) => {
  const mail = '/legacy/kelo/v2/email/send';
  const names = async () => (await app.requests(mail)).map(({ body }) => new URLSearchParams(body).get('fileName'));
  const send = async () => {
    await page.getByRole('switch', { name: 'I agree to the terms and conditions' }).click();
    await app.tap('Next Step');
    await page.getByRole('switch', { name: 'A claim (statement of account)' }).click();
    await app.tap('Confirm');
    await app.attach(/Tap to select a file/, 'account.pdf', 'payment.pdf', 'letter.pdf');
    await app.tap('Submit');
  };
  await app.shape('replies', [
    { path: mail, body: { response: 'sent' }, times: 1 },
    { path: mail, hold: true, works: true, times: 1 },
  ]);
  await app.openFromNotification('/add-claim-instruction');
  await send();
  await expect.poll(names).toEqual(['account.pdf', 'payment.pdf']);
  await page.reload();
  await app.signInToNews('Your claim "letter.pdf" for Naledi has not been sent.');
  await expect(page.getByText(/We cannot say yet what became of your claim "payment.pdf"/)).toBeVisible();
  await app.isAccessible();
  await app.tap('OK', 'Something new');
  await send();
  await expect(page.getByText(/successfully submitted/)).toBeVisible();
  expect(await names()).toEqual(['account.pdf', 'payment.pdf', 'payment.pdf', 'letter.pdf']);
});
