import type { App } from './world';
import { expect, test, themba } from './world';

const ACCOUNTS = '/administrator/memberships/TSY/004127758/accounts';

/** The validated and saved accounts: use, type, bank, branch, day and number. */
async function sent(app: App) {
  const accounts = (await app.requests()).filter(({ method, path }) => method === 'POST' && path.startsWith(ACCOUNTS));
  return accounts.map(({ path, body }) => {
    const { type, owner, active, identifier } = JSON.parse(body);
    return [
      path.slice(ACCOUNTS.length),
      type.coding[1].code,
      type.coding[0].code,
      owner.identifier.value,
      owner.extension[0].valueCodeableConcept.coding[0].code,
      active.extension[0].valueDecimal,
      identifier[1].value,
    ].join(' ');
  });
}

test('replaces two accounts with one, after a failed list and a refusal', async ({ app, page, context }) => {
  const choose = async (name: string | RegExp) => {
    await page.getByRole('button', { name }).last().click();
    await app.tap('Next step');
  };
  await app.openService('Banking details');
  await expect(page.getByText('62000000001')).toBeVisible();
  await app.isAccessible();
  await app.tap('Manage accounts');
  await page.getByRole('switch').click();
  await app.tap('Next step');
  await page
    .getByRole('button', { name: /^Refunds/ })
    .last()
    .click();
  await app.isAccessible();
  await app.shape('replies', { path: '/product/v1/tsy/bank/list', status: 500, times: 1 });
  await choose(/^Contributions/);
  await app.tap('Try again');
  await choose('Protea Bank');
  await page.getByRole('button', { name: 'Every branch' }).click();
  await page.goBack();
  await page.getByRole('searchbox').fill('kar');
  await expect(page.getByRole('button', { name: 'Protea Bank' })).toBeHidden();
  await choose('Karoo Bank');
  // Changing the bank clears the branch.
  await expect(app.button('Next step')).toBeDisabled();
  await choose('Church Street (250812)');
  await choose('Savings account');
  await choose('The 15th of each month');
  await expect(page.getByText('Refunds and Contributions: Karoo Bank, Savings account')).toBeVisible();
  await page.getByLabel('Account number').fill('12');
  await app.tap('Next step');
  await expect(page.getByText('The bank does not know this account number')).toBeVisible();
  await app.tap('Got it');
  await page.getByLabel('Account number').fill('62 000 000 777');
  await context.setOffline(true);
  await app.tap('Next step');
  await expect(page.getByText(/Please check your Internet connection/)).toBeVisible();
  await app.tap('Got it');
  await context.setOffline(false);
  await app.tap('Next step');
  await expect(page.getByText(/You have successfully set your/)).toBeVisible();
  await expect(page.getByText('Karoo Bank, Savings account 62000000777')).toBeVisible();
  const account = (path: string, number: string) =>
    ['Z SAVINGS KAROO 250812 1', 'C SAVINGS KAROO 250812 15'].map((use) => `${path} ${use} ${number}`);
  expect(await sent(app)).toEqual([
    ...account('/validate', '12'),
    ...account('/validate', '62000000777'),
    ...account('', '62000000777'),
  ]);
});

test("links one of the member's accounts to her wallet", async ({ app, page }) => {
  await app.openFromNotification('/pursely-link-account-page');
  await app.tap('Add new account', 'Karoo Bank');
  await page.goBack();
  await page.getByRole('button', { name: /^Refunds/ }).waitFor();
  await page.goBack();

  // The account for refunds has changed in the meantime.
  const refunds = {
    usageType: 'Refunds',
    accountNumber: '40718832016',
    accountType: 'CHEQUE',
    bankShortName: 'PROTEA',
    bankBranchCode: '470010',
  };
  const details = { path: '/product/v1/tsy/bank/account/details', body: { bankDetails: [refunds] } };
  await app.shape('replies', { ...details, hold: true });
  await app.tap('Something new');
  await expect(page.getByRole('progressbar')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Refunds/ })).toBeHidden();
  await app.release();
  await page.getByRole('button', { name: /^Refunds/ }).click();
  await app.tap('Start again');
  await page.getByRole('button', { name: /^Refunds/ }).click();
  await app.isAccessible();
  await app.tap('Next step');
  await expect(page.getByText('You’ve successfully linked the bank account')).toBeVisible();
  const linked = 'V CHEQUE PROTEA 470010 1 40718832016';
  expect(await sent(app)).toEqual([`/validate ${linked}`, ` ${linked}`]);
  await app.tap('Got it');
  await expect(page.getByText('What would you like to do?')).toBeVisible();

  await app.tap('Something new', 'Add new account');
  for (const answer of ['Karoo Bank', /^Pretoria/, 'Savings account']) {
    await page.getByRole('button', { name: answer }).last().click();
    await app.tap('Next step');
  }
  await expect(page.getByText('Karoo Bank, Savings account', { exact: true })).toBeVisible();
  await page.getByLabel('Account number').fill('62000000777');
  await app.tap('Next step');
  await expect(page.getByText('You’ve successfully linked the bank account')).toBeVisible();
  expect((await sent(app)).at(-1)).toBe(' V SAVINGS KAROO 250000 1 62000000777');
});

test('a dependant is led to no bank account of the main member', async ({ app, page }) => {
  const joined = { entry: [{ resource: { status: 'active', policyRule: 'VAULTCONSENT' } }] };
  const ways = {
    Refunds: '/bank-details-page',
    Vault: '/pursely-link-account-page',
    Wallet: '/pursely-page',
    Services: 'v5/get/feed/tsy/servicesFeed',
  };
  const children = Object.entries(ways).map(([title, tap]) => ({ kind: 'entry', title, tap }));
  const feedMap = { mainFeed: { kind: 'column', children } };
  await app.shape('replies', [
    { path: '/administrator/consents/TSY/004127758/*', body: joined },
    { path: '/product/v5/get/feed/TSY/mainFeed', body: { feedMap, items: [] } },
  ]);
  await app.open();
  await app.signIn(themba);
  for (const name of ['Refunds', 'Vault']) {
    await app.tap(name);
    await expect(page.getByText(/^The bank accounts belong to the main member/)).toBeVisible();
    await app.isAccessible();
    await app.tap('OK');
  }
  await app.tap('Wallet');
  await expect(page.getByRole('button', { name: /^Wallet statements/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Bank accounts/ })).toBeHidden();
  await page.goBack();
  await app.tap('Services');
  await expect(page.getByRole('button', { name: /^Membership card/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Banking details/ })).toBeHidden();
  expect(await app.addresses()).not.toContain('/account');
});
