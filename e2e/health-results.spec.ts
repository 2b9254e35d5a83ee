import type { Locator } from '@playwright/test';
import { type App, expect, naledi, test, themba } from './world';

const GRAPHS = '/product/v1/phr/graph/*';
const SUBMIT = '/product/v1/phr/submit/indications';
const INPUTS = '/product/v1/phr/inputs/indications';

/** Number of submitted values. */
const sent = async (app: App): Promise<number> => (await app.requests(SUBMIT)).length;

async function type(app: App, values: Record<string, string>): Promise<void> {
  for (const [label, value] of Object.entries(values)) await app.page.getByLabel(label).fill(value);
}

test('captures each type of value and shows it', async ({ app, page }) => {
  const captures: { tab: string; values: Record<string, string>; note: string; seen: string }[] = [
    { tab: 'BMI', values: { Weight: '82', Height: '180' }, note: 'New result added: 25.3 kg/m2', seen: '25.3 kg/m2' },
    {
      tab: 'Blood Pressure',
      values: { Systolic: '151', Diastolic: '93' },
      note: 'New result added 151/93 mmHg',
      seen: '151 over 93 mmHg',
    },
    {
      tab: 'Cholesterol',
      values: { 'Cholesterol, ': '4.9' },
      note: 'New result added: 4.9 mmol/L',
      seen: '4.9 mmol/L',
    },
    { tab: 'Glucose', values: { 'Glucose, ': '5.4' }, note: 'New result added: 5.4 mmol/L', seen: '5.4 mmol/L' },
  ];
  await app.openHealthRecord();
  await page.getByRole('button', { name: /^Clinical Data/ }).click();
  for (const { tab, values, note, seen } of captures) {
    await page.getByRole('tab', { name: tab }).click();
    await app.tap('Add result');
    await type(app, values);
    await app.tap('Add');
    await expect(page.getByText('Your data has been added successfully')).toBeVisible();
    await app.tap('Done');
    await expect(page.getByText(note)).toBeVisible();
    await expect(page.getByLabel(seen, { exact: true }).last()).toBeVisible();
    await expect(page.getByRole('button', { name: 'Period: Today' })).toBeVisible();
  }
  await app.isAccessible();
  // Choosing another period hides the note about the new result.
  await app.tap('Period: Today', 'Year');
  await expect(page.getByText('Captured', { exact: true })).toBeVisible();

  await page.goBack();
  for (const shown of ['25.3 kg/m2', '5.4 mmol/L']) await expect(page.getByText(shown, { exact: true })).toBeVisible();
  for (const shown of ['151 over 93 mmHg', '4.9 mmol/L']) await expect(page.getByLabel(shown)).toBeVisible();
});

test('a refused value shows the reason and stays; a double tap sends it once', async ({ app, page, context }) => {
  await app.openFromNotification('/ClinicalResultsBreakdown');
  await app.tap('Add result', 'Add');
  await expect(page.getByText('Please enter your weight & height')).toBeVisible();
  await app.isAccessible();
  await type(app, { Weight: '500', Height: '180' });
  await app.tap('Add');
  await expect(page.getByText('Weight must be between 20 and 300 kg')).toBeVisible();
  await app.tap('RETRY');
  await expect(page.getByLabel('Weight')).toHaveValue('500');

  await type(app, { Weight: '82,5' });
  await app.tap('Add');
  await expect(page.getByText('Please write each value as a number, such as 5.4')).toBeVisible();
  await app.tap('RETRY');
  await type(app, { Weight: '82.5' });
  await context.setOffline(true);
  await app.tap('Add');
  await expect(page.getByText('Please check your Internet connection and try again.')).toBeVisible();
  await app.tap('RETRY');
  await context.setOffline(false);
  expect(await sent(app)).toBe(1);

  await app.shape('replies', { path: SUBMIT, hold: true });
  await app.tapInPlace(app.button('Add'), { times: 2, every: 50 });
  await app.release();
  await expect(page.getByText('Your data has been added successfully')).toBeVisible();
  // The page shows the new value, no matter how the sheet is closed.
  await page.keyboard.press('Escape');
  await expect(page.getByText('New result added: 25.5 kg/m2')).toBeVisible();
  expect(await sent(app)).toBe(2);
});

test('adds a value while the graph is still loading, and keeps it after an expired session', async ({ app, page }) => {
  await app.openFromNotification('/ClinicalResultsBreakdown');
  await page.getByRole('tab', { name: 'Glucose' }).click();
  await expect(page.getByRole('button', { name: 'Add result' })).toBeVisible();
  await app.shape('replies', [
    { path: GRAPHS, hold: true },
    { path: SUBMIT, status: 401, times: 1 },
  ]);
  await app.tap('Add result');
  await type(app, { 'Glucose, ': '5.2' });
  await app.tap('Add');
  await expect.poll(() => sent(app)).toBe(1);
  await expect(page.getByRole('heading', { name: 'Please sign in again' })).toBeVisible();
  await app.tap('Sign in');
  await app.tellWho(naledi);
  await expect(page.getByLabel('Glucose, ')).toHaveValue('5.2');
  await app.tap('Add', 'Done');
  // The button that had the focus is gone.
  await expect(page.locator(':focus')).toHaveText('New result added: 5.2 mmol/L');
});

test('a late answer leaves the member on the tab that she has opened since', async ({ app, page }) => {
  await app.openFromNotification('/ClinicalResultsBreakdown');
  await app.tap('Add result');
  await type(app, { Weight: '82', Height: '180' });
  await app.shape('replies', { path: SUBMIT, hold: true });
  const answered = page.waitForResponse(`**${SUBMIT}`);
  await app.tap('Add');
  await page.keyboard.press('Escape');
  await page.getByRole('tab', { name: 'Glucose' }).click();
  await app.release();
  await answered;
  await page.getByRole('tab', { name: 'Glucose', selected: true }).click();
  await expect(page.getByRole('button', { name: 'Period: Year' })).toBeVisible();
  await page.getByRole('tab', { name: 'BMI' }).click();
  await expect(page.getByText('25.3 kg/m2')).toBeVisible();
});

test('reports a refusal even after the sheet was closed', async ({ app, page }) => {
  await app.shape('replies', { path: SUBMIT, hold: true });
  await app.openFromNotification('/ClinicalResultsBreakdown');
  await app.tap('Add result');
  await type(app, { Weight: '500', Height: '180' });
  await app.tap('Add');
  await page.keyboard.press('Escape');
  await app.release();
  await expect(page.getByText('Weight must be between 20 and 300 kg')).toBeVisible();
});

test('a value in flight at the sign-out is never added to the next member', async ({ app, page }) => {
  await app.openFromNotification('/ClinicalResultsBreakdown');
  await app.shape('replies', { path: INPUTS, hold: true });
  await page.getByRole('tab', { name: 'Glucose' }).click();
  await app.tap('Add result');
  await type(app, { 'Glucose, ': '17.3' });
  await app.tap('Add');
  await app.hasAsked(INPUTS);
  await page.keyboard.press('Escape');
  await page.goBack();
  await app.signOut();

  await app.signIn(themba);
  await app.tap('Continue', 'Something new');
  const answered = page.waitForResponse(`**${INPUTS}`);
  await app.release();
  await answered;
  await page.getByRole('tab', { name: 'Glucose' }).click();
  await expect(page.getByRole('button', { name: 'Add result' })).toBeVisible();
  await expect(page.getByText('17.3')).toHaveCount(0);
  expect(await sent(app)).toBe(0);
});

test('after a lost reply reports success only if the record holds the value', async ({ app, page }) => {
  await app.openFromNotification('/ClinicalResultsBreakdown');
  const capture = async (weight: string) => {
    const valuesOfToday = page.waitForResponse((reply) => reply.request().postData()?.includes('"today"') ?? false);
    await app.tap('Add result');
    await type(app, { Weight: weight, Height: '180' });
    await valuesOfToday;
    await app.tap('Add');
  };
  await app.shape('replies', { path: SUBMIT, drop: true });
  await capture('82');
  await expect(page.getByText('We cannot say yet')).toBeVisible();
  await expect(page.getByText(/This may have worked, though no answer has come/)).toBeVisible();
  await app.tap('Done');

  await app.shape('replies', { path: SUBMIT, drop: true, works: true });
  await capture('83');
  await expect(page.getByText('Your data has been added successfully')).toBeVisible();
});

test('a reading in flight when the app is closed is told on the next home; one that she saw stored is not', async ({
  app,
  page,
}) => {
  await app.openFromNotification('/ClinicalResultsBreakdown');
  await app.tap('Add result');
  await type(app, { Weight: '82', Height: '180' });
  await app.tap('Add');
  await expect(page.getByText('Your data has been added successfully')).toBeVisible();
  await app.tap('Done');
  await page.getByRole('tab', { name: 'Glucose' }).click();
  await app.tap('Add result');
  await type(app, { 'Glucose, ': '5.2' });
  await app.shape('replies', { path: SUBMIT, hold: true, times: 1 });
  await app.tap('Add');
  await expect.poll(() => sent(app)).toBe(2);
  await page.reload();
  await app.signInToNews(/^We cannot say yet what became of your glucose reading/);
  await app.tap('Take me there');
  await expect(page.getByRole('tab', { name: 'Glucose' })).toBeVisible();
});

test('shows other periods, empty ones, and errors with a retry', async ({ app, page }) => {
  const latest = (graph: Locator) => graph.getAttribute('aria-valuetext');
  await app.openFromNotification('/ClinicalResultsBreakdown');
  const year = page.getByRole('slider', { name: 'BMI over the last year' });
  expect(await latest(year)).toMatch(/^\w{3} [\d.]+ kg\/m2, /);
  await app.isAccessible();
  const path = '/product/v1/phr/graph/bmi';
  await app.shape('replies', { path, status: 401, times: 1 });
  await app.tap('Period: Year', '6 Months');
  await expect(page.getByText('Please sign in again')).toBeVisible();
  await app.shape('replies', { path, status: 500, times: 1 });
  await app.tap('Period: 6 Months', '3 Months');
  await expect(page.getByText('Could not retrieve BMI data')).toBeVisible();
  await app.tap('RETRY');
  await expect(page.getByRole('slider', { name: 'BMI over the last 3 months' })).toBeVisible();
  await app.tap('Period: 3 Months', 'Today');
  // The last value still shows.
  await expect(page.getByText('Nothing today')).toBeVisible();
  await expect(page.getByText('24.5 kg/m2')).toBeVisible();
  await app.isAccessible();
  await app.tap('View Data Source, clinical results');
  await expect(page.getByRole('heading', { name: 'Self-captured Data' })).toBeVisible();
  await app.isAccessible();
});

test('compares the parts of the score in two months', async ({ app, page }) => {
  await app.openFromNotification('/HealthScoreBreakdown');
  await expect(page.getByRole('slider', { name: /^Health Summary over the last year/ })).toBeVisible();
  await page.getByRole('button', { name: 'What influences my Health Summary?' }).click();
  await expect(page.getByRole('img', { name: 'high' })).toHaveCount(4);
  await app.isAccessible();
  const asked = async () =>
    (await app.requests('/product/v1/phr/compare/healthscore')).map(({ body }) => JSON.parse(body));
  await page.getByRole('button', { name: /^Second month/ }).click();
  await page.getByRole('button', { name: /^Mar / }).click();
  await expect.poll(async () => (await asked()).at(-1)?.dateTwo).toMatch(/^\d{4}-03-01$/);
  // There is no score for that month.
  await expect(page.getByRole('img', { name: 'not known' })).toHaveCount(11);
});

test('shows the data of a fitness device; without one opens the page to link it, once', async ({ app, page }) => {
  await app.openFromNotification('/WearableResultDetails?lastUpdated=4 May 2026', themba);
  await expect(page.getByText('4 May 2026')).toBeVisible();
  await page.getByRole('tab', { name: 'Sleep' }).click();
  await expect(page.getByText(/^Your average sleep duration over the last year is \dh\d\d\.$/)).toBeVisible();
  await app.isAccessible();
  await app.tap('Period: Year', 'Today');
  await expect(page.getByLabel('7.5 hours')).toBeVisible();
  await app.isAccessible();

  await page.goBack();
  const none = { dateType: 'year', totalDataPoints: 0, dataPoints: [] };
  await app.shape('replies', { path: GRAPHS, hold: true, body: { data: { name: 'Fitness device', data: none } } });
  const answered = page.waitForResponse('**/graph/wearable');
  await app.tap('Something new');
  // The home has a button of that name too.
  await expect(page.getByRole('heading', { name: 'My Personal Health Record' })).toBeVisible();
  await app.tap('Support');
  await expect(app.button('START CHAT')).toBeVisible();
  await app.release();
  await answered;
  // It waits until the member comes back from the page that she has opened.
  const offer = page.getByRole('button', { name: 'Choose a device' });
  await expect(offer).toBeHidden();
  await page.goBack();
  await expect(offer).toBeVisible();
  await page.goBack();
  await expect(page.getByText('No heart rate data available', { exact: true })).toBeVisible();
  await expect(page.getByText('Connected')).toBeHidden();
});

test("never reports a lost reading as added because of a clinic's reading", async ({ app, page }) => {
  await app.openFromNotification('/ClinicalResultsBreakdown');
  await page.getByRole('tab', { name: 'Glucose' }).click();
  await app.tap('Add result');
  await type(app, { 'Glucose, ': '17.3' });
  await app.shape('replies', { path: SUBMIT, hold: true, drop: true, times: 1 });
  await app.tap('Add');
  await expect.poll(() => sent(app)).toBe(1);
  const { headers, body = '' } = (await app.requests(SUBMIT)).at(-1) ?? {};
  await page.request.post(`${app.url}${SUBMIT}`, { headers, data: body.replace('17.3', '9.9') });
  await app.release();
  await expect(page.getByText(/This may have worked/)).toBeVisible();
  await expect(page.getByText('Your data has been added successfully')).toBeHidden();
});
