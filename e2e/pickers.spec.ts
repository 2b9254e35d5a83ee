import type { Locator, Page } from '@playwright/test';
import { expect, test } from './world';

test.beforeEach(async ({ app, page }) => {
  await page.clock.setFixedTime(new Date(2026, 2, 5, 9, 30));
  await page.goto(`${app.url}/gallery`);
});

const button = (page: Page, name: string): Locator => page.getByRole('button', { name, exact: true });

async function press(page: Page, ...keys: string[]): Promise<void> {
  for (const key of keys) await page.keyboard.press(key);
}

test('a date is chosen in steps with the arrow keys', async ({ app, page }) => {
  await button(page, 'Date of birth').press('Enter');
  await expect(button(page, '2026')).toBeFocused();
  await app.isAccessible();
  await press(page, 'ArrowRight', 'ArrowDown', 'Enter');
  await expect(button(page, 'Jan')).toBeFocused();
  await press(page, 'ArrowRight', 'Enter');
  await expect(button(page, 'Tue 01 Feb 2022')).toBeFocused();
  await app.isAccessible();
  await press(page, 'ArrowDown', 'Enter');
  await expect(page.getByText('"2022-02-08"')).toBeVisible();
  await expect(button(page, 'Date of birth')).toBeFocused();
});

test('years can be told apart on a small phone with large letters', async ({ page }) => {
  const browser = await page.context().newCDPSession(page);
  await browser.send('Page.setFontSizes', { fontSizes: { standard: 32 } });
  await page.setViewportSize({ width: 320, height: 640 });
  await page.reload();
  await button(page, 'Date of birth').press('Enter');
  const year = button(page, '2026').getByText('2026');
  expect(await year.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)).toBe(0);
});

test('the calendar is left with a date or, by Escape, without one', async ({ app, page }) => {
  await button(page, 'Start date 01 Jan 2026').press('Enter');
  await expect(button(page, 'Thu 1 Jan 2026')).toBeFocused();
  await expect(page.getByRole('dialog')).toBeVisible();
  await app.isAccessible();
  await press(page, 'ArrowUp', 'PageDown');
  await expect(button(page, 'Sun 25 Jan 2026')).toBeFocused();
  await press(page, 'Tab', 'Tab', 'Enter');
  await expect(button(page, 'Start date 25 Jan 2026')).toBeFocused();

  await press(page, 'Enter', 'ArrowRight', 'Escape');
  await expect(button(page, 'Start date 25 Jan 2026')).toBeFocused();
});

test('a time is set with the arrow keys or typed', async ({ app, page }) => {
  await button(page, 'Time').press('Enter');
  await app.isAccessible();
  await page.getByRole('spinbutton', { name: 'Hours' }).fill('24');
  await press(page, 'ArrowUp');
  await page.getByRole('spinbutton', { name: 'Minutes' }).press('ArrowDown');
  await expect(page.getByRole('heading', { name: '01:29' })).toBeVisible();
  await button(page, 'OK').press('Enter');
  await expect(page.getByText('"01:29"')).toBeVisible();
});

test('a nationality is found by its name, or taken as it was typed', async ({ app, page }) => {
  await button(page, 'Nationality').press('Enter');
  await expect(page.getByRole('textbox', { name: 'Nationality' })).toBeFocused();
  await app.isAccessible();
  await page.keyboard.type('leso');
  await press(page, 'Tab', 'Enter');
  await expect(page.getByText('"text":"Lesotho"')).toBeVisible();

  await button(page, 'Nationality').press('Enter');
  await expect(page.getByRole('textbox', { name: 'Nationality' })).toBeFocused();
  await page.keyboard.type('Atlantis');
  await press(page, 'Tab', 'Enter');
  await expect(page.getByText('{"text":"Atlantis","arg":null}')).toBeVisible();
});

test('rows and options are reached by the arrow keys and chosen', async ({ page }) => {
  await page.getByRole('radio', { name: 'Yes' }).focus();
  await press(page, 'ArrowRight', 'Enter');
  await expect(page.getByRole('radio', { name: 'No', exact: true })).toBeChecked();
  await page.getByRole('checkbox', { name: 'Morning' }).focus();
  await press(page, 'ArrowDown', 'Enter');
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(2);
});

test('a way through several pages keeps its answers until they are accepted', async ({ app, page }) => {
  const heading = (name: string) => page.getByRole('heading', { name, exact: true });
  const country = page.getByRole('textbox', { name: 'Country' });
  await button(page, 'A way through pages').click();
  await expect(heading('Why do you travel?')).toBeFocused();
  await expect(button(page, 'Next step')).toBeDisabled();
  await app.isAccessible();
  await button(page, 'Study').click();
  // The second tap of an unsteady finger passes no page.
  await button(page, 'Next step').dblclick();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Proof of study Tap to select a file').click();
  await (await chooser).setFiles({ name: 'study.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') });
  await button(page, 'Next step').dblclick();
  await country.fill('Atlantis');
  await country.press('Enter');
  await expect(button(page, 'Departure, Mar 05, 2026')).toBeFocused();
  await button(page, 'Submit').click();

  await expect(page.getByText('We write no letters for Atlantis')).toBeVisible();
  await button(page, 'Got it').click();
  await page.goBack();
  await page.goBack();
  await button(page, 'Next step').click();
  await expect(page.getByText('study.pdf')).toBeVisible();
  await button(page, 'Next step').click();
  await expect(country).toHaveValue('Atlantis');
  await country.fill('Lesotho');
  await button(page, 'Submit').click();
  await expect(page.getByText('Your letter for Lesotho is on its way')).toBeVisible();
  await button(page, 'Got it').click();
  await expect(button(page, 'Skip')).toBeVisible();
});
