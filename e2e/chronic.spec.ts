import { expect, test, themba } from './world';

const MAIL = '/legacy/kelo/v2/email/send';
const CHRONIC = '/product/v2/tsy/authorisations/medication';

test('a member reads which chronic medicine is authorised, and asks for more: one of two documents is refused once', async ({
  app,
  page,
}) => {
  await app.openFromNotification('/chronic-authorisations-select-dependant');
  await page.getByRole('button', { name: /Naledi Mokwena/ }).click();
  await app.tap('Continue');
  await page.getByRole('button', { name: /High blood pressure.*2 medicines.*PMB/ }).click();
  await page.getByRole('button', { name: /Blood pressure tablets/ }).click();
  await expect(page.getByText('APPROVED')).toBeVisible();
  await expect(page.getByText('Quantity of 30')).toHaveCount(12);
  await app.isAccessible();
  await app.tap('Back');
  await app.tap('Back');

  await app.tap('Request Chronic Authorisation');
  await page.getByRole('button', { name: /Amo Mokwena/ }).click();
  await page.getByRole('switch', { name: 'I agree to the terms and conditions' }).click();
  await app.tap('Next step');
  await page.getByLabel('Condition Name*').fill('Asthma');
  await app.tap('Next Step');
  await expect(page.getByText('This field is required.')).toBeVisible();
  await page.getByLabel('ICD-10/Diagnosis*').fill('J45.9');
  await app.tap('Next Step');
  for (const medicine of ['Inhaler', 'Tablets']) {
    await app.tap('Tap to add medicine');
    await page.getByRole('textbox', { name: 'Add medicine' }).fill(medicine);
    await app.tap('Enter');
  }
  await app.tap('Next step');
  const picked = page.waitForEvent('filechooser');
  await app.tap('Tap to select a file');
  const document = { mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };
  await (await picked).setFiles(['prescription.pdf', 'letter.pdf'].map((name) => ({ name, ...document })));
  await app.tap('Next step');

  await app.shape('replies', [
    { path: MAIL, body: { response: 'sent' }, times: 1 },
    { path: MAIL, body: { error: 'Message not sent' }, times: 1 },
  ]);
  await app.tap('Submit');
  await expect(page.getByText('Message not sent')).toBeVisible();
  await app.tap('Got it');
  await app.tap('Submit');
  await expect(page.getByText(/successfully submitted/)).toBeVisible();
  const mails = (await app.requests())
    .filter(({ path }) => path === MAIL)
    .map(({ body }) => Object.fromEntries(new URLSearchParams(body)));
  expect(mails.map(({ fileName }) => fileName)).toEqual(['prescription.pdf.pdf', 'letter.pdf.pdf', 'letter.pdf.pdf']);
  expect(mails[0]).toMatchObject({
    to: 'authorisations@kelo.example',
    subject: 'Chronic Authorisation Request',
    payload: JSON.stringify({
      beneficiaryNumber: '02',
      conditionName: 'Asthma',
      icd10: 'J45.9',
      memberNumber: '004127758',
      medicines: 'Inhaler,Tablets',
    }),
  });
});

test('no connection, a fault of the other side and nothing authorised are three different messages', async ({
  app,
  page,
}) => {
  await app.openFromNotification('/chronic-authorisations-select-dependant', themba);
  await app.shape('replies', [{ path: CHRONIC, drop: true }]);
  // He sees his own at once, without a choice.
  await app.tap('Continue');
  await expect(page.getByText('No connection')).toBeVisible();

  await app.shape('replies', [
    { path: CHRONIC, status: 500, times: 1 },
    { path: CHRONIC, body: {} },
  ]);
  await app.tap('Try again');
  await expect(page.getByText(/contact support/)).toBeVisible();
  await app.tap('Try again');
  await expect(page.getByText('No authorisations found.')).toBeVisible();
  const asked = (await app.requests()).filter(({ path }) => path === CHRONIC);
  expect(new Set(asked.map(({ body }) => JSON.parse(body).dependantCode))).toEqual(new Set(['01']));
});
