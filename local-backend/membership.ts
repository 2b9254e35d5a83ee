import { accepted, EXTENSION_BASE, forMembership, refused } from './administrator.ts';
import { dayFromToday } from './dates.ts';
import { cardPicture } from './documents.ts';
import { createPdf } from './pdf.ts';
import { below, file, forMembers, json, type MemberCall, notFound, type Reply, type Route } from './router.ts';
import { findTown } from './towns.ts';
import { type Address, type AddressKind, findPerson, type Person, type World } from './world.ts';

/** The family and its cover, in the formats of the administrator and the product back end. */
export const membership: Route[] = [
  ...below('/administrator', [
    forMembership('GET', '/coverages', ({ world }) =>
      json({ resourceType: 'Bundle', entry: world.people.map((person) => cover(world, person)) }),
    ),
    forMembership('GET', '/beneficiaries', ({ world }) =>
      json({ resourceType: 'Bundle', entry: world.people.map(beneficiary) }),
    ),
    forMembership('GET', '/beneficiaries/:code', ({ world, params }) => {
      const person = findPerson(world, params.code);
      return person ? json(patient(world, person)) : notFound;
    }),
    forMembers('POST', '/memberships/:scheme/update', updateAddress),
  ]),
  ...below('/product', [
    forMembers('POST', '/v1/:scheme/beneficiaries', ({ world, member }) =>
      json({
        beneficiaries: (member.code ? world.people : []).map((person) => beneficiaryV2(world, person)),
        timestamp: Date.now(),
      }),
    ),
    forMembers('POST', '/v1/:scheme/plan/details', ({ world: { membership } }) =>
      json({ planDetails: { ...membership.plan, schemeCode: membership.scheme }, timestamp: Date.now() }),
    ),
    forMembers('POST', '/v1/:scheme/isdpm', () => json({ isDPM: true })),
    forMembers('POST', '/v1/:scheme/gp/nomination', () => json({ gpNomination: true })),
    forMembers('GET', '/v1/:scheme/membership/card/:memberNumber', ({ world, params }) =>
      params.memberNumber === world.membership.number ? file('application/pdf', membershipCard(world)) : notFound,
    ),
  ]),
];

function cover({ membership }: World, person: Person) {
  return {
    resource: {
      id: person.code,
      period: { start: membership.start },
      payor: [{ identifier: { system: `${EXTENSION_BASE}/contributions#org_code`, value: membership.paypoint } }],
      grouping: { plan: membership.plan.code, planDisplay: membership.plan.name },
    },
  };
}

/** A dependant who leaves is covered until the last day. */
const isCovered = ({ left }: Person): boolean => !left || left >= dayFromToday(0);

function beneficiary(person: Person) {
  return {
    fullUrl: `Patient/${person.code}`,
    resource: { id: person.code, active: isCovered(person), name: [officialName(person)] },
  };
}

export function patient({ membership }: World, person: Person) {
  return {
    resourceType: 'Patient',
    id: person.code,
    identifier: [
      { type: { text: 'MembershipNumber' }, value: membership.number },
      { type: { text: 'BeneficiaryNumber' }, value: person.code },
      { type: { text: 'IDNumber' }, value: person.idNumber },
    ],
    active: isCovered(person),
    name: [{ use: 'official', ...officialName(person) }],
    telecom: [
      { system: 'phone', value: person.mobile, use: 'mobile' },
      { system: 'email', value: person.email, use: 'home' },
    ].filter(({ value }) => value !== null),
    gender: person.gender,
    birthDate: person.birthDate,
    address: [patientAddress('physical', person.addresses.physical), patientAddress('postal', person.addresses.postal)],
    maritalStatus: { coding: [{ display: person.maritalStatus }] },
  };
}

/** The administrator stores names in capitals. */
function officialName({ firstName, lastName, title }: Person) {
  return { family: lastName.toUpperCase(), given: [firstName.toUpperCase()], prefix: [title] };
}

function patientAddress(type: AddressKind, { line, city, suburb, postalCode }: Address) {
  return { use: 'home', type, line: [line], city, district: suburb, postalCode };
}

/** Changes one address of a beneficiary; `district` is a town's code. */
function updateAddress({ world, body }: MemberCall): Reply {
  const { id, identifier, address } = JSON.parse(body);
  const code = identifier?.find((entry: { type: { text: string } }) => entry.type.text === 'BeneficiaryNumber')?.value;
  const person = id === world.membership.number ? findPerson(world, code) : undefined;
  if (!person) return refused('We could not find this member');

  const [change] = address ?? [];
  const old = person.addresses[change?.type as AddressKind];
  if (!old || !change.line?.[0]) return refused('Please fill in the whole address');

  const town = change.district ? addressOf(findTown(change.district)) : old;
  if (!town) return refused('We could not find this suburb');

  person.addresses[change.type as AddressKind] = {
    ...town,
    line: change.line[0],
    postalCode: change.postalCode ?? town.postalCode,
  };
  return accepted();
}

function addressOf(town: ReturnType<typeof findTown>): Omit<Address, 'line'> | undefined {
  return town && { suburb: town.suburb, city: town.name, postalCode: town.postalCode };
}

function beneficiaryV2({ membership }: World, person: Person) {
  return {
    MembershipNumber: membership.number,
    BeneficiaryNumber: person.code,
    IDNumber: person.idNumber,
    UniqueId: person.uniqueId,
    contacts: { phone: { mobile: person.mobile }, email: { home: person.email } },
    address: { physical: address(person.addresses.physical), postal: address(person.addresses.postal) },
    name: { official: { family: person.lastName, given: person.firstName, prefix: person.title } },
    active: isCovered(person),
    gender: person.gender,
    birthDate: person.birthDate,
  };
}

function address({ line, city, postalCode, suburb }: Address) {
  return { line: [line], city, postalCode, district: suburb };
}

/** The card in the size of a bank card, with the member's details below it. */
function membershipCard({ membership, people }: World): Buffer {
  const [edge, width, height] = [20, 243, 171];
  const top = 118;
  const picture = { png: cardPicture(), x: edge, y: top, width, height };
  return createPdf({ width: width + 2 * edge, height: top + height + edge, picture }, [
    { text: membership.number, x: edge, y: top - 30, size: 20 },
    { text: membership.plan.name, x: 196, y: top - 30, size: 12 },
    ...people.map(({ code, firstName, lastName }, index) => ({
      text: `${code}  ${firstName} ${lastName}`,
      x: edge,
      y: top - 54 - index * 17,
      size: 11,
    })),
  ]);
}
