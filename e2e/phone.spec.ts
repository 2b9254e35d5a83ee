import { phoneBuild } from '../config/edition.js';
import { Phone } from './phone/phone.js';
import { propsOf } from './phone/screen.js';
import { test as base, expect, naledi, wednesday } from './world';

/** Runs the app's script for Android or iOS, with stand-ins for the phone's native code. */
const test = base.extend<{ platform: string; phone: Phone }>({
  platform: ['', { option: true }],
  phone: async ({ backEnd, platform, request }, use) => {
    await request.post(`${backEnd}/local/reset`);
    const phone = new Phone({ platform, build: phoneBuild, backEnd });
    await use(phone);
    expect(phone.errors).toEqual([]);
  },
});

async function signIn(phone: Phone): Promise<void> {
  await phone.tap('Use existing account');
  await phone.type('Username', naledi.userName);
  await phone.tap(/^Dependant code/, naledi.code);
  await phone.type('Password', naledi.password);
  await phone.tap('Sign in');
}

/** From a first start to the home. */
async function openHome(phone: Phone, finger = 'No thanks'): Promise<void> {
  phone.start();
  await phone.tap('Skip', 'Continue');
  await signIn(phone);
  await phone.tap(finger);
  await phone.see('Hello Naledi');
}

/** Buttons that lead away from a page, and one that needs an iPhone's health data: that has no stand-in. */
const LEFT_OUT = /^(Back|Close|Cancel|Sign in|Support|Apple health data|)$|Logout/i;

/** Opens one page of the route table after the other. */
async function* everyPage(phone: Phone): AsyncGenerator<string> {
  const { Nav } = phone.use('src/core/Nav.ts');
  for (const page of Object.keys(phone.use('src/app/routes.ts').routes)) {
    void Nav.open(page);
    await phone.wait(5000);
    if (Nav.pagesAbove('/').length > 1) phone.fail('Another page has opened by itself');
    yield page;
    Nav.closeDownTo('/');
    await phone.wait(500);
  }
}

for (const platform of ['android', 'ios']) {
  test.describe(platform, () => {
    test.use({ platform });

    test('every page opens, and by itself changes nothing and tells no other partner who she is', async ({ phone }) => {
      await openHome(phone);
      // Each change ends with this.
      phone.use('src/core/invalidate.ts').onInvalidate(() => phone.fail('A change, though nobody has tapped'));
      const troubles: Record<string, string[]> = {};
      for await (const page of everyPage(phone)) {
        const errors = phone.errors.splice(0);
        if (errors.length > 0) troubles[page] = errors;
      }
      expect(troubles).toEqual({});
      const partners = phone.log.flatMap(
        (event) => /\/(?:partner|avatar)\/api\/v\d\/(\w+\/\w*)/.exec(event)?.[1] ?? [],
      );
      // These learn who she is as pages open. Any other partner first needs a page that says so.
      expect([...new Set(partners)].sort()).toEqual([
        'Consultation/GetPatientConsultationRecords',
        'HealthRecord/GetHealthRecord',
        'Ombrix/GetLatestScoreList',
        'Ombrix/RegisterPatientForHealthScore',
        'avatar/',
        'avatar/report',
      ]);
    });

    test('a finger that taps its way through the app meets no error', async ({ phone }) => {
      test.slow();
      await openHome(phone);
      phone.answers.file = { name: 'IMG_0042.png', mimeType: 'image/png', bytes: new Uint8Array([0x89]) };
      const taps = new Map<string, number>();
      const troubles: Record<string, string[]> = {};
      for await (const page of everyPage(phone)) {
        const way = [page];
        while (way.length < 20) {
          await phone.fillIn('12');
          const place = phone.use('src/core/Nav.ts').navigation.getCurrentRoute().params.name;
          const tapsOn = ({ name }: { name: string }) => taps.get(place + name) ?? 0;
          const buttons = phone.buttons().filter(({ name }) => !LEFT_OUT.test(name));
          const [next] = buttons.sort((one, other) => tapsOn(one) - tapsOn(other));
          if (!next || tapsOn(next) > 2) break;
          taps.set(place + next.name, tapsOn(next) + 1);
          way.push(next.name);
          await next.press();
          await phone.wait(1000);
        }
        phone.dialog = null;
        const errors = phone.errors.splice(0);
        if (errors.length > 0) troubles[way.join(' > ')] = errors;
      }
      expect(troubles).toEqual({});
    });

    test('a photo becomes a claim and is gone after the sign-out; a finger signs in again', async ({ phone }) => {
      await openHome(phone, 'Enable biometric login');
      phone.answers.file = { name: 'IMG_0042.HEIC', mimeType: 'image/heic', bytes: new Uint8Array([0xff, 0xd8, 0xff]) };
      phone.answers.camera = 'denied';
      await phone.tap(/^Claim money back/, 'Continue', /Amo Mokwena/, 'Camera');
      await phone.see(/^Please allow the camera/);
      await phone.tap('OK', 'Continue', /Amo Mokwena/, 'Photos');
      await phone.see('Claim submitted');
      expect(Object.keys(phone.kept.files)).toContainEqual(expect.stringMatching(/\.jpg$/));
      await phone.tap('OK', /^Profile and settings/, /^Logout/, 'CONTINUE', 'Use existing account');
      await phone.see('Hello Naledi');
      expect(phone.kept.files).toEqual({});
    });

    test('a scanned medicine rings every morning once she allows it, and a tap on the reminder starts the app', async ({
      phone,
    }) => {
      phone.clock.now = new Date(2027, 2, 5, 10).getTime();
      phone.answers.notifications = 'denied';
      await openHome(phone);
      await phone.tap('All services', /^My meds/, /^Add new/, 'Add medicine', 'Scan', 'Allow');
      await phone.scan('6004405007620');
      await phone.tap('One', 'Next', 'Next', 'Every day', 'Next', '1 Week', 'Next', /Naledi Mokwena/, 'Confirm');
      await phone.see('This phone stays silent');
      await phone.tap('Open settings');
      expect(phone.log).toContain('opens the settings');
      phone.kept.permissions.notifications = 'granted';
      await phone.leave(10_000);
      await phone.see('Your reminders are set');
      const alarms = Object.values(phone.kept.alarms);
      expect(alarms).toHaveLength(7);
      const [first] = alarms;
      const morning = new Date(2027, 2, 6, 8);
      expect(first?.trigger).toMatchObject(
        platform === 'ios'
          ? { type: 'calendar', year: 2027, month: 3, day: 6, hour: 8, minute: 0 }
          : { type: 'date', timestamp: morning.getTime(), delivery: 'alarmClock' },
      );

      phone.clock.now = morning.getTime();
      phone.tappedAlarm = { notification: { request: first } };
      phone.start();
      await signIn(phone);
      await phone.see(/^08:00 Pain and fever/);
    });

    test('a booked video call can be entered again after a failure, and has the camera', async ({
      phone,
      backEnd,
      request,
    }) => {
      const { year, month, day, inList } = wednesday(1);
      await openHome(phone);
      await phone.tap('All services', /^Book a doctor/, 'General Practitioner', /^Blue Kettle/, 'Video consultation');
      await phone.tap('Next', year, month, day, 'Next', '09:30', 'Next', /Amo Mokwena/);
      await phone.tap('CONFIRM', 'Confirm');
      await phone.see('Your booking is confirmed');
      // Long enough to be read: otherwise the next home tells her again.
      await phone.wait(2000);

      phone.clock.now = Date.parse(`${inList} 09:20 GMT+0200`);
      phone.start();
      await signIn(phone);
      await phone.see('Provider Info');
      await phone.tap('Back', 'All services', /^Your bookings/);
      await request.post(`${backEnd}/local/replies`, { data: { path: '/partner/queue/join', status: 503, times: 1 } });
      await phone.tap(/^Start a video call/);
      await phone.see('Cannot start call');
      await phone.tap('OK', /^Start a video call/);
      await phone.wait(2000);
      const site = phone.screen?.views().find(({ name }) => name === 'RNCWebView');
      if (platform === 'ios') expect(phone.log).toContainEqual(expect.stringMatching(/^shows .*VC1 in the browser/));
      else expect(site && propsOf(site).allowingReadAccessToURL).toBe(new URL(backEnd).host);
    });

    test('a tap on a push message opens the notifications, and starts the app if need be', async ({ phone }) => {
      await openHome(phone);
      phone.emit('rnfb_messaging_notification_opened', {});
      await phone.see('Your hospital stay is approved');
      phone.tappedMessage = {};
      phone.start();
      await signIn(phone);
      await phone.see('Your hospital stay is approved');
    });

    test('after an hour in another app the member is signed out, after less her form is as she left it', async ({
      phone,
    }) => {
      const minute = 60_000;
      await openHome(phone);
      await phone.tap(/^All services/, /^Emergency/, 'Add emergency contact');
      await phone.type('First name', 'Sipho');
      await phone.leave(55 * minute);
      await phone.see('[First name: Sipho]');
      await phone.leave(65 * minute);
      await phone.see('Have we met before?');
    });
  });
}

test.describe('android', () => {
  test.use({ platform: 'android' });

  test('a page that cannot load never says that there is nothing', async ({ phone, backEnd, request }) => {
    await openHome(phone);
    await request.post(`${backEnd}/local/replies`, { data: { path: '*', status: 500 } });
    const nothing = /^((there|we|you) (is|are|have) )?(no|nothing)\b(?! connection)|couldn't find|^R ?0(\.00)?$/i;
    const claims: string[] = [];
    for await (const page of everyPage(phone))
      if (phone.words().some((words) => nothing.test(words))) claims.push(page);
    // These know without a back end, or were opened without what they are about.
    const known = ['/medication-list', '/medication-manager', '/reminder-page', '/bookings', '/wellness-report'];
    expect(claims).toEqual(known);
  });

  test('says why no video call starts without the camera', async ({ phone }) => {
    await openHome(phone);
    phone.answers.camera = 'denied';
    await phone.tap(/^See a doctor by video/, /^Start call/, 'General Practitioner', /Dube/, /Amo Mokwena/);
    await phone.see(/^Please allow the camera/);
  });

  test('the back button closes a dialog, then the page, returns to the first tab, and leaves the app', async ({
    phone,
  }) => {
    await openHome(phone);
    await phone.tap(/^Profile and settings/, /^Logout/);
    await phone.see('CONTINUE');
    await phone.back();
    expect(phone.words()).not.toContain('CONTINUE');
    await phone.back();
    await phone.see('Hello Naledi');
    await phone.tap('Claims');
    await phone.see('EXPORT');
    await phone.back();
    await phone.see('Hello Naledi');
    expect(phone.log).not.toContain('leaves the app');
    await phone.back();
    expect(phone.log).toContain('leaves the app');
  });
});
