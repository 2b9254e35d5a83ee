import { operation } from './legacy.ts';
import { below, forMembers, json, open, type Route } from './router.ts';

/** The search for doctors and other providers. */
export const providers: Route[] = [
  ...below('/product', [open('GET', '/v1/:scheme/specialties/mapping', () => json({ specialities }))]),
  ...below('/administrator', [
    forMembers('POST', '/locate', ({ body }) => {
      const { disciplineCodes, latitude, longitude } = JSON.parse(body);
      return json(practices.filter(([code]) => disciplineCodes.includes(code)).map(near(latitude, longitude)));
    }),
  ]),
  ...below('/legacy/kelo/v2', [operation('/specialties/v2', () => JSON.stringify(trainings))]),
];

/** Specialities of doctors whom members can call or book. */
const trainings = [
  { name: 'General practitioner', code: '014' },
  { name: 'Gynaecologist', code: '016' },
  {
    name: 'Paediatrician',
    code: '032',
    subSpecialties: [
      { name: 'Care for children', code: '032' },
      { name: "Children's hearts", code: '033' },
    ],
  },
];

const specialities = [
  specialityGroup('Doctors', [
    ['gp', 'General practitioner', '014,015'],
    ['paediatrician', 'Paediatrician', '032'],
    ['gynaecologist', 'Gynaecologist', '016'],
  ]),
  specialityGroup('Teeth and eyes', [
    ['dentist', 'Dentist', '054'],
    ['optometrist', 'Optometrist', '070'],
  ]),
  specialityGroup('Pharmacies', [['pharmacy', 'Pharmacy', '060']]),
  specialityGroup('Hospitals', [['hospital', 'Hospital', '057,058']]),
];

/** Found near every place. Opticians and hospitals are missing, so that their search is empty. */
const practices: [discipline: string, name: string, street: string][] = [
  ['014', 'BLUE KETTLE FAMILY PRACTICE', '8 Heron Road'],
  ['014', 'DR L DUBE', '21 Protea Street'],
  ['015', 'MARULA MEDICAL CENTRE', '3 Weaver Avenue'],
  ['032', "LITTLE FEET CHILDREN'S CLINIC", '40 Acacia Lane'],
  ['016', 'DR N PILLAY', '12 Heron Road'],
  ['054', 'MOON STREET DENTISTS', '5 Moon Street'],
  ['060', 'BAOBAB PHARMACY', '1 Market Square'],
  ['060', 'RIVERSIDE PHARMACY', '77 River Road'],
];

/** Doctors take bookings. A practice's number starts with the code of its discipline. */
export const takesBookings = (practiceNo: string | undefined): boolean => /^0(14|15|16|32)/.test(practiceNo ?? '');

const near =
  (latitude: number, longitude: number) =>
  ([disciplineCode, practiceName, street]: (typeof practices)[number], index: number) => ({
    practiceNo: `${disciplineCode}${5678 + index * 111}`,
    practiceName,
    disciplineCode,
    addressLine1: `Unit ${index + 1}`,
    addressLine2: street,
    addressSuburb: 'Town centre',
    latitude: (latitude + index * 0.01).toFixed(4),
    longitude: (longitude + index * 0.01).toFixed(4),
    contactNumber: `012 000 ${String(1000 + index)}`,
    emailAddress: 'desk@example.org',
    distanceAsTheCrowFlies: index * 1.4,
    // Every third practice has no contract with the plan.
    providerNetworks: index % 3 === 2 ? [] : [{ network: 'GPNET', dispensing: 'N', dsp: 'Y' }],
  });

function specialityGroup(title: string, rows: [name: string, displayName: string, code: string][]) {
  const items = rows.map(([name, displayName, code]) => ({
    id: code.slice(0, 3),
    name,
    displayName,
    code,
    groupingName: title,
    isActive: '1',
    mapping: '',
  }));
  return { title, items };
}
