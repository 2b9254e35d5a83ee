import AxeBuilder from '@axe-core/playwright';
import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { webBuild } from '../config/edition.js';
import type { PlannedReply } from '../local-backend/control.ts';
import { startLocalBackend } from '../local-backend/index.ts';
import type { OpenName, PagePath } from '../src/core/Nav';

interface Member {
  userName: string;
  code: string;
  email: string;
  password: string;
}

export const naledi: Member = {
  userName: 'naledi',
  code: '00',
  email: 'naledi@example.co.za',
  password: 'Protea-2027',
};
export const themba: Member = {
  userName: 'themba',
  code: '01',
  email: 'themba@example.co.za',
  password: 'Protea-2027',
};

interface Request {
  method: string;
  path: string;
  headers: Record<string, string>;
  body: string;
}

/** The Wednesday in `weeks` weeks, as the app writes it. Practices are open on Wednesdays. */
export function wednesday(weeks: number) {
  const date = new Date();
  date.setDate(date.getDate() + ((10 - date.getDay()) % 7) + 7 * weeks);
  const [, month = '', day, year = ''] = date.toDateString().split(' ');
  return { year, month, day: `Wed ${day} ${month} ${year}`, inList: `${day} ${month} ${year}` };
}

/** Without `delay`: on a slow machine the reply would come too early. `hold` waits for `release`. */
type Reply = Omit<PlannedReply, 'delay'>;

/** Makes the browser's store refuse writes and deletions while "full" is set in the session storage. */
export function letStoreFill(): void {
  for (const method of ['add', 'put', 'delete'] as const) {
    const carryOut = IDBObjectStore.prototype[method] as (...args: unknown[]) => IDBRequest;
    IDBObjectStore.prototype[method] = function (this: IDBObjectStore, ...args: unknown[]) {
      const request = carryOut.apply(this, args);
      if (sessionStorage.getItem('full')) this.transaction.abort();
      return request;
    } as never;
  }
}

/** Actions of a member, and control of the local back end. */
export class App {
  constructor(
    readonly page: Page,
    readonly url: string,
  ) {}

  /** Controls the local back end: "config" patches the edition, "replies" plans replies. */
  async shape(...[route, data]: ['config', object] | ['replies', Reply | Reply[]]): Promise<void> {
    await expect(await this.page.request.post(`${this.url}/local/${route}`, { data })).toBeOK();
  }

  /** Waits until the app has sent a request whose path starts like this. */
  async hasAsked(path: string): Promise<void> {
    await expect.poll(() => this.requests(path)).not.toEqual([]);
  }

  /** Waits for all of the site in the topmost frame: before that the app doesn't know where the member is in it. */
  async siteHasLoaded(): Promise<void> {
    await this.page.frames().at(-1)?.waitForLoadState();
  }

  /** Sends the replies that were planned with `hold`. Waits until the app has asked for one. */
  async release(): Promise<void> {
    await expect(async () => expect(await this.page.request.post(`${this.url}/local/release`)).toBeOK()).toPass();
  }

  /** Shows a single notification on the home, which opens `tap`. */
  async notify(title: string, tap: string): Promise<void> {
    const children = [
      { kind: 'heading', text: 'What would you like to do?' },
      { kind: 'entry', title, tap },
    ];
    const feedMap = { mainFeed: { kind: 'column', children } };
    await this.shape('replies', { path: '/product/v5/get/feed/TSY/mainFeed', body: { feedMap, items: [] } });
  }

  /** From a first start to the page that a notification opens. */
  async openFromNotification(action: PagePath | OpenName | `http:${string}`, member = naledi): Promise<void> {
    await this.notify('Something new', action);
    await this.open();
    await this.signIn(member);
    await this.tap('Something new');
  }

  /** From a first start to a page of "All services", by the name of its row. */
  async openService(name: string, member = naledi): Promise<void> {
    await this.open();
    await this.signIn(member);
    await this.chooseService(name);
  }

  /** From the home to a page of "All services". */
  async chooseService(name: string): Promise<void> {
    await this.tap('All services');
    // The home has rows with the same names.
    await expect(this.page.getByRole('heading', { name: 'All services' })).toBeVisible();
    await this.choose(name);
  }

  /** From "My meds" to the ways of adding a medicine. */
  async startAddingMedicine(): Promise<void> {
    await this.choose('Add new');
    // "My meds" has a button with the same name as the next page.
    await expect(this.page.locator('iframe')).toBeVisible();
    await this.tap('Add medicine');
  }

  /** From a first start to the health record, skipping its introduction. */
  async openHealthRecord(): Promise<void> {
    await this.openService('Personal health record');
    await this.tap('Skip', "Let's begin", 'Skip', 'Skip', 'Skip');
  }

  /** Taps the row whose text starts with the name. */
  async choose(name: string): Promise<void> {
    const rows = this.page.getByRole('button', { name: new RegExp(`^${name}\\b`) });
    await rows.last().click();
  }

  /** From the home to the profile. The home has buttons with the same names, so it waits for the page. */
  async openProfile(): Promise<void> {
    await this.tap('Menu', 'Profile and settings');
    await expect(this.page.getByRole('button', { name: /^Logout/ })).toBeVisible();
  }

  /** The requests so far whose path starts like this, oldest first. */
  async requests(path = ''): Promise<Request[]> {
    const all: Request[] = await (await this.page.request.get(`${this.url}/local/requests`)).json();
    return all.filter((request) => request.path.startsWith(path));
  }

  /** All requested paths in one text, without the health score's: the partner requires the ID number in that one. */
  async addresses(): Promise<string> {
    const paths = (await this.requests()).map(({ path }) => path);
    return paths.filter((path) => !path.includes('GetLatestScoreList')).join('\n');
  }

  /** Everything in the browser's storage, in one text. */
  stored(): Promise<string> {
    return this.page.evaluate(async () => {
      const databases = await indexedDB.databases();
      const entries = databases.map(
        ({ name = '' }) =>
          new Promise((resolve) => {
            const opening = indexedDB.open(name);
            opening.onsuccess = () => {
              const stores = Array.from(opening.result.objectStoreNames);
              const transaction = opening.result.transaction(stores);
              const requests = stores.map((store) => transaction.objectStore(store).getAll());
              transaction.oncomplete = () => resolve(requests.map(({ result }) => result));
            };
          }),
      );
      return JSON.stringify([await Promise.all(entries), { ...localStorage }, { ...sessionStorage }]);
    });
  }

  /** A first start, up to the edition's welcome page. */
  async start(url = this.url): Promise<void> {
    await this.page.goto(url);
    await this.tap('Skip');
    await this.tap('Continue');
  }

  /** A first start, up to the usual welcome page. */
  async open(): Promise<void> {
    await this.start();
    await expect(this.page.getByText('Have we met before?')).toBeVisible();
  }

  /** The last button with this name, since the last page is the open one. */
  button(name: string): Locator {
    return this.page.getByRole('button', { name, exact: true }).last();
  }

  /**
   * Presses buttons with the Enter key, because new pages ignore touches for a moment. Use a click where the touch
   * itself is tested.
   */
  async tap(...names: string[]): Promise<void> {
    for (const name of names) await this.press(this.button(name));
  }

  async press(control: Locator): Promise<void> {
    // A new page first moves the focus to its title, and may keep its button disabled for a second. Looking at each
    // frame is quicker than `expect`, which pauses between its looks.
    await control.evaluate(async (element) => {
      const start = performance.now();
      do await new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn)));
      while (element.matches(':disabled, [aria-disabled=true]') && performance.now() - start < 2_000);
    });
    await expect(control).toBeEnabled();
    await control.press('Enter');
  }

  /** Taps the button and picks files in the dialog that it opens. Each file contains its name. */
  async attach(button: string | RegExp, ...names: string[]): Promise<void> {
    const dialog = this.page.waitForEvent('filechooser');
    await this.press(this.page.getByRole('button', { name: button, exact: true }).last());
    const file = (name: string) =>
      name.endsWith('.pdf')
        ? { name, mimeType: 'application/pdf', buffer: Buffer.from(`%PDF ${name}`) }
        : { name, mimeType: 'image/jpeg', buffer: Buffer.from(name) };
    await (await dialog).setFiles(names.map(file));
  }

  /**
   * Taps the button's position repeatedly, whatever replaces it. Runs inside the page, because a busy machine would
   * delay taps from outside.
   */
  async tapInPlace(button: Locator, { times, every }: { times: number; every: number }): Promise<void> {
    await button.click({ trial: true });
    const { x, y, width, height } = (await button.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
    const place = { clientX: x + width / 2, clientY: y + height / 2 };
    await this.page.evaluate(
      async ({ place, times, every }) => {
        for (let taps = 0; taps < times; taps++) {
          const touched = document.elementFromPoint(place.clientX, place.clientY);
          for (const type of ['mousedown', 'mouseup', 'click'])
            touched?.dispatchEvent(new MouseEvent(type, { ...place, detail: 1, bubbles: true, cancelable: true }));
          await new Promise((rested) => setTimeout(rested, every));
        }
      },
      { place, times, every },
    );
  }

  /** Swipes over a control, from a position within it. Touch events scroll the page too; mouse events don't. */
  async stroke(control: Locator, from: [number, number], by: [number, number]): Promise<void> {
    const browser = await this.page.context().newCDPSession(this.page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
      browser.send('Input.dispatchTouchEvent', { type, touchPoints });
    const { x: left, y: top } = (await control.boundingBox()) ?? { x: 0, y: 0 };
    const [x, y] = [left + from[0], top + from[1]];
    await touch('touchStart', { x, y });
    for (let step = 1; step <= 10; step++) {
      await touch('touchMove', { x: x + (by[0] * step) / 10, y: y + (by[1] * step) / 10 });
      // At the speed of a finger. A quicker one would leave the page rolling, and the next touch would only stop it.
      await this.page.evaluate(() => new Promise(requestAnimationFrame));
    }
    await touch('touchEnd');
  }

  /** Gives the same answer to every question of the page. */
  async answerAll(answer: string): Promise<void> {
    for (const option of await this.page.getByRole('radio', { name: answer }).all()) await option.click();
  }

  /** Opens each date field and accepts the preselected day. */
  async chooseToday(...fields: string[]): Promise<void> {
    for (const field of fields) {
      await this.press(this.page.getByRole('button', { name: field }).last());
      await this.tap('OK');
    }
  }

  /** Sends the app to the background ("hidden") or back. */
  async move(state: 'hidden' | 'visible'): Promise<void> {
    await this.page.evaluate((visibility) => {
      Object.defineProperty(document, 'visibilityState', { value: visibility, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  }

  async signIn(member: Member): Promise<void> {
    await this.tap('Use existing account');
    await this.tellWho(member);
  }

  /** Fills in and submits the sign-in form. */
  async tellWho({ userName, code, password }: Member): Promise<void> {
    await this.page.getByLabel('Username').fill(userName);
    // A touch: until the first one, the app takes its user for somebody with a keyboard, who needs no guard against
    // double taps.
    await this.page.getByLabel('Dependant code').click();
    await this.tap(code);
    await this.page.getByLabel('Password', { exact: true }).fill(password);
    await this.tap('Sign in');
  }

  /** From now on time passes only by `page.clock`. It has to be installed before the first page opens. */
  async stopTime(): Promise<void> {
    const { page } = this;
    // The first try stops the clock, but comes too late for the moment that it names.
    await expect(async () => page.clock.pauseAt(await page.evaluate(() => Date.now()))).toPass();
  }

  /** Signs in and expects a message about an earlier request. */
  async signInToNews(words: string | RegExp, member = naledi): Promise<void> {
    await this.signIn(member);
    await expect(this.page.getByText(words)).toBeVisible();
  }

  async signOut(): Promise<void> {
    await this.openProfile();
    await this.press(this.page.getByRole('button', { name: /^Logout/ }));
    await this.tap('CONTINUE');
    await expect(this.page.getByText('Have we met before?')).toBeVisible();
  }

  /** Sets the browser's text size from the next page load on. The default is 16. */
  async setLetters(standard: number): Promise<void> {
    const browser = await this.page.context().newCDPSession(this.page);
    await browser.send('Page.setFontSizes', { fontSizes: { standard } });
  }

  /** Checks the current page for accessibility. */
  async isAccessible(): Promise<void> {
    const axe = new AxeBuilder({ page: this.page })
      // An embedded site has a main landmark of its own.
      .disableRules('landmark-unique')
      // Finds the same in half the time, but doesn't look into embedded sites.
      .setLegacyMode(this.page.frames().length === 1);
    // A page that is still on its way has no title.
    await expect(async () => {
      const { violations } = await axe.analyze();
      expect(violations.map(({ id, nodes }) => [id, ...nodes.map((node) => node.html)])).toEqual([]);
    }).toPass({ timeout: 10_000 });
    await expect(this.page.getByRole('heading', { level: 1 })).toHaveCount(1);
  }
}

export const test = base.extend<{ app: App }, { backEnd: string }>({
  backEnd: [
    // biome-ignore lint/correctness/noEmptyPattern: the test tool reads the pattern to learn what is needed
    async ({}, use) => {
      const { url, stop } = await startLocalBackend({ app: webBuild });
      await use(url);
      await stop();
    },
    { scope: 'worker' },
  ],
  app: async ({ page, backEnd }, use) => {
    await page.request.post(`${backEnd}/local/reset`);
    // On a slow machine the app would give up before it has the reply.
    await page.addInitScript(() => {
      AbortSignal.timeout = () => new AbortController().signal;
    });
    await use(new App(page, backEnd));
  },
});

export { expect };
