import { accepted, forMembership, refused } from './administrator.ts';
import { below, type MemberCall, type Reply, type Route } from './router.ts';
import { type Address, findPerson, type Person } from './world.ts';

/** Adding and removing dependants, and the documents for it. */
export const dependants: Route[] = below('/administrator', [
  forMembership('POST', '/beneficiaries/add', add),
  forMembership('POST', '/beneficiaries/terminate', terminate),
  forMembership('POST', '/documents', ({ body }) =>
    JSON.parse(body).entry?.length > 0 ? accepted() : refused('There is no document in your request'),
  ),
]);

interface Coded {
  coding: { display?: string }[];
}

/** The fields of a new dependant that this server uses. */
interface Patient {
  identifier: { type: { text: string }; value: string }[];
  name: { family?: string; given: string[]; prefix: string[] }[];
  telecom: { system: string; value?: string; use: string }[];
  gender?: Person['gender'];
  birthDate?: string;
  address: { type: string; line: string[]; city?: string; district?: string; postalCode?: string }[];
  maritalStatus: Coded;
}

function add({ world, body }: MemberCall): Reply {
  const patient: Patient = JSON.parse(body).entry[0].resource;
  const [name] = patient.name;
  const idNumber = patient.identifier.find(({ type }) => type.text === 'IDNumber')?.value ?? '';
  if (!name?.family || !name.given[0] || !patient.birthDate) return refused('Please give a name and a date of birth');
  const isKnown = world.people.some((person) => idNumber && person.idNumber === idNumber && !person.left);
  if (isKnown) return refused('This person is on your membership already');

  const code = String(world.people.length).padStart(2, '0');
  const reach = (system: string) => patient.telecom.find((telecom) => telecom.system === system)?.value || null;
  const addressOf = (kind: string, other: Address): Address => {
    const address = patient.address.find(({ type }) => type === kind);
    if (!address?.line[0]) return other;
    const { line, city = '', district = '', postalCode = '' } = address;
    return { line: line.filter(Boolean).join(', '), suburb: district, city, postalCode };
  };
  const family = world.people[0] as Person;
  world.people.push({
    code,
    title: name.prefix[0] ?? '',
    firstName: name.given[0],
    lastName: name.family,
    gender: patient.gender ?? 'female',
    birthDate: patient.birthDate,
    idNumber,
    uniqueId: `U4127758${code}`,
    maritalStatus: patient.maritalStatus.coding[0]?.display || 'Single',
    mobile: reach('phone'),
    email: reach('email'),
    addresses: {
      physical: addressOf('physical', family.addresses.physical),
      postal: addressOf('postal', family.addresses.postal),
    },
  });
  return accepted();
}

function terminate({ world, body }: MemberCall): Reply {
  const { identifier, executionPeriod } = JSON.parse(body);
  const person = findPerson(world, identifier[1].value);
  if (!person || person.code === '00') return refused('We could not find this dependant');
  if (person.left) return refused(`The cover of this dependant ends on ${person.left} already`);
  if (!executionPeriod.start) return refused('Please say when the cover ends');
  person.left = executionPeriod.start;
  return accepted();
}
