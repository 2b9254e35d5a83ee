import { DateRange, dayOf } from '../../core/days';
import { testBadReplies, testOperations } from '../__mocks__/operations';
import { signedIn } from './__mocks__/signedIn';
import { getClaims } from './claims';
import { Claims } from './claims/Claims';
import { ClaimsAdaptor } from './claims/ClaimsAdaptor';

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2026, 4, 4, 0, 30) });
  signedIn();
});
afterEach(() => jest.useRealTimers());

const CLAIM = 'http://fhir/fhir/v3/claim#';

const extension = [
  { url: `${CLAIM}treatment-date`, valueDateTime: '2026-05-04' },
  { url: `${CLAIM}chargeable-code`, valueCodeableConcept: { coding: [{ code: '0190', display: 'Consultation' }] } },
];
const reasonOf = (text?: string, status?: string) => ({
  text,
  coding: [{ system: 'other' }, { system: `${CLAIM}status`, code: status }],
});
const amount = (code: string, value?: number, ...reason: string[]) => ({
  category: { coding: [{ system: `${CLAIM}amounts`, code }] },
  reason: reasonOf(...reason),
  amount: value === undefined ? undefined : { value },
});
const benefit = (text: string, ...reason: string[]) => ({
  category: { coding: [{ system: `${CLAIM}benefit` }], text },
  reason: reasonOf(...reason),
});

const resource = (item: object[]) => ({
  identifier: [{ type: { text: 'claimnumber' }, value: 'x' }, { type: { text: 'ClaimNumber' }, value: 'C1' }, {}],
  patient: { identifier: { value: '00' } },
  requestProvider: { identifier: { value: '0145678' }, display: 'Dr L Dube' },
  item,
});
const adapt = (...resources: object[]) => {
  const bundle = Claims.fromMap({ entry: resources.map((each) => ({ resource: each })) });
  return new ClaimsAdaptor(bundle, getClaims, DateRange.order(dayOf(2026, 2, 9), dayOf(2026, 5, 4))).claims;
};
const linesOf = (...item: object[]) => adapt(resource(item))[0]?.items;

testOperations({
  'getClaims, by default for the last twelve weeks': {
    call: () => getClaims(),
    sends: 'GET https://admin/memberships/TSY/1/claims/2026-02-09/2026-05-04',
    reply: { entry: [{ resource: resource([{ extension, adjudication: [amount('claimed', 520.5)] }]) }] },
    gives: {
      claims: [
        {
          claimNumber: 'C1',
          beneficiaryNumber: '00',
          practiceNumber: '0145678',
          providerName: 'Dr L Dube',
          items: [{ lineItemName: 'Consultation', treatmentDate: '2026-05-04', amountClaimed: 520.5, benefits: [] }],
        },
      ],
      args: { from: '2025-11-17', to: '2026-02-09' },
    },
  },
  'getClaims of a period': {
    call: () => getClaims(DateRange.order(dayOf(2026, 6, 1), dayOf(2026, 3, 1))),
    sends: 'GET https://admin/memberships/TSY/1/claims/2026-03-01/2026-06-01',
    reply: { entry: [] },
    gives: { claims: [] },
  },
});

testBadReplies({ 'looking something up': () => getClaims() });

test('an item with extensions starts a line, and the others belong to the line before', () => {
  const lines = linesOf(
    { adjudication: [amount('member', 5), amount('vendor', 7)] },
    { extension, adjudication: [amount('claimed', 100), amount('tariff', 90), benefit('Savings', 'Paid')] },
    { adjudication: [amount('claimed', 120), amount('tariff'), benefit('Savings'), benefit('Doctor visits')] },
    { adjudication: [amount('vendor', 80), amount('member', 40)] },
    { adjudication: [amount('vendor', 0)] },
    { extension: [] },
  );
  expect(lines).toMatchObject([
    { lineItemName: null, memberAmount: 5, vendorAmount: 7 },
    {
      lineItemCode: '0190',
      amountClaimed: 120,
      tariff: 90,
      vendorAmount: 0,
      memberAmount: 40,
      benefits: ['Savings', 'Savings', 'Doctor visits'],
    },
    { treatmentDate: null },
  ]);
});

test.each([
  ['a benefit decides the status', [amount('claimed', 1, 'a', 'Received'), benefit('X', 'b', 'Paid')], 'Paid', 'b'],
  [
    'an amount decides the status if no benefit has one',
    [benefit('X', 'a', 'Paid'), amount('claimed', 1, 'b', 'No')],
    'Paid',
    'b',
  ],
  [
    'a benefit without a description removes the earlier one',
    [amount('claimed', 1, 'a', 'Paid'), benefit('X')],
    'Paid',
    null,
  ],
  ['other decisions do not count', [{ ...benefit('X', 'a', 'Paid'), category: { coding: [{}] } }, {}], null, null],
])('%s', (_, adjudication, status, description) => {
  expect(linesOf({ adjudication })?.[0]).toMatchObject({ status, description });
});

test('a claim without items is left out, and one that cannot be read makes the reply unreadable', () => {
  expect(adapt(resource([]), resource([{}]))).toHaveLength(1);
  for (const odd of [
    { identifier: [{}], item: [{}] },
    { item: [{ extension: [{}] }] },
    { item: [{ adjudication: [{ category: { coding: [] } }] }] },
    { item: undefined },
  ]) {
    expect(() => adapt(resource([{}]), odd)).toThrow();
  }
});
