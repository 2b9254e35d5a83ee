import { randomUUID } from 'node:crypto';

/** Everything the back ends know: one family, its cover, and what its members change while they try the app. */
export interface World {
  membership: Membership;
  people: Person[];
  towns: Town[];
  /** Who each token was given to. */
  tokens: Map<string, Member>;
  /** The latest answers to questionnaires, by dependant code and questionnaire. */
  answers: Map<string, Answers>;
  /** Changes to the edition's configuration, oldest first. */
  configurationPatches: unknown[];
}

export type Answers = Record<string, unknown>;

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
  account?: Account;
}

/** A person who can sign in. */
export type Member = Person & { account: Account };

interface Account {
  id: string;
  userName: string;
  password: string;
  picture?: Picture;
  notifications: Notification[];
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

interface Notification {
  id: number;
  timestamp: number;
  title: string;
  description: string;
  action: string;
  /** 3 or less opens a page by itself. */
  priority: number;
}

export interface Town {
  code: number;
  name: string;
  suburb: string;
  postalCode: string;
  region: string;
  countryCode: string;
  latitude: number;
  longitude: number;
}

const PASSWORD = 'Protea-2027';

/** The first world, dated around today. */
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
    towns: createTowns(),
    tokens: new Map(),
    answers: new Map(),
    configurationPatches: [],
  };
}

export function findPerson(world: World, code: string | undefined): Person | undefined {
  return world.people.find((person) => person.code === code);
}

/** The people who can sign in. */
export function members(world: World): Member[] {
  return world.people.filter((person): person is Member => person.account !== undefined);
}

export function issueToken(world: World, member: Member): string {
  const token = randomUUID();
  world.tokens.set(token, member);
  return token;
}

/** Whose token it is; nobody's when this world never gave it out. */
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
      notifications: notifications([
        ['Your profile', 'Check that we have your latest contact details', '/profile'],
        ['Your tax certificate is ready', 'Download it for your tax return', '/document-library'],
        ['Your medicine is ready to collect', 'Blood pressure tablets, at Môreson Pharmacy', '/medication-manager'],
        ['Your hospital stay is approved', `Baobab Hospital, from ${dayAndMonth(12)}`, '/authorisation-page'],
        ['We paid your claim', 'R 520.50 to Dr Thérèse Dube for your visit', '/claims-page'],
      ]),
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
      notifications: notifications([
        ['Your profile', 'Check that we have your latest contact details', '/profile'],
        ['We paid for your new glasses', 'R 1 200.00 to Karoo Optometrists', '/claims-page'],
        ['Your flu vaccination is due', 'Your plan pays for one each year', '/bookings'],
        ['Your benefit guide is here', `What Flexi 240 covers in ${new Date().getFullYear()}`, '/document-library'],
      ]),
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

/** Newest first, one for each of the last days. */
function notifications(rows: [title: string, description: string, action: string][]): Notification[] {
  const dayLength = 24 * 60 * 60 * 1000;
  return rows.map(([title, description, action], index) => ({
    id: index + 1,
    timestamp: Date.now() - index * dayLength,
    title,
    description,
    action,
    priority: 5 + index,
  }));
}

function dayAndMonth(daysAhead: number): string {
  const day = new Date();
  day.setDate(day.getDate() + daysAhead);
  return day.toLocaleDateString('en-ZA', { day: 'numeric', month: 'long' });
}

function createTowns(): Town[] {
  const rows: [
    code: number,
    suburb: string,
    name: string,
    postalCode: string,
    region: string,
    latitude: number,
    longitude: number,
  ][] = [
    [1234, 'Equestria', 'Pretoria', '0184', 'Gauteng', -25, 28],
    [1235, 'Môreson', 'Pretoria', '0187', 'Gauteng', -25, 28],
    [1236, 'Acacia Ridge', 'Pretoria', '0190', 'Gauteng', -25, 28],
    [2101, 'Baobab Park', 'Johannesburg', '2190', 'Gauteng', -26, 28],
    [2102, 'Marula Heights', 'Johannesburg', '2194', 'Gauteng', -26, 28],
    [3101, 'Umoya Ridge', 'Durban', '4090', 'KwaZulu-Natal', -29, 31],
    [3102, 'Equinox Bay', 'Durban', '4094', 'KwaZulu-Natal', -29, 31],
    [4101, 'Protea Slopes', 'Cape Town', '7890', 'Western Cape', -33, 18],
    [4102, 'Sering Park', 'Cape Town', '7894', 'Western Cape', -33, 18],
    [5101, 'Karoo View', 'Bloemfontein', '9390', 'Free State', -29, 26],
  ];
  return rows.map(([code, suburb, name, postalCode, region, latitude, longitude]) => ({
    code,
    name,
    suburb,
    postalCode,
    region,
    countryCode: 'ZA',
    latitude,
    longitude,
  }));
}
