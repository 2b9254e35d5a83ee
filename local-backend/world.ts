import { randomUUID } from 'node:crypto';

/** The data of all back ends: one family, its cover, and the changes that its members make. */
export interface World {
  membership: Membership;
  people: Person[];
  /** Members by token. */
  tokens: Map<string, Member>;
  /** JSON merge patches for the edition's configuration, oldest first. */
  configurationPatches: unknown[];
}

interface Membership {
  scheme: string;
  number: string;
  plan: { code: string; name: string; shortName: string };
  paypoint: string;
  start: string;
}

export interface Person {
  /** "00" is the principal member. */
  code: string;
  title: string;
  firstName: string;
  lastName: string;
  gender: 'female' | 'male';
  birthDate: string;
  idNumber: string;
  uniqueId: string;
  maritalStatus: string;
  mobile: string | null;
  email: string | null;
  addresses: Record<AddressKind, Address>;
  /** Last day of the cover. */
  left?: string;
  account?: Account;
}

/** A person who can sign in. */
export type Member = Person & { account: Account };

interface Account {
  id: string;
  userName: string;
  password: string;
  picture?: Picture;
}

export type AddressKind = 'physical' | 'postal';

export interface Address {
  line: string;
  suburb: string;
  city: string;
  postalCode: string;
}

interface Picture {
  id: string;
  mimeType: string;
  bytes: Buffer;
}

const PASSWORD = 'Protea-2027';

/** The initial data, with dates relative to today. */
export function createWorld(): World {
  const year = new Date().getFullYear();
  return {
    membership: {
      scheme: 'TSY',
      number: '004127758',
      plan: { code: 'PL240', name: 'Flexi 240', shortName: 'F240' },
      paypoint: 'PP01',
      start: `${year - 8}-01-01`,
    },
    people: [naledi(), themba(), amo(year - 9)],
    tokens: new Map(),
    configurationPatches: [],
  };
}

/** Adds a module's own data to a world. It is created on first use and dropped with the world. */
export function inWorld<T>(create: (world: World) => T): (world: World) => T {
  const made = new WeakMap<World, T>();
  return (world) => {
    const kept = made.get(world) ?? create(world);
    made.set(world, kept);
    return kept;
  };
}

export function findPerson(world: World, code: string | undefined): Person | undefined {
  return world.people.find((person) => person.code === code);
}

export function members(world: World): Member[] {
  return world.people.filter((person): person is Member => person.account !== undefined);
}

export function issueToken(world: World, member: Member): string {
  const token = randomUUID();
  world.tokens.set(token, member);
  return token;
}

/** Undefined for an unknown token. */
export function findSignedIn(world: World, token: string | undefined): Member | undefined {
  return world.tokens.get(token ?? '');
}

function naledi(): Person {
  return {
    code: '00',
    title: 'Mrs',
    firstName: 'Naledi',
    lastName: 'Mokwena',
    gender: 'female',
    birthDate: '1988-04-12',
    idNumber: '8804120000000',
    uniqueId: 'U412775800',
    maritalStatus: 'Married',
    mobile: '0820000000',
    email: 'naledi@example.co.za',
    addresses: familyAddresses(),
    account: {
      id: '42',
      userName: 'naledi',
      password: PASSWORD,
    },
  };
}

function themba(): Person {
  return {
    code: '01',
    title: 'Mr',
    firstName: 'Themba',
    lastName: 'Mokwena',
    gender: 'male',
    birthDate: '1985-09-30',
    idNumber: '8509305000000',
    uniqueId: 'U412775801',
    maritalStatus: 'Married',
    mobile: '0830000000',
    email: 'themba@example.co.za',
    addresses: familyAddresses(),
    account: {
      id: '43',
      userName: 'themba',
      password: PASSWORD,
    },
  };
}

function amo(birthYear: number): Person {
  return {
    code: '02',
    title: 'Miss',
    firstName: 'Amo',
    lastName: 'Mokwena',
    gender: 'female',
    birthDate: `${birthYear}-06-21`,
    idNumber: `${String(birthYear).slice(2)}06210000000`,
    uniqueId: 'U412775802',
    maritalStatus: 'Single',
    mobile: null,
    email: null,
    addresses: familyAddresses(),
  };
}

function familyAddresses(): Record<AddressKind, Address> {
  const town = { suburb: 'Equestria', city: 'Pretoria', postalCode: '0184' };
  return { physical: { line: '12 Acacia Road', ...town }, postal: { line: 'PO Box 12', ...town } };
}
