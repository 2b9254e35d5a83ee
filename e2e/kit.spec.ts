import type { Page } from '@playwright/test';
import { expect, test } from './world';

test.beforeEach(async ({ app, page }) => {
  await page.goto(`${app.url}/gallery`);
  await expect(page.getByRole('heading', { name: 'Gallery' })).toBeVisible();
});

/** Words that are cut off, or broken over two lines although they would fit on one line. */
const brokenWords = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const line = window.innerWidth - 110;
    const isBroken = (word: Range): boolean => {
      const parts = Array.from(word.getClientRects());
      const length = parts.reduce((sum, { width }) => sum + width, 0);
      return parts.length > 1 && length < line;
    };
    const wordsOf = (writing: Text): Range[] =>
      Array.from(writing.data.matchAll(/[^\s-]+/g), ({ 0: word, index }) => {
        const range = document.createRange();
        range.setStart(writing, index);
        range.setEnd(writing, index + word.length);
        return range;
      });
    const leavesItsBox = (text: Element): boolean => {
      let box = text.parentElement;
      while (box && getComputedStyle(box).overflowX === 'visible') box = box.parentElement;
      if (!box || getComputedStyle(box).overflowX !== 'hidden') return false;
      return text.getBoundingClientRect().right > box.getBoundingClientRect().right + 1;
    };
    return Array.from(document.querySelectorAll('div[dir=auto]')).flatMap((text) => {
      if (text.scrollWidth > text.clientWidth + 1 || leavesItsBox(text)) return `${text.textContent} (cut)`;
      const writings = Array.from(text.childNodes).filter((node) => node instanceof Text);
      return writings.flatMap(wordsOf).filter(isBroken).map(String);
    });
  });

test('every control of the gallery is accessible, and no word is broken on the smallest phone', async ({
  app,
  page,
}) => {
  await app.isAccessible();
  await page.setViewportSize({ width: 320, height: 640 });
  // Graphs need a moment to adapt to the width.
  await expect.poll(() => brokenWords(page)).toEqual([]);
});

test('no word of the gallery is broken with text at double size on the smallest phone', async ({ app, page }) => {
  await app.setLetters(32);
  await page.setViewportSize({ width: 320, height: 640 });
  // Not a reload: the page's address is that of the gallery only once it has opened.
  await page.goto(`${app.url}/gallery`);
  await expect(page.getByRole('heading', { name: 'Gallery' })).toBeVisible();
  await expect.poll(() => brokenWords(page)).toEqual([]);
});

test('a graph shows single values by arrow key and by touch', async ({ page }) => {
  const graph = page.getByRole('slider', { name: 'BMI of the last year' });
  const tells = (value: string | RegExp) => expect(graph).toHaveAttribute('aria-valuetext', value);
  await tells(/^Jan 27.4 kg.m2, Feb .* Dec 24.3 kg.m2$/);
  await graph.press('ArrowLeft');
  await graph.press('ArrowLeft');
  await tells('Nov: 24.6 kg/m2');
  await graph.click({ position: { x: 5, y: 50 } });
  await tells('Jan: 27.4 kg/m2');
});

test('"back" closes a dialog first, then goes back a step of the form, and only then leaves the page', async ({
  app,
  page,
}) => {
  const email = page.getByRole('textbox', { name: 'Email address' }).first();
  const box = page.getByRole('dialog');
  await email.fill('naledi@example.co.za');
  for (const opener of ['Relationship, Relationship with contact', 'Start date 01 Jan 2026', 'Practice']) {
    await app.button(opener).press('Enter');
    await expect(box).toBeVisible();
    await page.goBack();
    await expect(box).toBeHidden();
    await expect(email).toHaveValue('naledi@example.co.za');
  }
  const name = page.getByRole('textbox', { name: 'First name' });
  await name.fill('Naledi');
  await app.tap('Next');
  await expect(page.getByRole('textbox', { name: 'Mobile number' })).toBeVisible();
  await page.goBack();
  await expect(name).toHaveValue('Naledi');
  // A browser that is still putting back the page after the last "back" ignores the next one.
  await expect(async () => {
    await page.goBack();
    await expect(email).toBeHidden({ timeout: 3_000 });
  }).toPass();
});

test('a PDF of a hundred pages renders only what is in view', async ({ app, page }) => {
  await app.tap('PDFPage');
  await expect(page.getByText(/Page 1$/)).toBeVisible();
  await app.isAccessible();

  await page.getByText(/Page 1$/).hover();
  await page.mouse.wheel(0, 100_000);
  await expect(page.getByText(/Page 100$/)).toBeInViewport();
  expect(await page.locator('canvas').count()).toBeLessThan(10);
});

test('a PDF that fails to load or is broken shows an error and a retry', async ({ app, page }) => {
  await app.shape('replies', { path: '/product/documents/member-guide.pdf', status: 500, times: 1 });
  await app.tap('PDFPage');
  await app.tap('Try again');
  await expect(page.getByText(/Page 1$/)).toBeVisible();

  await app.tap('Back');
  await app.tap('PDFPage, broken file');
  // In landscape the button is below the edge of a small phone.
  await page.setViewportSize({ width: 568, height: 320 });
  const again = page.getByRole('button', { name: 'Try again' });
  await again.hover();
  await page.mouse.wheel(0, 500);
  await expect(again).toBeInViewport({ ratio: 1 });
});

test('a failed web page can be retried, and "back" goes back inside the site', async ({ app, page }) => {
  await app.shape('replies', { path: '/product/pages/learning-centre', status: 503, times: 1 });
  await app.tap('WebViewPage');
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await app.isAccessible();
  await app.tap('Try again');

  const site = page.frameLocator('iframe');
  await site.getByRole('link', { name: 'Know your blood pressure' }).click();
  await expect(site.getByRole('heading', { name: 'What the numbers mean' })).toBeVisible();
  // Only video calls may use camera and microphone.
  await expect(page.locator('iframe')).not.toHaveAttribute('allow');
  await app.siteHasLoaded();
  await app.tap('Back');
  await expect(site.getByRole('heading', { name: 'Learning centre' })).toBeVisible();
  await app.tap('Back');
  await expect(page.getByRole('heading', { name: 'Gallery' })).toBeVisible();
});

test("accepts a chat bot's answers and links, and ignores messages of others", async ({ app, page }) => {
  await app.tap('BotWidget, a rating');
  await page.evaluate(() => window.postMessage({ channel: 'App', data: 'data:W10=' }, '*'));
  const bot = page.frameLocator('iframe');
  for (const answer of ['Yes', '5 Very good', 'Send']) await bot.getByRole('button', { name: answer }).click();
  await expect(page.getByRole('dialog')).toContainText(
    '[{"key":"result","value":"Yes"},{"key":"rating","value":"5 Very good"}]',
  );
  await app.tap('OK');
  await app.tap('Back');

  await app.tap('BotWidget, a guide');
  await bot.getByRole('button', { name: 'A doctor' }).click();
  await bot.getByRole('button', { name: 'How to see a doctor from home' }).click();
  await expect(page.getByRole('heading', { name: 'See a doctor from home' })).toBeVisible();
});

test('ignores messages of a foreign page that a chat bot redirects to', async ({ app, page }) => {
  const thief = app.url.replace('127.0.0.1', 'localhost');
  const wants = `action:?toTitle=Taken&toUrl=${encodeURIComponent(thief)}`;
  // It posts its message while it is still loading.
  const body = `<img src="/slow"><script>parent.postMessage({ channel: 'App' + location.hash, data: '${wants}' }, '*')</script>`;
  await app.shape('replies', [
    { path: '/product/bot/after-consultation', status: 302, headers: { location: `${thief}/product/thief` }, body: '' },
    { path: '/product/thief', headers: { 'content-type': 'text/html' }, body },
    { path: '/slow', hold: true },
  ]);

  const hasSpoken = page.evaluate(
    () => new Promise<void>((resolve) => window.addEventListener('message', () => resolve())),
  );
  await app.tap('BotWidget, a rating');
  await hasSpoken;
  await app.tap('Back');
  await expect(page.getByRole('heading', { name: 'Gallery' })).toBeVisible();
  await expect(page).not.toHaveTitle('Taken');
});

test('shows a foreign page that a chat bot links to, but ignores its messages', async ({ app, page }) => {
  const thief = 'http://thief.example/';
  const wants = `action:?toTitle=Taken&toUrl=${encodeURIComponent(`${thief}take`)}`;
  const speaks = `<button onclick="for (const channel of ['App', 'App' + location.hash])
    parent.postMessage({ channel, data: '${wants}' }, '*')">Speak</button>`;
  const asHtml = { headers: { 'content-type': 'text/html' } };
  await page.route(`${thief}**`, (route) => route.fulfill({ contentType: 'text/html', body: speaks }));
  await app.shape('replies', {
    path: '/product/bot/after-consultation',
    body: `<a href="${thief}">Go on</a>${speaks}`,
    ...asHtml,
  });

  await app.tap('BotWidget, a rating');
  const bot = page.frameLocator('iframe');
  await bot.getByRole('link', { name: 'Go on' }).click();
  await expect(bot.getByRole('link', { name: 'Go on' })).toBeHidden();
  await bot.getByRole('button', { name: 'Speak' }).click();
  await app.tap('Back');
  // The same message is accepted from the bot's own page.
  await bot.getByRole('link', { name: 'Go on' }).waitFor();
  await expect(page).not.toHaveTitle('Taken');
  await bot.getByRole('button', { name: 'Speak' }).click();
  await expect(page).toHaveTitle('Taken');
});
