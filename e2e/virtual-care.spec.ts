import { type App, expect, naledi, test } from './world';

const QUEUE = '/partner/queue/join';
const RATING = '/partner/api/v2/Rating/SaveRating';

async function openVirtualCare(app: App): Promise<void> {
  await app.open();
  await app.signIn(naledi);
  await app.page.getByRole('button', { name: /^See a doctor by video/ }).click();
}

async function findDoctor(app: App): Promise<void> {
  await app.page.getByRole('button', { name: /^Start call See/ }).click();
  await app.tap('General Practitioner');
}

async function call(app: App, doctor: RegExp, patient: string): Promise<void> {
  await app.page.getByRole('button', { name: doctor }).click();
  await app.page.getByRole('button', { name: patient }).click();
}

/** Rates a call and expects the message `news`. `lose` runs before the rating is sent. */
async function rateInVain(app: App, lose: () => Promise<void>, news: string): Promise<void> {
  const site = app.page.frameLocator('iframe');
  await app.siteHasLoaded();
  await app.tap('Back');
  await site.getByRole('button', { name: 'No' }).click();
  await site.getByRole('button', { name: '1 Very poor' }).click();
  await lose();
  await site.getByRole('button', { name: 'Send' }).click();
  await expect(app.page.getByText(news)).toBeVisible();
  await app.tap('OK');
}

test('calls a doctor for a child, rates the call, and opens the prescription', async ({ app, page }) => {
  await openVirtualCare(app);
  await app.isAccessible();
  await findDoctor(app);
  await page.getByLabel("Type your doctor's name").fill('DUB');
  await expect(page.getByRole('button', { name: /Botha/ })).toBeHidden();
  await app.isAccessible();
  await call(app, /Dube/, 'Amo Mokwena');

  const site = page.frameLocator('iframe');
  await site.getByRole('button', { name: 'I have a sore throat' }).click();
  await expect(site.getByText('Get well soon')).toBeVisible();
  await app.isAccessible();
  await app.siteHasLoaded();
  await app.tap('Back');
  await site.getByRole('button', { name: 'Yes' }).click();
  await site.getByRole('button', { name: '5 Very good' }).click();
  await site.getByRole('button', { name: 'Send' }).click();

  await page.getByRole('button', { name: /^See a doctor by video/ }).click();
  // Whoever knows the address of a call can join it.
  expect((await app.requests()).map(({ body }) => body).join()).not.toContain('/call/VC1');
  const [{ body = '' } = {}] = await app.requests(RATING);
  expect(JSON.parse(body)).toMatchObject({
    ratingReferenceId: 'VC1',
    rating: '5',
    comment: 'Yes',
    ratingType: 'virtualCare',
  });
  await app.tap('Your consultations');
  await expect(page.getByText(/Amo Mokwena/)).toBeVisible();
  await app.shape('replies', { path: '/partner/api/v1/Consultation/GetDocumentData*', status: 503, times: 1 });
  await page.getByRole('button', { name: 'Prescription' }).first().click();
  await app.tap('OK');
  await page.getByRole('button', { name: 'Prescription' }).first().click();
  await expect(page.getByRole('heading', { name: 'Prescription.pdf' })).toBeVisible();
});

test('handles a cancelled queue, a refusal, no connection and a rating that fails', async ({ app, page, context }) => {
  await openVirtualCare(app);
  await findDoctor(app);
  await page.getByRole('button', { name: /Botha/ }).click();
  await expect(page.getByText('Johan Botha is Offline')).toBeVisible();
  await app.tap('OK');

  // Cancelling returns to the list, and no call opens later.
  await app.shape('replies', { path: QUEUE, hold: true, times: 1 });
  await call(app, /Dube/, 'Naledi Mokwena');
  await expect(page.getByText('Initiating call')).toBeVisible();
  await app.hasAsked(QUEUE);
  await app.tap('Cancel');
  await expect(page.getByRole('button', { name: /Dube/ })).toBeVisible();
  await app.release();

  await app.shape('replies', { path: QUEUE, status: 503, times: 1 });
  await call(app, /Dube/, 'Naledi Mokwena');
  await expect(page.getByText('Cannot start call')).toBeVisible();
  await app.isAccessible();
  await app.tap('OK');

  await context.setOffline(true);
  await call(app, /Dube/, 'Naledi Mokwena');
  await expect(page.getByText('Please check your Internet connection and try again.')).toBeVisible();
  await app.tap('OK');
  await context.setOffline(false);

  await call(app, /Dube/, 'Naledi Mokwena');
  await expect(page.frameLocator('iframe').getByText('You are next, Naledi')).toBeVisible();
  await rateInVain(app, () => app.shape('replies', { path: RATING, status: 400 }), 'Your rating was not sent');
  await expect(page.getByRole('button', { name: 'All services' })).toBeVisible();
});

test('reports a rating without a connection', async ({ app, page, context }) => {
  await openVirtualCare(app);
  await findDoctor(app);
  await call(app, /Dube/, 'Naledi Mokwena');
  await expect(page.frameLocator('iframe').getByText('You are next, Naledi')).toBeVisible();
  await rateInVain(app, () => context.setOffline(true), 'We cannot say yet');
});

test('a notification opens a call, and double taps join the queue only once', async ({ app, page }) => {
  await app.notify('Dr Dube is free now', 'virtualcare-call?qid=0145678');
  await app.open();
  await app.signIn(naledi);
  await app.tapInPlace(page.getByRole('button', { name: 'Dr Dube is free now' }), { times: 2, every: 120 });
  await app.tapInPlace(page.getByRole('button', { name: 'Naledi Mokwena' }), { times: 2, every: 120 });
  await expect(page.frameLocator('iframe').getByText('You are next, Naledi')).toBeVisible();
  expect(await app.requests(QUEUE)).toHaveLength(1);
  await app.tap('Back');
  await expect(page.getByRole('button', { name: 'Dr Dube is free now' })).toBeVisible();
});

test("the edition's questions come before the partner learns who calls", async ({ app, page }) => {
  await app.shape('config', { scheme_locked: true, moduleConsents: { 'virtual-care': 'GYM' } });
  await app.notify('Dr Dube is free now', 'virtualcare-call?qid=0145678');
  await app.open();
  await app.signIn(naledi);
  // Nothing opens any more once she has taken back the tap.
  await app.shape('replies', { path: '/administrator/consents/*', hold: true });
  await app.tap('Dr Dube is free now', 'Cancel');
  await app.release();
  await app.shape('replies', []);
  await app.tap('Dr Dube is free now');
  await page.getByRole('button', { name: /Tap to give consent/ }).click();
  await app.answerAll('Yes');
  expect(await app.requests(QUEUE)).toHaveLength(0);
  await app.tap('SAVE');
  await page.getByRole('button', { name: 'Naledi Mokwena' }).click();
  await expect(page.frameLocator('iframe').getByText('You are next, Naledi')).toBeVisible();
});

test('invites a doctor once, and keeps the form when sending fails', async ({ app, page, context }) => {
  await openVirtualCare(app);
  const open = () => page.getByRole('button', { name: /^Invite your doctor/ }).click();
  const fill = async () => {
    await page.getByLabel('First name').fill('Zanele');
    await page.getByLabel('Email address').fill('zanele@example.org');
    await page.getByLabel('Mobile number').fill('0821234567');
  };
  await open();
  await fill();
  await app.isAccessible();
  await context.setOffline(true);
  await app.tap('Next');
  await expect(page.getByText('Please check your Internet connection and try again.')).toBeVisible();
  await app.tap('OK');
  await context.setOffline(false);
  await app.tap('Next');
  await expect(page.getByText('Thank you. We will invite your doctor to join.')).toBeVisible();
  await app.tap('Close');

  await open();
  await fill();
  await app.tap('Next');
  await expect(page.getByText('This doctor has been invited already')).toBeVisible();
  await app.tap('OK');
  await expect(page.getByLabel('First name')).toHaveValue('Zanele');
});

for (const [link, doctor, ...taps] of [
  ['/provider-details', 'Blue Kettle', 'Make a booking', 'General Practitioner'],
  ['/select-a-doctor', 'Lerato Dube', 'General Practitioner'],
] as const)
  test(`a link to ${link} without a doctor lets the member choose one`, async ({ app, page }) => {
    await app.openFromNotification(link);
    await app.tap(...taps);
    await expect(page.getByRole('button', { name: new RegExp(doctor) })).toBeVisible();
  });

test('shows the doctor of an earlier call even without a practice number', async ({ app, page }) => {
  await app.openFromNotification('/provider-details?name=Lerato Dube&practiceNumber=');
  await expect(page.getByText('Lerato Dube')).toBeVisible();
});
