import { type App, expect, naledi, test } from './world';

const home = (mainPage: string) => ({ version: { mainPage } });

/** There is one app bar with these buttons. On some tabs another button replaces the notifications. */
async function hasHomeBar({ page }: App, news = 'Notifications'): Promise<void> {
  const bar = page.getByRole('banner');
  await expect(bar).toHaveCount(1);
  for (const name of ['Emergency', 'Menu', news, 'Support'])
    await expect(bar.getByRole('button', { name })).toBeVisible();
}

test('the tabs keep their state, and the menu opens the profile', async ({ app, page }) => {
  await app.open();
  await app.signIn(naledi);
  await expect(page.getByText('What would you like to do?')).toBeVisible();
  await app.isAccessible();

  for (const tab of ['Home', 'Medical aid', 'Claims', 'Support', 'Benefits']) {
    await page.getByRole('tab', { name: tab }).click();
    await hasHomeBar(app, tab === 'Claims' ? 'Export' : undefined);
  }
  await expect(page.getByRole('heading', { name: 'Your benefits' })).toBeVisible();
  await expect(page.getByText('What would you like to do?')).toBeHidden();
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page.getByText('What would you like to do?')).toBeVisible();

  // The menu opens by its button or by a swipe from the edge.
  const profile = page.getByRole('button', { name: 'Profile and settings', exact: true });
  await page.getByRole('button', { name: 'Menu' }).focus();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('button', { name: 'Back', exact: true })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(profile).toBeHidden();
  // Swipes further in, or down the page, don't open it.
  await app.stroke(page.locator('body'), [150, 300], [100, 0]);
  await app.stroke(page.locator('body'), [45, 300], [0, -50]);
  await expect(profile).toBeHidden();
  await app.stroke(page.locator('body'), [45, 300], [50, 0]);
  await profile.click();
  await expect(page.getByRole('heading', { name: 'Profile' })).toBeVisible();
});

test('the summaries on the home open their details', async ({ app, page }) => {
  await app.open();
  await app.signIn(naledi);
  await page.getByRole('button', { name: /^You have left R 3 850 for day-to-day visits$/ }).click();
  await expect(page.getByRole('heading', { name: 'Your benefits' })).toBeVisible();
  await expect(page.getByText('R 3 850').last()).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Shared by your family' })).toBeVisible();
  await expect(page.getByText('R 237 454')).toBeVisible();
  await app.isAccessible();
  await page.goBack();
  await page.getByRole('button', { name: /^We paid R 428.10 to Paper Moon Pharmacy$/ }).click();
  await expect(page.getByRole('button', { name: /^Paper Moon Pharmacy.* R 428.10 Paid$/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /Claim number/ })).toHaveCount(1);
  await page.goBack();
  await page.getByRole('button', { name: /^You pay R 204.25 to Paper Moon Pharmacy$/ }).click();
  await expect(page.getByRole('button', { name: /^Paper Moon Pharmacy.* R 428.10 Paid$/ })).toBeVisible();
});

test('no amount breaks on a narrow phone, and no title of a tab is cut', async ({ app, page }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  const amounts = ['R\u00A03\u00A0850', 'R\u00A02\u00A0397.05'];
  const cards = amounts.map((value) => ({ kind: 'card', children: [{ kind: 'figure', label: 'We paid', value }] }));
  const feedMap = { mainFeed: { kind: 'row', children: cards } };
  await app.shape('replies', { path: '/product/v5/get/feed/TSY/mainFeed', body: { feedMap, items: [] } });
  await app.open();
  await app.signIn(naledi);
  for (const amount of amounts) expect((await page.getByText(amount).boundingBox())?.height).toBe(28);
  for (const [tab, name] of [
    ['Claims', 'Claims'],
    ['Benefits', 'Your benefits'],
  ]) {
    await page.getByRole('tab', { name: tab }).click();
    const title = page.getByRole('heading', { name, level: 1 });
    await expect(title).toBeVisible();
    expect(await title.evaluate((text) => [text.scrollWidth - text.clientWidth, text.clientHeight])).toEqual([0, 23]);
  }
});

test('with large letters the names of the tabs stay apart', async ({ app, page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await app.setLetters(24);
  await app.open();
  await app.signIn(naledi);
  let end = 0;
  for (const name of ['Medical aid', 'Claims', 'Home', 'Benefits', 'Support']) {
    const { x = 0, width = 0 } = (await page.getByRole('tab').getByText(name).boundingBox()) ?? {};
    expect(x - end, name).toBeGreaterThan(5);
    end = x + width;
  }
});

for (const [version, words] of [
  ['v1', 'My services'],
  ['v3', 'Hello Naledi'],
  ['v4', 'In case of emergency'],
]) {
  test(`an edition can use version ${version} of the home`, async ({ app, page }) => {
    await app.shape('config', home(version ?? ''));
    await app.open();
    await app.signIn(naledi);
    await expect(page.getByText(words ?? '')).toBeVisible();
    await hasHomeBar(app);
    await app.isAccessible();
  });
}

test("shows a partner's page before the member continues", async ({ app, page }) => {
  const items = [{ action: '/add', title: 'Gym', transitionUrl: `${app.url}/product/pages/partners` }];
  const feedMap = {
    offer: { kind: 'page', title: 'Offer', children: [{ kind: 'button', text: 'Join', tap: '/add' }] },
  };
  await app.shape('config', home('v5/get/feed/tsy/offer'));
  await app.shape('replies', { path: '/product/v5/get/feed/tsy/offer', body: { feedMap, items } });
  await app.open();
  await app.signIn(naledi);
  await app.tap('Join');
  // The arrow on the bar leads back too.
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(page.getByRole('heading', { name: 'Offer' })).toBeVisible();
  await app.tap('Join');
  await app.tap('Continue');
  await expect(page.getByRole('heading', { name: 'Add new' })).toBeVisible();
});

test('a feed shows its title and "Back" while it is loading', async ({ app, page }) => {
  const slow = 'v5/get/feed/tsy/purselyInstalmentsFeed';
  await app.shape('replies', { path: `/product/${slow}`, hold: true });
  await app.openFromNotification(slow);
  await expect(page.getByRole('heading', { name: 'Something new' })).toBeVisible();
  await app.button('Back').click();
  await expect(page.getByRole('heading', { name: 'What would you like to do?' })).toBeVisible();
});

test('an hour in the background signs the member out and closes her pages', async ({ app, page }) => {
  await app.openFromNotification('/dependant-claims-page');
  const claims = page.getByRole('heading', { name: 'Claims' });
  await expect(claims).toBeVisible();
  const beAwayFor = async (minutes: number) => {
    await app.move('hidden');
    await page.clock.setFixedTime((await page.evaluate(() => Date.now())) + minutes * 60_000);
    await app.move('visible');
  };
  await beAwayFor(50);
  await expect(claims).toBeVisible();
  await beAwayFor(60);
  await expect(page.getByText('Have we met before?')).toBeVisible();
  await expect(claims).toBeHidden();
});
