import { testBadReplies, testOperations } from '../__mocks__/operations';
import { unknown } from '../settle';
import { signedIn } from './__mocks__/signedIn';
import { bankAccount, getBankAccounts, newBankAccountDetails, validateBankAccountDetails } from './banking';
import { BankAcc } from './banking/BankAccountDetails';
import { memberBankAccount } from './banking/MemberBankAccount';
import { getBenefits } from './benefitEngine';
import { getPurselyStatus, instalmentCalculator, moveMoneyFromVaultToWallet } from './wallet';
import { PurselyQuote, PurselyQuoteAdaptor } from './wallet/PurselyQuote';
import { PurselyStatus, PurselyStatusAdaptor } from './wallet/PurselyStatus';

const NOW = '2026-05-04T09:30:00.000';
const LISTS = 'https://data/services/online/data';

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(NOW) });
  signedIn();
});
afterEach(() => jest.useRealTimers());

const accepted = (code: 'resultCode' | 'status') => ({ Response: { [code]: 200, description: 'Accepted' } });

const account = () =>
  memberBankAccount({
    memberNumber: '1',
    accountNumber: '62',
    bankName: 'Karoo Bank',
    bankCode: 'KAROO',
    branchCode: '250',
    accountType: 'Savings account',
    accountTypeCode: 'SAVINGS',
    displayName: 'N Mokwena',
    orderRun: 15,
    startDate: NOW,
    usageTypeCode: 'C',
    usageTypeDisplay: null,
  });

const typed = {
  accountHolderName: 'N Mokwena',
  bankName: 'Karoo Bank',
  accountNumber: '6 2',
  branchCode: '250 ',
  accountType: 'SAVINGS',
};
const addAccount = () => bankAccount(BankAcc.fromMap(typed).toDetails('1'));

/** An account, as it is sent. */
const sent = (type: object[], orderRun: number, bank: string, branches: string) => ({
  resourceType: 'Account',
  id: expect.any(String),
  meta: { versionId: '1.0', lastUpdated: NOW },
  identifier: [
    { type: { text: 'MembershipNumber' }, value: '1' },
    { type: { text: 'AccountNumber' }, value: '62' },
  ],
  type: { coding: type },
  name: 'N Mokwena',
  active: { extension: [{ url: 'http://fhir/fhir/v3/account#debitOrderRun', valueDecimal: orderRun }], start: NOW },
  owner: {
    extension: [
      {
        url: `${LISTS}/banks/${branches}/branches`,
        valueCodeableConcept: { coding: [{ code: '250', display: 'Karoo Bank' }] },
      },
    ],
    identifier: { system: `${LISTS}/banks`, value: bank },
    display: 'Karoo Bank',
  },
});

const task = (intent: string, input: object) => ({
  resourceType: 'Task',
  meta: { versionId: '1', lastUpdated: NOW },
  identifier: [{ type: { text: 'MembershipNumber' }, value: '1' }],
  status: 'requested',
  intent,
  restriction: { period: { start: NOW } },
  input: [input],
});

const vault = (amounts: Record<string, number>) => ({
  insurance: [
    {
      benefitBalance: [
        {
          financial: [
            {
              extension: Object.entries(amounts).map(([name, valueDecimal]) => ({
                url: `http://fhir/benefit#${name}`,
                valueDecimal,
              })),
            },
          ],
        },
      ],
    },
  ],
});

const instalment = (date: string, value: number | null, url = 'http://fhir/benefit#current-instalment') => ({
  extension: [{ url, valueDecimal: 300 }],
  date,
  amount: { value, code: 'USD' },
});

const money = (value: number) => ({ value, unit: 'R' });
const benefit = {
  plan: 'PL240',
  benefit: 'Dentist',
  category: 'Day to day',
  unitDetail: 'FAMILY',
  unit: 'Amount',
  allowedMoney: money(1200),
  usedMoney: money(200),
  availableAmount: money(1000),
};

testOperations({
  validateBankAccountDetails: {
    call: () => validateBankAccountDetails(account()),
    sends: 'POST https://admin/memberships/TSY/1/accounts/validate',
    body: sent(
      [
        { system: `${LISTS}/accounttypes`, code: 'SAVINGS', display: 'Savings account' },
        { system: `${LISTS}/usagetypes`, code: 'C', display: null },
      ],
      15,
      'KAROO',
      'KAROO',
    ),
    reply: accepted('status'),
    gives: { status: 'accepted', message: 'Accepted' },
  },
  newBankAccountDetails: {
    call: () => newBankAccountDetails(account()),
    sends: 'POST https://admin/memberships/TSY/1/accounts',
    reply: accepted('status'),
    gives: unknown,
  },
  bankAccount: {
    isPlain: true,
    call: addAccount,
    sends: 'POST https://admin/memberships/TSY/1/accounts',
    body: sent(
      [
        { system: `${LISTS}/accounttypes`, code: 'SAVINGS' },
        { system: `${LISTS}/usagetypes`, code: 'V', display: 'All Contributions for the Hlv Vault' },
      ],
      1,
      'Karoo Bank',
      'KAROO BANK',
    ),
    reply: '',
    gives: { status: 'accepted' },
  },
  'bankAccount, with the reply of another server': {
    isPlain: true,
    call: addAccount,
    sends: 'POST https://admin/memberships/TSY/1/accounts',
    reply: '<html>Sign in to this network</html>',
    gives: unknown,
  },
  'bankAccount, with a truncated refusal': {
    isPlain: true,
    call: addAccount,
    sends: 'POST https://admin/memberships/TSY/1/accounts',
    reply: '{"Response":{"resultCode":422',
    gives: unknown,
  },
  'bankAccount, refused': {
    isPlain: true,
    call: addAccount,
    sends: 'POST https://admin/memberships/TSY/1/accounts',
    reply: { Response: { resultCode: 422, status: 200 } },
    gives: { status: 'refused', message: 'Error' },
  },
  getBankAccounts: {
    call: () => getBankAccounts(),
    sends: 'GET https://admin/memberships/TSY/1/accounts',
    reply: {
      entry: [
        {
          resource: {
            identifier: [{ value: '1' }, { type: { text: 'AccountNumber' }, value: '62' }],
            type: { coding: [{ display: 'Savings' }, { system: `${LISTS}/usagetypes`, display: 'Savings wallet' }] },
          },
        },
        {},
      ],
    },
    gives: { entry: [{ usage: 'Savings wallet', resource: { accountNumber: { value: '62' } } }, { usage: null }] },
  },
  'getBankAccounts, one of which is then added for the vault': {
    call: async () => (await getBankAccounts()).entry[0]?.toBankAcc(),
    sends: 'GET https://admin/memberships/TSY/1/accounts',
    reply: {
      entry: [
        {
          resource: { ...sent([{ system: `${LISTS}/accounttypes`, code: 'SAVINGS' }], 15, 'KAROO', 'KAROO'), id: 'A7' },
        },
      ],
    },
    gives: {
      bankName: 'Karoo Bank',
      accountHolderName: 'N Mokwena',
      accountNumber: '62',
      accountType: 'SAVINGS',
      branchCode: '250',
    },
  },
  getPurselyStatus: {
    call: () => getPurselyStatus(),
    sends: 'GET https://admin/memberships/TSY/1/vault/status',
    reply: vault({ 'total-vault': 6000 }),
    gives: vault({ 'total-vault': 6000 }),
  },
  instalmentCalculator: {
    call: () => instalmentCalculator(600, new Date()),
    sends: 'POST https://admin/memberships/TSY/1/vault/calculator',
    body: {
      id: 'urn:uuid:a92b21f2-8ede-4185-b720-ab080910f556',
      ...task('proposal', { type: { text: 'ProposedAmount' }, valueDecimal: 600 }),
    },
    reply: { detail: [instalment('2026-06-01', 450)] },
    gives: { detail: [{ date: '2026-06-01', amount: { value: 450, code: null } }] },
  },
  moveMoneyFromVaultToWallet: {
    call: () => moveMoneyFromVaultToWallet(600.75),
    sends: 'POST https://admin/memberships/TSY/1/vault',
    body: task('order', { type: { text: 'ActivationAmount' }, valueDecimal: 600 }),
    reply: accepted('status'),
    gives: { status: 'accepted', message: 'Accepted' },
  },
  getBenefits: {
    call: () => getBenefits('00'),
    sends: 'GET https://admin/api/benefitengine/TSY/1/00/benefits',
    reply: [{ ...benefit, scheme: 'other' }],
    gives: [{ ...benefit, scheme: null }],
  },
});

testBadReplies({ 'asking what a transfer costs': () => instalmentCalculator(600, new Date()) });

const answering = (body: object, status: number) =>
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(JSON.stringify(body), { status }));

test.each([400, 500])(
  'the reason why an amount cannot be taken is returned, even with the status %s',
  async (status) => {
    answering({ Response: { stackTrace: 'Too much' } }, status);
    expect(await instalmentCalculator(600, new Date())).toBe('Too much');
  },
);

test('it is unknown whether money has moved when the server fails after it has said so', async () => {
  answering(accepted('status'), 502);
  expect(await moveMoneyFromVaultToWallet(600)).toMatchObject({ status: 'unknown' });
});

test('a member without a vault has an empty one, and no other failure counts as that', async () => {
  answering({}, 404);
  expect(await getPurselyStatus()).toMatchObject({ insurance: [] });
  answering({}, 503);
  await expect(getPurselyStatus()).rejects.toMatchObject({ outcome: 'refused' });
  const purselyStatus = PurselyStatus.fromMap(vault({ 'total-vault': 6000 }));
  expect(() => new PurselyStatusAdaptor({ purselyStatus })).toThrow();
});

test.each<[string, object, object]>([
  ['missing', { insurance: [] }, { totalVault: 0, availableVault: 0 }],
  ['incomplete', vault({ 'available-vault': 4800 }), { totalVault: 0, availableVault: 4800, nextInstalment: null }],
])('the wallet balance stays unknown when the vault is %s', (_, status, shown) => {
  const purselyStatus = PurselyStatus.fromMap(status);
  expect(new PurselyStatusAdaptor({ purselyStatus, savings: 50 })).toMatchObject({ ...shown, walletBalance: 50 });
});

test.each<[string, object[], object]>([
  [
    'complete',
    [instalment('2026-06-01', 450), instalment('2026-07-01', 460)],
    { startDate: '2026-06-01', endDate: '2026-07-01', currentInstalment: 300, newInstalment: 450, increase: 150 },
  ],
  ['without an amount', [instalment('2026-06-01', null)], { endDate: '2026-06-01', instalments: [], increase: 0 }],
  ['without the instalment of today', [instalment('2026-06-01', 450, 'x')], { startDate: null, instalments: [] }],
])('a quote that is %s', (_, detail, shown) => {
  expect(new PurselyQuoteAdaptor(PurselyQuote.fromMap({ detail }))).toMatchObject(shown);
});
