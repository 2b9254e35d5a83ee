import appConfig from '../../config/editions/kelo/appconfig.json';
import type { LocalBackend } from '../../local-backend/index';
import { signedInThere } from '../clients/__mocks__/localBackend';
import { ICD10Code } from '../clients/administrator/lookups/ICD10Code';
import { TreatingFacility, TreatingProvider } from '../clients/administrator/lookups/TreatingProvider';
import { BookingReason } from '../clients/virtual-care/bookings/BookingReason';
import { Provider } from '../clients/virtual-care/bookings/Provider';
import { Config } from '../core/config/Config';
import { type Day, localDay } from '../core/days';
import { type DependantCode, PRINCIPAL } from '../core/memberNumber';
import { Nav } from '../core/Nav';
import { environment } from '../core/platform/environment';
import { kv } from '../core/platform/kv';
import { Variables } from '../core/Variables';
import { identifyPerson, logout, soapLogin, updateUserProfilePicture } from '../features/accounts';
import { MEDICAL, submitData } from '../features/authorisations/hospital/stayRequest';
import { submitAccounts } from '../features/banking/submitAccounts';
import { newClaim } from '../features/claims/newClaim';
import { storeReading } from '../features/health-record/results/storeReading';
import { MedicalAidBloc } from '../features/member';
import { book } from '../features/providers/bookings/book';
import { freeSlots, reservationOf, reserve } from '../features/providers/bookings/reserve';
import { SupportChat } from '../features/support/SupportChat';
import { PurselyBloc } from '../features/wallet/PurselyBloc';
import { PickedFile } from '../forms/blocks/PickedFile';
import { submitted, told } from '../forms/flow/__mocks__/submitted';

async function signIn(userName: string, code: DependantCode): Promise<void> {
  await soapLogin(code, 'Protea-2027', userName);
  await identifyPerson();
}

const invoice = { name: 'invoice.pdf', extension: 'pdf', mime: 'application/pdf', bytes: Uint8Array.of(37) };

function nextMonday(): Day {
  const day = new Date();
  day.setDate(day.getDate() + 8 - (day.getDay() || 7));
  return localDay(day);
}

async function bookMonday() {
  const wanted = {
    selectedProvider: new Provider({ id: '0145678' }),
    selectedBookingReason: new BookingReason({ id: 'B1' }),
    selectedDate: nextMonday(),
  };
  const [slot] = await freeSlots(wanted);
  if (!slot || !Variables.primaryUser) throw new Error('No time is free');
  const choices = {
    ...wanted,
    ...(await reserve(slot, wanted)),
    selectedSlot: slot,
    bookingUser: Variables.primaryUser,
  };
  const reservationId = reservationOf(choices) ?? '';
  return submitted((request) => book({ ...choices, reservationId }, request));
}

const account = {
  accountNumber: '62000000',
  bankName: 'Karoo Bank',
  bankCode: 'KAROO',
  branchCode: '250',
  accountTypeCode: 'SAVINGS',
  orderRun: 1,
  usageTypeCode: 'Z',
  usageTypeDisplay: 'Refunds',
};

const stay = {
  dependantCode: PRINCIPAL,
  admissionDate: nextMonday() as Day,
  authType: MEDICAL,
  diagnosis: ICD10Code.fromMap({ code: 'M17.1', description: 'Worn knee joint' }),
  treatingProvider: new TreatingProvider({ practiceNumber: '0145678' }),
  treatingFacility: new TreatingFacility({ practiceNumber: '0580001' }),
  hasDocuments: true,
  supportingDoc: [new PickedFile('letter.pdf', invoice.bytes)],
};

/** One change in each back end. */
const changes: Record<string, () => Promise<unknown>> = {
  'a value for the health record': () => told(storeReading('glucose', { glucose: '17.3' }, 'Not stored')),
  'a transfer': () => told(PurselyBloc.vaultToWallet(600)),
  'a claim': () => submitted(async (request) => request.send((await newClaim(request))(invoice))),
  'a booking': bookMonday,
  'a message': () => SupportChat.instance.newMessageCallback(null, 'It hurts'),
  'a bank account': () => submitted((request) => submitAccounts([account], request)),
  'a stay in hospital, with a letter': () => submitted((request) => submitData(stay, request)),
  'a new picture': () =>
    submitted((request) => updateUserProfilePicture({ base64: 'iVBO', mimeType: 'image/png' }, request)),
};

/** What the app holds in memory for the current member. */
const memory = () => ({
  member: Variables.primaryUser?.firstName,
  code: MedicalAidBloc.beneficiaryNumber,
  picture: Variables.primaryUser?.profileUrl,
  hasTransferred: PurselyBloc.hasTransferred.latest,
  messages: SupportChat.instance.messagesObserver.latest,
});

/** Everything in the phone's storage. */
const store = async () => (await Promise.all((await kv.keys()).map(kv.get))).join();

let backEnd: LocalBackend;
beforeAll(async () => {
  // Timers of a member who has signed out must not keep the test process alive.
  const { setTimeout: begin } = globalThis;
  jest.spyOn(globalThis, 'setTimeout').mockImplementation(((...timer: Parameters<typeof begin>) => {
    const begun = begin(...timer) as unknown as NodeJS.Timeout;
    return begun.unref();
  }) as never);
  backEnd = await signedInThere();
  environment.baseUrl = Config.baseApiUrl;
  environment.messagingUrl = `${backEnd.url}/messaging/mag/service.asmx/`;
  const { veltProdUrl } = Variables.config ?? {};
  const zazazuzBaseUrlProduction = `${backEnd.url}/partner`;
  Variables.config = Object.assign(Config.fromMap(appConfig), { veltProdUrl, zazazuzBaseUrlProduction });
});
afterAll(() => backEnd.stop());

test.each(Object.entries(changes))('%s stops as soon as another member signs in', async (_, change) => {
  // The next member confirms that the previous member's data is deleted.
  const page = jest
    .spyOn(Nav, 'push')
    .mockImplementation(async (name: string) => (name === '/alert' ? 0 : null) as never);
  const told = jest.fn();
  const fetched = jest.mocked(fetch);
  const ask = fetched.getMockImplementation() as typeof fetch;

  /** Signs another member in before reply number `late` arrives. False when there are fewer replies. */
  const interrupt = async (late: number): Promise<boolean> => {
    await signIn('naledi', '00');
    // After an interruption the first try only reports that the outcome is unknown.
    if (late > 1) await change();
    let [asked, underway] = [0, 0];
    let before: unknown = null;
    fetched.mockImplementation(async (...request) => {
      asked += 1;
      underway += 1;
      const isLate = asked === late;
      const answer = await ask(...request);
      if (isLate) {
        await logout();
        await signIn('themba', '01');
        before = memory();
        for (const mock of [fetched, page, told]) mock.mockClear();
      }
      underway -= 1;
      return answer;
    });
    void change().then(told, told);
    // On a busy machine there may be pauses between the requests.
    do await new Promise((rest) => setTimeout(rest, 50));
    while (underway > 0 || (before === null && told.mock.calls.length === 0));
    fetched.mockImplementation(ask);
    if (!before) return false;

    const sent = fetched.mock.calls.map(([address]) => address);
    expect({ late, sent, pages: page.mock.calls, told: told.mock.calls }).toEqual({
      late,
      sent: [],
      pages: [],
      told: [],
    });
    expect(memory()).toEqual(before);
    expect(await store()).not.toMatch(/17\.3|It hurts|iVBO/);
    return true;
  };
  let answers = 0;
  while (await interrupt(answers + 1)) answers += 1;
  expect(answers).toBeGreaterThan(1);
});
