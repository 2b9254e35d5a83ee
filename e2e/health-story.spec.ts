import { expect, naledi, test } from './world';

const NEWS = '/product/medical-aid/notifications';

test('news that cannot wait open by themselves, and lead on', async ({ app, page }) => {
  const urgent = { id: 9, title: 'Your card', description: 'Your card was blocked', action: '/support', priority: 1 };
  await app.shape('replies', { path: NEWS, body: { data: { notifications: [urgent] } } });
  await app.open();
  await app.signIn(naledi);
  await expect(page.getByRole('heading', { name: 'Notifications' })).toBeVisible();
  await page.getByRole('button', { name: /Your card was blocked/ }).click();
  await expect(page.getByRole('heading', { name: 'Need some help?' })).toBeVisible();
  await app.isAccessible();
});

test('stories of one kind: refused, then there, with a document; without a connection the page says so', async ({
  app,
  page,
  context,
}) => {
  const consultations = '/partner/api/v1/Consultation/GetPatientConsultationRecords*';
  await app.shape('replies', { path: consultations, status: 503, times: 1 });
  await app.openFromNotification('/healthstory?filter=consultations');
  await app.tap('Try again');
  await expect(page.getByText('Lerato Dube')).toBeVisible();
  await expect(page.getByText('Blood Pressure Check')).toBeHidden();
  await app.isAccessible();

  await app.tap('Sick note');
  await expect(page.getByRole('heading', { name: 'Sick note.pdf' })).toBeVisible();
  await page.goBack();
  await context.setOffline(true);
  await app.tap('Sick note');
  await app.tap('OK');
  await expect(page.getByText('Lerato Dube')).toBeVisible();
});
