import { BeneficiariesV2 } from '../../product/membership/BeneficiariesV2';
import { Beneficiaries } from './Beneficiaries';
import { BeneficiaryDetails } from './BeneficiaryDetails';
import { VeltMemberDetails } from './VeltMemberDetails';

const naledi = {
  identifier: [{ value: 'none' }, { type: { text: 'BeneficiaryNumber' }, value: '00' }],
  name: [{ use: 'official', family: 'DU PLESSIS', given: ['NALEDI ANNA'] }],
  telecom: [
    { system: 'phone', value: '0820000000', use: 'mobile' },
    { system: 'email', value: 'work@example.co.za', use: 'work' },
  ],
  gender: 'FEMALE',
  birthDate: '1985-03-07T00:00:00',
  meta: { lastUpdated: '2026-05-04T08:00:00Z' },
  address: [
    { type: 'postal', line: ['PO Box 12'], city: 'Pretoria' },
    { type: 'physical', line: ['12 Acacia Road'], district: 'Equestria' },
  ],
  maritalStatus: { coding: [{ display: 'Married' }] },
};

test('a member record keeps its dates and is written with names in sentence case', () => {
  const details = BeneficiaryDetails.fromMap(naledi);
  expect(details.name?.[0]).toMatchObject({ use: 'official', family: 'Du Plessis', given: ['NALEDI ANNA'] });
  expect(details.toMap()).toMatchObject({
    name: [{ use: 'Official', family: 'Du Plessis', given: ['Naledi Anna'] }],
    birthDate: '1985-03-07',
    meta: { lastUpdated: '2026-05-04T08:00:00Z' },
    active: null,
  });
});

test.each([[{ active: 'true' }], [{ birthDate: 'yesterday' }], [{ identifier: {} }], [{ name: [{ given: [1] }] }]])(
  'the member record %j is refused',
  (change) => {
    expect(() => BeneficiaryDetails.fromMap({ ...naledi, ...change })).toThrow();
  },
);

test.each([
  ['the recorded one', { name: [{}, { prefix: ['Dr'] }] }, 'Dr'],
  ['of a married woman', {}, 'Mrs'],
  ['of a woman whose marital status is unknown', { maritalStatus: null }, 'Miss'],
  ['of a man', { gender: 'male' }, 'Mr'],
  ['of a person whose gender is unknown', { gender: null }, ''],
])('title: %s', (_, change, title) => {
  expect(BeneficiaryDetails.fromMap({ ...naledi, ...change }).getPrefix()).toBe(title);
});

test("the flat record has the administrator's values and keeps the given town codes", () => {
  const beneficiaryDetails = BeneficiaryDetails.fromMap(naledi);
  const details = new VeltMemberDetails({ beneficiaryDetails, homePostalTownCode: '77', homeEmail: 'old' });
  expect(details).toMatchObject({
    beneficiaryNumber: '00',
    mobilePhone: '0820000000',
    workEmail: 'work@example.co.za',
    homeEmail: null,
    homePostalAddressLine1: 'PO Box 12',
    homePostalTownCode: '77',
    homePostalAddressCity: 'Pretoria',
    postalSuburb: null,
    homePhysicalAddressline1: '12 Acacia Road',
    suburb: 'Equestria',
    homeCity: null,
  });
  expect(VeltMemberDetails.fromMap(details.toMap())).toEqual(details);
  expect(beneficiaryDetails.getMobileNumber()).toBe('0820000000');
  expect(beneficiaryDetails.getEmailAddress()).toBe('work@example.co.za');
});

test('an address update names the member, the town and the local time', () => {
  jest.useFakeTimers({ now: new Date(2026, 10, 10, 0, 30) });
  const update = VeltMemberDetails.updateUserPostalAddressDetailsAdaptor(
    { memberNumber: '004127758', dependantCode: '01' },
    'PO Box 12',
    '0184',
    '77',
  );
  expect(update).toEqual({
    resourceType: 'Patient',
    id: '004127758',
    meta: { versionId: '1', lastUpdated: '2026-11-10T00:30:00.000' },
    identifier: [
      { type: { text: 'MembershipNumber' }, value: '004127758' },
      { type: { text: 'BeneficiaryNumber' }, value: '01' },
    ],
    address: [{ use: 'home', type: 'postal', line: ['PO Box 12'], district: '77', postalCode: '0184' }],
  });
  jest.useRealTimers();
});

test('the family is sorted by beneficiary number, and stays in that order', () => {
  const entry = ['10', '00', '09'].map((id) => ({ resource: { id, active: true } }));
  const family = Beneficiaries.fromMap({ entry });
  expect(family.getList().map(({ resource }) => resource.id)).toEqual(['00', '09', '10']);
  expect(family.entry[0]?.resource.id).toBe('00');
});

test('missing contacts read as empty, but a missing group is refused', () => {
  const themba = { BeneficiaryNumber: '01', contacts: {}, address: {}, name: { official: {} } };
  const read = (person: object) => BeneficiariesV2.fromMap({ beneficiaries: [person] }).beneficiaries[0];
  expect(read(themba)).toMatchObject({
    beneficiaryNumber: '01',
    contacts: { phone: { mobile: null } },
    address: { postal: { line: null } },
  });
  expect(() => read({ ...themba, contacts: null })).toThrow();
  expect(() => read({ ...themba, address: { postal: {} } })).toThrow();
});
