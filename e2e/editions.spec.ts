import edition from '../config/editions/kelo/appconfig.json' with { type: 'json' };
import { expect, naledi, test } from './world';

const without = (map: object) => Object.fromEntries(Object.keys(map).map((key) => [key, null]));

test('an edition with the least that a record may hold offers only what it has', async ({ app, page }) => {
  const { version, modules, strings, style, veltConfig, ...rest } = edition;
  const { content, ssoConfig, keloIntegrations, supportChat, zazazuzConfig, socialMedia, ...others } = rest;
  const { providerLocatorConfig, emergencyContactConfig, ...settings } = others;
  await app.shape('config', {
    ...without(settings),
    scheme: 'HLV',
    scheme_locked: true,
    version: { mainPage: 'v1' },
    modules: { 'medical-aid': true },
    veltConfig: { resetUrl: null, registerUrl: null },
    style: { onboarding: null },
    // These must be there, even if they are empty.
    content: without(content),
    ssoConfig: without(ssoConfig),
    keloIntegrations: without(keloIntegrations),
    supportChat: without(supportChat),
    zazazuzConfig: without(zazazuzConfig),
    socialMedia: without(socialMedia),
    providerLocatorConfig: without(providerLocatorConfig),
    emergencyContactConfig: without(emergencyContactConfig),
  });
  // Neither an introduction nor terms.
  await page.goto(app.url);
  await expect(app.button('Use existing account')).toBeVisible();
  await expect(app.button('I forgot my details')).toBeHidden();
  await app.signIn(naledi);
  await app.choose('Medical aid');
  await expect(page.getByRole('button', { name: /^Savings wallet/ })).toBeHidden();
  await app.choose('Claims');
  await expect(page.getByText('R 520.50').first()).toBeVisible();
  await expect(app.button('Export')).toBeHidden();
  await page.goBack();
  await page.goBack();
  await app.signOut();
});

test('a tab, a first page or a colour that is none costs its own part, never the start', async ({ app, page }) => {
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
