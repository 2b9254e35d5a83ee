import { EXTENSION_BASE, forMembership } from './administrator.ts';
import { editionOf } from './configuration.ts';
import { dayFromToday } from './dates.ts';
import type { Form } from './legacy.ts';
import { below, forMembers, json, type MemberCall, type Route } from './router.ts';
import { findPerson, findSignedIn, inWorld, type Person, type World } from './world.ts';

export interface Claim {
  number: string;
  /** Beneficiary code. */
  of: string;
  day: string;
  practice: Practice;
  items: Item[];
}

interface Practice {
  number: string;
  name: string;
}

interface Item {
  name: string;
  code: string;
  benefit: string;
  remark: string;
  status: 'Approved' | 'Received' | 'Rejected';
  /** In rand: the practice's price, the scheme's rate and the amount paid. Missing while unknown. */
  charged?: number;
  rate?: number;
  paid?: number;
}

/** The principal member sees the claims of the whole family. */
const isSeenBy =
  ({ code }: Person) =>
  ({ of }: Claim): boolean =>
    code === '00' || code === of;

/** The family's claims. The administrator lists them by item, the product back end by claim. */
export const claims: Route[] = [
  ...below('/administrator', [
    forMembership('GET', '/claims/:from/:to', ({ world, params, member }) => {
      const { from = '', to = '' } = params;
      const asked = claimsIn(world).filter(({ day }) => from <= day && day <= to);
      return json({ resourceType: 'Bundle', type: 'searchset', entry: asked.filter(isSeenBy(member)).map(entry) });
    }),
  ]),
  ...below('/product', [
    forMembers('POST', '/v1/:scheme/claims', ({ world, body }) => {
      const { fromDate, toDate } = JSON.parse(body);
      const asked = claimsIn(world).filter(({ day }) => fromDate <= day && day <= toDate);
      return json({ claims: asked.map((claim) => inShort(world, claim)) });
    }),
  ]),
];

const practices = {
  pharmacy: { number: '6012345', name: 'Paper Moon Pharmacy' },
  doctor: { number: '0145678', name: 'Blue Kettle Family Practice' },
  dentist: { number: '5401234', name: 'Tin Roof Dental Rooms' },
  optometrist: { number: '7004321', name: 'Lantern Lane Optometry' },
  clinic: { number: '0577140', name: 'Quiet Acre Day Clinic' },
};

/** Name, code, benefit, the practice's price and the scheme's rate. A rate of 0 means "not covered". */
const services = {
  visit: ['Consultation', '0190', 'Doctor visits', 520.5, 498.2],
  bloodTest: ['Blood test', '4025', 'Doctor visits', 186.4, 186.4],
  flu: ['Flu vaccination', '700220011', 'Medicine', 129.95, 129.95],
  bloodPressure: ['Blood pressure tablets', '700001001', 'Medicine', 312.45, 298.15],
  antibiotics: ['Antibiotics, 5 days', '700330040', 'Medicine', 148.2, 141.05],
  inhaler: ['Asthma inhaler', '700410007', 'Medicine', 264.9, 264.9],
  sunCream: ['Sun cream, factor 50', '700990050', 'Medicine', 189.95, 0],
  vitamins: ['Vitamin tablets', '700990012', 'Medicine', 96.5, 0],
  cleaning: ['Check-up and cleaning', '8159', 'Dentistry', 640, 612.75],
  filling: ['Filling, one surface', '8341', 'Dentistry', 815.5, 790],
  xRay: ['X-ray of two teeth', '8107', 'Dentistry', 210.8, 204.3],
  eyeTest: ['Eye test', '11001', 'Optometry', 480, 465.6],
  tintedLenses: ['Tinted lenses', '11890', 'Optometry', 950, 0],
  sunglasses: ['Sunglasses', '11895', 'Optometry', 1499.99, 0],
  theatre: ['Theatre, one hour', '58001', 'Hospital stays', 6840.35, 6840.35],
  ward: ['Day ward', '58020', 'Hospital stays', 1210, 1210],
  anaesthetic: ['Anaesthetic', '0151', 'Hospital stays', 2315.6, 2180.45],
} as const;

type Service = keyof typeof services;

const NUMBERS_APART = 13659;

/** Five months of claims, newest first. */
const claimsIn = inWorld(() => {
  const rows: [daysAgo: number, of: string, practice: keyof typeof practices, ...items: Service[]][] = [
    [1, '02', 'doctor', 'visit', 'flu'],
    [6, '00', 'pharmacy', 'bloodPressure', 'sunCream', 'flu'],
    [7, '00', 'doctor', 'visit'],
    [20, '02', 'dentist', 'cleaning', 'xRay', 'filling', 'filling'],
    [32, '00', 'optometrist', 'tintedLenses', 'sunglasses'],
    [36, '00', 'pharmacy', 'bloodPressure'],
    [41, '01', 'pharmacy', 'antibiotics', 'vitamins'],
    [42, '01', 'doctor', 'visit', 'bloodTest'],
    [54, '00', 'clinic', 'theatre', 'ward', 'anaesthetic', 'visit', 'bloodTest', 'antibiotics'],
    [66, '00', 'pharmacy', 'bloodPressure'],
    [73, '02', 'pharmacy', 'inhaler'],
    [74, '02', 'doctor', 'visit'],
    [82, '01', 'dentist', 'cleaning'],
    [96, '00', 'pharmacy', 'bloodPressure', 'vitamins'],
    [103, '01', 'optometrist', 'eyeTest'],
    [118, '00', 'doctor', 'visit', 'bloodTest'],
    [126, '00', 'pharmacy', 'bloodPressure'],
    [139, '02', 'doctor', 'visit'],
    [151, '00', 'dentist', 'cleaning', 'filling'],
  ];
  return rows.map(
    ([daysAgo, of, practice, ...items], index): Claim => ({
      number: String(48213907 - index * NUMBERS_APART),
      of,
      day: dayFromToday(-daysAgo),
      practice: practices[practice],
      items: items.map((service) => itemFor(service, daysAgo)),
    }),
  );
});

/** Claims stay undecided for a few days. */
function itemFor(service: Service, daysAgo: number): Item {
  const [name, code, benefit, charged, rate] = services[service];
  const item = { name, code, benefit, charged, rate };
  if (daysAgo < 3) return { ...item, status: 'Received', remark: 'We are looking at this claim' };
  if (rate === 0) return { ...item, status: 'Rejected', remark: 'Not covered by your plan', paid: 0 };
  return { ...item, status: 'Approved', remark: `Paid from your ${benefit.toLowerCase()} benefit`, paid: rate };
}

/**
 * An account that a member sends by e-mail appears as a claim at once. Accounts for the same person on the same day
 * become one claim.
 */
export function receiveAccount(world: World, { token, to, payload = '', fileName = '' }: Form): void {
  if (!findSignedIn(world, token) || to !== editionOf(world).content.claimsEmail) return;
  const { displayName } = JSON.parse(payload);
  const patient = world.people.find(({ firstName, lastName }) => `${firstName} ${lastName}` === displayName);
  if (!patient) return;

  const [claims, day] = [claimsIn(world), dayFromToday(0)];
  const begun = claims.find((claim) => claim.of === patient.code && claim.day === day);
  const items = begun?.items ?? [];
  items.push({ name: fileName, code: '', benefit: '', status: 'Received', remark: 'We are reading it' });
  if (begun) return;
  const number = String(Number(claims[0]?.number) + NUMBERS_APART);
  claims.unshift({ number, of: patient.code, day, practice: { number: '', name: 'The account you sent' }, items });
}

/** `month` is, for example, "2026-03". */
export const claimsOfMonth = (world: World, month: string): Claim[] =>
  claimsIn(world).filter(({ day }) => day.startsWith(month));

/** "R 3 850" or "R 428.10". */
export function inRand(amount: number): string {
  const [whole = '', cents] = amount.toFixed(amount % 1 ? 2 : 0).split('.');
  return `R\u00A0${whole.replace(/\B(?=(\d{3})+$)/g, '\u00A0')}${cents ? `.${cents}` : ''}`;
}

export const paidOf = ({ items }: Claim): number => items.reduce((sum, { paid = 0 }) => sum + paid, 0);

/** The member's latest claim with a payment. */
export function lastPaid({ world, member }: MemberCall): { amount: number; to: string; claim: Claim } | null {
  const claim = claimsIn(world).find((one) => one.of === member.code && paidOf(one) > 0);
  return claim ? { amount: paidOf(claim), to: claim.practice.name, claim } : null;
}

/** What the member pays of an item herself. Missing while unknown. */
const shareOf = ({ charged = 0, paid }: Item): number | undefined =>
  paid === undefined ? undefined : Number((charged - paid).toFixed(2));

/** What the member pays of her latest decided claim. Null if that is nothing. */
export function lastShare({ world, member }: MemberCall): { amount: number; to: string; claim: Claim } | null {
  const shares = (claim: Claim) => claim.items.map((item) => shareOf(item) ?? Number.NaN);
  const amountOf = (claim: Claim) => shares(claim).reduce((sum, share) => sum + share, 0);
  const claim = claimsIn(world).find((one) => one.of === member.code && !Number.isNaN(amountOf(one)));
  return claim && amountOf(claim) > 0 ? { amount: amountOf(claim), to: claim.practice.name, claim } : null;
}

/** The app's page of claims with only this one. The page begins with the last 84 days. */
export const pathTo = ({ number, day }: Claim): string =>
  day > dayFromToday(-84) ? `/claims?search=${number}` : '/claims';

/** The newest undecided claim. */
export const onItsWay = ({ world, member }: MemberCall): Claim | undefined =>
  claimsIn(world)
    .filter(isSeenBy(member))
    .find(({ items }) => items.every(({ status }) => status === 'Received'));

const about = (name: string): string => `${EXTENSION_BASE}/fhir/v3/claim#${name}`;

function entry({ number, of, day, practice, items }: Claim) {
  return {
    resource: {
      resourceType: 'Claim',
      id: number,
      identifier: [{ type: { text: 'ClaimNumber' }, value: number }],
      status: 'active',
      patient: { identifier: { value: of } },
      requestProvider: { identifier: { value: practice.number }, display: practice.name },
      item: items.map((item, index) => ({
        extension: [
          { url: about('treatment-date'), valueDateTime: day },
          {
            url: about('chargeable-code'),
            valueCodeableConcept: { coding: [{ code: item.code, display: item.name }] },
          },
        ],
        sequenceLinkId: index + 1,
        adjudication: adjudications(item),
      })),
    },
  };
}

function adjudications(item: Item) {
  const { status, remark, benefit, charged, rate, paid } = item;
  const reason = {
    text: remark,
    coding: [{ system: about('status'), code: status === 'Approved' ? 'Paid' : status }],
  };
  const amounts = {
    claimed: charged,
    tariff: rate,
    vendor: paid,
    member: shareOf(item),
  };
  return [
    ...Object.entries(amounts).map(([code, value]) => ({
      category: { coding: [{ system: about('amounts'), code }] },
      reason,
      amount: { value },
    })),
    { category: { coding: [{ system: about('benefit') }], text: benefit }, reason },
  ];
}

function inShort(world: World, { number, of, day, practice, items }: Claim) {
  const { firstName, lastName } = findPerson(world, of) ?? {};
  return {
    claimNumber: number,
    referenceNumber: `R${number.slice(-5)}`,
    paymentDate: day,
    patient: { beneficiaryNumber: of, beneficiaryDisplay: `${firstName} ${lastName}` },
    provider: { practiceNumber: practice.number, practiceDisplay: practice.name },
    items: items.map(({ name, code, benefit, remark, status, charged, rate, paid }) => ({
      name,
      // Codes of medicines have nine digits.
      nappiCode: code.length === 9 ? code : '',
      date: day,
      details: Object.entries({ claimed: charged, tariff: rate, vendor: paid })
        // The first entry carries the status, even if no amount is known.
        .filter(([kind, amount]) => kind === 'claimed' || amount !== undefined)
        .map(([amounts, amount]) => ({ benefit, remark, status, amounts, amount })),
    })),
  };
}
