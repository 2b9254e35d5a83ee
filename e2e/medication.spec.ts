import type { Page } from '@playwright/test';
import { App, expect, letStoreFill, naledi, test } from './world';

interface Rung {
  title: string;
  body: string;
  isClosed?: boolean;
  onclick?: () => void;
}
declare global {
  interface Window {
    rung: Rung[];
  }
}

/** Stubs the browser's notifications and records them. */
function showNotifications(): void {
  window.rung = [];
  class Shown {
    static permission = 'granted';
    static requestPermission = async () => 'granted';
    constructor(title: string, { body }: { body: string }) {
      window.rung.push(Object.assign(this, { title, body }));
    }
    close = () => Object.assign(this, { isClosed: true });
  }
  Object.assign(window, { Notification: Shown });
}

/** "yes" makes the store refuse writes; '' ends that. */
const fill = (page: Page, mark: string) => page.evaluate((full) => sessionStorage.setItem('full', full), mark);

const choose = (page: Page, name: string) => page.getByRole('radio', { name, exact: true }).last().click();

/** From the home to the page for scanning a pack. */
async function openAdding(app: App): Promise<void> {
  await app.openService('My meds');
  await app.startAddingMedicine();
}

/** Sets one reminder a day for a person, up to the summary. */
async function setReminders(app: App, page: Page, lasting: () => Promise<void>, whom = 'Naledi'): Promise<void> {
  await choose(page, 'One');
  await app.tap('Next', 'Next');
  await choose(page, 'Every day');
  await app.tap('Next');
  await lasting();
  await app.tap('Next');
  await page.getByRole('button', { name: `${whom} Mokwena` }).click();
}

const chooseDay = (app: App, day: string) => app.tap('2027', 'Mar', `${day} Mar 2027`);

test('a course of three days with a missed dose, from scanning the barcode to the rating', async ({ app, page }) => {
  await page.clock.install({ time: new Date(2027, 2, 5, 10) });
  await page.addInitScript(showNotifications);
  await page.addInitScript(letStoreFill);
  await openAdding(app);
  await app.isAccessible();
  await app.tap('Scan');
  await page.getByRole('textbox', { name: 'Barcode' }).fill('6004405007620');
  await app.tap('OK');
  await setReminders(app, page, async () => {
    await choose(page, 'Create your own');
    await chooseDay(app, 'Sat 06');
    await chooseDay(app, 'Mon 08');
  });
  await expect(page.getByText('At 08:00, from 6 March until 8 March')).toBeVisible();
  await app.isAccessible();
  await app.tap('Confirm');
  await expect(page.getByText('Your reminders are set')).toBeVisible();
  await app.tap('OK');
  await expect(page.getByText('08:00 tomorrow')).toBeVisible();

  // On time, and without the name of the medicine.
  await page.clock.fastForward('22:00:01');
  const rung = () => page.evaluate(() => window.rung.map(({ title, body }) => `${title}: ${body}`));
  await expect.poll(rung).toEqual(["Kelo reminder: It's time to take your medicine"]);
  // The open page counts down to the next dose.
  await expect(page.getByText(/^23:5/)).toBeVisible();
  await expect(page.getByRole('button', { name: /^Mark your medicine.*1 dose/ })).toBeVisible();
  const medicine = page.getByRole('checkbox', { name: /Pain and fever/ });
  for (let taps = 0; taps < 2; taps += 1) {
    await page.evaluate(() => window.rung[0]?.onclick?.());
    await expect(medicine).toBeVisible();
  }
  await medicine.click();
  await app.isAccessible();
  // When the store is full, nothing shows as saved and the marks stay.
  await fill(page, 'yes');
  await app.tap('Done');
  await expect(page.getByText("If it still doesn't work, contact support.")).toBeVisible();
  await app.tap('OK');
  await fill(page, '');
  await app.tap('Done');
  await expect(page.getByText('Thank you for taking your medicine.')).toBeVisible();
  // The notification closes, so that nobody takes the dose twice.
  await expect.poll(() => page.evaluate(() => window.rung.map(({ isClosed }) => isClosed))).toEqual([true]);
  await app.tap('Close');
  await expect(page.getByText('08:00 tomorrow')).toBeVisible();

  // The second dose stays unanswered. On the third day the app restarts and asks by itself.
  await page.clock.fastForward('48:00:00');
  await page.reload();
  await app.signIn(naledi);
  await expect(page.getByRole('checkbox', { name: /08:00 Pain and fever/ })).toBeVisible();
  await app.tap('Close');
  // The bell keeps a reminder that was closed.
  await page.getByRole('button', { name: 'Notifications. You may have missed a reminder at 08:00' }).click();
  await page.getByRole('button', { name: /^You may have missed a reminder at 08:00/ }).click();
  await page.getByRole('checkbox', { name: /08:00 Pain and fever/ }).click();
  await app.tap('Done', 'Close');
  const bot = page.frameLocator('iframe');
  await bot.getByRole('button', { name: '4 Good' }).click();
  await bot.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText(/^You may have missed/)).toBeHidden();
  await app.tap('Back');
  await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();
  const opinions = await app.requests('/partner/api/v2/Rating/SaveRating');
  expect(opinions.map(({ body }) => JSON.parse(body))).toMatchObject([{ rating: '4', rater: expect.any(String) }]);

  await page.clock.fastForward('24:00:00');
  await app.chooseService('My meds');
  await page.getByRole('button', { name: /^My medicine/ }).click();
  await expect(page.getByText('There is no medicine here yet')).toBeVisible();
  await page.getByRole('tab', { name: 'History' }).click();
  await expect(page.getByText('2 taken, 1 missed')).toBeVisible();
  await app.isAccessible();
  // After the end doses can still be corrected, but there is nothing to stop.
  await app.choose('Pain and fever');
  await page.getByRole('button', { name: /Missed$/ }).click();
  await app.tap('Taken');
  await expect(page.getByRole('button', { name: /Taken$/ })).toHaveCount(3);
  await app.tap('Manage');
  await expect(app.button('DELETE')).toBeHidden();
  await app.tap('START A NEW COURSE');
  await expect(page.getByText('How many reminders')).toBeVisible();
});

test('adds a medicine by name while offline, reports a full phone, and deletes all reminders with the medicine', async ({
  app,
  page,
  context,
}) => {
  await page.addInitScript(letStoreFill);
  await openAdding(app);
  const type = async (barcode: string) => {
    await page.getByRole('textbox', { name: 'Barcode' }).fill(barcode);
    await app.tap('OK');
  };
  await app.tap('Scan');
  await type('7');
  await expect(page.getByText("We don't know this medicine")).toBeVisible();
  await app.isAccessible();
  await context.setOffline(true);
  await app.tap('Try again');
  await type('6004405007620');
  await expect(page.getByText('No connection')).toBeVisible();
  await app.tap('OK', 'Find by name');
  await page.getByLabel('Medicine name').fill('Vitamin D3');
  await page.getByRole('button', { name: /^Add Vitamin D3/ }).click();
  await setReminders(app, page, () => choose(page, '1 Week'));

  await fill(page, 'yes');
  await app.tap('Confirm');
  await expect(page.getByText("If it still doesn't work, contact support.")).toBeVisible();
  await app.tap('OK');
  await fill(page, '');
  await app.tap('Confirm');
  // This browser has no notifications.
  await expect(page.getByText('This phone stays silent')).toBeVisible();
  await app.tap('OK');

  await page.getByRole('button', { name: /^Vitamin D3/ }).click();
  await expect(page.getByText('7 days left')).toBeVisible();
  await app.isAccessible();
  // Leaving the form for a new course keeps the current one.
  await app.tap('Manage', 'START A NEW COURSE');
  await expect(page.getByRole('radio', { name: 'One' })).toBeVisible();
  await page.goBack();
  await page.goBack();
  await expect(page.getByText('7 days left')).toBeVisible();
  await app.tap('Manage', 'START A NEW COURSE');
  await setReminders(app, page, () => choose(page, '1 Month'));
  await app.tap('Confirm', 'Continue', 'OK');
  await page.getByRole('button', { name: /^Vitamin D3/ }).click();
  await expect(page.getByText('28 days left')).toBeVisible();
  await app.tap('Manage', 'DELETE', 'Continue');
  await expect(page.getByText('No reminders are set')).toBeVisible();
  await expect(page.getByText('00:00:00')).toBeHidden();
});

test('says which course goes on when the next one of the same medicine is deleted', async ({ app, page }) => {
  await page.clock.install({ time: new Date(2027, 2, 5, 10) });
  await openAdding(app);
  await app.tap('Find by name');
  await page.getByLabel('Medicine name').fill('Vitamin D3');
  await app.choose('Add Vitamin D3');
  await setReminders(app, page, () => choose(page, '1 Week'));
  await app.tap('Confirm', 'OK');
  await app.choose('Vitamin D3');
  await app.tap('Manage', 'START A NEW COURSE');
  await setReminders(app, page, async () => {
    await choose(page, 'Create your own');
    await chooseDay(app, 'Wed 10');
    await chooseDay(app, 'Mon 15');
  });
  await app.tap('Confirm', 'Continue', 'OK');
  await app.choose('My medicine');
  await page.getByRole('button', { name: /From 10 Mar 2027/ }).click();
  await app.tap('DELETE');
  await expect(page.getByText('only the course from 10 Mar 2027')).toBeVisible();
  await expect(page.getByText('reminding you of this medicine, next at 08:00 tomorrow')).toBeVisible();
  await app.tap('Continue');
  await app.choose('Vitamin D3');
  await expect(page.getByText('7 days left')).toBeVisible();
});

test('changes her answers before she confirms them, and says which doses she has skipped', async ({ app, page }) => {
  await page.clock.install({ time: new Date(2027, 2, 5, 7) });
  await openAdding(app);
  await app.tap('Find by name');
  await page.getByLabel('Medicine name').fill('Vitamin D3');
  await app.choose('Add Vitamin D3');
  await setReminders(app, page, () => choose(page, '1 Week'));
  await app.choose('1 Reminder per day');
  await choose(page, 'Two');
  await app.tap('Next');
  await app.choose('20:00');
  await app.tap('Hours, less', 'OK', 'Next');
  await app.choose('For 1 week');
  await choose(page, '1 Month');
  await app.tap('Next');
  await app.choose('For Naledi');
  await page.getByRole('button', { name: 'Amo Mokwena' }).click();
  await expect(page.getByRole('heading', { name: 'At 08:00 and 19:00, until 2 April' })).toBeVisible();
  await app.tap('Confirm', 'OK');

  await page.clock.fastForward('12:30:00');
  await app.choose('Mark your medicine');
  await app.tap('Skip 08:00 Vitamin D3, Amo');
  await page.getByRole('checkbox', { name: /^19:00/ }).click();
  await app.tap('Done', 'Close');
  await app.choose('Vitamin D3, Amo');
  await expect(page.getByRole('button', { name: /08:00 Skipped$/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /19:00 Taken$/ })).toBeVisible();
});

test('a second browser tab sees the changes of the first, and overwrites none', async ({ app, page }) => {
  const openMeds = async (tab: App) => {
    await tab.signIn(naledi);
    await tab.chooseService('My meds');
  };
  const add = async (tab: App, name: string, whom?: string) => {
    await tab.tap('Find by name');
    await tab.page.getByLabel('Medicine name').fill(name);
    await tab.choose(`Add ${name}`);
    await setReminders(tab, tab.page, () => choose(tab.page, '1 Week'), whom);
    await tab.tap('Confirm', 'OK');
    await expect(tab.page.getByRole('button', { name: new RegExp(`^${name}`) })).toBeVisible();
  };
  // This tab has read the empty list and keeps it in memory.
  const other = new App(await page.context().newPage(), app.url);
  await other.open();
  await openMeds(other);
  await expect(other.page.getByText('No reminders are set')).toBeVisible();
  await other.page.goBack();
  await other.page.goBack();
  await other.signOut();

  await page.goto(app.url);
  await openMeds(app);
  await app.startAddingMedicine();
  await add(app, 'Vitamin D3');

  await openMeds(other);
  await other.choose('Add new');
  await add(other, 'Iron', 'Amo');
  await other.choose('Vitamin D3');
  await other.tap('Manage', 'DELETE', 'Continue');
  await expect(other.page.getByRole('button', { name: /^Iron, Amo/ })).toBeVisible();
  await expect(other.page.getByRole('button', { name: /^Vitamin D3/ })).toBeHidden();
});
