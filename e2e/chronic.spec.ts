import { type App, expect, naledi, test, themba } from './world';

const MAIL = '/legacy/kelo/v2/email/send';
const CHRONIC = '/product/v2/tsy/authorisations/medication';

const mails = async (app: App) =>
  (await app.requests(MAIL)).map(({ body }) => Object.fromEntries(new URLSearchParams(body)));

const condition = (dependantCode: string, diagnosisDisplay: string) => ({
  dependantCode,
  created: '2026-09-01',
  provider: {},
  diagnosis: { diagnosisDisplay },
  medication: [],
});

test('shows authorised chronic medicine and requests more; a retry sends the changed request with each document', async ({
  app,
  page,
  context,
}) => {
  await app.openService('Authorisations');
  await app.tap('View chronic authorisations');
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
  await app.attach('Tap to select a file PDF', 'prescription.pdf', 'letter.pdf');
  await app.tap('Next step');

  await app.shape('replies', [
    { path: MAIL, body: { response: 'sent' }, times: 1 },
    { path: MAIL, body: { error: 'Message not sent' }, times: 1 },
  ]);
  await app.tap('Submit');
  await expect(page.getByText('Message not sent')).toBeVisible();
  await app.tap('Got it');
  await context.setOffline(true);
  await app.tap('Submit');
  await expect(page.getByText(/check your Internet connection/)).toBeVisible();
  await context.setOffline(false);
  await app.tap('Got it');
  await page.getByLabel('Please add any additional information below').fill('Allergic to penicillin');
  await app.tap('Submit');
  await expect(page.getByText(/successfully submitted/)).toBeVisible();
  await expect(page.getByText('Patient: Amo Mokwena')).toBeVisible();
  const sent = await mails(app);
  const both = ['prescription.pdf.pdf', 'letter.pdf.pdf'];
  expect(sent.map(({ fileName }) => fileName)).toEqual([...both, ...both]);
  expect(sent.map(({ payload }) => payload?.includes('penicillin'))).toEqual([false, false, true, true]);
  expect(sent[0]).toMatchObject({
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

test('no connection, a server error and an empty list show three different messages', async ({ app, page }) => {
  await app.openFromNotification('/chronic-authorisations-select-dependant', themba);
  await app.shape('replies', [{ path: CHRONIC, drop: true }]);
  // A dependant sees only his own, so there is no choice.
  await app.tap('Continue');
  await expect(page.getByText('No connection')).toBeVisible();

  // A reply without its list is an error, not an empty list.
  await app.shape('replies', [
    { path: CHRONIC, body: {}, times: 1 },
    { path: CHRONIC, status: 404 },
  ]);
  await app.tap('Try again');
  await expect(page.getByText(/contact support/)).toBeVisible();
  await app.tap('Try again');
  await expect(page.getByText('No authorisations found.')).toBeVisible();
  // The reply may have the conditions of others.
  await app.shape('replies', [{ path: CHRONIC, body: { medicationAuthorizations: [condition('00', 'Asthma')] } }]);
  await app.tap('Back', 'Continue');
  await expect(page.getByText('Chronic conditions')).toBeVisible();
  await expect(page.getByText('No authorisations found.')).toBeVisible();
  const asked = await app.requests(CHRONIC);
  expect(new Set(asked.map(({ body }) => JSON.parse(body).dependantCode))).toEqual(new Set(['01']));
});

test('without a chosen person a dependant sees only his own conditions, and the main member whose each one is', async ({
  app,
  page,
}) => {
  const medicationAuthorizations = [condition('00', 'Asthma'), condition('01', 'Gout'), condition('02', 'Epilepsy')];
  await app.shape('replies', [{ path: CHRONIC, body: { medicationAuthorizations } }]);
  const agree = async () => {
    await page.getByRole('switch', { name: 'I agree to the terms and conditions' }).click();
    await app.tap('Continue');
  };
  await app.openFromNotification('/chronic-authorisations-conditions', themba);
  await agree();
  await expect(page.getByRole('button', { name: /Gout/ })).toBeVisible();
  await expect(page.getByText(/Asthma|Epilepsy/)).toHaveCount(0);

  await app.tap('Back', 'Back');
  await app.signOut();
  await app.signIn(naledi);
  await app.tap('Something new');
  await agree();
  for (const row of [/Asthma.*Naledi/, /Gout.*Themba/, /Epilepsy.*Amo/])
    await expect(page.getByRole('button', { name: row })).toBeVisible();
});

test('requests medicine with a doctor and a document; a refusal keeps the answers', async ({ app, page }) => {
  await app.openFromNotification('authorisations', themba);
  await app.tap('New Authorisation');
  await app.tap('Medicine');
  await page.getByLabel('Condition name').fill('Asthma');
  await page.getByLabel('ICD-10').fill('J45.9');
  await expect(page.getByRole('button', { name: 'Add medicine' })).toBeHidden();
  await page.getByRole('button', { name: /^Provider name/ }).click();
  await page.getByLabel('Doctor First name').fill('Lerato');
  await page.getByLabel('Doctor Surname').fill('Dube');
  await app.tap('Search');
  await page.getByRole('button', { name: /Dr L Dube/ }).click();
  await app.isAccessible();

  await app.tap('Add medicine');
  await page.getByLabel('Medicine name').fill('Inhaler');
  await page.getByLabel('Medicine strength').fill('200 mcg');
  await page.getByLabel('Medicine frequency').fill('Twice a day');
  await app.tap('Save and continue');
  await app.shape('replies', [{ path: MAIL, body: { error: 'Message not sent' }, times: 1 }]);
  // "Back" returns to the form, and sends nothing.
  await app.tap('Send request');
  await expect(app.button('Skip')).toBeVisible();
  await page.goBack();
  await app.tap('Send request');
  await app.tap('Skip');
  await expect(page.getByText('Request not submitted')).toBeVisible();
  await app.tap('OK');

  await app.tap('Send request');
  await app.attach('Add Document', 'prescription.pdf');
  await expect(page.getByText('Success')).toBeVisible();
  const [refused, accepted] = await mails(app);
  expect(refused?.fileName).toBeUndefined();
  expect(accepted).toMatchObject({
    fileName: 'prescription.pdf.pdf',
    payload: JSON.stringify({
      conditionName: 'Asthma',
      diagnosisCode: 'J45.9',
      prescriberName: 'Dr L Dube',
      prescriberPracticeNumber: '0145678',
      medication: [
        {
          medicationName: 'Inhaler',
          medicationStrength: '200 mcg',
          medicationFrequency: 'Twice a day',
          additionalInformation: null,
        },
      ],
      additionalInformation: '',
      beneficiaryNumber: '01',
      memberNumber: '004127758',
    }),
  });
});
