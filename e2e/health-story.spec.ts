import { expect, naledi, test } from './world';

const NEWS = '/product/medical-aid/notifications';

test('urgent notifications open by themselves', async ({ app, page }) => {
  const urgent = { id: 9, title: 'Your card', description: 'Your card was blocked', action: '/support', priority: 1 };
  await app.shape('config', { version: { mainPage: 'v1' } });
  await app.shape('replies', { path: NEWS, body: { data: { notifications: [urgent] } } });
  await app.open();
  await app.signIn(naledi);
  await expect(page.getByRole('heading', { name: 'Notifications' })).toBeVisible();
  await page.getByRole('button', { name: /Your card was blocked/ }).click();
  await expect(page.getByRole('heading', { name: 'Need some help?' })).toBeVisible();
  await app.isAccessible();
});

test('shows one kind of stories after a retry, and opens their documents', async ({ app, page, context }) => {
  const consultations = '/partner/api/v1/Consultation/GetPatientConsultationRecords*';
  await app.shape('replies', { path: consultations, status: 503, times: 1 });
  await app.openFromNotification('/healthstory?filter=consultations');
  await app.tap('Try again');
  await expect(page.getByText('Lerato Dube')).toBeVisible();
  await expect(page.getByText('Blood Pressure Check')).toBeHidden();
  await app.isAccessible();

  await app.tap('Sick note, Lerato Dube');
  await expect(page.getByRole('heading', { name: 'Sick note.pdf' })).toBeVisible();
  await page.goBack();
  await context.setOffline(true);
  await app.tap('Sick note, Lerato Dube');
  await app.tap('OK');
  await expect(page.getByText('Lerato Dube')).toBeVisible();
});

test('filters claims by text and period; an empty period can still be changed', async ({ app, page }) => {
  await app.openService('Medical aid');
  // The list of services has "Claims" too.
  await expect(page.getByRole('heading', { name: 'Medical aid' })).toBeVisible();
  await app.choose('Claims');
  await page.getByLabel('Filter').fill('PAPER MOON');
  await expect(page.getByRole('button', { name: /^Paper Moon Pharmacy/ }).first()).toBeVisible();
  await expect(page.getByRole('button', { name: /^Blue Kettle Family Practice/ })).toBeHidden();

  const year = new Date().getFullYear() - 3;
  const period = page.getByRole('button', { name: /\d{4} \d\d \w{3} \d{4}$/ });
  await period.click();
  for (const [field, month] of [
    ['Start Date', 'Jan'],
    ['End Date', 'Feb'],
  ] as const) {
    await page.getByRole('button', { name: new RegExp(`^${field}`) }).click();
    await app.tap(String(year));
    await app.tap(month);
    await page.getByRole('button', { name: new RegExp(`01 ${month} ${year}`) }).click();
  }
  await app.tap('OK');
  await expect(page.getByText('No claims found')).toBeVisible();
  await expect(period).toHaveText(`01 Jan ${year}01 Feb ${year}`);
});
