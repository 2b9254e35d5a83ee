import { expect, naledi, test, themba } from './world';

const PHR = '/product/v1/phr';

test('sets up the health record with measurements, a questionnaire and a device', async ({ app, page }) => {
  await app.openService('Personal health record');
  await expect(page.getByRole('heading', { name: 'Welcome to your PHR!' })).toBeVisible();
  await app.isAccessible();
  for (const place of [2, 3, 4, 5]) {
    await app.tap('Next');
    await expect(page.getByRole('img', { name: `Page ${place} of 6` })).toBeVisible();
  }
  await app.tap('Next');
  await app.tap('Got it!');
  await app.isAccessible();
  await app.tap("Let's begin");

  await page.getByLabel('Weight').fill('8');
  await app.tap('Next');
  await expect(page.getByText('Please enter your height')).toBeVisible();
  await page.getByLabel('Height').fill('180');
  await app.tap('Next');
  await expect(page.getByText('Weight must be between 20 and 300 kg')).toBeVisible();
  await app.isAccessible();
  await page.getByLabel('Weight').fill('82,5');
  await app.tap('Next');
  await expect(page.getByText('Please write each value as a number, such as 5.4')).toBeVisible();
  await page.getByLabel('Weight').fill('82');
  await app.tap('Next');
  const question = { stepId: 0, title: 'Are you well?', wizardWidget: { type: 'long-text-widget', text: 'I am.' } };
  const definition = { title: 'Lifestyle', submitOn: [0], url: `${app.url}/product/answers/lifestylequestionbot` };
  await app.shape('replies', {
    path: '/product/v2/questionnaires/*',
    body: { ...definition, stepDetails: [{ ...question, nextStep: { nextButtonLabel: 'Send', stepId: 1 } }] },
  });
  await app.tap('Take questionnaire', 'Send', 'Next', 'Connect Now', 'Choose a device');
  await page.frameLocator('iframe').getByRole('link').click();
  await app.tap('Back to menu', 'Next');

  await page.getByRole('tab', { name: 'Clinical Indicators' }).click();
  await expect(page.getByText('25.3')).toBeInViewport();
  await app.isAccessible();
  await page.goBack();
  await page.getByRole('button', { name: /^Personal health record/ }).click();
  await expect(page.getByRole('tab', { name: 'Health Summary' })).toBeVisible();
});

test('tabs scroll to each part and follow the scrolling; a new value appears without moving the page', async ({
  app,
  page,
}) => {
  await app.openHealthRecord();
  const tab = (name: string) => page.getByRole('tab', { name });
  await page.getByRole('button', { name: 'High blood pressure' }).click();
  await expect(page.getByText('Amlodipine 5mg').first()).toBeVisible();
  await tab('Consultations').click();
  await expect(page.getByRole('heading', { name: 'Consultation History' })).toBeInViewport();
  await expect(tab('Consultations')).toHaveAttribute('aria-selected', 'true');
  await page.mouse.move(200, 500);
  // Browsers ignore the wheel during their own smooth scrolling.
  await expect(async () => {
    await page.mouse.wheel(0, -10_000);
    await expect(tab('Health Summary')).toHaveAttribute('aria-selected', 'true', { timeout: 500 });
  }).toPass();

  await tab('Clinical Indicators').click();
  const summaries = async () => (await app.requests(`${PHR}/summary`)).length;
  const before = await summaries();
  await page.getByRole('button', { name: 'Capture Now, Glucose' }).click();
  await page.getByRole('textbox').fill('5.1');
  await app.tap('Add');
  await app.tap('Done');
  await expect(page.getByText('5.1')).toBeInViewport();
  expect(await summaries()).toBe(before + 1);
});

test('a newly linked device shows as connected', async ({ app }) => {
  const body = { status: {}, wearable: {}, hasLinkedWearables: false };
  await app.shape('replies', { path: `${PHR}/summary`, body });
  await app.openHealthRecord();
  await expect(app.button('My Device Connect Now, not connected')).toBeVisible();
  await app.shape('replies', []);
  await app.tap('My Device Connect Now, not connected');
  await expect(app.button('Choose a device')).toBeVisible();
  await app.tap('Back');
  await expect(app.button('My Watch, connected')).toBeVisible();
});

test('shares the report only after a warning that it has no password', async ({ app, page }) => {
  await app.openHealthRecord();
  const asked = async () => (await app.requests(`${PHR}/report`)).length;
  await app.tap('Share now');
  await expect(page.getByText(/not password protected/)).toBeVisible();
  await app.tap('Cancel');
  expect(await asked()).toBe(0);

  // Nothing opens over another page, which may be in somebody else's hands.
  await app.shape('replies', { path: `${PHR}/report`, hold: true, times: 1 });
  await app.tap('Share now', 'Share now', 'Back');
  await app.release();
  await expect(page.getByText('Your document is ready')).toBeVisible();
  const late = page.waitForEvent('download');
  await app.tap('Share');
  await late;
  await app.choose('Personal health record');

  await app.shape('replies', { path: `${PHR}/report`, status: 500, times: 1 });
  await app.tap('Share now');
  await app.tap('Share now');
  await expect(page.getByText(/contact support/)).toBeVisible();
  await app.tap('OK');

  const download = page.waitForEvent('download');
  await app.tap('Share now');
  await app.tap('Share now');
  expect((await download).suggestedFilename()).toBe('Personal health record.pdf');
});

test('a failed, an empty and a partly unreadable record show different messages', async ({ app, page, context }) => {
  const summary = `${PHR}/summary`;
  await app.shape('replies', [
    { path: summary, status: 500, times: 1 },
    { path: summary, body: { status: { medications: 'timedOut' }, wearable: {} } },
  ]);
  await app.openHealthRecord();
  await expect(page.getByText(/^Unable to fetch PHR data/)).toBeVisible();
  await app.tap('RETRY');
  for (const text of ['No chronic conditions data available.', 'Unlock your clinical results!'])
    await expect(page.getByText(text)).toBeVisible();
  await expect(page.getByText('This could not be read. Please try again later.')).toHaveCount(1);
  await expect(page.getByText('No claim medication available.')).toBeHidden();
  await expect(page.getByText('Your health score is not known yet')).toBeVisible();
  await app.isAccessible();

  // Capturing a value keeps the scroll position.
  const locked = page.getByText('Unlock your clinical results!');
  await page.getByRole('tab', { name: 'Clinical Indicators' }).click();
  await expect(locked).toBeInViewport({ ratio: 1 });
  await app.tap('Capture results', 'Glucose');
  await page.getByRole('textbox').fill('5.1');
  const rereading = page.waitForResponse(`**${summary}`);
  await app.tap('Add', 'Done', 'Back');
  await expect(locked).toBeInViewport();
  await rereading;

  await context.setOffline(true);
  await page.goBack();
  await app.choose('Personal health record');
  // The home below it may say the same.
  await expect(page.getByText('No connection').last()).toBeVisible();
  await expect(page.getByText('No chronic conditions data available.')).toBeVisible();

  await context.setOffline(false);
  await app.shape('replies', []);
  await app.move('hidden');
  await app.move('visible');
  await expect(page.getByRole('button', { name: 'High blood pressure' })).toBeVisible();
});

test("the next member sees nothing of the previous member's record", async ({ app, page }) => {
  await app.openHealthRecord();
  await expect(page.getByRole('button', { name: 'High blood pressure' })).toBeVisible();
  await page.goBack();
  await app.tap('Back');
  await app.signOut();

  await app.signIn(themba);
  await app.shape('replies', { path: `${PHR}/summary`, hold: true });
  await app.chooseService('Personal health record');
  await app.tap("Let's begin", 'Skip', 'Skip', 'Skip');
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expect(page.getByRole('button', { name: 'High blood pressure' })).toHaveCount(0);
  await app.release();
  await expect(page.getByRole('button', { name: 'Type 2 diabetes' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'High blood pressure' })).toHaveCount(0);
});

test("shows last year's blood pressure and the normal range two taps from the home", async ({ app, page }) => {
  await app.open();
  await app.signIn(naledi);
  await page.getByRole('button', { name: /^Blood pressure and BMI/ }).click();
  await page.getByRole('tab', { name: 'Blood Pressure' }).click();
  await expect(page.getByText('146/92')).toBeVisible();
  await expect(page.getByText('Good is an upper number of less than 135.')).toBeVisible();
});
