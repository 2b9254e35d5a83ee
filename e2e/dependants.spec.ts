import type { Page } from '@playwright/test';
import { type App, expect, test, themba } from './world';

const M = '/administrator/memberships/TSY/004127758';

async function asked(page: Page, question: string): Promise<void> {
  await expect(page.getByRole('heading', { name: question }).last()).toBeFocused();
}

async function choose(app: App, field: string, option: string): Promise<void> {
  await app.page.getByRole('button', { name: field }).last().click();
  await app.tap(option);
}

async function attach(app: App, field: string, name: string): Promise<void> {
  await app.attach(new RegExp(`^${field} Tap to select a file`), name);
  await expect(app.page.getByText(name)).toBeVisible();
}

/** From the list of the family to the page for the proof of the relationship. */
async function describe(app: App, relationship: string, name: string, isAdult = false): Promise<void> {
  const { page } = app;
  await app.tap('Add dependant', relationship, 'Next step');
  await asked(page, 'Do you have these files ready to upload?');
  for (const ready of await page.getByRole('switch').all()) await ready.click();
  await app.tap('Next step');
  await page.getByRole('switch', { name: 'I agree to the terms and conditions' }).click();
  await app.tap('Next step');

  await asked(page, "Dependant's personal details");
  await page.getByLabel('ID Number/Passport Number').fill(`${name} 1`);
  await page.getByLabel('First name(s)').fill(name);
  await page.getByLabel('Surname').fill('Mokwena');
  await expect(page.getByRole('button', { name: 'Mr' })).toBeHidden();
  await choose(app, 'Title', 'Miss');
  await choose(app, 'Race', 'Black');
  await choose(app, 'Gender', 'Female');
  await choose(app, 'Language', 'Sepedi');
  // The date has no default, so the field shows an error until the member chooses one.
  await expect(page.getByText('This field is required.')).toBeVisible();
  await page.getByRole('button', { name: 'Date of birth' }).click();
  await expect(app.button('Later month')).toBeDisabled();
  // Two years back: no adult is younger than one.
  for (let month = 0; isAdult && month < 24; month++) await page.keyboard.press('PageUp');
  await app.tap('OK');
  await app.tap('Next step');
  await attach(app, 'Proof of identity', 'identity.pdf');
  await app.tap('Next step');

  await asked(page, 'What are their contact details?');
  await page.getByLabel('Personal email address').fill('naledi@example.co.za');
  await page.getByLabel('Personal phone number').fill('0820000000');
  await page.getByLabel('Physical address').fill('equ');
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Equestria' }).click();
  await page.getByLabel('Street address').fill('12 Acacia Road');
  await page.getByRole('switch', { name: 'Same as above' }).click();
  await app.tap('Next step');
}

/** The bodies sent to a path, oldest first. */
async function sent(app: App, path: string) {
  const requests = await app.requests(`${M}/${path}`);
  return requests.map(({ body }) => JSON.parse(body));
}

test('shows the whole terms with text at double size', async ({ app, page }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await app.setLetters(32);
  await app.openFromNotification('/manage-dependant');
  await app.tap('Remove Amo Mokwena');
  const terms = page.frameLocator('iframe').getByText(/approved before/);
  await expect(terms).toBeVisible();
  const hidden = () =>
    terms.evaluate(({ ownerDocument: { documentElement: site } }) => site.scrollHeight - site.clientHeight);
  await expect.poll(hidden).toBe(0);
});

test('adds a baby despite a refusal and a lost reply; failed documents can be sent again on their own', async ({
  app,
  page,
}) => {
  await app.shape('replies', [
    {
      path: `${M}/beneficiaries/add`,
      body: { Response: { status: 422, stackTrace: 'Please check the identity number' } },
      times: 1,
    },
    { path: `${M}/beneficiaries/add`, works: true, drop: true, times: 1 },
    { path: `${M}/documents`, status: 503, times: 1 },
  ]);
  await app.openService('Dependants');
  await describe(app, 'Biological child', 'Zinhle');
  await asked(page, 'Previous medical aid details');
  await app.tap('No', 'Next step', 'Yes', 'Tap to add condition');
  await page.getByRole('textbox', { name: 'Medical condition' }).fill('Jaundice');
  await page.keyboard.press('Enter');
  await app.tap('Next step');
  await attach(app, 'Birth certificate', 'birth.pdf');
  await app.tap('Next step');
  await asked(page, 'Select a General Practitioner for your dependant');
  await app.tap('Next step', 'No', 'Next step');
  await asked(page, 'Does your dependant have any known disabilities?');
  await app.tap('No', 'Submit');

  await expect(page.getByRole('heading', { name: 'Please check the identity number' })).toBeVisible();
  await app.isAccessible();
  await app.tap('Check the details');
  await expect(page.getByLabel(/identity|ID number/i).last()).toBeVisible();
  await app.tap(...Array(8).fill('Next step'));
  await app.button('Submit').dblclick();
  await expect(page.getByText("You've successfully added a dependant.")).toBeVisible();
  await expect(page.getByText('We cannot say yet whether your documents have arrived.')).toBeVisible();
  await app.isAccessible();
  await app.tap('Try again');
  await expect(page.getByText('We cannot say yet whether your documents have arrived.')).toBeHidden();

  expect(await sent(app, 'beneficiaries/add')).toHaveLength(2);
  const papers = { entry: [{ resource: { id: 'identity.pdf' } }, { resource: { id: 'birth.pdf' } }] };
  await expect.poll(() => sent(app, 'documents')).toMatchObject([papers, papers]);
  // "Back" skips the pages of a sent form.
  await page.goBack();
  await app.chooseService('Dependants');
  await expect(page.getByText('Zinhle Mokwena')).toBeVisible();
});

test('asks for the missing documents at the next start when the app was closed while adding a child', async ({
  app,
  page,
}) => {
  await app.openService('Dependants');
  await describe(app, 'Biological child', 'Zinhle');
  await app.tap('No', 'Next step', 'No', 'Next step');
  await attach(app, 'Birth certificate', 'birth.pdf');
  await app.tap('Next step');
  await asked(page, 'Select a General Practitioner for your dependant');
  await app.tap('Next step', 'No', 'Next step');
  await asked(page, 'Does your dependant have any known disabilities?');
  await app.shape('replies', { path: `${M}/beneficiaries/add`, works: true, hold: true });
  await app.tap('No', 'Submit');
  await expect.poll(async () => (await sent(app, 'beneficiaries/add')).length).toBe(1);
  await page.reload();
  await app.signInToNews('Documents for your request to add Zinhle are still missing.');
  await expect(page.getByText(/Your request to add Zinhle has worked/)).toBeVisible();
  await app.isAccessible();
  // She has not got them at hand, and is reminded again.
  await app.tap('OK');
  await page.reload();
  await app.signInToNews('Documents for your request to add Zinhle are still missing.');
  await app.tap('Take me there');
  await expect(page.getByText('Which documents are still to be sent?')).toBeVisible();
  await app.isAccessible();
  await app.attach(/Tap to select a file/, 'birth.pdf');
  await app.tap('Submit');
  await expect(page.getByText('Your documents were sent')).toBeVisible();
  expect(await sent(app, 'documents')).toMatchObject([{ entry: [{ resource: { id: 'birth.pdf' } }] }]);
});

test('adds a spouse with details of the previous medical aid', async ({ app, page }) => {
  await app.openFromNotification('/manage-dependant');
  await describe(app, 'Spouse', 'Lerato', true);
  await asked(page, 'Previous medical aid details');
  await app.tap('Yes');
  await page.getByLabel('Medical Aid Name').fill('Marula Health');
  await page.getByLabel('Medical Aid Number').fill('M7');
  await app.chooseToday('Medical Aid StartDate', 'Medical Aid EndDate');
  await app.isAccessible();
  await app.tap('Next step', 'No', 'Next step', 'Yes');
  await app.chooseToday('Date of marriage');
  await attach(app, 'Proof of marriage', 'marriage.pdf');
  // Going back to the first page and forward again keeps every answer.
  for (let pages = 0; pages < 8; pages++) await page.goBack();
  await expect(page.getByRole('heading', { name: 'What is your relationship' })).toBeVisible();
  await app.tap('Next step');
  await page.getByRole('switch').click();
  await app.tap('Next step');
  await page.getByRole('switch').click();
  await app.tap(...Array(6).fill('Next step'));
  await expect(page.getByText('marriage.pdf')).toBeVisible();
  await app.tap('Next step', 'Next step', 'No', 'Next step', 'No', 'Submit');
  await expect(page.getByText("You've successfully added a dependant.")).toBeVisible();

  const [{ entry }] = await sent(app, 'beneficiaries/add');
  expect(entry[0].resource.maritalStatus.coding[0].code).toBe('M');
  expect(entry.at(-1).resource).toMatchObject({ id: 'M7', grouping: { groupDisplay: 'Marula Health' } });
  // The next form starts empty.
  await app.tap('Got it', 'Something new', 'Add dependant');
  await expect(app.button('Next step')).toBeDisabled();
});

test('removes a dependant after a death, with the certificate', async ({ app, page }) => {
  await app.shape('replies', { path: `${M}/beneficiaries`, drop: true });
  await app.openFromNotification('/remove-dependant');
  await expect(app.button('Try again')).toBeVisible();
  await app.shape('replies', []);
  await app.tap('Try again');
  await app.isAccessible();
  await page.getByRole('button', { name: 'Remove' }).first().click();
  await asked(page, 'Do you agree to the terms and conditions?');
  await expect(page.getByText('Themba Mokwena').last()).toBeVisible();
  await page.getByRole('switch').click();
  // The home is read again after the change.
  await app.notify('Something new', '/remove-dependant');
  await app.tap('Next step', 'Dependant passed away', 'Next step');
  await app.chooseToday('Date of death');
  await attach(app, 'Death Certificate', 'certificate.pdf');
  await app.isAccessible();
  await app.tap('Submit');
  await expect(page.getByText('You have successfully scheduled the removal')).toBeVisible();
  expect(await sent(app, 'beneficiaries/terminate')).toMatchObject([{ identifier: [{}, { value: '01' }] }]);
  expect(await sent(app, 'documents')).toHaveLength(1);
  await app.tap('Got it');
  // The old list never shows while the new one is loading.
  await app.shape('replies', { path: `${M}/beneficiaries`, hold: true });
  await page.getByRole('button', { name: 'Something new' }).click();
  await expect(page.getByRole('progressbar').last()).toBeVisible();
  await expect(page.getByText('Themba Mokwena')).toBeHidden();
  await app.release();
  await expect(page.getByText('Amo Mokwena')).toBeVisible();
});

test('a dependant can neither add nor remove anybody', async ({ app, page }) => {
  await app.notify('Something new', '/add-dependant');
  await app.open();
  await app.signIn(themba);
  await page.getByRole('button', { name: 'Something new' }).click();
  await expect(page.getByText('Only main member can add or remove dependants')).toBeVisible();
});
