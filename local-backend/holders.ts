import { inWorld, type Member, members, type Person, type World } from './world.ts';

/** Every one-time PIN of this world. */
const PIN = '12345';

export const isRightPin = (pin: string | undefined): boolean => pin === PIN;

/** Who signs in with an account of their own, but is no member of the scheme. */
const guests = inWorld<Member[]>(() => []);

/** Who has asked for an account, and not sent its one-time PIN yet. */
const applicants = inWorld<Set<Member>>(() => new Set());

/** Everybody who can sign in. */
export const holders = (world: World): Member[] => [...members(world), ...guests(world)];

/** Names and addresses are typed on phones, which like to begin them with a capital. */
export const same = (known: string | null, typed: string | undefined): boolean =>
  known !== null && known.toLowerCase() === typed?.trim().toLowerCase();

export const holderOf = (world: World, email: string | undefined): Member | undefined =>
  holders(world).find((holder) => same(holder.email, email));

/** Whose account is known by this address, though it may wait for its first one-time PIN. */
export const knownBy = (world: World, email: string | undefined): Member | undefined =>
  holderOf(world, email) ?? [...applicants(world)].findLast((applicant) => same(applicant.email, email));

/** Opens an account that can be used once it is confirmed. */
export function openAccount(world: World, person: Person, email: string, password: string): Member {
  const id = String(42 + holders(world).length + applicants(world).size);
  const applicant = { ...person, email, account: { id, userName: email.split('@')[0] ?? '', password } };
  applicants(world).add(applicant);
  return applicant;
}

/** Who has sent the right PIN. An account that was only applied for can be used from now on. */
export function confirm(world: World, isAsked: (holder: Member) => boolean): Member | undefined {
  const applicant = [...applicants(world)].findLast(isAsked);
  if (!applicant) return holders(world).find(isAsked);
  applicants(world).delete(applicant);
  const person = world.people.find(({ idNumber }) => idNumber === applicant.idNumber);
  if (person) return Object.assign(person, applicant);
  guests(world).push(applicant);
  return applicant;
}

const noAddress = { line: '', suburb: '', city: '', postalCode: '' };

/** Somebody of whom the scheme knows nothing. */
export const stranger = (idNumber: string): Person => ({
  code: '',
  title: '',
  firstName: '',
  lastName: '',
  gender: 'female',
  birthDate: '',
  idNumber,
  uniqueId: '',
  maritalStatus: '',
  mobile: null,
  email: null,
  addresses: { physical: noAddress, postal: noAddress },
});
