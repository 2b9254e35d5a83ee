import { type App, expect, test, themba } from './world';

const DATA = '/product/v1/phr/data';

/** The requested periods, in order. */
const periods = async (app: App): Promise<string[]> =>
  (await app.requests(DATA)).map(({ body }) => JSON.parse(body)).map(({ dateFrom, dateTo }) => `${dateFrom} ${dateTo}`);

const histories = [
  ['consultations', 'venter', 'Dr L Venter', 'Dr B Nkosi', 'No consultation data for this timeframe.'],
  ['admissions', 'ARTHRO', 'Dr L Venter', null, 'No admission data for this timeframe.'],
  ['medication', 'ibu', 'Ibuprofen 400mg', 'Paracetamol 500mg', 'No medication data for this timeframe.'],
  ['pathology', 'kidney', 'Kidney Function', 'Full Blood Count', 'No pathology history for this timeframe.'],
  ['screenings', 'paper', 'Paper Moon Pharmacy', 'Umoya Clinic', 'No physical screening history is available.'],
] as const;

test('each part of the record has a history that can be filtered by period and text', async ({ app, page }) => {
  await app.openHealthRecord();
  const history = page.getByRole('main').last();
  for (const [part, text, found, other, none] of histories) {
    await app.tap(`View all, ${part}`);
    await expect(history.getByRole('searchbox')).toBeVisible();
    await expect(history.getByText(other ?? found).first()).toBeVisible();
    await app.isAccessible();
    await history.getByRole('searchbox').fill(text);
    await expect(history.getByText(found)).toHaveCount(1);
    if (other) await expect(history.getByText(other)).toHaveCount(0);
    await history.getByRole('searchbox').fill('nothing of that name');
    await expect(history.getByText('Nothing found for “nothing of that name” in this timeframe.')).toBeVisible();
    await app.tap('Select a date: Year', 'Today');
    await expect(history.getByText(none)).toBeVisible();
    await app.tap('Back');
  }
});

test('an entry opens and closes by keyboard, and stays open when scrolled out of view', async ({ app, page }) => {
  const admission = (number: number) => ({ practitioner: `DR ${number}`, procedure: `STITCH ${number}` });
  const info = { page: {}, dateRange: {} };
  const data = Array.from({ length: 1000 }, (_, index) => admission(index + 1));
  await app.shape('replies', { path: `${DATA}/admissions`, body: { info, data } });
  await app.openFromNotification('/AdmissionHistory');
  const entry = page.getByRole('button', { name: 'Dr 15 (Unknown), Unknown Date' });
  const details = page.getByText('Stitch 15', { exact: true });
  await entry.press('Enter');
  await expect(details).toBeVisible();
  await entry.press('Enter');
  await expect(details).toHaveCount(0);
  await entry.click();
  await expect(details).toBeVisible();

  // The list always renders the last touched entry and the first ten.
  await page.getByRole('button', { name: 'Dr 16 (Unknown), Unknown Date' }).click();
  await page.mouse.move(200, 600);
  const scroll = (by: number, until: () => Promise<void>) =>
    expect(async () => {
      await page.mouse.wheel(0, by);
      await until();
    }).toPass();
  await scroll(1_000, () => expect(details).toHaveCount(0, { timeout: 200 }));
  await scroll(-1_000, () => expect(details).toBeVisible({ timeout: 200 }));
  await expect(entry).toHaveAttribute('aria-expanded', 'true');
});

test('at 01:30 on a leap day it requests periods by the local calendar, and only when they are chosen', async ({
  app,
  page,
}) => {
  await page.clock.install({ time: '2028-02-28T23:30:00Z' });
  await app.openFromNotification('/AdmissionHistory');
  const asked = ['2027-02-28 2028-02-29'];
  const expectAsked = async (...more: string[]) => {
    asked.push(...more);
    await expect.poll(() => periods(app)).toEqual(asked);
  };
  await expectAsked();
  await app.tap('Select a date: Year', 'Month');
  await expectAsked('2028-01-01 2028-02-29');
  await app.tap('Select a date: Month', 'Month');
  await expectAsked('2028-01-01 2028-02-29');

  await app.tap('Select a date: Month', 'Custom Date', '2028-02-29 2028-02-29');
  await app.tap('Mon 7 Feb 2028', 'OK', 'Wed 9 Feb 2028', 'OK');
  // Wait until it has faded in.
  await expect(page.getByRole('dialog', { name: 'Select a date range' })).toBeVisible();
  await app.isAccessible();
  await app.tap('Cancel');
  await expect(app.button('Select a date: Month')).toBeVisible();
  await app.tap('Select a date: Month', 'Custom Date', '2028-02-29 2028-02-29');
  await app.tap('Mon 7 Feb 2028', 'OK', 'Wed 9 Feb 2028', 'OK', 'Ok');
  await expectAsked('2028-02-07 2028-02-09');
  // Cancelling the calendar picks no days.
  await app.tap('Select a date: Custom Date', 'Custom Date', '2028-02-07 2028-02-09', 'Cancel', 'Ok');
  await expectAsked('2028-02-29 2028-02-29');

  const box = page.getByRole('searchbox');
  await box.fill('knee');
  await box.fill('');
  await expectAsked('2028-02-29 2028-02-29');
  await box.fill('knee');
  // Tapping the open tab resets it.
  await page.getByRole('tab', { name: 'Admissions' }).click();
  await expect(box).toHaveValue('');
  await expect(app.button('Select a date: Year')).toBeVisible();
  await expectAsked('2027-02-28 2028-02-29');
});

test('an error, an unreadable reply and a missing history never show as an empty list', async ({
  app,
  page,
  context,
}) => {
  const path = `${DATA}/admissions`;
  const info = { page: {}, dateRange: {} };
  const failure = page.getByText('Could not retrieve admission data');
  await app.shape('replies', [
    { path, status: 500, times: 1 },
    { path, body: { message: 'The hospital did not answer' }, times: 1 },
    { path, body: { info }, times: 1 },
  ]);
  await app.openFromNotification('/AdmissionHistory');
  await expect(failure).toBeVisible();
  await app.isAccessible();
  await app.tap('RETRY');
  await expect(failure).toBeVisible();
  await app.tap('RETRY');
  await expect(page.getByText('No admission data has been added yet')).toBeVisible();

  await context.setOffline(true);
  await app.tap('Select a date: Year', 'Week');
  await expect(failure).toBeVisible();
  await page.getByRole('searchbox').fill('knee');
  await expect(failure).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText('No admission data for this timeframe.')).toBeVisible();
});

test("the next member sees nothing of the previous member's history", async ({ app, page }) => {
  await app.openFromNotification('/AdmissionHistory');
  await page.getByRole('searchbox').fill('knee');
  await expect(page.getByRole('button', { name: /Dr L Venter/ })).toBeVisible();
  await app.tap('Back');
  await app.signOut();

  await app.signIn(themba);
  await app.shape('replies', { path: `${DATA}/*`, hold: true });
  await app.tap('Something new');
  await page.getByRole('searchbox').fill('knee');
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expect(page.getByText('Dr L Venter')).toHaveCount(0);
  await app.release();
  await expect(page.getByText('No admission data for this timeframe.')).toBeVisible();
  await expect(page.getByText('Dr L Venter')).toHaveCount(0);
});
