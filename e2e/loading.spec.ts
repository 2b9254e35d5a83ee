import type { Page } from '@playwright/test';
import { type App, expect, naledi, test, themba } from './world';

const M = '/administrator/memberships/TSY/004127758';
const down = { error: 'Down for maintenance' };

async function signInByEmail(app: App, page: Page): Promise<void> {
  await app.open();
  await app.tap('Use existing account');
  await page.getByLabel('Email address').fill(naledi.email);
  await page.getByLabel('Password', { exact: true }).fill(naledi.password);
  await app.tap('Sign in');
}

test('a reply without its list shows an error with a retry', async ({ app, page }) => {
  await app.shape('replies', { path: `${M}/beneficiaries`, body: down });
  await app.openFromNotification('/beneficiaries-page');
  await expect(app.button('Try again')).toBeVisible();
  await app.shape('replies', []);
  await app.shape('replies', [
    { path: `${M}/beneficiaries/limits/*`, body: down, times: 1 },
    { path: `${M}/vault/status`, body: down },
  ]);
  await app.tap('Try again');
  await page
    .getByRole('button', { name: /View benefits$/ })
    .first()
    .click();
  await app.tap('Try again');
  await expect(page.getByRole('img', { name: 'R 3 850 left of R 6 200' })).toBeVisible();
});

test('a vault that cannot be read never shows as empty', async ({ app, page }) => {
  await app.shape('replies', { path: `${M}/vault/status`, body: down });
  await app.openFromNotification('/pursely-transfer-to-wallet-page');
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await expect(page.getByText('Pursely empty')).toBeHidden();
});

test("benefits named by plan wait until the member's plan is loaded", async ({ app, page }) => {
  const classes = [
    { benefit: 'Dentistry', displayName: 'Dentist', unit: 'rand', plan: 'PL240' },
    { benefit: 'Optometry', displayName: 'Eye care', unit: 'rand' },
  ];
  await app.shape('replies', [
    { path: '/legacy/kelo/v2/benefits/classification', body: { response: JSON.stringify(classes) } },
    { path: `${M}/coverages`, status: 503 },
  ]);
  await app.openFromNotification('/beneficiary-details');
  await page
    .getByRole('button', { name: /View benefits$/ })
    .first()
    .click();
  const again = page.getByRole('button', { name: 'Try again' });
  await expect(again).toBeVisible();
  await app.shape('replies', []);
  await again.click();
  await expect(page.getByText('Dentist')).toBeVisible();
});

test('after a sign-in by e-mail address a failed identification can be retried', async ({ app, page }) => {
  await app.shape('config', { veltConfig: { authMode: 'legacy' } });
  await app.shape('replies', { path: '/product/v1/tsy/beneficiaries', status: 500 });
  await signInByEmail(app, page);
  await page.getByRole('tab', { name: 'Medical aid' }).click();
  // What everybody has is there all the same.
  await expect(page.getByRole('button', { name: /^Membership card/ })).toBeVisible();
  await app.shape('replies', []);
  await page.getByRole('button', { name: /^Some services are missing/ }).click();
  await page.getByRole('button', { name: /^Your family's benefits/ }).click();
  await expect(page.getByRole('button', { name: /View benefits$/ })).toHaveCount(3);
});

test('cached content shows offline, with a notice', async ({ app, page, context }) => {
  await app.openFromNotification('/claims-page');
  const open = () => page.getByRole('button', { name: /Naledi Mokwena/ }).click();
  await open();
  const rows = page.getByRole('button', { name: /items approved/ });
  await expect(rows.first()).toBeVisible();
  await page.goBack();

  await context.setOffline(true);
  await open();
  await expect(page.getByText('No connection')).toBeVisible();
  await expect(rows.first()).toBeVisible();
  await app.isAccessible();
  await context.setOffline(false);
  await expect(page.getByText('No connection')).toBeHidden();
});

test("reloads the vault's balance each time its page opens", async ({ app, page }) => {
  await page.clock.install();
  await app.openFromNotification('/pursely-transfer-to-wallet-page');
  await expect(page.getByText('R 6 000', { exact: true })).toBeVisible();
  await page.goBack();
  // Money was taken out from another phone.
  const sent = (await app.requests(`${M}/vault/status`)).at(-1);
  const { authorization = '' } = sent?.headers ?? {};
  const status = await (await page.request.get(`${app.url}${M}/vault/status`, { headers: { authorization } })).text();
  await app.shape('replies', { path: `${M}/vault/status`, body: JSON.parse(status.replaceAll('6000', '1250')) });
  // Pages that open within two seconds share one answer.
  await page.clock.fastForward(3_000);
  await page.getByRole('button', { name: 'Something new' }).first().click();
  await expect(page.getByText('R 1 250', { exact: true })).toBeVisible();
});

test('emergency numbers and signing out work while a feed is still loading', async ({ app, page }) => {
  await app.shape('config', { version: { mainPage: 'v4' } });
  await app.shape('replies', { path: '/product/v5/get/feed/*', hold: true });
  await app.open();
  await app.signIn(naledi);
  await expect(page.getByRole('button', { name: 'Emergency' })).toBeVisible();
  await app.signOut();
});

test.describe('in New York', () => {
  test.use({ timezoneId: 'America/New_York' });

  test('a claim shows the same day as in South Africa, and a period can end today', async ({ app, page }) => {
    const claim = {
      claimNumber: 'C1',
      paymentDate: '2024-03-05',
      patient: { beneficiaryNumber: '01' },
      provider: { practiceDisplay: 'Dr Botha' },
      items: [],
    };
    await app.shape('replies', { path: '/product/v1/tsy/claims', body: { claims: [claim] } });
    await app.openFromNotification('/claims-page', themba);
    await expect(page.getByText('Date: 05 Mar 2024')).toBeVisible();

    const asked = async () => (await app.requests('/product/v1/tsy/claims')).map(({ body }) => JSON.parse(body));
    const [first] = await asked();
    await page.getByRole('button', { name: /^Start date/ }).click();
    await page.getByRole('dialog').getByRole('button', { name: /15/ }).first().click();
    await app.tap('OK');
    await expect.poll(async () => (await asked()).length).toBe(2);
    const [, second] = await asked();
    expect(second.toDate).toBe(first.toDate);
    expect(second.fromDate).not.toBe(first.fromDate);
  });
});
