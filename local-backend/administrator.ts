import { forMembers, json, type MemberCall, notFound, type Reply, type Route } from './router.ts';
import { type Address, type AddressKind, findPerson, type Person, type Town, type World } from './world.ts';

/** Host of the administrator's extension addresses: EXPO_PUBLIC_ADMIN_EXTENSION_BASE in `.env`. */
const EXTENSION_BASE = 'http://administrator.kelo.example';

/** The scheme administrator: who belongs to the membership, their cover and their details. */
export const administratorRoutes: Route[] = [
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
  forMembers('GET', '/get-towns/suburbs/:text', ({ world, params }) => {
    const found = world.towns.filter(({ suburb }) => searchable(suburb).includes(searchable(params.text)));
    return json({ towns: found.map((town) => ({ TownInfo: town })) });
  }),
];

/** A route below one membership; another membership than the family's is not found. */
function forMembership(method: string, path: string, answer: (call: MemberCall) => Reply): Route {
  return forMembers(method, `/memberships/:scheme/:memberNumber${path}`, (call) =>
    call.params.memberNumber === call.world.membership.number ? answer(call) : notFound,
  );
}

function accepted(): Reply {
  return json({ Response: { resultCode: 200, status: 200, description: 'Accepted', referenceNo: 'R100001' } });
}

function refused(reason: string): Reply {
  return json({ Response: { resultCode: 422, status: 422, description: 'Not accepted', stackTrace: reason } });
}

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

function beneficiary(person: Person) {
  return {
    fullUrl: `Patient/${person.code}`,
    resource: { id: person.code, active: true, name: [officialName(person)] },
  };
}

function patient({ membership }: World, person: Person) {
  return {
    resourceType: 'Patient',
    id: person.code,
    identifier: [
      { type: { text: 'MembershipNumber' }, value: membership.number },
      { type: { text: 'BeneficiaryNumber' }, value: person.code },
      { type: { text: 'IDNumber' }, value: person.idNumber },
    ],
    active: true,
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

/** The administrator keeps names in capitals. */
function officialName({ firstName, lastName, title }: Person) {
  return { family: lastName.toUpperCase(), given: [firstName.toUpperCase()], prefix: [title] };
}

function patientAddress(type: AddressKind, { line, city, suburb, postalCode }: Address) {
  return { use: 'home', type, line: [line], city, district: suburb, postalCode };
}

/** Changes one address of one beneficiary; `district` is a town's code. */
function updateAddress({ world, body }: MemberCall): Reply {
  const { id, identifier, address } = JSON.parse(body);
  const code = identifier?.find((entry: { type: { text: string } }) => entry.type.text === 'BeneficiaryNumber')?.value;
  const person = id === world.membership.number ? findPerson(world, code) : undefined;
  if (!person) return refused('We could not find this member');

  const [change] = address ?? [];
  const old = person.addresses[change?.type as AddressKind];
  if (!old || !change.line?.[0]) return refused('Please fill in the whole address');

  const town = change.district ? findTown(world, change.district) : old;
  if (!town) return refused('We could not find this suburb');

  person.addresses[change.type as AddressKind] = {
    ...town,
    line: change.line[0],
    postalCode: change.postalCode ?? town.postalCode,
  };
  return accepted();
}

function findTown({ towns }: World, code: unknown): Omit<Address, 'line'> | undefined {
  const town = towns.find((candidate: Town) => String(candidate.code) === String(code));
  return town && { suburb: town.suburb, city: town.name, postalCode: town.postalCode };
}

/** Small letters without accents, so that "moreson" finds "Môreson". */
function searchable(text = ''): string {
  return text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
}
