import { Config } from '../../core/config/Config';
import { invalidate } from '../../core/invalidate';
import { User } from '../../core/models/User';
import { identity, notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { findStore } from './findStore';

const replies: [part: string, reply: object][] = [
  ['/consents/', { entry: [{ resource: { policyRule: 'POPICONSENT', status: 'active' } }] }],
  ['/beneficiaries/', { identifier: [], address: [{ city: 'Pretoria' }, { city: 'Centurion' }] }],
  ['/zoz', { url: 'https://shop.example/?code=1' }],
];

function signIn(firstName: string): void {
  notifyMemberChange();
  identity.dependantCode = '01';
  Variables.primaryUser = new User({ id: 42, firstName, memberNumber: '1', planNo: 'PL240', planName: 'Flexi 240' });
}

/** Stubs the replies. `meanwhile` runs while a request is in flight. */
function answer(meanwhile: (address: string) => void = () => {}): void {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    const [part, reply] = replies.find(([part]) => String(address).includes(part)) ?? [''];
    meanwhile(part);
    return Response.json(reply);
  });
}

/** The customer data that the shop got, one entry for each request. */
const told = () =>
  jest
    .mocked(fetch)
    .mock.calls.filter(([address]) => address === 'https://product/zoz')
    .map(([, request]) => JSON.parse(String(request?.body)).data);

beforeEach(() => {
  jest.restoreAllMocks();
  Config.baseApiUrl = 'https://product';
  Variables.config = { scheme: 'TSY', veltProdUrl: 'https://admin' } as Config;
  signIn('Naledi');
});

test('sends the customer data to the shop once per member, and after a change', async () => {
  answer();
  expect([await findStore(), await findStore()]).toEqual(Array(2).fill('https://shop.example/?code=1'));
  expect(told()).toEqual([
    {
      firstName: 'Naledi',
      memberNumber: '1',
      dependantCode: '01',
      schemeCode: 'TSY',
      address: { city: 'Pretoria' },
      planNo: 'PL240',
      planName: 'Flexi 240',
      consentStatus: { POPICONSENT: 'active' },
    },
  ]);
  invalidate();
  await findStore();
  signIn('Themba');
  await findStore();
  expect(told()).toMatchObject([{}, { firstName: 'Naledi' }, { firstName: 'Themba' }]);
});

test.each([
  ['gets no data of either', '/consents/', []],
  ['does not let the next member in as the last one', '/zoz', [{ firstName: 'Naledi' }]],
])('the shop %s if another member signs in while a request is in flight', async (_, moment, before) => {
  answer((asked) => asked === moment && signIn('Themba'));
  void findStore();
  await new Promise(setImmediate);
  expect(told()).toMatchObject(before);
  answer();
  await findStore();
  expect(told().at(-1)).toMatchObject({ firstName: 'Themba' });
});
