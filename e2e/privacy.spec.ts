import { once } from 'node:events';
import { globSync, readFileSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { chromium } from '@playwright/test';
import { App, test as base, expect, naledi, themba } from './world';

const test = base.extend({
  /** A page of a browser that stores its profile on disk. */
  page: async ({ launchOptions, viewport }, use, info) => {
    const context = await chromium.launchPersistentContext(info.outputPath('browser'), { ...launchOptions, viewport });
    await use(context.pages()[0] ?? (await context.newPage()));
    await context.close();
  },
});

/** A partner's site that sets a cookie and greets returning visitors. */
async function openPartner() {
  const server = createServer(({ headers }, response) => {
    const greeting = headers.cookie?.includes('guest=known') ? 'Welcome back' : 'Hello stranger';
    response.setHeader('set-cookie', 'guest=known; Max-Age=9999');
    response.setHeader('content-type', 'text/html').end(`<h1>${greeting}</h1>`);
  }).listen(0, '127.0.0.1');
  await once(server, 'listening');
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`,
    close: () => server.close().closeAllConnections(),
  };
}

/** Makes the browser's store refuse to delete anything. */
function refuseRemovals(): void {
  const remove = IDBObjectStore.prototype.delete;
  IDBObjectStore.prototype.delete = function (key) {
    const request = remove.call(this, key);
    this.transaction.abort();
    return request;
  };
}

/** Searches all files below a folder for the texts. */
function search(folder: string, texts: string[]): string[] {
  const files = globSync('**', { cwd: folder }).filter((name) => statSync(join(folder, name)).isFile());
  return files.flatMap((name) => {
    const content = readFileSync(join(folder, name));
    const found = texts.filter((text) => content.includes(text) || content.includes(text, 0, 'utf16le'));
    return found.map((text) => `${text} in ${name}`);
  });
}

/** Adds a medicine with reminders. */
async function takeMedicine(app: App): Promise<void> {
  const choose = (name: string) => app.page.getByRole('radio', { name, exact: true }).last().click();
  await app.chooseService('My meds');
  await app.startAddingMedicine();
  await app.tap('Scan');
  await app.page.getByRole('textbox', { name: 'Barcode' }).fill('6004405007620');
  await app.tap('OK');
  await choose('One');
  await app.tap('Next', 'Next');
  await choose('Every day');
  await app.tap('Next');
  await choose('1 Month');
  await app.tap('Next', '00 Naledi Mokwena', 'Confirm', 'OK');
  await expect(app.page.getByText('Pain and fever').first()).toBeVisible();
}

test('after a sign-out neither the next member nor a search of the disk finds any data', async ({
  app,
  page,
}, info) => {
  const partner = await openPartner();
  const greeting = page.frameLocator('iframe').getByRole('heading');
  const visitPartner = () => page.getByRole('button', { name: 'Our partner' }).first().click();
  // Every reply asks to be cached and sets a cookie.
  const headers = { 'cache-control': 'max-age=9999', 'set-cookie': 'member=naledi; Max-Age=9999' };
  await app.shape('replies', { path: '/*', headers });
  await app.open();
  await app.signIn(naledi);
  await takeMedicine(app);

  await app.notify('Our partner', `${partner.url}?inapp=1`);
  await page.reload();
  await app.signIn(naledi);
  await visitPartner();
  await expect(greeting).toHaveText('Hello stranger');
  await app.tap('Back');
  await visitPartner();
  await expect(greeting).toHaveText('Welcome back');
  await app.tap('Back');
  // Signing out deletes the data of web pages, which reloads the page.
  const afresh = page.waitForEvent('load');
  await app.signOut();
  await afresh;
  await expect(page.getByText('Have we met before?')).toBeVisible();
  const before = await app.requests();

  await page.evaluate(refuseRemovals);
  await app.signIn(themba);
  await expect(page.getByText('What others have kept on this phone goes, also their reminders.')).toBeVisible();
  await app.isAccessible();
  await app.tap('Continue');
  await visitPartner();
  await expect(greeting).toHaveText('Hello stranger');
  const after = (await app.requests()).slice(before.length);
  expect(after.some(({ path }) => path.endsWith('/coverages'))).toBe(true);
  expect(after.filter(({ headers }) => headers.cookie).map(({ path }) => path)).toEqual([]);

  await page.context().close();
  partner.close();
  const confirmation = before.find(({ path }) => path.endsWith('/token/validate'));
  const token = String(new URLSearchParams(confirmation?.body).get('token'));
  // ID number, mobile number, member number, address, plan and medicine.
  const texts = ['8804120000000', '0820000000', '004127758', '12 Acacia Road', 'Flexi 240', 'Pain and fever'];
  expect(search(info.outputPath('browser'), [token, naledi.email, 'Mokwena', ...texts])).toEqual([]);
});

test('all tabs of a browser share one signed-in member', async ({ app, page }) => {
  await app.open();
  await app.signIn(naledi);
  const home = page.getByRole('heading', { name: 'What would you like to do?' });
  await expect(home).toBeVisible();

  const other = new App(await page.context().newPage(), app.url);
  await other.page.goto(app.url);
  await other.signIn(themba);
  await expect(other.page.getByRole('button', { name: /^Hello Themba/ })).toBeVisible();
  // The first tab restarts, signed out.
  await expect(page.getByText('Have we met before?')).toBeVisible();
});
