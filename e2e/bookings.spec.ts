import { type App, expect, naledi, test, wednesday } from './world';

const CONFIRM = '/partner//api/v1/booking/confirm';

const soon = wednesday(1);

/** From the specialities to the free times of a day. */
async function findTimes(app: App, { year, month, day } = soon, type = 'Check-up'): Promise<void> {
  await app.tap('General Practitioner');
  await app.page.getByRole('button', { name: /^Blue Kettle/ }).click();
  await app.page.getByRole('radio', { name: type }).click();
  await app.tap('Next');
  // An earlier booking has left nothing.
  await expect(app.page.getByRole('heading', { name: 'Which day suits you?' })).toBeVisible();
  await expect(app.button('Next')).toBeHidden();
  await app.tap(year, month, day, 'Next');
  await expect(app.page.getByRole('radio').first()).toBeVisible();
}

/** From the free times to the summary. */
async function reserve(app: App, time: string, person: string): Promise<void> {
  await app.page.getByRole('radio', { name: time }).click();
  await app.tap('Next');
  await app.page.getByRole('button', { name: person }).click();
}

const booked = async (app: App) => (await app.requests(CONFIRM)).length;

test('books an appointment for a child, after a taken time and a changed day', async ({ app, page }) => {
  await app.openService('Book a doctor');
  await findTimes(app);
  await app.isAccessible();

  const day = new Date(`${soon.inList} UTC`).toISOString().slice(0, 10);
  // Somebody else books the time first.
  await app.shape('replies', [
    { path: '/partner/api/v1/Reservation/request', status: 409, times: 1 },
    {
      path: '/partner/api/v1/diary/timeslots',
      body: ['10:00', '10:30'].map((time) => ({
        diaryId: 'D0145678',
        startDate: `${day}T${time}:00`,
        endDate: `${day}T${time}:00`,
      })),
      times: 1,
    },
  ]);
  await page.getByRole('radio', { name: '09:30' }).click();
  await app.tap('Next');
  await expect(page.getByText('09:30 is no longer free. Still free: 10:00, 10:30.')).toBeVisible();
  await app.tap('OK');
  await expect(page.getByRole('radio', { name: '09:30' })).toBeHidden();

  await reserve(app, '10:30', 'Amo Mokwena');
  await app.isAccessible();
  // Changing the day keeps the other choices.
  await app.tap(`EDIT ${soon.day}`);
  await expect(page.getByText(day)).toBeVisible();
  await app.tap('Tomorrow');
  await expect(page.getByText(day)).toBeHidden();
  await app.tap(soon.year, soon.month, soon.day, 'Next');
  await reserve(app, '11:00', 'Amo Mokwena');
  await app.tap('CONFIRM', 'Confirm');
  await expect(page.getByText('Your booking is confirmed')).toBeVisible();
  await app.tap('Got it');
  await expect(page.getByText(`${soon.inList} at 11:00`)).toBeVisible();
  await expect(page.getByText('Amo', { exact: true })).toBeVisible();
  await app.isAccessible();

  const later = wednesday(6);
  await app.tap('Make a booking');
  await findTimes(app, later);
  await reserve(app, '14:00', 'Amo Mokwena');
  await app.tap('CONFIRM', 'Confirm', 'Got it');
  await expect(page.getByText(`${later.inList} at 14:00`)).toBeVisible();

  await app.tap('Make a booking');
  await findTimes(app, later);
  await reserve(app, '14:30', 'Amo Mokwena');
  await app.tap('CANCEL', 'Yes');
  await expect(page.getByText(`${later.inList} at 14:00`)).toBeVisible();
  await expect(page.getByText(`${later.inList} at 14:30`)).toBeHidden();
  // The booking pages are closed.
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(page.getByRole('button', { name: 'All services' })).toBeVisible();
});

test('a booking whose reply is lost is retried, and booked only once', async ({ app, page }) => {
  await app.openService('Book a doctor');
  await findTimes(app);
  await reserve(app, '09:30', 'Amo Mokwena');
  await app.shape('replies', { path: CONFIRM, works: true, drop: true, times: 1 });
  await app.tap('CONFIRM', 'Confirm');
  await expect(page.getByText('Your booking is confirmed')).toBeVisible();
  await expect(page.getByText(`Amo, ${soon.inList} at 09:30, Blue Kettle Family Practice`)).toBeVisible();
  await app.tap('Got it');
  await expect(page.getByText(`${soon.inList} at 09:30`)).toBeVisible();
  await expect(page.getByText('Not confirmed yet')).toBeHidden();
});

for (const [way, reply, leave] of [
  [
    'the app is closed',
    { hold: true },
    async (app: App) => {
      await app.page.reload();
      await app.signInToNews(/We cannot say yet what became of your booking for Naledi/);
      await app.tap('OK');
    },
  ],
  [
    'the member signs out',
    { hold: true },
    async (app: App) => {
      for (const _ of ['result', 'summary', 'time', 'day', 'reason', 'practice', 'speciality', 'services'])
        await app.page.goBack();
      await app.signOut();
      await app.signInToNews(/We cannot say yet what became of your booking for Naledi/);
      await app.tap('OK');
    },
  ],
  [
    'the partner breaks down',
    { status: 503 },
    async (app: App) => {
      await expect(app.page.getByText('We cannot say yet whether 09:30 is booked')).toBeVisible();
      await expect(app.page.getByText(/Please ask Blue Kettle Family Practice/)).toBeVisible();
      await app.isAccessible();
      await app.tap('Got it', 'Back');
    },
  ],
] as const) {
  test(`a booking in flight is not lost when ${way}`, async ({ app, page }) => {
    await app.openService('Book a doctor');
    await findTimes(app);
    await reserve(app, '09:30', 'Naledi Mokwena');
    await app.shape('replies', { path: `${CONFIRM}*`, works: true, ...reply });
    await app.tap('CONFIRM', 'Confirm');
    await expect.poll(() => booked(app)).toBeGreaterThan(0);
    await leave(app);
    await app.shape('replies', []);
    await app.chooseService('Your bookings');
    await expect(page.getByText(`${soon.inList} at 09:30`)).toBeVisible();
    await expect(page.getByText('Not confirmed yet')).toBeVisible();
    await app.isAccessible();
    await app.tap('Ask again');
    await expect(page.getByText('Your booking is confirmed')).toBeVisible();
    await app.tap('Got it');
    await expect(page.getByText(`${soon.inList} at 09:30`)).toBeVisible();
    await expect(page.getByText('Not confirmed yet')).toBeHidden();
  });
}

test('never confirms a time that somebody else has booked in the meantime', async ({ app, page }) => {
  await app.openService('Book a doctor');
  await findTimes(app);
  await reserve(app, '09:30', 'Naledi Mokwena');
  await app.shape('replies', { path: `${CONFIRM}*`, hold: true, drop: true });
  await app.tap('CONFIRM', 'Confirm');
  await expect.poll(() => booked(app)).toBe(1);
  const { headers, body } = (await app.requests('/partner/api/v1/Reservation/request')).at(-1) ?? {};
  const ask = (path: string) => page.request.post(`${app.url}/partner/api/v1${path}`, { headers, data: body });
  const { id } = await (await ask('/Reservation/request')).json();
  expect(await (await ask(`/booking/confirm?reservationId=${id}`)).json()).toEqual({ status: 'Confirmed' });
  await app.release();
  await expect(page.getByText('We cannot say yet whether 09:30 is booked')).toBeVisible();
  await app.shape('replies', []);
  await app.tap('Got it', 'Ask again');
  await expect(page.getByText('We cannot say yet whether 09:30 is booked')).toBeVisible();
});

test('a booking can be retried after no connection, but not after a refusal', async ({ app, page, context }) => {
  await app.openService('Your bookings');
  await expect(page.getByText('There are no bookings on this phone')).toBeVisible();
  await app.tap('Make a booking');
  await findTimes(app);
  await reserve(app, '09:30', 'Naledi Mokwena');
  await context.setOffline(true);
  await app.tap('CONFIRM', 'Confirm');
  await expect(page.getByText('Booking failed')).toBeVisible();
  await expect(page.getByText('Please check your Internet connection and try again.')).toBeVisible();
  await app.tap('Got it');
  await context.setOffline(false);
  expect(await booked(app)).toBe(0);

  await app.shape('replies', { path: CONFIRM, body: { status: 'Expired' }, times: 1 });
  await app.tap('CONFIRM', 'Confirm');
  await expect(page.getByText('Booking failed')).toBeVisible();
  await app.tap('Got it');
  await expect(page.getByText('There are no bookings on this phone')).toBeVisible();
});

test('adds a person who is not on the plan, and books for her after a change of the patient', async ({ app, page }) => {
  await app.openFromNotification('/select-user');
  await app.tap('Add someone else');
  for (const [field = '', text = ''] of [
    ['First name', 'Grace'],
    ['Last name', 'Sibeko'],
    ['Mobile number', '0821234567'],
    ['Email address', 'grace@example.org'],
  ])
    await page.getByLabel(field).fill(text);
  await page.getByRole('button', { name: 'Gender' }).click();
  await page.getByText('Female', { exact: true }).click();
  await page.getByRole('button', { name: 'Date of birth' }).click();
  await app.tap('1950', 'Mar', 'Sun 05 Mar 1950', 'Continue', 'Make a booking');
  await findTimes(app);
  await reserve(app, '11:30', 'Themba Mokwena');

  await app.tap('EDIT Themba');
  await page.getByRole('button', { name: 'Grace Sibeko' }).click();
  await app.tap('CONFIRM', 'Confirm', 'Got it');
  await expect(page.getByText(`${soon.inList} at 11:30`)).toBeVisible();
  await expect(page.getByText('Grace')).toBeVisible();
});

test('the home asks for a rating an hour after an appointment started', async ({ app, page }) => {
  await app.openService('Book a doctor');
  await findTimes(app);
  await reserve(app, '09:30', 'Naledi Mokwena');
  await app.tap('CONFIRM', 'Confirm', 'Got it');
  await expect(page.getByText(`${soon.inList} at 09:30`)).toBeVisible();

  await page.clock.setSystemTime(new Date(`${soon.inList} 10:35 GMT+0200`));
  await page.goto(app.url);
  await app.signIn(naledi);
  const bot = page.frameLocator('iframe');
  await expect(bot.getByRole('button', { name: 'Yes' })).toBeVisible();

  // Whoever closes the question finds it again, until she has answered it.
  await app.tap('Back', 'Notifications. How did your booking go?');
  await page.getByRole('button', { name: /^How did your booking go/ }).click();
  const question = page.getByRole('button', { name: 'How did it go? Blue Kettle Family Practice' });
  await question.click();
  await bot.getByRole('button', { name: 'Yes' }).click();
  await bot.getByRole('button', { name: '4 Good' }).click();
  await bot.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText('Your rating was sent')).toBeVisible();
  await app.tap('OK');
  await page.getByRole('tab', { name: 'History' }).click();
  await expect(page.getByText(`${soon.inList} at 09:30`)).toBeVisible();
  await expect(question).toBeHidden();
  await app.tap('Back', 'Back');
  await expect(app.button('Notifications')).toBeVisible();
  const sent = await app.requests('/partner/api/v2/Rating/SaveRating');
  expect(sent.map(({ body }) => JSON.parse(body))).toMatchObject([
    { rating: '4', comment: 'Yes', ratingType: 'physicalAppointment' },
  ]);
});

test.describe('abroad', () => {
  test.use({ timezoneId: 'America/New_York' });

  test("a booked video call opens at the practice's local time, and never during another call", async ({
    app,
    page,
  }) => {
    await app.openService('Book a doctor');
    await findTimes(app, soon, 'Video consultation');
    await reserve(app, '09:30', 'Amo Mokwena');
    await app.tap('CONFIRM', 'Confirm');
    await expect(page.getByText(`Amo, ${soon.inList} at 09:30, South African time`)).toBeVisible();
    await app.tap('Got it');

    await page.clock.setSystemTime(new Date(`${soon.inList} 09:10 GMT+0200`));
    await page.goto(app.url);
    await app.signIn(naledi);
    await page.getByRole('button', { name: /^See a doctor by video/ }).click();
    await page.getByRole('button', { name: /^Start call See/ }).click();
    await app.tap('General Practitioner');
    await page.getByRole('button', { name: /Dube/ }).click();
    await page.getByRole('button', { name: 'Naledi Mokwena' }).click();
    const site = page.frameLocator('iframe');
    await expect(site.getByText('You are next, Naledi')).toBeVisible();
    await page.clock.setSystemTime(new Date(`${soon.inList} 09:20 GMT+0200`));
    await app.move('hidden');
    await app.move('visible');
    await site.getByRole('button', { name: 'I have a sore throat' }).click();
    await app.tap('Back');
    await expect(site.getByText('Did the doctor help you?')).toBeVisible();
    await app.tap('Back');

    await page.getByRole('button', { name: /^Start a video call/ }).click();
    await expect(site.getByText('You are next, Amo')).toBeVisible();
    await app.siteHasLoaded();
    await app.tap('Back');
    for (const answer of ['Yes', '4 Good', 'Send']) await site.getByRole('button', { name: answer }).click();

    // The same appointment is not asked about again.
    await expect(app.button('All services')).toBeVisible();
    await page.clock.setSystemTime(new Date(`${soon.inList} 10:40 GMT+0200`));
    await app.chooseService('Your bookings');
    await page.getByRole('tab', { name: 'History' }).click();
    await expect(page.getByText(`${soon.inList} at 09:30`)).toBeVisible();
    await expect(page.getByRole('button', { name: /^How did it go/ })).toBeHidden();
  });
});
