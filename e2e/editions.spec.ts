import { spawn } from 'node:child_process';
import { cpSync, rmSync, writeFileSync } from 'node:fs';
import { createInterface } from 'node:readline';
import kelo from '../config/editions/kelo/appconfig.json' with { type: 'json' };
import { App, expect, naledi, test } from './world';

const folder = 'config/editions/journey';

/** The smallest valid configuration with a sign-in. */
const small = {
  scheme: 'HLV',
  scheme_locked: true,
  appName: 'Protea',
  version: { mainPage: 'v1' },
  modules: { 'medical-aid': true, 'medication-manager': true },
  veltConfig: { ...kelo.veltConfig, resetUrl: null, registerUrl: null },
  style: { colors: { ...kelo.style.colors, App: { ...kelo.style.colors.App, color1: '0xFF6A1B4D' } } },
  strings: kelo.strings,
  // Required, even if empty.
  content: {},
  ssoConfig: {},
  keloIntegrations: {},
  supportChat: {},
  zazazuzConfig: {},
  socialMedia: {},
  providerLocatorConfig: {},
  emergencyContactConfig: {},
};

// Follows the steps of docs/make-an-edition.md, then runs `npm start`. The build takes only seconds, because the other
// journeys have compiled the code already.
test('a new folder is a new edition, and a small configuration shows only what it has', async ({ page }) => {
  test.slow();
  cpSync('config/editions/kelo', folder, { recursive: true });
  writeFileSync(`${folder}/appconfig.json`, JSON.stringify(small));
  const server = spawn('node', ['tools/start.mjs'], {
    env: { ...process.env, EDITION: 'journey', PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  let url = '';
  try {
    for await (const line of createInterface(server.stdout)) {
      url = /http:\S+/.exec(line)?.[0] ?? '';
      if (url) break;
    }
    expect(url, 'the address that "npm start" prints').not.toBe('');
    const app = new App(page, url);
    // The first start uses the bundled configuration, which has neither an introduction nor terms.
    await app.shape('replies', { path: '/product/v2/config/*', status: 500, body: {}, times: 1 });
    await page.goto(url);
    await expect(app.button('Use existing account')).toBeVisible();
    await expect(page).toHaveTitle('Protea');
    await expect(page.locator('body')).toHaveCSS('background-color', 'rgb(106, 27, 77)');
    await expect(app.button('I forgot my details')).toBeHidden();
    // From here on the app uses the configuration of the local back end.
    await page.reload();
    await app.signIn(naledi);
    await app.choose('My meds');
    await app.choose('Add new');
    // Without an introduction the first visit starts with the choice.
    await expect(page.getByRole('heading', { name: 'Add medicine' })).toBeVisible();
    await page.goBack();
    await page.goBack();
    await app.choose('Medical aid');
    // The home has "Claims" too.
    await expect(page.getByRole('heading', { name: 'Medical aid' })).toBeVisible();
    await expect(page.getByRole('button', { name: /^Savings wallet/ })).toBeHidden();
    await app.choose('Claims');
    await expect(page.getByText('R 520.50').first()).toBeVisible();
    await expect(app.button('Export')).toBeHidden();
    // A claim is no button without a page of details.
    await expect(page.getByRole('button', { name: /^Blue Kettle/ })).toHaveCount(0);
    await page.goBack();
    await page.goBack();
    await app.signOut();
  } finally {
    rmSync(folder, { recursive: true });
    server.kill();
  }
  const answers = () => fetch(url).then(Boolean, () => false);
  await expect.poll(answers, 'the server stops with the command').toBe(false);
});

test('an invalid tab, first page or colour never stops the app from starting', async ({ app, page }) => {
  const bottom = [
    { label: 'Cover', path: '/medical-aid' },
    { label: 'Nowhere', icon: '59441', path: '/nowhere' },
    { label: 'News', icon: 59397, path: 'v5/get/feed/TSY/mainFeed' },
  ];
  const style = { colors: { LoginPage: { color1: 'green' } } };
  await app.shape('config', { homeModule: '/nowhere', navigation: { bottom }, style });
  await app.open();
  await app.signIn(naledi);
  await page.getByRole('tab', { name: 'News' }).click();
  await expect(page.getByText('What would you like to do?')).toBeVisible();
  expect(await page.getByRole('tab').allTextContents()).toEqual(['Cover', 'Nowhere', 'News']);
});

for (const [place, config, words] of [
  ['the home', { homeModule: '/emergency' }, 'Poison information'],
  ['a tab', { navigation: { bottom: [{ label: 'Care', icon: '59402', path: '/carescout' }] } }, 'Pharmacies'],
] as const) {
  test(`a page that opens a web site instead stays useful as ${place}, which can't close`, async ({ app, page }) => {
    await app.shape('config', {
      ...config,
      emergencyContactConfig: { useEmergencyContactUrl: true },
      providerLocatorConfig: { useProviderLocatorUrl: true },
    });
    await app.open();
    const site = page.waitForEvent('popup');
    await app.signIn(naledi);
    await site;
    await expect(page.getByText(words)).toBeVisible();
  });
}
