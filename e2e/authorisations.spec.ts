import type { Page } from '@playwright/test';
import { type App, expect, test, themba } from './world';

/** The first pages of each request for a hospital stay. */
async function prepare(app: App, page: Page, kind: RegExp): Promise<void> {
  for (const need of [/Procedure/, /provider/, /facility/]) await page.getByRole('switch', { name: need }).click();
  await app.tap('Next Step');
  await page.getByRole('switch', { name: 'I agree to the terms and conditions' }).click();
  await app.tap('Next Step');
  await page.getByRole('button', { name: kind }).click();
  await app.tap('Next step');
  await app.chooseToday('Admission/Scan date');
  await app.tap('Next step');
}

async function enter(app: App, page: Page, text: string, button: string): Promise<void> {
  await page.getByRole('dialog').getByRole('textbox').fill(text);
  await app.tap(button);
}

async function chooseHospital(app: App, page: Page): Promise<void> {
  await app.tap('Tap to select a provider');
  await enter(app, page, '0280412', 'Select provider');
  await app.tap('Next Step');
  await page.getByRole('searchbox').fill('baobab');
  await app.tap('Search');
  await page.getByRole('button', { name: 'Baobab Hospital (0577002)' }).click();
  await app.tap('Next step');
}

test('a request for an operation is listed even if its reply is lost; a failed document can be sent again', async ({
  app,
  page,
}) => {
  await app.openService('Authorisations');
  await app.tap('View hospital authorisations');
  await page.getByRole('button', { name: /Themba/ }).click();
  await expect(page.getByRole('button', { name: /Pending/ }).first()).toBeVisible();
  await app.tap('Back', 'Back');
  await app.tap('Request hospital authorisations');
  await page.getByRole('button', { name: /Themba/ }).click();
  await prepare(app, page, /Surgical admission/);

  await app.tap('Tap to add a code');
  await enter(app, page, '99999', 'Check code');
  await expect(page.getByText(/The code you entered is not valid/)).toBeVisible();
  await enter(app, page, '12345', 'Check code');
  await expect(page.getByText('12345 - Knee operation')).toBeVisible();
  await app.tap('Next step');
  await app.tap('Tap to add a code');
  await enter(app, page, 'M17.1', 'Check code');
  await app.tap('Next step');
  await app.tap('Yes');
  await app.tap('Tap to add a code');
  await enter(app, page, 'I10', 'Check code');
  await expect(page.getByRole('img', { name: 'Step 7' })).toBeVisible();
  await app.isAccessible();
  await app.tap('Next step');
  await chooseHospital(app, page);
  await page.getByLabel('Additional notes').fill('Uses a wheelchair');
  await app.tap('Next step');

  await app.tap('Yes');
  await app.attach('Tap to select a file PDF', 'letter.pdf', 'scan.pdf');
  await app.shape('replies', [
    { path: '/administrator/cmservice/treatments', method: 'POST', works: true, drop: true, times: 1 },
    { path: '/administrator/cmservice/treatments/CR*', status: 503, hold: true, times: 1 },
  ]);
  await app.tap('Submit');
  await expect(page.getByRole('heading', { name: 'Authorisation Requested' })).toBeVisible();
  await expect(page.getByText('Patient: Themba Mokwena')).toBeVisible();
  const number = await page.getByText(/^CR\d+$/).innerText();
  // The message appears on whatever page is open.
  await app.tap('Got it');
  await app.release();
  await expect(page.getByText(/whether your documents have arrived/)).toBeVisible();
  await app.isAccessible();
  await app.tap('Try again');
  await expect(page.getByText(/whether your documents have arrived/)).toBeHidden();
  const uploads = () => app.requests(`/administrator/cmservice/treatments/${number}/documents`);
  await expect.poll(uploads).toHaveLength(3);

  await app.tap('Got it');
  await app.chooseService('Authorisations');
  await app.tap('View hospital authorisations');
  await page.getByRole('button', { name: /Themba/ }).click();
  await page.getByRole('button', { name: new RegExp(`Pending.*${number}`) }).click();
  await expect(page.getByText(`Reference no. ${number}`)).toBeVisible();
});

test('a request that is refused or offline shows the reason and keeps its answers', async ({ app, page, context }) => {
  await app.openFromNotification('/request-hospital-authorisations', themba);
  await prepare(app, page, /Medical admission/);
  await app.tap('Tap to add a code');
  await context.setOffline(true);
  await enter(app, page, 'I10', 'Check code');
  await expect(page.getByText('Please check your Internet connection and try again.')).toBeVisible();
  await context.setOffline(false);
  await app.shape('replies', { path: '/administrator/cmservice/diagnoses/*', status: 503, times: 1 });
  await app.tap('Check code');
  await expect(page.getByText(/contact support/)).toBeVisible();
  await app.tap('Check code');
  await app.tap('Next step');
  await app.tap('No');
  await app.tap('Next step');
  await chooseHospital(app, page);
  await app.tap('Next step');
  await app.tap('No');

  await context.setOffline(true);
  await app.tap('Submit');
  await expect(page.getByText(/Please check your Internet connection/)).toBeVisible();
  await app.tap('Got it');
  await context.setOffline(false);
  const treatments = '/administrator/cmservice/treatments';
  await app.shape('replies', { path: treatments, status: 400, body: 'Your plan has no cover for this', times: 1 });
  await app.tap('Submit');
  await expect(page.getByText('Your plan has no cover for this')).toBeVisible();
  await app.tap('Got it');
  await app.tap('Submit');
  await expect(page.getByRole('heading', { name: 'Authorisation Approved' })).toBeVisible();
  await page.goBack();
  await expect(page.getByText('What would you like to do?')).toBeVisible();
  const sent = (await app.requests()).filter(({ method, path }) => method === 'POST' && path === treatments);
  const request = { dependentCode: '01', providers: [{ practiceNo: '0280412' }, { practiceNo: '0577002' }] };
  expect(sent.map(({ body }) => JSON.parse(body))).toMatchObject([request, request]);
});

test('authorisations are filtered by chip, text and period; an error never shows as an empty list', async ({
  app,
  page,
  context,
}) => {
  const list = '/administrator/cmservice/treatments?*';
  await app.shape('replies', { path: list, status: 503, times: 1 });
  await app.openFromNotification('/authorisation-page');
  await page.getByRole('button', { name: /Naledi Mokwena/ }).click();
  await app.tap('Try again');
  const rows = page.getByRole('button', { name: /No\. / });
  await expect(rows).toHaveCount(3);
  await app.isAccessible();
  await app.tap('Declined');
  await expect(rows).toHaveCount(1);
  await page.getByRole('searchbox').fill('scan');
  await expect(rows).toHaveText([/Scan of the heart/]);

  await context.setOffline(true);
  for (const end of [/^Start date/, /^End date/]) {
    await page.getByRole('button', { name: end }).click();
    await page.getByRole('dialog').getByRole('button', { name: /15/ }).first().click();
    await app.tap('OK');
  }
  await expect(page.getByText('No connection')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByRole('searchbox')).toHaveValue('scan');
  await app.shape('replies', { path: '/administrator/cmservice/treatments/*', status: 503, times: 1 });
  await rows.click();
  await expect(page.getByText('We could not check whether you have a co-payment.')).toBeVisible();
  await app.tap('Try again');
  await expect(page.getByText('Co Payment R 1 500')).toBeVisible();
  await app.isAccessible();
  // Meanwhile the scheme has decided otherwise.
  const surcharges = [{ type: 'CO_PAYMENT', amount: 8500 }];
  await app.shape('replies', { path: '/administrator/cmservice/treatments/*', body: surcharges });
  await page.goBack();
  await rows.click();
  await expect(page.getByText('Co Payment R 8 500')).toBeVisible();
});

test('the one-page request for a hospital stay keeps its answers until it is accepted, then appears in the list', async ({
  app,
  page,
  context,
}) => {
  await app.openFromNotification('authorisations', themba);
  await app.tap('New Authorisation');
  await app.tap('Provider/Facility');
  await page.getByRole('button', { name: /^Facility name/ }).click();
  await page.getByLabel('Enter facility name').fill('baobab');
  await app.tap('Search');
  await page.getByRole('button', { name: /0577002/ }).click();
  await page.getByRole('button', { name: /^Provider name/ }).click();
  await page.getByLabel('Doctor First name').fill('Zoë');
  await page.getByLabel('Doctor Surname').fill('Mahlangu');
  await app.tap('Search');
  await page.getByRole('button', { name: /0260719/ }).click();
  await app.tap('Submit');
  await expect(page.getByText('This field is required.')).toBeVisible();
  await app.isAccessible();
  // Leaving the page keeps the answers.
  await page.goBack();
  await app.tap('New Authorisation');
  await app.tap('Provider/Facility');
  await expect(page.getByRole('button', { name: 'Facility name, Baobab Hospital' })).toBeVisible();
  await expect(page.getByText('Patient: Themba Mokwena')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Start again' })).toBeVisible();
  await page.getByRole('button', { name: /^Admission date/ }).click();
  const nextYear = String(new Date().getFullYear() + 1);
  for (const part of [nextYear, /^Jan/, /31/]) await page.getByRole('button', { name: part }).click();

  await context.setOffline(true);
  await app.tap('Submit');
  await expect(page.getByText('Please check your Internet connection')).toBeVisible();
  await context.setOffline(false);
  const path = '/administrator/authorisations/TSY';
  const body = { Response: { resultCode: 500, description: 'No beds' } };
  await app.shape('replies', [
    { path, status: 502, times: 1 },
    { path, body, times: 1 },
  ]);
  await app.tap('OK', 'Submit');
  await expect(page.getByText('We cannot say yet')).toBeVisible();
  // After an unknown outcome the member has to open the form again, which still has her answers.
  await app.tap('OK', 'New Authorisation', 'Provider/Facility', 'Submit');
  await expect(page.getByText('No beds')).toBeVisible();
  await app.tap('OK', 'Submit');
  await expect(page.getByText('Success')).toBeVisible();
  const { contained } = JSON.parse((await app.requests(path)).at(-1)?.body ?? '');
  expect(contained.flatMap(({ identifier }: { identifier: { value: string }[] }) => identifier)).toMatchObject(
    ['0577002', 'U0577002', '0260719', 'U0260719'].map((value) => ({ value })),
  );
  await app.tap('OK');
  const stays = page.getByRole('button', { name: /^Authorisation number/ });
  await expect(stays).toHaveText([/Themba Mokwena.*Pending/, /Themba Mokwena.*Approved/]);
  await stays.first().click();
  await expect(page.frameLocator('iframe').getByText('Baobab Hospital')).toBeVisible();
  await page.goBack();
  await expect(stays).toHaveCount(2);
});

test('medicine and hospital stays share one list, and a failed request hides only its own part', async ({
  app,
  page,
}) => {
  const medicine = '/administrator/memberships/TSY/004127758/beneficiaries/00/authorisations/types/medication';
  await app.shape('replies', { path: medicine, status: 503, times: 1 });
  await app.openFromNotification('/authorisations-page-v2');
  await expect(page.getByRole('button', { name: /Hospital Authorisation/ }).first()).toBeVisible();
  await app.tap('Try again');
  await expect(page.getByRole('button', { name: /Hospital Authorisation.*Patient: Naledi Mokwena/ })).toHaveCount(2);
  await expect(page.getByText('Blood Pressure Tablets')).toBeVisible();
  await app.isAccessible();
});

test('missing documents of a hospital stay are sent with its reference number, each of them once', async ({
  app,
  page,
}) => {
  await app.openFromNotification('/hospital-documents?reference=CR500123');
  await app.attach(/Tap to select a file/, 'letter.pdf', 'scan.pdf');
  const path = '/administrator/cmservice/treatments/CR500123/documents';
  await app.shape('replies', [
    { path, works: true, times: 1 },
    { path, status: 400, body: 'The scan is too small', times: 1 },
  ]);
  await app.tap('Submit');
  await expect(page.getByText('The scan is too small')).toBeVisible();
  await app.tap('OK', 'Submit');
  await expect(page.getByText('Your documents were sent')).toBeVisible();
  const sent = await app.requests(path);
  const contents = sent.map(({ body }) => Buffer.from(JSON.parse(body).base64File, 'base64').toString());
  expect(contents).toEqual(['%PDF letter.pdf', '%PDF scan.pdf', '%PDF scan.pdf']);
});
