import { expect, naledi, test } from './world';

test('shows the body mass index, and keeps height and weight when sending fails', async ({ app, page, context }) => {
  const push = '/product/kelo-allegra-api/tsy/api/v1/Ombrix/ClientDataPush';
  await app.shape('replies', { path: push, status: 400, body: 'Please check your height', times: 1 });
  await app.openService('Body mass index');
  const height = page.getByRole('slider', { name: 'Your height' });
  const { width = 0 } = (await height.boundingBox()) ?? {};
  await height.click({ position: { x: width - 5, y: 20 } });
  await expect(page.getByText('250')).toBeVisible();
  await height.click({ position: { x: width * 0.7, y: 20 } });
  await height.press('ArrowUp');
  // What she has not set herself is no answer.
  await expect(app.button('Submit')).toBeDisabled();
  const chosen = await height.getAttribute('aria-valuetext');
  await page.getByRole('spinbutton', { name: 'Your Weight' }).fill('');
  await expect(app.button('Submit')).toBeDisabled();
  await app.tap('Your Weight, less', 'Your Weight, more');
  await page.getByRole('spinbutton', { name: 'Your Weight' }).fill('79');
  await app.tap('Your Weight, more');
  await app.isAccessible();

  await app.tap('Submit');
  await expect(page.getByText('Please check your height')).toBeVisible();
  await app.tap('OK');
  await context.setOffline(true);
  await app.tap('Submit');
  await expect(page.getByText('Please check your Internet connection and try again.')).toBeVisible();
  await app.tap('OK');
  await context.setOffline(false);
  await expect(height).toHaveAttribute('aria-valuetext', chosen ?? '');

  await app.shape('replies', { path: '/product/v1/bmi/details/tsy', status: 503, times: 1 });
  await app.tap('Submit', 'Try again');
  await expect(page.getByText('Your BMI')).toBeVisible();
  await expect(page.getByText(/^2\d(\.\d)?$/)).toBeVisible();
  await app.isAccessible();
  await app.tap('What is a BMI');
  await expect(page.getByRole('heading', { name: 'What is a BMI' })).toBeVisible();
  await page.goBack();
  await app.tap('Got it');
  await expect(page.getByRole('heading', { name: 'All services' })).toBeVisible();
});

test('who sends another height while the first is on its way is told what became of that', async ({ app, page }) => {
  const push = '/product/kelo-allegra-api/tsy/api/v1/Ombrix/ClientDataPush';
  const send = async (key: string) => {
    await app.choose('Body mass index');
    await page.getByRole('slider', { name: 'Your height' }).press(key);
    await app.tap('Your Weight, more', 'Submit');
  };
  await app.shape('replies', { path: push, hold: true });
  await app.open();
  await app.signIn(naledi);
  await app.tap('All services');
  await send('ArrowUp');
  await app.hasAsked(push);
  await page.goBack();
  await send('ArrowDown');
  await expect(page.getByText('We will tell you what became of that one.')).toBeVisible();
  await app.tap('OK');
  await app.release();
  await expect(page.getByText('Your BMI is ready.')).toBeVisible();
});

test('only her own consent joins a member to the wellness programme, and she can withdraw it', async ({
  app,
  page,
  context,
}) => {
  const update = '/administrator/consents/TSY/update';
  const answers = '/administrator/consents/TSY/004127758/beneficiaries/00';
  const registration = '/partner/api/v1/Ombrix/RegisterPatientForHealthScore';
  const sent = async () =>
    (await app.requests())
      .filter(({ path }) => path === update || path === registration)
      .map(({ path, body }) => path === update && JSON.parse(body).entry[0].resource)
      .map(({ except, period }) => except?.[0].type ?? (period ? Object.keys(period)[0] : 'registered'));
  await page.clock.install();
  await app.shape('config', { modules: { vivra: true } });
  await app.shape('replies', { path: answers, body: { entry: [] } });
  await app.openService('Wellness');
  await expect(page.getByText('Welcome to vivra ✨')).toBeVisible();
  await app.isAccessible();
  expect(await sent()).toEqual([]);

  await page.goBack();
  await app.choose('Consent');
  await app.choose('Wellness programme');
  await page.getByRole('radio', { name: 'Yes' }).click();
  await app.shape('replies', []);
  await app.tap('SAVE');
  await expect(page.getByText('Please note that changes')).toBeVisible();
  // The home reads her health score as soon as she allows it.
  await expect.poll(sent).toEqual(['permit', 'registered']);
  await app.hasAsked('/partner/api/v1/Ombrix/GetLatestScoreList');

  // A consent can be changed once a day.
  await page.clock.fastForward('24:00:00');
  await app.choose('Wellness programme Consent granted');
  await page.getByRole('radio', { name: 'No' }).click();
  const refused = { Response: { resultCode: 422, stackTrace: 'Not today' } };
  await app.shape('replies', { path: update, status: 400, body: refused, times: 1 });
  await app.tap('SAVE');
  await expect(page.getByText('Not today')).toBeVisible();
  await app.tap('OK');
  await context.setOffline(true);
  await app.tap('SAVE');
  await expect(page.getByText('Please check your Internet connection and try again.')).toBeVisible();
  await app.tap('OK');
  await context.setOffline(false);
  await app.tap('SAVE');
  await expect(page.getByText('Please note that changes')).toBeVisible();
  expect(await sent()).toEqual(['permit', 'registered', 'end', 'end']);
});

test('after a "No", even one without an answer, the partner learns nothing more and the home has no score', async ({
  app,
  page,
}) => {
  await app.openService('Consent');
  await app.choose('Wellness programme');
  await page.getByRole('radio', { name: 'No' }).click();
  const before = (await app.requests()).length;
  await app.shape('replies', { path: '/administrator/consents/TSY/update', drop: true });
  await app.tap('SAVE');
  await expect(page.getByText('We cannot say yet')).toBeVisible();
  await app.tap('OK', 'Back');
  await app.choose('Body mass index');
  await page.getByRole('slider', { name: 'Your height' }).press('ArrowUp');
  await app.tap('Your Weight, more', 'Submit');
  await expect(page.getByText('Your BMI')).toBeVisible();
  await app.tap('Got it', 'Back');
  await expect(page.getByText('Your health score is not known yet')).toBeVisible();
  await expect(page.getByText('Not up to date')).toBeHidden();
  const since = (await app.requests()).slice(before).map(({ path }) => path);
  expect(since.filter((path) => path.includes('Ombrix'))).toEqual([]);
});

test('opens reports as a PDF or a page, and shows a message for missing and failed ones', async ({
  app,
  page,
  context,
}) => {
  const records = '/partner/api/v2/HealthRecord/GetHealthRecord';
  const reports = '/partner/api/v2/HealthReport/GetHealthReport*';
  await app.shape('replies', { path: records, status: 503, times: 1 });
  await app.openFromNotification('/wellness-reports');
  await app.tap('Try again');
  await expect(page.getByText('Wellness Screening')).toBeVisible();
  await app.isAccessible();

  await context.setOffline(true);
  await app.choose('Wellness Screening');
  await expect(page.getByText('No connection')).toBeVisible();
  await context.setOffline(false);
  await expect(page.frameLocator('iframe').getByText('Cholesterol: 4.6')).toBeVisible();
  await page.goBack();

  for (const [reply, message] of [
    [{ reports: [] }, 'No report found'],
    [{ reports: [{ mimeType: 'PDF', report: 'no document' }] }, 'This report cannot be shown here'],
  ] as const) {
    await app.shape('replies', { path: reports, body: reply, times: 1 });
    await app.choose('Blood Pressure Check');
    await expect(page.getByText(message)).toBeVisible();
    await app.tap('Back');
  }
  await app.choose('Blood Pressure Check');
  await expect(page.getByRole('button', { name: 'Share' })).toBeVisible();
  await expect(page.locator('canvas')).toBeVisible();
  await page.goBack();

  // The timeline opens the same report.
  await app.shape('replies', []);
  await page.reload();
  await app.signIn(naledi);
  await app.chooseService('Your visits');
  await app.choose('Wellness Screening');
  await expect(page.frameLocator('iframe').getByText('Cholesterol: 4.6')).toBeVisible();

  // The usage log names the visits, but not the measurements.
  const told = (await app.requests('/product/reporting')).map(({ body }) => body);
  expect(told.join()).toContain('Blood Pressure Check');
  expect(told.join()).not.toMatch(/systolic|cholesterol/i);
});

test('shows the BMI while nobody knows what she has said, and sends the partner nothing', async ({ app, page }) => {
  await app.openService('Body mass index');
  await app.hasAsked('/partner/api/v1/Ombrix/GetLatestScoreList');
  const before = (await app.requests()).length;
  await app.shape('replies', { path: '/administrator/consents/TSY/004127758/*', status: 503 });
  await page.getByRole('slider', { name: 'Your height' }).press('ArrowUp');
  await app.tap('Your Weight, more', 'Submit');
  await expect(page.getByText('Your BMI')).toBeVisible();
  const since = (await app.requests()).slice(before).map(({ path }) => path);
  expect(since.filter((path) => path.includes('Ombrix'))).toEqual([]);
});
