import type { Call } from './router.ts';
import { inWorld, type Member, members, type Person, type World } from './world.ts';

/** The one-time PIN, always the same. */
const PIN = '12345';

export const isRightPin = (pin: string | undefined): boolean => pin === PIN;

/** People with an account who are not members of the scheme. */
const guests = inWorld<Member[]>(() => []);

/** New accounts that wait for their one-time PIN. */
const applicants = inWorld<Set<Member>>(() => new Set());

export const holders = (world: World): Member[] => [...members(world), ...guests(world)];

/** Ignores case: phones like to start a text with a capital. */
export const same = (known: string | null, typed: string | undefined): boolean =>
  known !== null && known.toLowerCase() === typed?.trim().toLowerCase();

export const holderOf = (world: World, email: string | undefined): Member | undefined =>
  holders(world).find((holder) => same(holder.email, email));

/** Also finds accounts that wait for their one-time PIN. */
export const knownBy = (world: World, email: string | undefined): Member | undefined =>
  holderOf(world, email) ?? [...applicants(world)].findLast((applicant) => same(applicant.email, email));

/** Creates an account, which `confirm` activates. */
export function openAccount(world: World, person: Person, email: string, password: string): Member {
  const id = String(42 + holders(world).length + applicants(world).size);
  const applicant = { ...person, email, account: { id, userName: email.split('@')[0] ?? '', password } };
  applicants(world).add(applicant);
  return applicant;
}

/** Call it after the right PIN. Activates a new account. */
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

/** A person who is unknown to the scheme. */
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

/** The address of a member's profile picture. */
export const pictureOf = ({ origin }: Call, { account }: Member): string | null =>
  account.picture ? `${origin}/product/pictures/${account.picture.id}` : null;
