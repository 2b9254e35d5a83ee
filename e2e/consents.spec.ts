import { type App, expect, naledi, test, themba } from './world';

/** Signs in to a home with a single button, "Add", in an edition that asks for these consents. */
async function signIn(app: App, moduleConsents: Record<string, string>, tap = '/add'): Promise<void> {
  const feedMap = { way: { kind: 'page', title: 'Home', children: [{ kind: 'button', text: 'Add', tap }] } };
  await app.shape('config', { scheme_locked: true, moduleConsents, version: { mainPage: 'v5/get/feed/tsy/way' } });
  await app.shape('replies', { path: '/product/v5/get/feed/tsy/way', body: { feedMap, items: [] } });
  await app.open();
  await app.signIn(naledi);
}

test('a page asks for a consent once, and a refused request can be retried', async ({ app, page }) => {
  // While the consents can't be loaded, the page doesn't ask.
  await app.shape('replies', { path: '/administrator/consents/TSY/004127758/*', status: 503, times: 1 });
  await signIn(app, { add: 'GYM' });
  const unread = page.waitForResponse((reply) => reply.status() === 503);
  await app.tap('Add');
  await expect(page.getByRole('heading', { name: 'Add new' })).toBeVisible();
  await unread;
  await page.goBack();
  await app.tap('Add');
  await expect(page.getByText('Please note that changes')).toBeVisible();
  await app.isAccessible();
  await page.getByRole('button', { name: /Tap to give consent/ }).click();
  await app.answerAll('Yes');

  const refused = { Response: { resultCode: 422, stackTrace: 'Not today' } };
  await app.shape('replies', { path: '/administrator/consents/TSY/update', status: 400, body: refused, times: 1 });
  await app.tap('SAVE');
  await expect(page.getByText('Not today')).toBeVisible();
  await app.tap('OK');
  await app.tap('SAVE');
  await expect(page.getByRole('heading', { name: 'Add new' })).toBeVisible();
  await page.goBack();
  await app.signOut();
  await app.signIn(themba);
  await app.tap('Add');
  await expect(page.getByText('Please note that changes')).toBeVisible();
});

test('a partner learns who she is only after the question that its page begins with', async ({ app, page }) => {
  const partner = '/partner/api/v2/HealthRecord/GetHealthRecord';
  await signIn(app, { 'wellness-reports': 'GYM' }, '/wellness-reports');
  await app.tap('Add');
  await page.getByRole('button', { name: /Tap to give consent/ }).click();
  await app.answerAll('Yes');
  expect(await app.requests(partner)).toEqual([]);
  await app.tap('SAVE');
  await app.hasAsked(partner);
});

test('a video call begins with a tap of its own, never with the answer to the question before it', async ({
  app,
  page,
}) => {
  await signIn(app, { 'virtual-care': 'GYM' }, '/provider-details?name=Anna+Botha&practiceNumber=0145678');
  await app.tap('Add');
  const call = page.getByRole('button', { name: /^Start a video call/ });
  await app.press(call);
  await page.getByRole('button', { name: /Tap to give consent/ }).click();
  await app.answerAll('No');
  await app.tap('SAVE');
  await expect(page.getByRole('heading', { name: 'Provider Info' })).toBeVisible();
  await app.press(call);
  const queue = '/partner/queue/join';
  await app.hasAsked(queue);
  expect(await app.requests(queue)).toHaveLength(1);
});

for (const [told, reply] of [
  ['Not today', { status: 400, body: { Response: { resultCode: 422, stackTrace: 'Not today' } } }],
  ['Your answer "Yes" about "News and offers" is saved.', {}],
] as const) {
  test(`a member who leaves while a consent is being sent sees "${told}"`, async ({ app, page }) => {
    const path = '/administrator/consents/TSY/update';
    await app.shape('replies', { path, ...reply, hold: true });
    await app.openFromNotification('/consent-manager');
    await page.getByRole('button', { name: /^News and offers/ }).click();
    await page.getByRole('radio', { name: 'Yes' }).click();
    await app.tap('SAVE');
    await app.hasAsked(path);
    await page.goBack();
    await page.goBack();
    await app.release();
    await expect(page.getByText(told)).toBeVisible();
    await app.tap('OK');
    await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();
  });
}

test('the home asks too, and an optional consent can be dismissed for good', async ({ app, page }) => {
  const asked = async () => (await app.requests('/administrator/consents/')).length;
  await signIn(app, { home: '(DIRECT MARKETING)' });
  await app.tap('Dismiss');
  await app.tap('Add');
  await expect(page.getByRole('heading', { name: 'Add new' })).toBeVisible();

  const before = await asked();
  await page.reload();
  await app.signIn(naledi);
  await expect.poll(asked).toBeGreaterThan(before);
  await app.tap('Add');
  await expect(page.getByRole('heading', { name: 'Add new' })).toBeVisible();
});

test('gives and withdraws a consent, after failed requests', async ({ app, page }) => {
  const consents = '/administrator/consents/TSY';
  const answers = `${consents}/004127758/beneficiaries/00`;
  const granted = { resource: { status: 'active', policyRule: 'POPICONSENT', period: { start: '2026-03-05' } } };
  await app.shape('replies', { path: answers, drop: true });
  await app.openService('Consent');
  await expect(page.getByText('No connection')).toBeVisible();
  await app.shape('replies', []);
  await app.shape('replies', { path: `${consents}/update`, drop: true });
  await app.tap('Try again');

  // A consent can't be changed on the day it was given.
  await page.getByRole('button', { name: /^Your personal information/ }).click();
  await expect(page.getByText('Consent can only be updated once every 24hrs.')).toBeVisible();
  await app.tap('OK');

  await page.getByRole('button', { name: /^News and offers/ }).click();
  await page.getByRole('radio', { name: 'Yes' }).click();
  await app.tap('SAVE');
  await expect(page.getByText('We cannot say yet')).toBeVisible();
  await app.shape('replies', []);
  const marketing = { resource: { ...granted.resource, policyRule: 'DIRECT MARKETING' } };
  const earlier = { resource: { ...marketing.resource, status: 'rejected' } };
  await app.shape('replies', { path: answers, body: { entry: [granted, earlier, marketing] } });
  // The request arrived late: the list shows the new state.
  await app.tap('OK');
  await expect(page.getByRole('button', { name: 'News and offers Consent granted' })).toBeVisible();

  await page.goBack();
  await app.choose('Consent');
  // Answering "Yes" again keeps the consent.
  for (const answer of ['Yes', 'No']) {
    await page.getByRole('button', { name: /^Your personal information/ }).click();
    await expect(page.getByText('Consent granted since 05 Mar 2026. To withdraw it, answer "No".')).toBeVisible();
    await app.isAccessible();
    await app.answerAll(answer);
    await app.tap('SAVE');
    await expect(page.getByText('Please note that changes')).toBeVisible();
  }
  const sent = await app.requests(`${consents}/update`);
  const periods = sent.slice(-2).map(({ body }) => JSON.parse(body).entry[0].resource.period);
  expect(periods.map((period) => Object.keys(period))).toEqual([['start'], ['end']]);
});

test('never reports a lost "No" as saved because of another change of the record', async ({ app, page }) => {
  const consents = '/administrator/consents/TSY';
  const grantedOn = (start: string) => ({
    path: `${consents}/004127758/beneficiaries/00`,
    body: { entry: [{ resource: { status: 'active', policyRule: 'POPICONSENT', period: { start } } }] },
  });
  await app.shape('replies', [grantedOn('2026-03-05'), { path: `${consents}/update`, hold: true, drop: true }]);
  await app.openService('Consent');
  await page.getByRole('button', { name: /^Your personal information/ }).click();
  await app.answerAll('No');
  await app.tap('SAVE');
  await app.hasAsked(`${consents}/update`);
  await app.shape('replies', grantedOn('2026-03-06'));
  await app.release();
  await expect(page.getByText('We cannot say yet')).toBeVisible();
});

test('a "No" goes out again when an earlier "Yes" arrives after it', async ({ app, page }) => {
  const update = '/administrator/consents/TSY/update';
  const answer = async (option: string) => {
    await page.getByRole('button', { name: /^News and offers/ }).click();
    await page.getByRole('radio', { name: option }).click();
    await app.tap('SAVE');
  };
  await app.shape('replies', { path: update, drop: true, times: 1 });
  await app.openFromNotification('/consent-manager');
  await answer('Yes');
  await expect(page.getByText('We cannot say yet')).toBeVisible();
  await app.tap('OK');
  await answer('No');
  await expect(page.getByRole('button', { name: 'News and offers Consent rejected' })).toBeVisible();

  const late = { resource: { status: 'active', policyRule: 'DIRECT MARKETING' } };
  const path = '/administrator/consents/TSY/004127758/beneficiaries/00';
  await app.shape('replies', { path, body: { entry: [late] } });
  await app.move('hidden');
  await app.move('visible');
  const withdrawn = async () =>
    (await app.requests()).filter((one) => one.path === update && one.body.includes('"end"')).length;
  await expect.poll(withdrawn).toBe(1);
});
