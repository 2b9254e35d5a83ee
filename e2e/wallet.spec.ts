import { EXTENSION_BASE } from '../local-backend/administrator.ts';
import type { App } from './world';
import { expect, test } from './world';

const M = '/administrator/memberships/TSY/004127758';
const VAULT = `**${M}/vault`;

/** The transferred amounts. */
const moved = async (app: App): Promise<number[]> =>
  (await app.requests())
    .filter(({ method, path }) => method === 'POST' && path === `${M}/vault`)
    .map(({ body }) => JSON.parse(body).input[0].valueDecimal);

/** Fills in the form for a new account, without its number. */
async function tellAccount({ page }: App): Promise<void> {
  await page.getByLabel('Account holder name').fill("N O'Mokwena-Dube");
  await page.getByLabel('Branch code').fill('250000');
  for (const [field, choice] of [
    ['Bank name', 'Protea Bank'],
    ['Account type', 'Current Account'],
  ] as const) {
    await page.getByLabel(field).click();
    await page.getByText(choice, { exact: true }).last().click();
  }
}

test('joins the wallet and transfers money once, despite a double tap and "back"', async ({ app, page }) => {
  await app.openFromNotification('/pursely-main-page');
  await app.tap('Next step');
  await page.getByRole('switch').click();
  await app.isAccessible();
  await app.shape('replies', { path: '/administrator/consents/TSY/update', status: 400, times: 1 });
  await app.tap('Next step');
  await expect(page.getByText('Could not save consent')).toBeVisible();
  await app.tap('OK');
  await app.tap('Next step');

  await page.getByRole('button', { name: /^Move money/ }).click();
  const slider = page.getByRole('slider');
  const { width = 0 } = (await slider.boundingBox()) ?? {};
  const chooses = (amount: string) => expect(slider).toHaveAttribute('aria-valuetext', `R\u00A0${amount}`);
  await slider.click({ position: { x: width - 5, y: 20 } });
  await chooses('6\u00A0000');
  await slider.click({ position: { x: 5, y: 20 } });
  await chooses('600');
  await slider.press('ArrowRight');
  await chooses('1\u00A0200');
  // Tapping the thumb itself doesn't move it.
  await slider.click({ position: { x: width / 9, y: 20 } });
  await chooses('1\u00A0200');
  await app.isAccessible();
  await app.tap('Next step');
  await expect(page.getByText('R 100')).toBeVisible();
  await app.isAccessible();
  await app.shape('replies', { path: `${M}/vault`, hold: true });
  await page.getByRole('button', { name: 'Submit' }).dblclick();
  await expect.poll(() => moved(app)).toEqual([1200]);
  await page.goBack();
  await app.tap('Submit');
  await app.release();
  await expect(page.getByText("You've successfully transfered funds to your wallet.")).toBeVisible();
  await app.tap('Got it');
  await expect(page.getByText('R 2 400')).toBeVisible();
  expect(await moved(app)).toEqual([1200]);
});

test("after a lost reply reports a transfer as successful only if the vault's balance proves it", async ({
  app,
  page,
  context,
}) => {
  const submit = async () => {
    await page
      .getByRole('button', { name: /^Add money/ })
      .last()
      .click();
    await app.tap('Next step');
    await app.tap('Submit');
  };
  // While the vault is down, a member who uses the wallet sees no onboarding and gives no new consent.
  await app.shape('replies', { path: `${M}/vault/status`, status: 500 });
  await app.openService('Savings wallet');
  await expect(app.button('Try again')).toBeVisible();
  await app.shape('replies', []);
  await app.tap('Try again');
  // The request arrives, but the reply is lost.
  await page.route(VAULT, async (route) => {
    await route.fetch();
    await route.abort();
  });
  await submit();
  await expect(page.getByText("You've successfully transfered funds to your wallet.")).toBeVisible();
  await expect(page.getByText('R 600').last()).toBeVisible();
  await app.tap('Got it');
  await expect(page.getByText('1\u00A0800')).toBeVisible();
  await app.isAccessible();

  // The outcome is unknown, so the button leads to the balance and not to a second transfer.
  await page.unroute(VAULT);
  await page.route(VAULT, (route) => route.abort());
  await submit();
  await expect(page.getByText('We cannot say yet whether R 600 has moved to your wallet')).toBeVisible();
  await expect(page.getByText('Before this, your wallet held R 1 800.')).toBeVisible();
  await app.tap('Got it');
  await expect(page.getByText('1\u00A0800')).toBeVisible();

  await page.unroute(VAULT);
  await app.shape('replies', { path: `${M}/vault`, status: 422, body: { Response: { stackTrace: 'Vault closed' } } });
  await submit();
  await expect(page.getByText('Vault closed')).toBeVisible();
  await expect(page.getByText('This time nothing has moved.')).toBeVisible();
  await expect(page.getByText(/^Your first try may have worked/)).toBeVisible();
  await app.tap('Got it');
  await context.setOffline(true);
  await app.tap('Submit');
  await expect(page.getByText(/check your Internet connection/)).toBeVisible();
  expect(await moved(app)).toEqual([600, 600]);
  expect((await app.requests()).map(({ path }) => path)).not.toContain('/administrator/consents/TSY/update');
});

test('links an account during the onboarding, after a refusal that keeps the form', async ({ app, page }) => {
  const amounts = ['total-vault', 'available-vault'].map((name) => ({
    url: `${EXTENSION_BASE}/benefit#${name}`,
    valueDecimal: 6000,
  }));
  const untouched = { insurance: [{ benefitBalance: [{ financial: [{ extension: amounts }] }] }] };
  await app.shape('replies', { path: `${M}/vault/status`, body: untouched });
  await app.openFromNotification('/pursely-page');
  await expect(page.getByText('Welcome Naledi')).toBeVisible();
  await app.isAccessible();
  await app.tap('Link bank account');
  await app.tap('Add new account');
  await tellAccount(app);
  await page.getByLabel('Account number').fill('12');
  await app.tap('Done');
  await expect(page.getByText('The bank does not know this account number')).toBeVisible();
  await app.tap('OK');
  await page.getByLabel('Account number').fill('62000000777');
  await app.tap('Done');
  await app.tap('OK');
  await expect(page.getByRole('img', { name: 'Done' })).toBeVisible();
  // After a first transfer with an unknown outcome the balance shows, not the onboarding.
  await app.shape('replies', { path: `${M}/vault`, drop: true });
  await app.tap('Add money', 'Next step', 'Submit', 'Got it');
  await expect(page.getByText('In your wallet')).toBeVisible();
});

test('shows no balance while it cannot be read', async ({ app, page, context }) => {
  const joined = { entry: [{ resource: { status: 'active', policyRule: 'VAULTCONSENT' } }] };
  await app.shape('replies', [
    { path: '/administrator/api/benefitengine/*', body: [] },
    { path: '/administrator/consents/TSY/004127758/*', body: joined },
  ]);
  await app.openFromNotification('/pursely-page');
  const error = page.getByText(/contact support/);
  await expect(error).toBeVisible();
  await app.isAccessible();
  // The rows below move up meanwhile: the second tap must not hit one.
  await app.shape('replies', { path: '/administrator/api/benefitengine/*', body: [], hold: true });
  await app.tapInPlace(app.button('Try again'), { times: 2, every: 150 });
  await app.release();
  await expect(error).toBeVisible();
  await context.setOffline(true);
  await app.tap('Try again');
  await expect(page.getByText('No connection')).toBeVisible();
  await expect(page.getByText('In your wallet')).toBeHidden();

  await app.shape('replies', []);
  await context.setOffline(false);
  await expect(page.getByText('1\u00A0200')).toBeVisible();

  // She pays with another phone, and returns to this one.
  const left = { value: 900, unit: 'R' };
  const benefit = { benefit: 'Wallet', allowedMoney: left, usedMoney: left, availableAmount: left };
  await app.shape('replies', { path: '/administrator/api/benefitengine/*', body: [benefit] });
  await app.move('hidden');
  await app.move('visible');
  await expect(page.getByText(/^R\s900$/)).toBeVisible();
  await page.getByRole('button', { name: /^Bank accounts/ }).click();
  // The outcome is unknown, so she checks the list.
  await app.tap('Add new account');
  await tellAccount(app);
  await page.getByLabel('Account number').fill('62000000777');
  const accounts = { path: `${M}/accounts`, times: 1 };
  await app.shape('replies', { ...accounts, method: 'POST', works: true, drop: true });
  await app.shape('replies', { ...accounts, method: 'GET', status: 503 });
  await app.tap('Done');
  await expect(page.getByText('We cannot say yet')).toBeVisible();
  await app.tap('OK');
  await expect(page.getByRole('radio', { name: /62000000777/ })).toBeVisible();
  await page.getByRole('radio', { name: /40718832015/ }).click();
  await app.tap('Next');
  await expect(page.getByText('Account saved')).toBeVisible();
  await app.tap('OK');
  const saved = (await app.requests()).filter(({ method, path }) => method === 'POST' && path === `${M}/accounts`);
  const [typed, picked] = saved.slice(-2).map(({ body }) => JSON.parse(body));
  expect(typed).toMatchObject({ type: { coding: [{ code: 'CURRENT' }, { code: 'V' }] } });
  expect(picked).toMatchObject({
    identifier: [{ value: '004127758' }, { value: '40718832015' }],
    type: { coding: [{ code: 'SAVINGS' }, { code: 'V' }] },
    name: 'N Mokwena',
    owner: { extension: [{ valueCodeableConcept: { coding: [{ code: '470010' }] } }], display: 'Protea Bank' },
  });
  await page.getByRole('button', { name: /^Wallet statements/ }).click();
  await app.tap(String(new Date().getFullYear() - 1));
  await app.tap('Mar');
  await expect(page.getByRole('heading', { name: 'Statement' })).toBeVisible();
});
