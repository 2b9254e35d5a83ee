import { type App, expect, test, themba } from './world';

const TRAVEL = '/product/v1/travel/insurance';

/** From the terms to the dates. */
async function agree(app: App): Promise<void> {
  await app.page.getByRole('switch', { name: 'I agree to the terms and conditions' }).click();
  await app.tap('Next step');
  await expect(app.button('Next step')).toBeDisabled();
}

async function sent(app: App, step: 'init' | 'confirm') {
  const requests = await app.requests(`${TRAVEL}/${step}`);
  return requests.map(({ body }) => JSON.parse(body));
}

test('insures two of three people, and retries failed requests', async ({ app, page }) => {
  await app.openService('Travel insurance');
  await app.isAccessible();
  await agree(app);
  await app.tap('Business');

  // The return date can't be before the departure.
  await page.getByRole('button', { name: 'Departure date' }).click();
  await page.keyboard.press('ArrowDown');
  await app.tap('OK');
  await app.chooseToday('Return date');
  await expect(page.getByText('Please check departure date and return date')).toBeVisible();
  await expect(app.button('Next step')).toBeDisabled();
  await app.isAccessible();
  await page.getByRole('button', { name: 'Return date' }).click();
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('ArrowDown');
  await app.shape('replies', { path: '/product/v1/tsy/beneficiaries', status: 503, times: 1 });
  await app.tap('OK', 'Next step');

  await expect(page.getByText('Could not load dependants')).toBeVisible();
  await app.tap('Try again', 'Naledi Mokwena', 'Themba Mokwena', 'Amo Mokwena', 'Themba Mokwena');
  await app.isAccessible();
  await app.shape('replies', { path: `${TRAVEL}/init`, drop: true });
  await app.tap('Next step');
  await expect(page.getByText(/check your Internet connection/)).toBeVisible();
  await app.shape('replies', []);
  await app.shape('replies', {
    path: `${TRAVEL}/confirm`,
    body: { ReturnMessage: 'No cover', policyId: '' },
    times: 1,
  });
  await app.tap('Got it', 'Next step');
  await expect(page.getByText('No cover')).toBeVisible();
  await app.tap('Got it');
  await app.button('Next step').dblclick();
  await expect(page.getByText('You will receive confirmation via email')).toBeVisible();

  const [quote] = (await sent(app, 'init')).slice(-1);
  expect(quote).toMatchObject({
    tripType: 'W2',
    purposeOfTravel: 'B',
    travellers: [{ dateOfBirth: '1988-04-12' }, {}],
  });
  const confirmations = await sent(app, 'confirm');
  expect(confirmations).toHaveLength(2);
  expect(confirmations[1].travellers.map(({ firstName }: { firstName: string }) => firstName)).toEqual([
    'Naledi',
    'Amo',
  ]);
  await app.tap('Got it');
  await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();
});

test('a dependant travels alone', async ({ app, page }) => {
  await app.openFromNotification('/travel-insurance-terms', themba);
  await agree(app);
  await app.chooseToday('Departure date', 'Return date');
  await app.tap('Leisure', 'Next step');
  await expect(page.getByText('Travel insurance requested.')).toBeVisible();
  expect(await sent(app, 'confirm')).toMatchObject([
    { dependantCode: '01', travellers: [{ title: 'Mr', firstName: 'Themba' }] },
  ]);
});

test('a trip whose insurance was in flight when the app was closed is never insured twice by itself', async ({
  app,
  page,
}) => {
  const ask = async () => {
    await agree(app);
    await app.chooseToday('Departure date', 'Return date');
    await app.tap('Leisure', 'Next step');
  };
  await app.shape('replies', { path: `${TRAVEL}/confirm`, works: true, hold: true, times: 1 });
  await app.openFromNotification('/travel-insurance-terms', themba);
  await ask();
  await expect.poll(async () => (await sent(app, 'confirm')).length).toBe(1);
  await page.reload();
  await app.signInToNews(/We cannot say yet what became of your travel insurance/, themba);
  await app.tap('OK', 'Something new');
  await ask();
  await expect(page.getByText(/This trip may be insured already/)).toBeVisible();
  await app.isAccessible();
  await app.tap('Got it', 'Next step');
  await expect(page.getByText('Travel insurance requested.')).toBeVisible();
  const [first, second, third] = (await sent(app, 'confirm')).map(({ referenceNumber }) => referenceNumber);
  expect([second === first, third === first]).toEqual([true, false]);
});
