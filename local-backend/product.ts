import { randomUUID } from 'node:crypto';
import { configurationFor } from './configuration.ts';
import { csv } from './csv.ts';
import { createPdf } from './pdf.ts';
import { file, forMembers, json, type MemberCall, notFound, open, type Reply, type Route } from './router.ts';
import { type Address, members, type Person, type World } from './world.ts';

/** The product's own back end: the edition, notifications, and the member's cover in short form. */
export const productRoutes: Route[] = [
  open('GET', '/v2/config/:package/v:digits', (call) => json(configurationFor(call))),
  open('POST', '/reporting/new', () => json({})),
  open('POST', '/reporting/questionnaire', () => json({})),
  open('GET', '/api/content/partners', () => json(partners)),
  open('POST', '/csv', csv),

  forMembers('POST', '/medical-aid/notifications', ({ member }) =>
    json({ data: { notifications: member.account.notifications } }),
  ),
  forMembers('POST', '/v1/:scheme/pushtoken', () => json({})),
  forMembers('POST', '/v1/:scheme/profilepic', changePicture),
  // Pictures load without credentials; their names can't be guessed.
  open('GET', '/pictures/:id', ({ world, params }) => {
    const picture = members(world).find(({ account }) => account.picture?.id === params.id)?.account.picture;
    return picture ? file(picture.mimeType, picture.bytes) : notFound;
  }),

  forMembers('POST', '/v1/:scheme/beneficiaries', ({ world }) =>
    json({ beneficiaries: world.people.map((person) => beneficiary(world, person)), timestamp: Date.now() }),
  ),
  forMembers('POST', '/v1/:scheme/plan/details', ({ world: { membership } }) =>
    json({ planDetails: { ...membership.plan, schemeCode: membership.scheme }, timestamp: Date.now() }),
  ),
  forMembers('POST', '/v1/:scheme/isdpm', () => json({ isDPM: false })),
  forMembers('POST', '/v1/:scheme/gp/nomination', () => json({ gpNomination: true })),
  forMembers('GET', '/v1/:scheme/membership/card/:memberNumber', ({ world, params }) =>
    params.memberNumber === world.membership.number ? file('application/pdf', membershipCard(world)) : notFound,
  ),
  open('GET', '/v1/:scheme/specialties/mapping', () => json({ specialities })),
];

function changePicture({ body, origin, member }: MemberCall): Reply {
  const { base64Image, mimeType } = JSON.parse(body);
  if (!base64Image) {
    member.account.picture = undefined;
    return json({ url: null });
  }
  if (!/^image\/[\w.+-]+$/.test(mimeType)) return json({ error: 'Please choose a picture' }, 400);
  const picture = { id: randomUUID(), mimeType, bytes: Buffer.from(base64Image, 'base64') };
  member.account.picture = picture;
  return json({ url: `${origin}/product/pictures/${picture.id}` });
}

function beneficiary({ membership }: World, person: Person) {
  return {
    MembershipNumber: membership.number,
    BeneficiaryNumber: person.code,
    IDNumber: person.idNumber,
    UniqueId: person.uniqueId,
    contacts: { phone: { mobile: person.mobile }, email: { home: person.email } },
    address: { physical: address(person.addresses.physical), postal: address(person.addresses.postal) },
    name: { official: { family: person.lastName, given: person.firstName, prefix: person.title } },
    active: true,
    gender: person.gender,
    birthDate: person.birthDate,
  };
}

function address({ line, city, postalCode, suburb }: Address) {
  return { line: [line], city, postalCode, district: suburb };
}

/** As large as a bank card. */
function membershipCard({ membership, people }: World): Buffer {
  return createPdf({ width: 243, height: 153 }, [
    { text: 'Kelo', x: 16, y: 122, size: 20, bold: true },
    { text: membership.plan.name, x: 170, y: 124, size: 11 },
    { text: 'Member number', x: 16, y: 100, size: 7 },
    { text: membership.number, x: 16, y: 84, size: 15, bold: true },
    ...people.map(({ code, firstName, lastName }, index) => ({
      text: `${code}  ${firstName} ${lastName}`,
      x: 16,
      y: 60 - index * 14,
      size: 10,
    })),
  ]);
}

const partners = [
  { name: 'Kelo', code: 'TSY', organisationId: '1' },
  { name: 'Umoya Clinics', code: 'UMO', organisationId: '7' },
].map((partner) => ({ ...partner, logo: '', url: '', description: '', typeId: '1', bannerUrl: '' }));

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
  specialityGroup('Medicine and hospitals', [
    ['pharmacy', 'Pharmacy', '060'],
    ['hospital', 'Hospital', '057,058'],
  ]),
];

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
