import { expect, naledi, test } from './world';

const FEED = 'healthScoreStatsFeed';

/** A feed with one row per action, named like the action. */
function screenOf(actions: string[]) {
  const children = actions.map((tap) => ({ kind: 'entry', title: tap, text: 'Tap here', icon: '59405', tap }));
  return { feedMap: { [FEED]: { kind: 'column', children } }, items: [] };
}

test.beforeEach(async ({ app, page }) => {
  const tutorials = `${app.url}/product/pages/tutorials`;
  const actions = ['logout()', 'shareCard()', 'restart()', '/page-of-a-newer-app', '/claims-page?from=feed', tutorials];
  await app.notify('Your new health score', '/healthscore-page');
  await app.shape('replies', { path: `/product/v5/get/feed/tsy/${FEED}`, body: screenOf(actions) });
  await app.open();
  await app.signIn(naledi);
  await page
    .getByRole('button', { name: /Your new health score/ })
    .first()
    .click();
});

test("runs a feed's actions, and ignores unknown ones", async ({ page }) => {
  const row = (name: string) => page.getByRole('button', { name });
  await row('restart()').click();
  await row('/page-of-a-newer-app').click();
  await expect(row('restart()')).toBeVisible();

  await row('/claims-page').click();
  await expect(page.getByRole('heading', { name: 'Claims' })).toBeVisible();
  await page.goBack();

  await row('shareCard()').click();
  await expect(page.getByRole('button', { name: 'Share', exact: true })).toBeVisible();
  await page.goBack();

  const outside = page.waitForEvent('popup');
  await row('/product/pages/tutorials').click();
  await expect((await outside).getByRole('heading').first()).toBeVisible();
});

test('after "logout()" all of the member\'s pages are closed', async ({ app, page }) => {
  await page.getByRole('button', { name: 'logout()' }).click();
  await app.tap('CANCEL');
  await page.getByRole('button', { name: 'logout()' }).click();
  await app.tap('CONTINUE');
  await expect(page.getByText('Have we met before?')).toBeVisible();

  await page.goBack();
  await expect(page.getByText('logout()')).toBeHidden();
});
