import type { Page } from '@playwright/test';
import { expect, test } from './world';

test.beforeEach(async ({ app, page }) => {
  await page.clock.setFixedTime(new Date(2026, 2, 5, 9, 30));
  await page.goto(`${app.url}/gallery`);
});

async function press(page: Page, ...keys: string[]): Promise<void> {
  for (const key of keys) await page.keyboard.press(key);
}

test('chooses a date with the arrow keys', async ({ app, page }) => {
  await app.button('Date of birth').press('Enter');
  await expect(app.button('2026')).toBeFocused();
  await app.isAccessible();
  await press(page, 'ArrowRight', 'ArrowDown', 'Enter');
  await expect(app.button('Jan')).toBeFocused();
  await press(page, 'ArrowRight', 'Enter');
  await expect(app.button('Tue 01 Feb 2022')).toBeFocused();
  await app.isAccessible();
  await press(page, 'ArrowDown', 'Enter');
  await expect(page.getByText('"2022-02-08"')).toBeVisible();
  await expect(app.button('Date of birth')).toBeFocused();
});

test('years are fully visible on a small phone with large text', async ({ app, page }) => {
  await app.setLetters(32);
  await page.setViewportSize({ width: 320, height: 640 });
  // Not a reload: the address may not be the gallery's yet.
  await page.goto(`${app.url}/gallery`);
  await app.button('Date of birth').press('Enter');
  const year = app.button('2026').getByText('2026');
  expect(await year.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)).toBe(0);
});

test('the calendar closes with a date, or without a change by Escape', async ({ app, page }) => {
  await app.button('Start date 01 Jan 2026').press('Enter');
  await expect(app.button('Thu 1 Jan 2026')).toBeFocused();
  await expect(page.getByRole('dialog')).toBeVisible();
  await app.isAccessible();
  await press(page, 'ArrowUp', 'PageDown');
  await expect(app.button('Sun 25 Jan 2026')).toBeFocused();
  await press(page, 'Tab', 'Tab', 'Enter');
  await expect(app.button('Start date 25 Jan 2026')).toBeFocused();

  await press(page, 'Enter', 'ArrowRight', 'Escape');
  await expect(app.button('Start date 25 Jan 2026')).toBeFocused();
});

test('sets a time with the arrow keys or by typing', async ({ app, page }) => {
  await app.button('Time').press('Enter');
  await app.isAccessible();
  await page.getByRole('spinbutton', { name: 'Hours' }).fill('24');
  await press(page, 'ArrowUp');
  await page.getByRole('spinbutton', { name: 'Minutes' }).press('ArrowDown');
  await expect(page.getByRole('heading', { name: '01:29' })).toBeVisible();
  await app.button('OK').press('Enter');
  await expect(page.getByText('"01:29"')).toBeVisible();
});

test('finds a nationality by name, or accepts free text', async ({ app, page }) => {
  await app.button('Nationality').press('Enter');
  await expect(page.getByRole('textbox', { name: 'Nationality' })).toBeFocused();
  await app.isAccessible();
  await page.keyboard.type('leso');
  await press(page, 'Tab', 'Enter');
  await expect(page.getByText('"text":"Lesotho"')).toBeVisible();

  await app.button('Nationality').press('Enter');
  await expect(page.getByRole('textbox', { name: 'Nationality' })).toBeFocused();
  await page.keyboard.type('Atlantis');
  await press(page, 'Tab', 'Enter');
  await expect(page.getByText('{"text":"Atlantis","arg":null}')).toBeVisible();
});

test('chooses rows and options with the arrow keys', async ({ page }) => {
  await page.getByRole('radio', { name: 'Yes' }).focus();
  await press(page, 'ArrowRight', 'Enter');
  await expect(page.getByRole('radio', { name: 'No', exact: true })).toBeChecked();
  await page.getByRole('checkbox', { name: 'Morning' }).focus();
  await press(page, 'ArrowDown', 'Enter');
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(2);
});

test('a form of several pages keeps its answers until they are accepted', async ({ app, page }) => {
  const heading = (name: string) => page.getByRole('heading', { name, exact: true });
  const country = page.getByRole('textbox', { name: 'Country' });
  await app.tap('A way through pages');
  await expect(heading('Why do you travel?')).toBeFocused();
  await expect(app.button('Next step')).toBeDisabled();
  await app.isAccessible();
  await app.tap('Study');
  // A double tap doesn't skip a page.
  await app.button('Next step').dblclick();
  await app.attach('Proof of study Tap to select a file PDF', 'study.pdf');
  await app.button('Next step').dblclick();
  await country.fill('Atlantis');
  await country.press('Enter');
  await expect(app.button('Departure, Mar 05, 2026')).toBeFocused();
  await app.tap('Submit');

  const refusal = page.getByText('We write no letters for Atlantis');
  await expect(refusal).toBeVisible();
  await app.tap('Got it');
  await expect(refusal).toBeHidden();
  await page.goBack();
  await page.goBack();
  await app.tap('Next step');
  await expect(page.getByText('study.pdf')).toBeVisible();
  await app.tap('Next step');
  await expect(country).toHaveValue('Atlantis');
  await country.fill('Lesotho');
  await app.tap('Submit');
  await expect(page.getByText('Your letter for Lesotho is on its way')).toBeVisible();
  await app.tap('Got it');
  await expect(app.button('Skip')).toBeVisible();
});
