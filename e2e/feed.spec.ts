import { type App, expect, naledi, test } from './world';

const FEED = '/product/v5/get/feed/tsy/healthScoreStatsFeed';

/** Opens the page from a notification. */
async function openStatistics({ page }: App): Promise<void> {
  await page
    .getByRole('button', { name: /Your new health score/ })
    .first()
    .click();
}

test.beforeEach(async ({ app }) => {
  await app.notify('Your new health score', '/healthscore-page');
  await app.open();
  await app.signIn(naledi);
});

test('the statistics show the score, its history and a feed', async ({ app, page }) => {
  await openStatistics(app);
  await expect(page.getByRole('img', { name: 'Health score 72 of 100' })).toBeVisible();
  await expect(page.getByRole('img', { name: /: 70 of 100$/ })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Make your score more exact' })).toBeVisible();
  await app.isAccessible();

  await page.getByRole('button', { name: /^Answer a few questions/ }).click();
  await expect(page.getByRole('heading', { name: 'Questionnaires' })).toBeVisible();
  await app.isAccessible();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(page.getByRole('button', { name: /^Answer a few questions/ })).toBeVisible();
});

test('a failed feed shows an error, and a cached one shows offline', async ({ app, page }) => {
  await app.shape('replies', { path: FEED, status: 500, body: { error: 'Down' }, times: 1 });
  await openStatistics(app);
  await expect(page.getByText('Cannot get feed')).toBeVisible();
  await app.isAccessible();
  await page.getByRole('button', { name: 'Back' }).last().click();

  const advice = page.getByRole('heading', { name: 'Make your score more exact' });
  await openStatistics(app);
  await expect(advice).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();

  await page.reload();
  await app.shape('replies', { path: FEED, drop: true });
  await app.signIn(naledi);
  await openStatistics(app);
  await expect(advice).toBeVisible();
});

test('an unknown control does not hide the rest of the screen', async ({ app, page }) => {
  const children = [
    { kind: 'hologram', children: [{ kind: 'text', text: 'Within it' }] },
    { kind: 'entry', title: 5 },
    { kind: 'button', text: 'Add', tap: '/add' },
  ];
  const feedMap = { healthScoreStatsFeed: { kind: 'column', children } };
  await app.shape('replies', { path: FEED, body: { feedMap, items: [] } });
  await openStatistics(app);
  await expect(page.getByText('Within it')).toBeVisible();
  await app.tap('Add');
  await expect(page.getByRole('heading', { name: 'Add new' })).toBeVisible();
});

test('a long feed renders only what is in view, and keeps its scroll position', async ({ app, page }) => {
  const children = Array.from({ length: 500 }, (_, index) => ({
    kind: 'entry',
    title: `Advice ${index}`,
    tap: '/add',
  }));
  const feedMap = { healthScoreStatsFeed: { kind: 'column', children } };
  await app.shape('replies', { path: FEED, body: { feedMap, items: [] } });
  await openStatistics(app);
  const advice = page.getByRole('button', { name: /^Advice/ });
  await advice.first().hover();
  const row = page.getByRole('button', { name: 'Advice 130' });
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    await expect(row).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [0] });
  expect(await advice.count()).toBeLessThan(100);

  await row.click();
  await expect(page.getByRole('heading', { name: 'Add new' })).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(row).toBeInViewport();
});
